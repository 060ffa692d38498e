using Pelvora.Screens;

namespace Pelvora.Ui;

// The way into the floor-plan editor.
public static partial class GUIController
{
    public static RaumController? RaumController => RaumCanvas as RaumController;
}
