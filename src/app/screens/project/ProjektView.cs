using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Holds the form, which scrolls its own parts.</summary>
public sealed class ProjektView : ContentView
{
    public ProjektView() => Content = Projektdaten;

    public ProjektdatenSettings Projektdaten { get; } = new();
}
