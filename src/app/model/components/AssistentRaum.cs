using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A room that was captured by forms: without walls, with a list of its components.</summary>
public sealed class AssistentRaum : Record
{
    private const string Table = "Raum";

    private readonly List<Bauteil_Tervana> m_bauteile = [];

    /// <summary>A new room of a storey, numbered on from the highest in the house.</summary>
    public AssistentRaum(Guid pGeschossUUID)
        : base(Table) => Insert(nameof(Geschoss_UUID), pGeschossUUID, () => RaumId = HighestRaumId(pGeschossUUID) + 1);

    public AssistentRaum(DbRow pDataRow)
        : base(Table)
    {
        Load(pDataRow);
        m_bauteile.AddRange(
            ReadChildren("Bauteil_Tervana", nameof(Bauteil_Tervana.Raum_UUID), UUID).Select(row => new Bauteil_Tervana(row)));
    }

    [Column] public Guid Geschoss_UUID { get; set => Set(ref field, value); }
    [Column] public int RaumId { get; set => Set(ref field, value); }
    [Column] public int GeschossNr { get; set => Set(ref field, value); }
    [Column] public string Name { get; set => Set(ref field, value); } = "";

    /// <summary>In °C.</summary>
    [Column] public int Temperatur { get; set => Set(ref field, value); }

    /// <summary>Air changes in an hour.</summary>
    [Column] public double Luftwechselrate { get; set => Set(ref field, value); }

    /// <summary>Choosing a use presets temperature, air change and whether the room is heated.</summary>
    [Column]
    public RaumNutzungsArt Nutzungsart
    {
        get;
        set
        {
            if (Set(ref field, value) && !IsLoading)
                SetRaumValues();
        }
    }

    [Column] public double Raumhoehe { get; set => Set(ref field, value); }
    [Column] public decimal Raumflaeche { get; set => Set(ref field, value); }

    /// <summary>The heat generator stands here.</summary>
    [Column] public bool Aufstellraum { get; set => Set(ref field, value); }

    [Column] public bool Beheizt { get; set => Set(ref field, value); }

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
        // Single precision, as every room of this table has it.
        Raumhoehe = 2.6f;
        Nutzungsart = RaumNutzungsArt.Wohnraum;
    }

    private static int HighestRaumId(Guid geschoss) => DbManager.Instance.SqliteConnection.ExecuteQuery(
        "SELECT IFNULL(MAX(RaumId), -1) AS Id FROM Raum WHERE Geschoss_UUID IN " +
        "(SELECT UUID FROM Geschoss WHERE Haus_UUID = (SELECT Haus_UUID FROM Geschoss WHERE UUID = ?))",
        StoredValue.Format(geschoss)).Rows[0].GetInt("Id");

    private void SetRaumValues()
    {
        using var transaction = DbManager.Instance.OpenTransaction();
        (Temperatur, Luftwechselrate, Beheizt) = Nutzungsart switch
        {
            RaumNutzungsArt.Kueche => (20, 1, true),
            RaumNutzungsArt.Bad_Dusche_Umkleide => (24, 0.5, true),
            RaumNutzungsArt.beheizter_Nebenraum => (15, 0, true),
            RaumNutzungsArt.unbeheizter_Nebenraum or RaumNutzungsArt.unbeheizter_Vorratsraum => (10, 0, false),
            RaumNutzungsArt.benutzerdefiniert => (20, 0.5, Beheizt),
            _ => (20, 0.5, true),
        };
        transaction.Commit();
    }
}
