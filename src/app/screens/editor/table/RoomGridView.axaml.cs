using Avalonia;
using Avalonia.Controls;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The table with its bar. Where it has too little room, all rows scroll sideways together.</summary>
public sealed partial class RoomGridView : UserControl
{
    private const double LeastWidth = 936;
    private const double BothEnds = 24;

    private readonly Dictionary<IReadOnlyList<Spalte>, Spaltenbreiten> m_breiten = [];
    private readonly DeferredAction m_lay;

    public RoomGridView()
    {
        InitializeComponent();
        m_lay = new DeferredAction(Lay);
        SizeChanged += (_, _) => Lay();
    }

    /// <summary>There is nothing but the building yet. Where its row has too little room, its page shows all at once.</summary>
    public bool IsStart
    {
        get;
        set
        {
            field = StartButton.IsVisible = value;
            Shut.IsVisible = !value;
            Lay();
        }
    }

    private double Platz => Math.Max(LeastWidth, Bounds.Width - BothEnds);

    /// <summary>Lets the columns of a new row stand below those of its kind.</summary>
    internal void Align(GridRow row)
    {
        if (!m_breiten.TryGetValue(row.Spalten, out var breiten))
        {
            m_breiten.Add(row.Spalten, breiten = new Spaltenbreiten(row.Spalten) { Platz = Platz });
            breiten.Changed += m_lay.Request;
        }

        row.Cells.Breiten = breiten;
    }

    /// <summary>Other rows are shown: only their values count.</summary>
    internal void ResetColumns()
    {
        foreach (var breiten in m_breiten.Values)
            breiten.Reset();
    }

    private void Lay()
    {
        foreach (var breiten in m_breiten.Values)
            breiten.Platz = Platz;
        Rows.Width = m_breiten.Values.Select(breiten => breiten.Summe).Append(Platz).Max() + BothEnds;
        StartPage.IsVisible = IsStart && Bounds.Width < LeastWidth + BothEnds;
        ScrollRect.IsVisible = !StartPage.IsVisible;
    }
}
