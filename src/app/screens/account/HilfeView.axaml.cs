using Pelvora.Ui;

namespace Pelvora.Screens;

public sealed partial class HilfeView : ContentView
{
    public HilfeView() => InitializeComponent();
}
