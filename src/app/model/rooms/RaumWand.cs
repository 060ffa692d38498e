using Pelvora.Core;
using Pelvora.GeometryKernel;
using Pelvora.Plan;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A wall of a drawn room: a box in metres, x to the right, y up, z towards the back.
/// Where two rooms meet, each has its own wall, in the same place or no further away than a wall is thick.</summary>
public sealed partial class RaumWand : Record, IWand, IAngrenzend
{
    private const string Table = "Wand";

    // Single precision, as every wall of this table has it.
    private const double UWertAussen = 0.4f;
    private const double UWertInnen = 2;

    private WandAusrichtung m_ausrichtung;

    internal RaumWand(Raum raum, DbRow row)
        : base(Table)
    {
        ParentRaum = raum;
        Load(row);
    }

    /// <summary>A new wall, with the values of the one in whose place it stands.</summary>
    internal RaumWand(Raum raum, PlanWand plan, RaumWand? herkunft)
        : base(Table)
    {
        ParentRaum = raum;
        Insert(nameof(Raum_UUID), raum.UUID, () =>
        {
            Place(plan);
            if (herkunft is null)
                UWert = UWertAussen;
            else
                (Angrenztyp, Angrenzart, UWert) = (herkunft.Angrenztyp, herkunft.Angrenzart, herkunft.UWert);
        }, plan.UUID);
    }

    public Raum ParentRaum { get; private set; }

    [Column] public Guid Raum_UUID { get; private set => Set(ref field, value); }

    /// <summary>Its place on the way round the room.</summary>
    [Column] public int SortNum { get; private set => Set(ref field, value); }

    /// <summary>On which side of its room the wall stands.</summary>
    [Column] public WandAusrichtung Ausrichtung { get => m_ausrichtung; private set => Set(ref m_ausrichtung, value); }

    [Column] public string Name { get; private set => Set(ref field, value); } = "";

    /// <summary>The clear length, were both corners those of a rectangle: what the plan reckons with. A wall without one could not be shown: it
    /// becomes 0.1 m longer.</summary>
    [Column("Wandlaenge")] public decimal Laenge { get; private set => Set(ref field, value <= 0 ? value + 0.1m : value); }

    /// <summary>The clear length of its inner face, as a tape reads it: what is shown and typed.</summary>
    public decimal LichteLaenge => ParentRaum.Grundriss.FindLichteLaenge(Plan);

    /// <summary>In m², with the height of its room.</summary>
    public decimal Flaeche => LichteLaenge * (decimal)ParentRaum.Raumhoehe;

    [Column] public decimal PositionX { get; private set => Set(ref field, value); }
    [Column] public decimal PositionY { get; private set => Set(ref field, value); }
    [Column] public decimal PositionZ { get; private set => Set(ref field, value); }
    [Column] public decimal ScaleX { get; private set => Set(ref field, value); }
    [Column] public decimal ScaleY { get; private set => Set(ref field, value); }
    [Column] public decimal ScaleZ { get; private set => Set(ref field, value); }
    [Column("U_Wert")] public double UWert { get; set => Set(ref field, value); }

    /// <summary>Choosing one presets the U-value.</summary>
    [Column]
    public Bauteil_Angrenztyp Angrenztyp
    {
        get;
        set
        {
            if (Set(ref field, value) && !IsLoading)
                UWert = UWertOf(value);
        }
    }

    [Column] public Bauteil_Angrenzart Angrenzart { get; set => Set(ref field, value); }

    public Bauteil_Typ Typ => Angrenztyp == Bauteil_Angrenztyp.Innen ? Bauteil_Typ.Innenwand : Bauteil_Typ.Aussenwand;

    /// <summary>The wall line of the last export to a CAD program.</summary>
    [Column] public string? Json { get; set => Set(ref field, value); }

    public DecimalBox Box => new(new Vector3d(PositionX, PositionY, PositionZ), new Vector3d(ScaleX, ScaleY, ScaleZ));

    /// <summary>All that sits in or on it.</summary>
    public IEnumerable<Element> Elemente => ParentRaum.Elemente.Where(element => element.Waende.Contains(this));

    /// <summary>Another room stands back to back with it, if only along a stretch.</summary>
    internal bool HatNachbar => ParentRaum.Geschoss.FindNachbarwaende().Contains(UUID);

    internal PlanWand Plan => new(UUID, Ausrichtung, SortNum, Box);

    private protected override Record Owner => ParentRaum;

    /// <summary>A door of the usual kind, with its middle at this place along the wall. Where a room lies behind, it leads there.</summary>
    public Tuer AddTuer(decimal mitte) => Add(() => new Tuer(this, mitte));

