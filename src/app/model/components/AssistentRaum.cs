using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A room that was captured by forms: without walls, with a list of its components.</summary>
public sealed class AssistentRaum : RaumRecord
{
    private readonly List<Bauteil_Tervana> m_bauteile = [];
    private readonly List<Heizung> m_heizkoerper = [];

    /// <summary>A new room of a storey, numbered on from the highest in the house.</summary>
    public AssistentRaum(Guid pGeschossUUID, Haus? pHaus = null)
    {
        Haus = pHaus;
        Insert(nameof(Geschoss_UUID), pGeschossUUID, () => RaumId = NextRaumId(pGeschossUUID));
    }

    public AssistentRaum(DbRow pDataRow, Haus? pHaus = null)
    {
        Haus = pHaus;
        Load(pDataRow);
        m_heizkoerper.AddRange(ReadChildren(Heizung.Table, nameof(Heizung.Raum_CAD_UUID), UUID).Select(row => new Heizung(row, this)));
        m_bauteile.AddRange(
            ReadChildren("Bauteil_Tervana", nameof(Bauteil_Tervana.Raum_UUID), UUID).Select(row => new Bauteil_Tervana(this, row)));
    }

    public override Haus? Haus { get; }

    public IReadOnlyList<Bauteil_Tervana> Bauteile => m_bauteile;

    /// <summary>Radiators and floor heatings.</summary>
    public IReadOnlyList<Heizung> Heizkoerper => m_heizkoerper;

    private protected override Record? Owner => Haus;

    /// <summary>A new outer wall.</summary>
    public Bauteil_Tervana CreateBauteil(double pHoehe = 0)
    {
        var bauteil = new Bauteil_Tervana(this, pHoehe);
        m_bauteile.Add(bauteil);
        RaiseChanged(nameof(Bauteile));
        return bauteil;
    }

    /// <summary>False, and nothing changes, when the component is not one of this room or the database refuses.</summary>
    public bool RemoveBauteil(Bauteil_Tervana pBauteil) => Delete(m_bauteile, pBauteil, nameof(Bauteile));

    /// <summary>A new radiator or floor heating with the usual values, in the first circuit of the room that fits, or in a new one.</summary>
    public Heizung AddHeizung(bool pFussbodenheizung)
    {
        Heizung? heizung = null;
        Haus!.ChangeHeizung(() =>
        {
            var number = m_heizkoerper.Count(heizung => heizung.IsFussbodenheizung == pFussbodenheizung) + 1;
            var count = Haus.Heizkreise.Count;
            var heizkreis = FindHeizkreis(pFussbodenheizung);
            if (pFussbodenheizung && Haus.Heizkreise.Count > count)
                heizkreis.Bezeichnung = heizkreis.Bezeichnung.Replace("Heizkreis", "Fußbodenheizkreis");
            heizung = new Heizung(this, heizkreis, number);
        });
        m_heizkoerper.Add(heizung!);
        RaiseChanged(nameof(Heizkoerper));
        return heizung!;
    }

    /// <summary>False, and nothing changes, when it is not one of this room or the database refuses.</summary>
    public bool RemoveHeizung(Heizung pHeizung) => Delete(m_heizkoerper, pHeizung, nameof(Heizkoerper));

    internal void Forget(Heizung heizung)
    {
        if (m_heizkoerper.Remove(heizung))
            RaiseChanged(nameof(Heizkoerper));
    }

    protected override void SetDefaultValues()
    {
        // Single precision, as form rooms have always had it.
        Raumhoehe = 2.6f;
        Nutzungsart = RaumNutzungsArt.Wohnraum;
    }

    private static int NextRaumId(Guid geschoss) => DbManager.Instance.SqliteConnection.ExecuteQuery(
        "SELECT IFNULL(MAX(RaumId) + 1, 0) AS Id FROM Raum WHERE Geschoss_UUID IN " +
        "(SELECT UUID FROM Geschoss WHERE Haus_UUID = (SELECT Haus_UUID FROM Geschoss WHERE UUID = ?))",
        StoredValue.Format(geschoss)).Rows[0].GetInt("Id");
}
