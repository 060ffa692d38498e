using Pelvora.Plan;
using Pelvora.Storage;

namespace Pelvora.Model;

// The drawn rooms of a storey. Each change of them is stored whole or not at all.
public sealed partial class Geschoss
{
    private readonly OrderedDictionary<Guid, Raum> m_raeume = [];
    private PlanGeschoss? m_plan;
    private Grundriss? m_grundriss;

    /// <summary>The house that is made of rooms; none for a storey of the panels.</summary>
    public Haus? Haus { get; internal init; }

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyDictionary<Guid, Raum> Raeume => m_raeume;

    /// <summary>The heating surfaces of its drawn rooms. An unheated room shows none.</summary>
    public IEnumerable<Heizung> Heizungen => m_raeume.Values.Where(raum => raum.Beheizt).SelectMany(raum => raum.Heizkoerper.Values);

    /// <summary>The heat generator, if it stands in one of its drawn rooms.</summary>
    public Waermeerzeuger? Waermeerzeuger => Haus?.Waermeerzeuger is { } erzeuger && erzeuger.Aufstellraum?.Geschoss == this ? erzeuger : null;

    /// <summary>What the operations on a plan are given.</summary>
    public PlanGeschoss Plan => m_plan ??= new PlanGeschoss(
        SortNum, [.. m_raeume.Values.Select(raum => raum.Plan)], [.. Elemente.Values.Select(element => element.Plan)]);

    /// <summary>The shape of all rooms together.</summary>
    public Grundriss Grundriss => m_grundriss ??= Plan.ErstelleGrundriss();

    private protected override Record? Owner => Haus;

    private Dictionary<Guid, RaumWand> Waende =>
        m_raeume.Values.SelectMany(raum => raum.RaumWaende).DistinctBy(wand => wand.Key).ToDictionary();

    private IEnumerable<Heizung> Fussbodenheizungen =>
        m_raeume.Values.SelectMany(raum => raum.Heizkoerper.Values).Where(heizung => heizung.IsFussbodenheizung);

    // One between two rooms is listed by both.
    private Dictionary<Guid, Element> Elemente =>
        m_raeume.Values.SelectMany(raum => raum.Elemente).DistinctBy(element => element.UUID).ToDictionary(element => element.UUID);

    /// <summary>Draws the same rooms, with all that is in them, on another storey. They keep all values but number and name;
    /// the heat generator stays where it is.</summary>
    public void CopyRaeume(Geschoss ziel) => ziel.Change(() =>
    {
        var raumVon = new Dictionary<object, object?>();
        var heizungen = new List<object?>();
        DbManager.Instance.Copy(DbManager.Instance.ReadWithChildren("Raum", m_raeume.Keys), (table, cells) =>
        {
            switch (table)
            {
                case "Raum":
                    var number = ++Haus!.LetzteRaumId;
                    (cells["Geschoss_UUID"], cells["GeschossNr"]) = (StoredValue.Format(ziel.UUID), ziel.SortNum);
                    (cells["RaumId"], cells["Name"], cells["Aufstellraum"]) = (number, "R" + number, 0);
                    break;
                case "Wand":
                    cells["Name"] = RaumWand.GetName(DbManager.Instance.GetDbWandAusrichtungValue(cells["Ausrichtung"]?.ToString()), cells["UUID"]);
                    raumVon[cells["UUID"]!] = cells["Raum_UUID"];
                    break;
                case Heizung.Table:
                    // Numbered anew within their room.
                    var raum = raumVon[cells["Wand_UUID"]!];
                    heizungen.Add(raum);
                    (cells["Bezeichnung"], cells["Kurzbezeichnung"]) = Heizung.GetNames(
                        DbManager.Instance.GetDBHeizkoerperTyp(cells["RadiatorTyp"]?.ToString()), heizungen.Count(other => Equals(other, raum)));
                    break;
            }
        });
        DbManager.Instance.StampProjekt();
        ziel.LoadRaeume();
    });

    /// <summary>Removes rooms with all that is in them. What sat between them and others goes too.</summary>
    internal void DeleteRaeume(IEnumerable<Guid> raeume) => Change(() =>
    {
        var nachbarn = FindNachbarwaende();
        DbManager.Instance.DeleteWithChildren("Raum", raeume);
        DbManager.Instance.StampProjekt();
        LoadRaeume();
        FollowNachbarn(nachbarn, new PlanAenderung());
    });

    /// <summary>Whatever fails, the rooms are then read anew.</summary>
    internal void Change(Action change)
    {
        var isStored = false;
        try
        {
            using var transaction = DbManager.Instance.OpenTransaction();
            var flaechen = Fussbodenheizungen.ToDictionary(
                heizung => heizung.UUID, heizung => (Raum: heizung.Raum!.UUID, heizung.Flaeche, heizung.HeiztGanzenRaum));
            var beheizung = FindBeheizung();
            change();
            AdjustFlaechen(flaechen);
            FollowBeheizung(beheizung);
            transaction.Commit();
            isStored = true;
        }
        finally
        {
            if (!isStored)
                LoadRaeume();
        }
    }

