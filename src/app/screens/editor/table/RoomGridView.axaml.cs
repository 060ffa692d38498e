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

    /// <summary>The rows are those of the heating circuits, which a house has before its rooms.</summary>
    public bool HasHeizkreise
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (var breiten in m_breiten.Values)
                breiten.Reset();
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

    private void Lay()
    {
        foreach (var breiten in m_breiten.Values)
            breiten.Platz = Platz;
        Rows.Width = m_breiten.Values.Select(breiten => breiten.Summe).Append(Platz).Max() + BothEnds;
        StartPage.IsVisible = IsStart && !HasHeizkreise && Bounds.Width < LeastWidth + BothEnds;
        ScrollRect.IsVisible = !StartPage.IsVisible;
    }
}
