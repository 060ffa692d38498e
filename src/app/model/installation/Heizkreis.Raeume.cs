using Pelvora.KVARONativeLib;
using Pelvora.Storage;

namespace Pelvora.Model;

// The rooms that a circuit supplies, and what becomes of them without it.
public sealed partial class Heizkreis
{
    /// <summary>From now on it supplies this room too. Throws when that is refused.</summary>
    public void AddRaum(RaumRecord raum)
    {
        if (raum.HeizkreisUUIDs.Contains(UUID))
            return;

        DbManager.Instance.InsertHeizkreisRaum(UUID, raum.UUID);
        raum.Show([.. raum.HeizkreisUUIDs, UUID]);
    }

    /// <summary>Nothing changes when it does not supply this room. Throws when that is refused.</summary>
    public void RemoveRaum(RaumRecord raum)
    {
        if (!raum.HeizkreisUUIDs.Contains(UUID))
            return;
        if (!DbManager.Instance.DeleteHeizkreisRaum(UUID, raum.UUID))
            throw new SqliteException("The link to a heating circuit could not be deleted.");

        raum.Show([.. raum.HeizkreisUUIDs.Where(uuid => uuid != UUID)]);
    }

    /// <summary>Removes the circuit; its heating surfaces go to another one.</summary>
    public override bool Delete() => Delete(pRemoveHeizungen: false);

    /// <summary>Removes the circuit with its pump, manifolds and fittings. Its rooms follow their heating surfaces; one that nothing else
    /// supplies goes to the first other circuit.
    /// False, and nothing changes, when the database refuses.</summary>
    /// <param name="pRemoveHeizungen">Its heating surfaces go too, rather than to the first other circuit of their kind.</param>
    public bool Delete(bool pRemoveHeizungen)
    {
        List<Heizkreis> andere = [.. Haus.Heizkreise.Values.Where(kreis => kreis != this)];
        var ersatz = andere.Find(kreis => kreis.Fussbodenheizkreis == Fussbodenheizkreis);
        var heizungen = Heizungen;
        RaumRecord[] raeume = [.. Raeume, .. Assistentraeume];
        try
        {
            Haus.ChangeHeizung(() =>
            {
                if (pRemoveHeizungen)
                    DbManager.Instance.DeleteWithChildren(Heizung.Table, heizungen.Select(heizung => heizung.UUID));
                else
                    heizungen.ToList().ForEach(heizung => heizung.MoveTo(ersatz));
                if (andere.Count > 0)
                    raeume.Where(raum => raum.Heizkreise.Count == 1).ToList().ForEach(andere[0].AddRaum);
                // Those of rooms that are not open: a house can be drawn and captured by forms.
                DbManager.Instance.MoveHeizungen(UUID, ersatz?.UUID ?? Guid.Empty, ersatz?.Verteiler.FirstOrDefault()?.UUID ?? Guid.Empty);
                DbManager.Instance.DeleteWithChildren(Table, UUID);
                DbManager.Instance.StampProjekt();
            });
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error($"Fehler in Delete ({Table}): {ex.Message}");
            return false;
        }

        if (pRemoveHeizungen)
            heizungen.ToList().ForEach(heizung => heizung.Leave());
        foreach (var raum in raeume)
            raum.Show([.. raum.HeizkreisUUIDs.Where(uuid => uuid != UUID)]);
        Haus.Remove(this);
        return true;
    }
}
