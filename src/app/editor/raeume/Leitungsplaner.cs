using Pelvora.Model;
using Pelvora.Plan;

namespace Pelvora.Editor;

/// <summary>Lays the pipes of the drawn house, anew only when something they depend on has changed.</summary>
internal sealed class Leitungsplaner
{
    private List<object> m_stand = [];
    private Leitungsnetz? m_netz;

    /// <summary>None without a room for the heat generator.</summary>
    public Leitungsnetz? Verlege(Haus? haus)
    {
        if (haus?.Waermeerzeuger is not { Position: { } kessel, Aufstellraum: { } aufstellraum })
        {
            (m_stand, m_netz) = ([], null);
            return null;
        }

        List<Leitungsgeschoss> geschosse = [.. haus.Geschosse.Values.Select(geschoss => new Leitungsgeschoss(
            geschoss.SortNum, geschoss.Grundriss, geschoss.Heizungen.ToDictionary(heizung => heizung.UUID, heizung => heizung.Anschluss)))];
        List<object> stand =
            [kessel, aufstellraum.GeschossNr, .. geschosse.SelectMany(geschoss => (object[])[geschoss.GeschossNr, geschoss.Grundriss, .. geschoss.Heizungen])];
        if (!stand.SequenceEqual(m_stand))
            (m_stand, m_netz) = (stand, Leitungsnetz.VerlegeLeitungen(kessel, aufstellraum.GeschossNr, geschosse));
        return m_netz;
    }
}