    /// <summary>A window of the usual kind, with its middle at this place along the wall.</summary>
    public RaumFenster AddFenster(decimal mitte) => Add(() => new RaumFenster(this, mitte));

    /// <summary>A new heating surface, like the template that is active, with its middle at this place along the wall. It belongs to the first
    /// circuit of the room that fits, or to a new one.</summary>
    /// <param name="pAutomatik">The kind follows from the first circuit of the room; without one it belongs to none.</param>
    public Heizung AddHeizung(decimal mitte, bool pAutomatik = false)
    {
        var haus = ParentRaum.Haus!;
        Heizung? heizung = null;
        haus.ChangeHeizung(() =>
        {
            var fussbodenheizung = pAutomatik ? ParentRaum.Heizkreise is [{ Fussbodenheizkreis: true }, ..] : Haus.FUSSBODEN_VORLAGE_ACTIVE;
            var heizkreis = pAutomatik && ParentRaum.Heizkreise.Count == 0 ? null : ParentRaum.FindHeizkreis(fussbodenheizung);
            heizung = Add(() => new Heizung(this, mitte, heizkreis, fussbodenheizung ? haus.FUSSBODENHEIZUNG_VORLAGE : haus.HEIZKOERPER_VORLAGE));
        });
        return heizung!;
    }

    /// <summary>Takes the side that follows from the walls around it, without storing it. False when it was known.</summary>
    internal bool Correct(WandAusrichtung ausrichtung)
    {
        var isNew = m_ausrichtung != ausrichtung;
        m_ausrichtung = ausrichtung;
        return isNew;
    }

    internal static string GetName(WandAusrichtung ausrichtung, object? uuid) => $"Wand_{ausrichtung}_{uuid}";

    /// <summary>The same wall somewhere else, perhaps in a room that took over its own.</summary>
    internal void Move(Raum raum, PlanWand plan) => SetTogether(() =>
    {
        ParentRaum = raum;
        Raum_UUID = raum.UUID;
        Place(plan);
    });

    /// <summary>As other components; and it gets the usual U-value, unless it had one of its own.</summary>
    internal void FollowNachbar(bool hatNachbar) => SetTogether(() =>
    {
        var uWert = UWert;
        // Stored with fewer digits.
        var isEigener = (float)uWert != (float)UWertOf(Angrenztyp);
        Angrenzung.FollowNachbar(this, hatNachbar);
        if (!isEigener)
            return;

        // One that is also the usual one there would go when the room does. It reads the same.
        var isUsual = (float)uWert == (float)UWertOf(Angrenztyp);
        UWert = isUsual ? MathF.BitIncrement((float)uWert) : uWert;
    });

    /// <summary>Between two rooms it is an outer wall only because nothing was ever chosen for it: older programs left them so.</summary>
    internal void CorrectUnbestimmt()
    {
        if (Angrenztyp == Bauteil_Angrenztyp.Innen || Read(nameof(Angrenztyp))?[nameof(Angrenztyp)] is not null)
            return;

        FollowNachbar(true);
        foreach (var oeffnung in Elemente.OfType<Oeffnung>().Where(oeffnung => oeffnung.Waende.Count > 1))
            oeffnung.FollowNachbar(true);
    }

    private static double UWertOf(Bauteil_Angrenztyp typ) => typ == Bauteil_Angrenztyp.Innen ? UWertInnen : UWertAussen;

    private void Place(PlanWand plan)
    {
        (SortNum, Ausrichtung, Laenge) = (plan.SortNum, plan.Ausrichtung, plan.Laenge);
        Name = GetName(Ausrichtung, UUID);
        (PositionX, PositionY, PositionZ) = (plan.Box.Center.x, plan.Box.Center.y, plan.Box.Center.z);
        (ScaleX, ScaleY, ScaleZ) = (plan.Box.Size.x, plan.Box.Size.y, plan.Box.Size.z);
    }

    /// <summary>The wall of another room that stands back to back with it, if there is one behind this point.</summary>
    internal RaumWand? FindNachbarwand(decimal mitte)
    {
        var run = Run.Of(Plan);
        return ParentRaum.Geschoss.Raeume.Values
            .Where(raum => raum != ParentRaum)
            .SelectMany(raum => raum.RaumWaende.Values)
            .FirstOrDefault(wand => run.IsBackToBack(Run.Of(wand.Plan)) && wand.Contains(mitte));
    }

    private bool Contains(decimal mitte) => Box.Contains(IsHorizontal ? Box.Center.newXVec(mitte) : Box.Center.newZVec(mitte));

    private T Add<T>(Func<T> create)
        where T : Element
    {
        T? element = null;
        ParentRaum.Geschoss.Change(() => element = create());
        return element!;
    }
}
