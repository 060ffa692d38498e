using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>How much of a fuel the house used between two days.</summary>
public sealed class Verbrauch : Record
{
    private const string Table = "Verbrauch";

    public Verbrauch(Guid pAnlagentechnikUUID, Verbrauch? pPrevious)
        : base(Table) => Insert(nameof(Anlagentechnik_UUID), pAnlagentechnikUUID, () =>
        {
            if (pPrevious is null)
                return;

            Brennstoff = pPrevious.Brennstoff;
            Verbrauchswert = pPrevious.Verbrauchswert;
            Periode_Von = pPrevious.Periode_Bis.AddDays(1);
            Periode_Bis = pPrevious.Periode_Bis.AddDays(2);
        });

    public Verbrauch(DbRow pDataRow)
        : base(Table) => Load(pDataRow);

    [Column] public Guid Anlagentechnik_UUID { get; private set; }
    [Column] public eBrennstoff Brennstoff { get; set => Set(ref field, value); }
    [Column] public DateTime Periode_Von { get => OrNow(field); set => Set(ref field, AtNoon(value)); }
    [Column] public DateTime Periode_Bis { get => OrNow(field); set => Set(ref field, AtNoon(value)); }

    /// <summary>In the unit of the fuel.</summary>
    [Column] public double Verbrauchswert { get; set => Set(ref field, value); }

    /// <summary>"01.10.2024 - 30.09.2025".</summary>
    public string Periode => $"{Periode_Von:dd.MM.yyyy} - {Periode_Bis:dd.MM.yyyy}";

    /// <summary>The amount with its unit: "2318,5 m³".</summary>
    public string Menge => $"{Verbrauchswert.DoubleToString("0.##")} {GetEinheit(Brennstoff)}";

    public override bool Delete()
    {
        if (!base.Delete())
            return false;

        // Its own row can no longer tell that the installation has been edited.
        DbManager.Instance.UpdateObject(dbCRUD.Row("Anlagentechnik", Anlagentechnik_UUID), pSetEditStamp: true);
        return true;
    }

    protected override void SetDefaultValues()
    {
        Periode_Von = DateTime.Now;
        Periode_Bis = Periode_Von.AddDays(1);
    }

    // Old rows may lack a day.
    private static DateTime OrNow(DateTime date) => date == default ? DateTime.Now : date;
}
