using Pelvora.Storage;

namespace Pelvora.Model;

// Steps of the floor plan that reach beyond one storey.
public sealed partial class Haus
{
    /// <summary>Stored whole or not at all. Whatever fails, storeys, rooms and heating are then as before.</summary>
    internal void Store(Action step)
    {
        var (geschosse, heizkreise, letzteRaumId) = (m_geschosse.ToList(), m_heizkreise.Values.ToArray(), LetzteRaumId);
        var isStored = false;
        try
        {
            using var transaction = DbManager.Instance.OpenTransaction();
            step();
            transaction.Commit();
            isStored = true;
        }
        finally
        {
            if (!isStored)
            {
                LetzteRaumId = letzteRaumId;
                ReadAgain(geschosse, heizkreise);
            }
        }
    }

    private void ReadAgain(List<KeyValuePair<int, Geschoss>> geschosse, Heizkreis[] heizkreise)
    {
        // All storeys are back before the first is read: that tells the followers, and they look at the whole house.
        m_geschosse.Clear();
        foreach (var (number, geschoss) in geschosse)
            m_geschosse.Add(number, geschoss);
        foreach (var (_, geschoss) in geschosse)
        {
            geschoss.Reload();
            geschoss.LoadRaeume();
        }

        ForgetRaeume();
        LoadAgain(heizkreise);
        RaiseChanged(nameof(Geschosse));
    }
}
