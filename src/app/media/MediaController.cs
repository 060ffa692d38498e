using Avalonia.Controls;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>Makes two buttons the way to the photos and the notes of the project, or of one step of its capture.</summary>
public sealed class MediaController
{
    private readonly ProgrammKontext m_Kontext;

    public MediaController(ProgrammKontext kontext, Button? fotoButton, Button? notizButton)
    {
        m_Kontext = kontext;
        fotoButton?.Click += (_, _) => FotoButtonClicked();
        notizButton?.Click += (_, _) => NotizButtonClicked();
    }

    /// <summary>The stack of the project screens.</summary>
    internal static NavigationController? Navigation => (GUIController.ProjectCanvas as ContainerController)?.NavigationController;

    public void FotoButtonClicked() => Navigation?.Open(() => new FotoCollectionViewController(m_Kontext));

    public void NotizButtonClicked() => Navigation?.Open(() => new NotizenViewController(m_Kontext));
}
