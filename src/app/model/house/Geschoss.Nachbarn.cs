using Pelvora.Plan;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// A wall that gets a room behind it becomes an inner one, and an outer one again when it loses it. So do doors and windows.
public sealed partial class Geschoss
{
    private Dictionary<Guid, IAngrenzend> Angrenzende =>
        Waende.Values.Concat<IAngrenzend>(Elemente.Values.OfType<Oeffnung>()).ToDictionary(bauteil => bauteil.UUID);

    /// <summary>From each wall to those of other rooms that stand back to back with it.</summary>
    internal ILookup<Guid, Guid> FindNachbarwaende() => Innenwaende.FindNachbarwaende(m_raeume.Values.Select(raum => raum.Grundriss));

    /// <param name="before">The walls back to back before the change.</param>
    private void FollowNachbarn(ILookup<Guid, Guid> before, PlanAenderung aenderung)
    {
        var now = FindNachbarwaende();
        var changed = aenderung.Raeume.SelectMany(raum => raum.RaumWaende).Select(wand => wand.UUID).ToHashSet();
        foreach (var (uuid, wand) in Waende)
        {
            var hatNachbar = now.Contains(uuid);
            if (hatNachbar != before.Contains(aenderung.Herkunft.GetValueOrDefault(uuid, uuid)))
                wand.FollowNachbar(hatNachbar);
            else if (hatNachbar && now[uuid].Append(uuid).Any(changed.Contains))
                wand.CorrectUnbestimmt();
        }
    }

    /// <summary>What lies behind the walls, doors and windows between rooms: unheated as soon as one room there is. A door belongs to both of
    /// its rooms, so each of them counts.</summary>
    private Dictionary<Guid, Bauteil_Angrenzart> FindBeheizung()
    {
        var waende = Waende;
        var nachbarn = FindNachbarwaende().ToDictionary(wand => wand.Key, wand => wand.Select(nachbar => waende[nachbar]));
        foreach (var oeffnung in Elemente.Values.OfType<Oeffnung>().Where(oeffnung => oeffnung.Waende.Count > 1))
            nachbarn.Add(oeffnung.UUID, oeffnung.Waende);
        return nachbarn.ToDictionary(bauteil => bauteil.Key, bauteil =>
            bauteil.Value.All(wand => wand.ParentRaum.Beheizt) ? Bauteil_Angrenzart.beheizt : Bauteil_Angrenzart.unbeheizt);
    }

    /// <summary>Where another kind of room lies behind than before. What else was chosen stays.</summary>
    private void FollowBeheizung(Dictionary<Guid, Bauteil_Angrenzart> before)
    {
        var bauteile = Angrenzende;
        foreach (var (uuid, art) in FindBeheizung().Except(before).Where(nachbar => bauteile[nachbar.Key].Angrenzart.IsRaum()))
            bauteile[uuid].Angrenzart = art;
    }

    /// <summary>A step that is taken back knows only the heating of its time. Where a room still lies behind, it stays as it is today, and then
    /// follows.</summary>
    private void KeepBeheizung(Dictionary<Guid, IAngrenzend> before)
    {
        var bauteile = Angrenzende;
        foreach (var uuid in FindBeheizung().Keys)
        {
            var bauteil = bauteile[uuid];
            if (bauteil.Angrenzart.IsRaum() && before.GetValueOrDefault(uuid)?.Angrenzart is { } heute && heute.IsRaum())
                bauteil.Angrenzart = heute;
        }
    }

    /// <summary>What was chosen since a step for walls, doors and windows that it had changed too.</summary>
    private List<(IAngrenzend Bauteil, bool IsAngrenzung)> FindGewaehlte(RowSnapshot after)
    {
        var bauteile = Angrenzende;
        return
        [
            .. from table in (string[])["Wand", "Tuer", "Fenster"]
               from row in after[table]
               let bauteil = bauteile.GetValueOrDefault(row.GetGuid("UUID"))
               where bauteil is not null
               let changed = DbManager.Instance.LoadDb(bauteil.UUID, table).Differences(row).Select(cell => cell.Key).ToList()
               // Whether the room behind is heated nobody chooses here: it follows.
               let isAngrenzung = changed.Contains(nameof(IAngrenzend.Angrenztyp))
                   || (changed.Contains(nameof(IAngrenzend.Angrenzart)) && !bauteil.Angrenzart.IsRaum())
               where isAngrenzung || changed.Contains("U_Wert")
               select (bauteil, isAngrenzung),
        ];
    }

    /// <summary>It outlasts taking back the step.</summary>
    private void Keep(List<(IAngrenzend Bauteil, bool IsAngrenzung)> gewaehlte)
    {
        var bauteile = Angrenzende;
        foreach (var (alt, isAngrenzung) in gewaehlte)
        {
            if (bauteile.GetValueOrDefault(alt.UUID) is not { } neu)
                continue;
            if (isAngrenzung)
                (neu.Angrenztyp, neu.Angrenzart) = (alt.Angrenztyp, alt.Angrenzart);
            neu.UWert = alt.UWert;
        }
    }
}
