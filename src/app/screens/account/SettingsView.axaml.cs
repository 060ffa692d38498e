using Pelvora.Ui;

namespace Pelvora.Screens;

public sealed partial class SettingsView : ContentView
{
    public SettingsView() => InitializeComponent();
}
