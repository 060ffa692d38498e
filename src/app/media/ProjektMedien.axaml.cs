using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>Photos and notes of the open project beside its form. They can be opened and added here.</summary>
public sealed partial class ProjektMedien : UserControl
{
    private const int MostColumns = 6;
    private const double LeastTile = 100;
    private const double CardPadding = 14;

    // The photos take what they need as long as the notes keep room for two; on a low screen both scroll.
    private const double LeastHeightOfNotes = 236;
    private const double LeastHeightOfPhotos = 240;

    // Lower still, only the heading of the notes would be seen: a button leads to them.
    private const double LeastHeightOfBoth = 400;
    private const double HeightOfEntry = 60;

    private IReadOnlyList<Media>? m_fotos;

    public ProjektMedien()
    {
        InitializeComponent();
        SpokenName.Set(FotoButton, new I18n_String("Fotogalerie öffnen", "Open gallery"));
        SpokenName.Set(NotizButton, new I18n_String("Notizen öffnen", "Open notes"));
        _ = new MediaController(ProgrammKontext.Projekt, FotoButton, NotizButton);
        _ = new MediaController(ProgrammKontext.Projekt, null, NotizEntry);
        Fotos.CreateCell = _ => CreateFotoButton();
        AddFoto.Click += (_, _) => NeueFotos.Capture(ProgrammKontext.Projekt, several: true, _ => ShowRecords());
        AddNotiz.Click += (_, _) => NotizEditViewController.OpenNew(MediaController.Navigation, ProgrammKontext.Projekt);
    }

    public static I18n_String CountNotizen(Projekt projekt) => new($"Notizen ({projekt.Notizen.Count})", $"Notes ({projekt.Notizen.Count})");

    /// <summary>Shows what the open project holds now.</summary>
    public void ShowRecords()
    {
        var projekt = DataManager.Instance.Current_Projekt;
        var fotos = projekt?.Fotos ?? [];
        if (m_fotos?.SequenceEqual(fotos) != true)
        {
            var isNew = fotos.Count > m_fotos?.Count;
            m_fotos = [.. fotos];
            Fotos.Items = m_fotos.Select((foto, index) => new FotoItem(foto, index + 1)).ToList();
            if (isNew)
                FotoScroll.ScrollToBottom();
        }

        KeineFotos.IsVisible = fotos.Count == 0;
        KeineNotizen.IsVisible = projekt?.Notizen.Count is null or 0;
        if (projekt is not null)
            TxtNotizen.i18n_text = CountNotizen(projekt);
        // Who comes back from a note goes on from its row.
        var opened = (Notizen.Children.FirstOrDefault(row => row.IsKeyboardFocusWithin) as ControllerButton)?.Value;
        Notizen.Children.Clear();
        foreach (var notiz in projekt?.Notizen ?? [])
            AddNotizRow(notiz);
        if (opened is not null)
            KeyboardFocus.Give(Notizen.Children.OfType<ControllerButton>().FirstOrDefault(row => row.Value == opened));
    }

    /// <summary>Gives up the memory of the pictures while the form is not shown.</summary>
    public void Release()
    {
        m_fotos = null;
        Fotos.Release();
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        NotizPanel.IsVisible = availableSize.Height >= LeastHeightOfBoth;
        NotizEntry.IsVisible = !NotizPanel.IsVisible;
        var heightOfNotes = Cards.RowSpacing + (NotizPanel.IsVisible ? LeastHeightOfNotes : HeightOfEntry);
        FotoPanel.MaxHeight = Math.Max(LeastHeightOfPhotos, availableSize.Height - heightOfNotes);
        Cards.Height = Math.Max(availableSize.Height, LeastHeightOfPhotos + heightOfNotes);

        var width = availableSize.Width - 2 * CardPadding;
        var columns = Math.Clamp((int)((width + Fotos.Gap) / (LeastTile + Fotos.Gap)), 1, MostColumns);
        Fotos.SetCells(columns, Fotos.CellWidth(width, columns));
        return base.MeasureOverride(availableSize);
    }

    private static FotoButton CreateFotoButton()
    {
        var button = new FotoButton { CornerRadius = new CornerRadius(8) };
        button.OnFotoButtonClicked += foto => FotoViewController.Open(MediaController.Navigation, foto, ProgrammKontext.Projekt);
        return button;
    }

    private void AddNotizRow(ProjectNote notiz)
    {
        var header = notiz.Header.OrUnnamed();
        var row = new ControllerButton(Notizen, header, null, notiz)
        {
            I18n_text = new I18n_String(header),
            Background = this.FindResource("Paper") as IBrush,
        };
        row.OnControllerButtonClicked += _ => NotizEditViewController.Open(MediaController.Navigation, notiz);
    }
}
