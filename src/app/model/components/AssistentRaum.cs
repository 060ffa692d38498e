using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A room that was captured by forms: without walls, with a list of its components.</summary>
public sealed class AssistentRaum : RaumRecord
{
    private readonly List<Bauteil_Tervana> m_bauteile = [];

    /// <summary>A new room of a storey, numbered on from the highest in the house.</summary>
    public AssistentRaum(Guid pGeschossUUID) => Insert(nameof(Geschoss_UUID), pGeschossUUID, () => RaumId = NextRaumId(pGeschossUUID, 0));

    public AssistentRaum(DbRow pDataRow)
    {
        Load(pDataRow);
        m_bauteile.AddRange(
            ReadChildren("Bauteil_Tervana", nameof(Bauteil_Tervana.Raum_UUID), UUID).Select(row => new Bauteil_Tervana(row)));
    }

    public IReadOnlyList<Bauteil_Tervana> Bauteile => m_bauteile;

    public Bauteil_Tervana CreateBauteil()
    {
        var bauteil = new Bauteil_Tervana(UUID);
        m_bauteile.Add(bauteil);
        return bauteil;
    }

    /// <summary>False, and nothing changes, when the component is not one of this room or the database refuses.</summary>
    public bool RemoveBauteil(Bauteil_Tervana pBauteil) => Delete(m_bauteile, pBauteil);

    protected override void SetDefaultValues()
    {
        // Single precision, as form rooms have always had it.
        Raumhoehe = 2.6f;
        Nutzungsart = RaumNutzungsArt.Wohnraum;
    }
}
