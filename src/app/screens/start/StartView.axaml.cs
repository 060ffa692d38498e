using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>All projects as tiles or rows, with the buttons above them and the hints below.</summary>
public sealed partial class StartView : ContentView
{
    /// <summary>Left and right of the projects together.</summary>
    public const double Margins = 32;

    public StartView()
    {
        InitializeComponent();
        Text.i18n_text = new I18n_String(
            "Ein neues Projekt können Sie über [+] anlegen.\nZum Löschen von Projekten halten Sie ein Projekt gedrückt.\n" +
            "Den Cloud-Upload starten Sie durch das Runterziehen dieses Fensters.",
            "Press [+] to create a new project.\nPress and hold a project to delete projects.\n" +
            "Start the cloud upload by dragging this view down.");
        SpokenName.Set(InfoButton, new I18n_String("Info"));
        SpokenName.Set(AddButton, new I18n_String("Projekt anlegen", "Create project"));
        SpokenName.Set(DeleteButton, new I18n_String("Projekte löschen", "Delete projects"));
        SpokenName.Set(DescriptionPanel, new I18n_String("Hinweise ausblenden", "Hide hints"));
        Pull.Pulled += SyncPanel.Pull;
        ScrollIndicatorUp.Reset(Pull);
        ScrollIndicatorDown.Reset(Pull);
    }
}
