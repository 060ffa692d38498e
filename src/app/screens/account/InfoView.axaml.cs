using Pelvora.Ui;

namespace Pelvora.Screens;

public sealed partial class InfoView : ContentView
{
    public InfoView() => InitializeComponent();
}
