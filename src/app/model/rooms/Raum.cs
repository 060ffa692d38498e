using Pelvora.KVARONativeLib;
using Pelvora.Plan;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A room of the drawn floor plan, with its walls and what sits in them. After a step was taken back there are new objects
/// under the old Guids: whoever keeps a room keeps its Guid.</summary>
public sealed class Raum : RaumRecord
{
    private readonly OrderedDictionary<Guid, RaumWand> m_waende = [];
    private readonly OrderedDictionary<Guid, Tuer> m_tueren = [];
    private readonly OrderedDictionary<Guid, RaumFenster> m_fenster = [];
    private readonly OrderedDictionary<Guid, Heizung> m_heizkoerper = [];
    private Grundriss? m_grundriss;

    internal Raum(Geschoss geschoss, DbRow row, IEnumerable<DbRow> waende)
    {
        Geschoss = geschoss;
        Load(row);
        foreach (var wand in waende)
            m_waende[wand.GetGuid("UUID")] = new RaumWand(this, wand);
    }

    /// <summary>A new room, still without walls.</summary>
    internal Raum(Geschoss geschoss, Guid uuid)
    {
        Geschoss = geschoss;
        Insert(nameof(Geschoss_UUID), geschoss.UUID, () =>
        {
            RaumId = ++geschoss.Haus!.LetzteRaumId;
            (GeschossNr, Name) = (geschoss.SortNum, "R" + RaumId);
        }, uuid);
    }

    public Geschoss Geschoss { get; }

    public override Haus? Haus => Geschoss.Haus;

    /// <summary>In the order in which they go round the room.</summary>
    public IReadOnlyDictionary<Guid, RaumWand> RaumWaende => m_waende;

    /// <summary>Also those that it shares with the room next door.</summary>
    public IReadOnlyDictionary<Guid, Tuer> Tueren => m_tueren;

    /// <summary>Also those that it shares with the room next door.</summary>
    public IReadOnlyDictionary<Guid, RaumFenster> Fenster => m_fenster;

    /// <summary>Radiators and floor heatings.</summary>
    public IReadOnlyDictionary<Guid, Heizung> Heizkoerper => m_heizkoerper;

    /// <summary>All that sits in or on its walls.</summary>
    public IEnumerable<Element> Elemente => [.. m_tueren.Values, .. m_fenster.Values, .. m_heizkoerper.Values];

    /// <summary>In W, as last worked out; not stored.</summary>
    public double? RaumHeizlast { get; set { field = value; RaiseChanged(); } }

    /// <summary>Whether its heat load is shown beside its name.</summary>
    public bool HeizlastStamp { get; set { field = value; RaiseChanged(); } }

    /// <summary>Its shape.</summary>
    public Grundriss Grundriss => m_grundriss ??= Plan.AnalyzeRoom();

    internal PlanRaum Plan => new(UUID, RaumId, Geschoss.SortNum, [.. m_waende.Values.Select(wand => wand.Plan)]);

    private protected override Record Owner => Geschoss;

    /// <summary>What lies over the room.</summary>
    public Bauteil_Angrenzart GetAngrenzartDecke() => GetAngrenzart(Geschoss.SortNum + 1) ?? Bauteil_Angrenzart.Aussenluft;

    /// <summary>What lies under it: rooms, the ground, or below an upper storey that juts out the air.</summary>
    public Bauteil_Angrenzart GetAngrenzartBoden() =>
        GetAngrenzart(Geschoss.SortNum - 1) ?? (Geschoss.SortNum > 1 ? Bauteil_Angrenzart.Aussenluft : Bauteil_Angrenzart.Erdreich);

    /// <summary>Where several rooms of that storey lie over or under this one, the last decides; none where there are none.</summary>
    private Bauteil_Angrenzart? GetAngrenzart(int geschoss) =>
        Haus!.Geschosse.GetValueOrDefault(geschoss)?.Raeume.Values.LastOrDefault(raum => raum.Grundriss.Overlaps(Grundriss)) switch
        {
            null => null,
            { Beheizt: true } => Bauteil_Angrenzart.beheizt,
            _ => Bauteil_Angrenzart.unbeheizt,
        };

