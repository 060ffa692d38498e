using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A group of equal windows on one side of the house.
/// Who knows only their area enters it as <see cref="Laenge"/>, with one window of width 1.</summary>
public sealed class Fenster : Record
{
    private const string Table = "Fenster";

    internal Fenster(DbRow row)
        : base(Table) => Load(row);

    internal Fenster(Guid wand, FensterTyp typ)
        : base(Table) => Insert(nameof(Wand_UUID), wand, () => FensterTyp = typ);

    [Column] public Guid Wand_UUID { get; private set; }

    // Files of other programs may lack the kind: double glazing is the usual one.
    [Column(Standard = FensterTyp.Doppelt_Verglast)] public FensterTyp FensterTyp { get; set => Set(ref field, value); }

    [Column] public int Anzahl { get; set => Set(ref field, value); }
    [Column] public double Laenge { get; set => Set(ref field, value); }
    [Column] public double Breite { get; set => Set(ref field, value); }
    [Column] public double U_Wert { get; set => Set(ref field, value); }

    /// <summary>The order on the wall; 0 for the group that stands for all windows of its kind.</summary>
    [Column] public int SortNum { get; set => Set(ref field, value); }

    /// <summary>The glazed area of the whole group in m².</summary>
    public double Flaeche => Mass.Flaeche;

    public FensterMass Mass => new(Anzahl, Breite, Laenge);

    internal void Store(FensterMass mass, int sortNum) =>
        SetTogether(() => (Anzahl, Breite, Laenge, SortNum) = (mass.Anzahl, mass.Breite, mass.Laenge, sortNum));

    protected override void SetDefaultValues() => (Anzahl, Laenge, Breite, SortNum) = (1, 1, 1, 0);
}

/// <summary>How many windows of which size, in metres.</summary>
public readonly record struct FensterMass(int Anzahl, double Breite, double Laenge)
{
    public double Flaeche => Anzahl * Breite * Laenge;
}
