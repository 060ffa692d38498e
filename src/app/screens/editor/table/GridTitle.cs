using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>Heads the rows of a storey, or of elements of one kind, with the names of their columns. Folded, it tells how many there are.</summary>
internal sealed class GridTitle : GridRow
{
    private readonly I18nText m_count = new() { Classes = { "count" } };
    private readonly I18n_String m_one;
    private readonly I18n_String m_many;

    private GridTitle(I18n_String one, I18n_String many, IReadOnlyList<Spalte> spalten)
        : base(spalten)
    {
        (m_one, m_many) = (one, many);
        foreach (var spalte in spalten)
            Add(new I18nText(spalte.Titel));
        Cells.Children.Add(m_count);
    }

    public static GridTitle Of(TervanaElementType art) => art switch
    {
        TervanaElementType.Etage => new(new("Raum", "Room"), new("Räume", "Rooms"), Spalte.Raum),
        TervanaElementType.Wand => new(new("Wand", "Wall"), new("Wände", "Walls"), Spalte.Wand),
        TervanaElementType.Fenster => new(new("Fenster", "Window"), new("Fenster", "Windows"), Spalte.Oeffnung),
        TervanaElementType.Tuer => new(new("Tür", "Door"), new("Türen", "Doors"), Spalte.Oeffnung),
        TervanaElementType.Heizflaeche => new(new("Heizfläche", "Heating surface"), new("Heizflächen", "Heating surfaces"), Spalte.Heizflaeche),
        _ => new(new("Verteiler", "Manifold"), new("Verteiler", "Manifolds"), Spalte.Verteiler),
    };

    protected override void Show(RoomListRow row)
    {
        Classes.Set("open", !row.IsClosed);
        foreach (var cell in Cells.Children)
            cell.IsVisible = row.IsClosed == (cell == m_count);
        var (count, noun) = (row.Children.Count, row.Children.Count == 1 ? m_one : m_many);
        m_count.i18n_text = new($"{count} {noun.de}", $"{count} {noun.en}");
    }
}
