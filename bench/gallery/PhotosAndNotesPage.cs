/*
 * Opens the sample projects, makes one with photos current and uses up to two of its photos as the
 * pictures of a SampleCamera. That camera is installed in CameraManager and also handed to the
 * start screen. The container and a Szene are registered with GUIController before the start
 * screen is pushed, so code that asks for these canvases gets the ones of this page. From the
 * start screen, buttons lead to the photo, note and floor screens, or open the camera over the
 * scene.
 */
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
        // Without a project that has photos the current one stays, and the camera may then get an
        // empty list and report that no camera is found. A single photo gives one camera, two give
        // a pair to switch between.
        data.Current_Projekt = data.Projekte.FirstOrDefault(projekt => projekt.Fotos.Count > 0) ?? data.Current_Projekt;
        var camera = new SampleCamera([.. data.Current_Projekt!.Fotos.Take(2).Select(foto => foto.Content!)]);
        CameraManager.Instance.Camera = new LiveCapture(camera);

        var container = new ContainerController { UseMask = true };
        container.Initialize();
        GUIController.ProjectCanvas = container;
        var szene = new Szene();
        GUIController.SceneCanvas = szene;
        var start = new StartScreen(camera, szene);
        start.Initialize(container.NavigationController);
        container.NavigationController.Push(start, NavigationController.NavAnimation.None);
        // A Panel draws later children over earlier ones, so what is added to the scene lies above
        // the container.
        return new Panel { Children = { container, szene } };
    }

    // Active while something is opened over it, and no longer: then photos are taken on screens of the project.
    private sealed class Szene : Panel, IGuiCanvas
    {
        public bool IsActive { get; private set; }

        public void AddGUICompontent(Control element) => Children.Add(element);

        public void Open(SceneOverlayController overlay)
        {
            // The flag is true just for the duration of the FadeIn call, so an overlay that looks
            // for the active canvas in that call finds this one. Later work of the overlay sees it
            // as inactive.
            IsActive = true;
            overlay.FadeIn();
            IsActive = false;
        }
    }

    /// <summary>
    /// Gets the camera and scene directly, since the overlay button builds its view from the one
    /// and opens it on the other.
    /// </summary>
    private sealed class StartScreen(ILiveCamera camera, Szene szene) : ViewController(new I18n_String("Fotos und Notizen", "Photos and notes"))
    {
        protected override ContentView CreateView()
        {
            var buttons = new StackPanel { Margin = new Thickness(16), Spacing = 12, HorizontalAlignment = HorizontalAlignment.Left };
            void Add(string de, string en, Action action)
            {
                var button = new Button { Content = new I18nText(new I18n_String(de, en)), Classes = { "primary" }, HorizontalAlignment = HorizontalAlignment.Stretch };
                button.Click += (_, _) => action();
                buttons.Children.Add(button);
            }

            // Open is given a function instead of a finished controller, so no photo screen is
            // built while the buttons are being made.
            Add("Fotos mit Kamera", "Photos with camera", () => Open(() => new FotoCollectionViewController(EnumClasses.ProgrammKontext.Projekt)));
            Add("Kamera über der Szene", "Camera over the scene",
                () => szene.Open(new FotoCaptureSceneViewController(new FotoCaptureSceneView(new FotoCaptureView(camera)))));
            Add("Notizen lesen", "Read notes", () => Open(() => new NotizenLeseViewController()));
            Add("Etage", "Floor", () => Open(() =>
            {
                var page = new FloorDataViewController();
                // The floor page is taken off the stack here when it reports that it was closed;
                // without this handler nothing on this page would remove it.
                page.OnClosed += () => ParentNavigationController?.Pop(NavigationController.NavAnimation.None);
                return page;
            }));
            return new ContentView { Content = buttons };
        }
    }
}
