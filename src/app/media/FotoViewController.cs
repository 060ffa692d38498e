/*
 * Shows one photo at a time on a strip and lets the user delete the one on show. Open builds the
 * screen with Delete as its handler. Initialize reads the photos of the context and gives the
 * strip a reader for each; the strip reports where it rests to SelectedImageChanged, which updates
 * sign, name and dots. The right button takes its photo from the same index.
 */
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>Shows the photos of the open project, or of one step of its capture, one at a time.</summary>
public sealed class FotoViewController(Media image, ProgrammKontext pKontext = ProgrammKontext.Projekt) : ViewController
{
    private static readonly Color s_background = Color.FromRgb(16, 19, 13);

    private readonly FotoView m_fotoView = new();
    private List<Media> m_KontextFotos = [];

    /// <summary>The user wants the photo deleted. Whoever has opened the screen does it.</summary>
    public event Action<Media>? OnDeleteClicked;

    /// <summary>From the form of a project one comes by way of its photos.</summary>
    public override I18n_String LeftCaption =>
        m_leftCaption.de?.Contains("Projekt", StringComparison.Ordinal) == true ? new I18n_String("Fotos", "Pictures") : m_leftCaption;

    /// <summary>Opens the screen at this photo, and deletes from the open project what the user deletes there.</summary>
    public static void Open(NavigationController? navigation, Media image, ProgrammKontext kontext) => navigation?.Open(() =>
    {
        var screen = new FotoViewController(image, kontext);
        screen.OnDeleteClicked += Delete;
        return screen;
    });

    public static void AskToDelete(Action delete) => MessageManager.Ask(new I18n_String("Foto löschen?", "Delete picture?"),
        new I18n_String("Wollen Sie das Foto wirklich löschen?", "Do you really want to delete the picture?"), delete);

    public static void Delete(Media foto)
    {
        // Without an open project the result is null, not true, so that case also ends in the
        // message.
        if (DataManager.Instance.Current_Projekt?.DeleteMedia(foto) != true)
            MessageManager.ShowMessageBox(new I18n_String("Löschen fehlgeschlagen", "Delete failed"),
                new I18n_String("Das Foto ist noch da.", "The picture is still there."), MessageBox.Type.OK);
    }

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_visibleItems = NavigationBarItemType.BackButton | NavigationBarItemType.RightButton;
        m_rightImage = SpriteManager.Instance.GetSprite("trash");
        m_rightCaption = new I18n_String("Foto löschen", "Delete picture");
        m_viewIsFixed = true;
        m_viewIsFullscreen = true;
        m_viewHasNavigationBar = false;
        m_NavigationBarHasShadow = false;
        m_navigationBarColor = Color.FromArgb(0, 0, 0, 0);
        m_backgroundColor = s_background;

        // The list and the handler must be in place before the strip is initialized, because that
        // call raises SelectedIndexChanged at once and the handler looks the photo up in the list.
        // If the image is not in the list, IndexOf gives -1 and the strip shows the first photo.
        m_KontextFotos = [.. FotoCollectionViewController.FotosOf(pKontext)];
        m_fotoView.Mask.SelectedIndexChanged += SelectedImageChanged;
        m_fotoView.Mask.Initialize([.. m_KontextFotos.Select<Media, Func<byte[]?>>(foto => () => foto.Content)], m_KontextFotos.IndexOf(image));
    }

    public override void SetActive(bool active)
    {
        base.SetActive(active);
        // The strip needs the focus for the arrow keys to turn the photos.
        if (active)
            m_fotoView.Mask.Focus();
    }

    public override void OnRightNavButtonClicked()
    {
        // With no photos the index is still -1, which yields null here. The photo is taken before
        // the question, so the answer applies to it whatever the strip does meanwhile.
        if (m_KontextFotos.ElementAtOrDefault(m_fotoView.Mask.SelectedIndex) is not { } foto)
            return;

        AskToDelete(() =>
        {
            // Deletes before leaving, so that a photo list below reads the photos without this one
            // when it becomes active again. The screen closes even if the deletion was refused.
            OnDeleteClicked?.Invoke(foto);
            ParentNavigationController?.Pop(NavigationController.NavAnimation.LeftToRight);
        });
    }

    protected override ContentView CreateView() => m_fotoView;

    private void SelectedImageChanged(int pIndex) =>
        m_fotoView.Show(pIndex, m_KontextFotos.Count, KontextZeichen.Of(m_KontextFotos[pIndex].OwnerType));
}