    /// <summary>Names in the log what does not fit together. The room is kept and shown as it is.</summary>
    internal void Check()
    {
        if (Grundriss is not { Ringe.Count: > 0, OffeneWaende.Count: 0 })
            Logger.Instance.Log_Error($"Fehler in Raum: Die Wände von R{RaumId} schließen keinen Raum ein ({UUID})");
        foreach (var wand in Grundriss.RaumWaende.Where(wand => m_waende[wand.UUID].Correct(wand.Ausrichtung)))
            Logger.Instance.Log_Error($"Fehler in Raum: Die Ausrichtung einer Wand von R{RaumId} stimmt nicht ({UUID}, {wand.UUID})");
    }

    /// <summary>Removes the room with its walls. What sits in them goes from the room next door too.</summary>
    public override bool Delete()
    {
        if (!base.Delete())
            return false;

        Geschoss.Remove(this);
        return true;
    }

    /// <summary>Gives the room these walls. Those it has, or takes from a room that it is joined with, keep their rows; new ones begin with
    /// the values of the wall in whose place they stand.</summary>
    internal void SetWaende(PlanRaum plan, IReadOnlyDictionary<Guid, RaumWand> alte, IReadOnlyDictionary<Guid, Guid> herkunft)
    {
        m_waende.Clear();
        foreach (var wand in plan.RaumWaende.OrderBy(wand => wand.SortNum))
        {
            var alt = alte.GetValueOrDefault(wand.UUID);
            alt?.Move(this, wand);
            m_waende.Add(wand.UUID, alt ?? new RaumWand(this, wand, alte.GetValueOrDefault(herkunft.GetValueOrDefault(wand.UUID))));
        }

        RaiseChanged(nameof(RaumWaende));
        Raumflaeche = Grundriss.Flaeche;
    }

    /// <summary>The circuits of a room that goes into this one supply it too, and the heat generator moves over.</summary>
    internal void TakeHeizung(Raum verbunden)
    {
        foreach (var heizkreis in verbunden.Heizkreise)
            heizkreis.AddRaum(this);
        if (verbunden.Aufstellraum)
            Haus?.Waermeerzeuger.SetAufstellraum(this);
    }

    /// <summary>Each of the joined rooms had a first one: those that came later take another number.</summary>
    internal void RenumberHeizungen()
    {
        var names = new HashSet<string>();
        foreach (var heizung in m_heizkoerper.Values.Where(heizung => !names.Add(heizung.Bezeichnung)).ToList())
            heizung.Renumber(m_heizkoerper.Values);
    }

    /// <summary>A step that was taken back may have taken its last circuit along: those of its heating surfaces supply it, or else the first
    /// one, as a new room.</summary>
    internal void ReturnToHeizung()
    {
        foreach (var heizung in m_heizkoerper.Values)
        {
            heizung.ReturnToHeizkreis();
            heizung.Heizkreis?.AddRaum(this);
        }

        if (Heizkreise.Count == 0)
            Haus?.Heizkreise.Values.FirstOrDefault()?.AddRaum(this);
    }

    internal void Add(Element element)
    {
        if (element is Tuer tuer && m_tueren.TryAdd(tuer.UUID, tuer))
            RaiseChanged(nameof(Tueren));
        if (element is RaumFenster fenster && m_fenster.TryAdd(fenster.UUID, fenster))
            RaiseChanged(nameof(Fenster));
        if (element is Heizung heizung && m_heizkoerper.TryAdd(heizung.UUID, heizung))
            RaiseChanged(nameof(Heizkoerper));
    }

    internal void Remove(Element element)
    {
        if (m_tueren.Remove(element.UUID))
            RaiseChanged(nameof(Tueren));
        if (m_fenster.Remove(element.UUID))
            RaiseChanged(nameof(Fenster));
        if (m_heizkoerper.Remove(element.UUID))
            RaiseChanged(nameof(Heizkoerper));
    }

    protected override void SetDefaultValues()
    {
        Nutzungsart = RaumNutzungsArt.Wohnraum;
        (Raumhoehe, Aufstellraum) = (2.6, false);
    }

    // What stands between it and others follows.
    private protected override void ChangeBeheizung(Action change)
    {
        if (IsLoading || m_waende.Count == 0)
            change();
        else
            Geschoss.Change(change);
    }

    private protected override void OnChanged(Record part, string property)
    {
        if (part is RaumWand || property == nameof(RaumWaende))
            m_grundriss = null;
    }
}
