using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A room of the drawn floor plan, with its walls and what sits in them.</summary>
public sealed class Raum : RaumRecord
{
    private readonly OrderedDictionary<Guid, RaumWand> m_waende = [];
    private readonly OrderedDictionary<Guid, Tuer> m_tueren = [];
    private readonly OrderedDictionary<Guid, RaumFenster> m_fenster = [];

    internal Raum(DbRow row) => Load(row);

    internal Raum(Geschoss geschoss, Guid uuid) =>
        Insert(nameof(Geschoss_UUID), geschoss.UUID, () => (GeschossNr, RaumId) = (geschoss.SortNum, NextRaumId(geschoss.UUID, 1)), uuid);

    /// <summary>In the order in which they go round the room.</summary>
    public IReadOnlyDictionary<Guid, RaumWand> RaumWaende => m_waende;

    /// <summary>Also those that it shares with the room next door.</summary>
    public IReadOnlyDictionary<Guid, Tuer> Tueren => m_tueren;

    /// <summary>Also those that it shares with the room next door.</summary>
    public IReadOnlyDictionary<Guid, RaumFenster> Fenster => m_fenster;

    protected override void SetDefaultValues()
    {
        Nutzungsart = RaumNutzungsArt.Wohnraum;
        (Raumhoehe, Aufstellraum) = (2.6, false);
    }
}
