using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The legal notice. Whoever publishes the program puts his own name and address at its head.</summary>
public sealed partial class ImpressumView : ContentView
{
    public ImpressumView() => InitializeComponent();
}
