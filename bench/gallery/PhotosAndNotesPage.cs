using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Photos;
using Pelvora.Screens;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>Photos with a camera that most computers do not have, and screens to which no button of the program leads.</summary>
internal sealed class PhotosAndNotesPage : IGalleryPage
{
    public string Title => "Photos and notes";

    public Control Create()
    {
        SampleRooms.OpenProjekt(GalleryCommand.DataFolder);
        var data = DataManager.Instance;
        data.Current_Projekt = data.Projekte.FirstOrDefault(projekt => projekt.Fotos.Count > 0) ?? data.Current_Projekt;
        var camera = new SampleCamera([.. data.Current_Projekt!.Fotos.Take(2).Select(foto => foto.Content!)]);
        CameraManager.Instance.Camera = new LiveCapture(camera);

        var container = new ContainerController { UseMask = true };
        container.Initialize();
        GUIController.ProjectCanvas = container;
        var start = new StartScreen(camera);
        start.Initialize(container.NavigationController);
        container.NavigationController.Push(start, NavigationController.NavAnimation.None);
        return container;
    }

    private sealed class StartScreen(ILiveCamera camera) : ViewController(new I18n_String("Fotos und Notizen", "Photos and notes"))
    {
        protected override ContentView CreateView()
        {
            var buttons = new StackPanel { Margin = new Thickness(16), Spacing = 12, HorizontalAlignment = HorizontalAlignment.Left };
            void Add(string text, Action action)
            {
                var button = new Button { Content = text, Classes = { "primary" }, HorizontalAlignment = HorizontalAlignment.Stretch };
                button.Click += (_, _) => action();
                buttons.Children.Add(button);
            }

            Add("Fotos mit Kamera", () => Open(() => new FotoCollectionViewController(EnumClasses.ProgrammKontext.Projekt)));
            Add("Kamera über der Szene", () => new FotoCaptureSceneViewController(new FotoCaptureSceneView(new FotoCaptureView(camera))).FadeIn());
            Add("Notizen lesen", () => Open(() => new NotizenLeseViewController()));
            Add("Etage", () => Open(() =>
            {
                var page = new FloorDataViewController();
                page.OnClosed += () => ParentNavigationController?.Pop(NavigationController.NavAnimation.None);
                return page;
            }));
            return new ContentView { Content = buttons };
        }
    }
}
