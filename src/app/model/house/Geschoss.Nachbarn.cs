using Pelvora.Plan;
using Pelvora.Storage;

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
               let isAngrenzung = changed.Contains(nameof(IAngrenzend.Angrenztyp)) || changed.Contains(nameof(IAngrenzend.Angrenzart))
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
