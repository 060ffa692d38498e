namespace Pelvora.Screens;

/// <summary>How wide the columns of one kind of row are: each as its widest value so far, in all of these rows.</summary>
internal sealed class Spaltenbreiten(IReadOnlyList<Spalte> spalten)
{
    // Names that users type can be endless.
    public const double Groesste = 640;

    private double[] m_breiten = LeastOf(spalten);

    public double Summe => m_breiten.Sum();

    /// <summary>What can be seen at once of a row. Where its columns need less, one of them takes the rest.</summary>
    public double Platz
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            Changed?.Invoke();
        }
    }

    public event Action? Changed;

    /// <summary>A value needs this much.</summary>
    public void Widen(int spalte, double breite)
    {
        if (breite <= m_breiten[spalte])
            return;
        m_breiten[spalte] = breite;
        Changed?.Invoke();
    }

    /// <summary>Other rows are shown, with other values.</summary>
    public void Reset()
    {
        m_breiten = LeastOf(spalten);
        Changed?.Invoke();
    }

    public IEnumerable<double> Spread() =>
        m_breiten.Select((breite, index) => spalten[index].IsWeit ? breite + Math.Max(0, Platz - Summe) : breite);

    private static double[] LeastOf(IReadOnlyList<Spalte> spalten) => [.. spalten.Select(spalte => spalte.Breite)];
}
