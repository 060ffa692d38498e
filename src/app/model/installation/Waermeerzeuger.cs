using Pelvora.GeometryKernel;
using Pelvora.Plan;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>The boiler or district-heating station of a house made of rooms.</summary>
public sealed partial class Waermeerzeuger : PumpenRecord
{
    private const string Table = "Waermeerzeuger";
    private const int MaxTemperatur = 85;

    // Above the floor.
    private const decimal Anschlusshoehe = 0.8m;

    private readonly Haus m_haus;

    internal Waermeerzeuger(Haus haus, DbRow row)
        : this(haus)
    {
        Load(row);
        LoadPumpe();
    }

    private Waermeerzeuger(Haus haus)
        : base(Table, nameof(Heizkreispumpe.Waermeerzeuger_UUID)) => m_haus = haus;

    [Column] public Guid Haus_UUID { get; private set; }
    [Column] public Guid Aufstellraum_UUID { get; private set => Set(ref field, value); }
    [Column] public Waermequelle Waermequelle { get; set => Set(ref field, value); }
    [Column] public string Hersteller { get; set => Set(ref field, value); } = "";
    [Column] public string Typ { get; set => Set(ref field, value); } = "";
    [Column] public int Baujahr { get; set => Set(ref field, value); }

    /// <summary>It is a condensing boiler.</summary>
    [Column] public bool Brennwert { get; set => Set(ref field, value); }

    /// <summary>In °C, as all temperatures here.</summary>
    [Column] public int MaxKesseltemperatur { get; set => Set(ref field, value); }

    [Column] public int MaxVorlauftemperatur { get; set => Set(ref field, value); }
    [Column] public int MaxRuecklauftemperatur { get; set => Set(ref field, value); }
    [Column] public bool MindestvorlaufGefordert { get; set => Set(ref field, value); }
    [Column] public int MindestvorlaufTemperatur { get; set => Set(ref field, value); }
    [Column] public Gebaeude_Anlagentyp Anlagentyp { get; set => Set(ref field, value); }

    /// <summary>The drawn room it stands in.</summary>
    public Raum? Aufstellraum => m_haus.AlleRaeume.Values.FirstOrDefault(raum => raum.Aufstellraum);

    /// <summary>Where its pipes begin: in front of the middle of the room's first lower wall, half as far as the shorter wall beside that one
    /// is long. None in a room without a lower wall.</summary>
    public Vector3d? Position
    {
        get
        {
            if (Aufstellraum is not { } raum)
                return null;

            List<RaumWand> waende = [.. raum.RaumWaende.Values];
            var index = waende.FindIndex(wand => wand.Ausrichtung == WandAusrichtung.unten);
            if (index < 0)
                return null;

            // On the way round the room the left wall leads to the lower one, and the right one away from it.
            var (links, rechts) = (waende[(index + waende.Count - 1) % waende.Count], waende[(index + 1) % waende.Count]);
            decimal[] seiten =
            [
                .. links.Ausrichtung == WandAusrichtung.links ? [links.Laenge] : (decimal[])[],
                .. rechts.Ausrichtung == WandAusrichtung.rechts ? [rechts.Laenge] : (decimal[])[],
            ];
            var middle = waende[index].Box.Center;
            return new Vector3d(
                middle.x, PlanGeschoss.FussbodenVon(raum.GeschossNr) + Anschlusshoehe, middle.z + (seiten.Length > 0 ? seiten.Min() / 2 : 1));
        }
    }

    private protected override Record Owner => m_haus;

    /// <summary>The generator of a house; with the usual values when it has none yet.</summary>
    internal static Waermeerzeuger Open(Haus haus)
    {
        if (ReadChildren(Table, nameof(Haus_UUID), haus.UUID) is [var row, ..])
            return new Waermeerzeuger(haus, row);

        var erzeuger = new Waermeerzeuger(haus);
        erzeuger.Insert(nameof(Haus_UUID), haus.UUID);
        return erzeuger;
    }

    /// <summary>Moves it into this room, or out of all. Throws when that is refused; it then stays where it was.</summary>
    public void SetAufstellraum(Raum? pRaum) => m_haus.ChangeHeizung(() =>
    {
        foreach (var raum in m_haus.AlleRaeume.Values)
            raum.Aufstellraum = raum == pRaum;
        Aufstellraum_UUID = pRaum?.UUID ?? Guid.Empty;
    });

    internal void LoadAgain()
    {
        Reload();
        LoadPumpe();
    }

    protected override void SetDefaultValues()
    {
        (Hersteller, Typ, Baujahr) = ("", "", DateTime.Today.Year);
        (MaxKesseltemperatur, MaxVorlauftemperatur) = (MaxTemperatur, MaxTemperatur);
    }
}
