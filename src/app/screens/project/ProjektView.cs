using Pelvora.Core;
using Pelvora.Photos;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Holds the form, which scrolls its own parts. Picture files dropped on it become photos of the project.</summary>
public sealed class ProjektView : ContentView
{
    public ProjektView()
    {
        Content = Projektdaten;
        NeueFotos.AcceptFiles(this, EnumClasses.ProgrammKontext.Projekt, Projektdaten.ChangeLayout);
    }

    public ProjektdatenSettings Projektdaten { get; } = new();
}
