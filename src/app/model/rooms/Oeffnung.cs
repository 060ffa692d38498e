using System.Numerics;
using Pelvora.GeometryKernel;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A door or window. Between two rooms it is an opening in a wall of each.</summary>
public abstract class Oeffnung(string table) : Element(table), IAngrenzend
{
    private const decimal Randabstand = 0.02m;

    public override decimal PlanBreite => (decimal)Breite;

    public override IReadOnlyList<Guid> ParentRaumwaende => [Wand_UUID, Wand2_UUID];

    /// <summary>The wall of the room next door.</summary>
    [Column] public Guid Wand2_UUID { get; private protected set => Set(ref field, value); }

    [Column] public double Breite { get; set => Set(ref field, value); }

    [Column]
    public double Hoehe
    {
        get;
        set
        {
            if (Set(ref field, value) && !IsLoading && Waende.Count > 0)
                PositionY = (float)PlaceOn(Waende[0], Waende[0].Box.Center).y;
        }
    }

    [Column("U_Wert")] public double UWert { get; set => Set(ref field, value); }
    [Column] public Bauteil_Angrenztyp Angrenztyp { get; set => Set(ref field, value); }
    [Column] public Bauteil_Angrenzart Angrenzart { get; set => Set(ref field, value); }

    /// <summary>The wall line of the last export to a CAD program to which it belongs.</summary>
    [Column] public Guid Wand_CAD_UUID { get; set => Set(ref field, value); }

    /// <summary>Its outline in that export.</summary>
    [Column] public string? Json { get; set => Set(ref field, value); }

    public abstract Bauteil_Typ Typ { get; }

    public double Flaeche => Breite * Hoehe;

    /// <summary>How wide it can become where it sits, in whole centimetres, and at least as wide as it is. In two walls the smaller limit
    /// counts; a template has none.</summary>
    public double MaxBreite => Waende.Count == 0 ? double.MaxValue : Math.Max(Breite, (double)Math.Round(
        Math.Min((decimal)Waende.Min(FindMaxBreite), 2 * FindAbstand()) - Randabstand, 2, MidpointRounding.ToNegativeInfinity));

    /// <summary>A new one in this wall and the one behind it, like the template of the house.</summary>
    private protected void Insert(RaumWand wand, decimal mitte, Oeffnung vorlage) => Insert(nameof(Wand_UUID), wand.UUID, () =>
    {
        var nachbar = wand.FindNachbarwand(mitte);
        (Angrenztyp, Angrenzart) = (wand.Angrenztyp, wand.Angrenzart);
        // An inner wall may be longer than the room behind it.
        if (nachbar is null && wand.HatNachbar)
            this.FollowNachbar(false);
        (Breite, Hoehe, UWert) = (vorlage.Breite, vorlage.Hoehe, vorlage.UWert);
        Attach(nachbar is null ? [wand] : [wand, nachbar]);
        Place(mitte);
    });

    /// <summary>A new template of a house.</summary>
    private protected void InsertVorlage(Guid haus, double breite, double hoehe, double uWert) => Insert(nameof(Vorlage_Haus_UUID), haus, () =>
    {
        IsVorlage = true;
        (Breite, Hoehe, UWert) = (breite, hoehe, uWert);
    });

    private protected override void Place(decimal mitte)
    {
        base.Place(mitte);
        Wand2_UUID = Waende.Count > 1 ? Waende[1].UUID : Guid.Empty;
    }

    // From its middle to one end of the wall's lower edge.
    private float FindMaxBreite(RaumWand wand)
    {
        var (links, rechts) = (AbstandTo(wand.BottomLeftCenterPoint), AbstandTo(wand.BottomRightCenterPoint));
        return 2 * links > rechts ? rechts : links;
    }

    // From its middle to the nearest inner corner, wall that meets its own from behind, or other door or window.
    private decimal FindAbstand()
    {
        var (from, to) = Waende[0].ParentRaum.Geschoss.Plan.FindRange(Plan);
        return Waende.SelectMany(wand => wand.Elemente).OfType<Oeffnung>().Where(other => other != this)
            .Select(other => Math.Abs(other.Mitte - Mitte) - other.PlanBreite / 2)
            .Append(Mitte - from).Append(to - Mitte).Min();
    }

    private float AbstandTo(Vector3d point) =>
        Vector3.Distance(new Vector3(PositionX, PositionY, PositionZ), new Vector3((float)point.x, (float)point.y, (float)point.z));
}