    internal void Apply(PlanAenderung aenderung) => Change(() =>
    {
        var (alte, elemente, nachbarn) = (Waende, Elemente, FindNachbarwaende());
        foreach (var plan in aenderung.Raeume)
            (m_raeume.GetValueOrDefault(plan.UUID) ?? AddRaum(plan.UUID)).SetWaende(plan, alte, aenderung.Herkunft);
        foreach (var plan in aenderung.Verbunden)
        {
            if (m_raeume.Remove(plan.UUID, out var verbunden))
                m_raeume[aenderung.Raeume[0].UUID].TakeHeizung(verbunden);
        }

        // Who hears that something was deleted finds no room that has lost its walls.
        Haus?.ForgetRaeume();
        foreach (var plan in aenderung.Verloren)
        {
            elemente.Remove(plan.UUID, out var element);
            if (element?.Delete() is false)
                throw new SqliteException("An element could not be deleted.");
        }

        var neue = Waende;
        var plaetze = aenderung.Elemente.ToDictionary(plan => plan.UUID);
        foreach (var (uuid, element) in elemente)
        {
            var plan = plaetze.GetValueOrDefault(uuid);
            var hatteNachbar = element.Waende.Count > 1;
            // Also without another wall: that may belong to another room now.
            element.Attach([.. (plan ?? element.Plan).ParentRaumwaende.Where(neue.ContainsKey).Select(wand => neue[wand])]);
            if (plan is not null)
                element.Move(plan.Mitte);
            if (element is Oeffnung oeffnung && hatteNachbar != oeffnung.Waende.Count > 1)
                oeffnung.FollowNachbar(!hatteNachbar);
        }

        if (aenderung.Verbunden.Count > 0)
            m_raeume[aenderung.Raeume[0].UUID].RenumberHeizungen();

        // Only now, or what sat in them would go too.
        DbManager.Instance.DeleteWithChildren("Wand", alte.Keys.Except(neue.Keys));
        DbManager.Instance.DeleteWithChildren("Raum", aenderung.Verbunden.Select(plan => plan.UUID));
        FollowNachbarn(nachbarn, aenderung);
        OnRaeumeChanged();
    });

    internal void Restore(RowSnapshot before, RowSnapshot after) => Change(() =>
    {
        var (bauteile, gewaehlte) = (Angrenzende, FindGewaehlte(after));
        DbManager.Instance.Restore(before, after);
        // An empty storey that was left has another row since.
        foreach (var raum in before["Raum"].Where(raum => raum.GetGuid("Geschoss_UUID") != UUID))
            DbManager.Instance.Save2DB("Geschoss_UUID", UUID, "Raum", raum.GetGuid("UUID"), false);
        DbManager.Instance.StampProjekt();
        LoadRaeume();
        Keep(gewaehlte);
        KeepBeheizung(bauteile);
        foreach (var raum in m_raeume.Values)
            raum.ReturnToHeizung();
        DbManager.Instance.DeleteLostHeizkreisRaum(UUID);
        if (m_raeume.Values.FirstOrDefault(raum => raum.Aufstellraum && before["Raum"].Any(row => row.GetGuid("UUID") == raum.UUID)) is { } aufstellraum)
            Haus?.Waermeerzeuger.SetAufstellraum(aufstellraum);
    });

    internal void LoadRaeume()
    {
        m_raeume.Clear();
        var waende = DbManager.Instance.LoadRaumWaende(UUID).ToLookup(row => row.GetGuid("Raum_UUID"));
        foreach (var row in DbManager.Instance.LoadRaeume(UUID, "ID"))
            m_raeume[row.GetGuid("UUID")] = new Raum(this, row, waende[row.GetGuid("UUID")]);

        foreach (var raum in m_raeume.Values)
            raum.Check();

        var alle = Waende;
        IEnumerable<Element> elemente =
        [
            .. DbManager.Instance.LoadOeffnungen("Tuer", UUID).Select(row => new Tuer(row)),
            .. DbManager.Instance.LoadOeffnungen("Fenster", UUID).Select(row => new RaumFenster(row)),
            .. DbManager.Instance.LoadHeizungen(UUID).Select(row => new Heizung(row)),
        ];
        foreach (var element in elemente)
            element.Attach([.. element.ParentRaumwaende.Where(alle.ContainsKey).Select(wand => alle[wand])]);
        LoadHeizkreisRaum();
        OnRaeumeChanged();
    }

    internal void Remove(Raum raum)
    {
        foreach (var element in raum.Elemente)
            element.Attach([]);
        m_raeume.Remove(raum.UUID);
        OnRaeumeChanged();
    }

    private protected override void OnChanged(Record part, string property)
    {
        // Names and uses change nothing here, and doors and windows not the shape.
        if (part is not Raum || property is nameof(Raum.RaumWaende) or nameof(Raum.Tueren) or nameof(Raum.Fenster) or nameof(Raum.Heizkoerper))
            m_plan = null;
        if (part is RaumWand || property is nameof(Raeume) or nameof(Raum.RaumWaende))
            m_grundriss = null;
    }

    /// <summary>A floor heating of a whole room follows the area of that; any other keeps its own, also when a step is taken back.</summary>
    private void AdjustFlaechen(IReadOnlyDictionary<Guid, (Guid Raum, double Flaeche, bool HeiztGanzenRaum)> bisher)
    {
        foreach (var raum in Fussbodenheizungen.Where(heizung => bisher.ContainsKey(heizung.UUID)).GroupBy(heizung => heizung.Raum!).ToList())
        {
            // Those of joined rooms heat the new one together.
            var isJoined = raum.Select(heizung => bisher[heizung.UUID].Raum).Distinct().Count() > 1;
            foreach (var heizung in raum)
            {
                var (_, flaeche, heiztGanzenRaum) = bisher[heizung.UUID];
                heizung.Flaeche = heiztGanzenRaum && !isJoined ? (double)raum.Key.Raumflaeche : flaeche;
            }
        }
    }

    private Raum AddRaum(Guid uuid)
    {
        var raum = new Raum(this, uuid);
        m_raeume.Add(uuid, raum);
        Haus?.Heizkreise.Values.FirstOrDefault()?.AddRaum(raum);
        return raum;
    }

    private void OnRaeumeChanged()
    {
        Haus?.ForgetRaeume();
        RaiseChanged(nameof(Raeume));
    }
}
