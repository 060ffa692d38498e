using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Edits the note of a capture page.</summary>
public sealed class NotizEditSceneViewController : SceneOverlayController
{
    private readonly NotizFields m_fields;
    private readonly ProjectNote m_notiz;

    public NotizEditSceneViewController(NotizEditSceneView view, ProjectNote notiz)
        : base(view, view.BarPlace)
    {
        (m_fields, m_notiz) = (view.Fields, notiz);
        m_fields.Show(notiz);
        m_fields.InputHeader.TextChanged += (_, _) => NavBar.SetNativigationTitle(Title);
    }

    /// <summary>The user wants the note deleted, and it leaves the screen.</summary>
    public event Action<ProjectNote>? OnDeleteClicked;

    public override I18n_String Title => new(m_notiz.Header);

    public override I18n_String RightCaption { get; } = new("Notiz löschen", "Delete note");

    public override NavigationBarItemType VisibleItems => base.VisibleItems | NavigationBarItemType.Title;

    public override void FadeIn()
    {
        base.FadeIn();
        m_fields.Begin();
    }

    protected override void OnRightNavButtonClicked() => NotizEditViewController.AskToDelete(m_notiz, () =>
    {
        FadeOut();
        OnDeleteClicked?.Invoke(m_notiz);
    });
}
