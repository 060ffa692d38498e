using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A door or window. Between two rooms it is an opening in a wall of each.</summary>
public abstract class Oeffnung(string table) : Element(table)
{
    /// <summary>The wall of the room next door.</summary>
    [Column] public Guid Wand2_UUID { get; internal set => Set(ref field, value); }

    [Column] public double Breite { get; set => Set(ref field, value); }
    [Column] public double Hoehe { get; set => Set(ref field, value); }
    [Column("U_Wert")] public double UWert { get; set => Set(ref field, value); }
    [Column] public Bauteil_Angrenztyp Angrenztyp { get; set => Set(ref field, value); }
    [Column] public Bauteil_Angrenzart Angrenzart { get; set => Set(ref field, value); }

    /// <summary>The wall line of the last export to a CAD program to which it belongs.</summary>
    [Column] public Guid Wand_CAD_UUID { get; set => Set(ref field, value); }

    /// <summary>Its outline in that export.</summary>
    [Column] public string? Json { get; set => Set(ref field, value); }

    public double Flaeche => Breite * Hoehe;

    public override decimal PlanBreite => (decimal)Breite;
}
