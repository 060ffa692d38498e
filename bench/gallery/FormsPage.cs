/*
 * Builds a container whose navigation holds a root captioned "Projekt" with the form assistant
 * above it. The container is initialised first, since both screens need its navigation controller,
 * and each screen is initialised with that before it is pushed.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Screens;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>The capture of a house by forms.</summary>
internal sealed class FormsPage : IGalleryPage
{
    public string Title => "Forms";

    public Control Create()
    {
        var container = new ContainerController { UseMask = true };
        container.Initialize();
        var navigation = container.NavigationController;
        var root = new ViewController();
        root.Initialize(navigation);
        root.SetLeftCaption(new I18n_String("Projekt", "Project"));
        navigation.Push(root, NavigationController.NavAnimation.None);
        var assistent = new VC_MainAssistent(SampleForms.Open(GalleryCommand.DataFolder));
        assistent.Initialize(navigation);
        navigation.Push(assistent, NavigationController.NavAnimation.None);
        return container;
    }
}
