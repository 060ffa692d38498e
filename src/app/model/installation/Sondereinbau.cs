using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A special fitting of a heating circuit: a strainer, a valve or a heat meter.</summary>
public sealed class Sondereinbau : Record
{
    internal const string Table = "Sondereinbau";

    private const string Benutzerdefiniert = "Benutzerdefiniert";

    private readonly Heizkreis m_heizkreis;

    internal Sondereinbau(Heizkreis heizkreis, DbRow row)
        : base(Table)
    {
        m_heizkreis = heizkreis;
        Load(row);
    }

    /// <summary>A new one, the first of the catalogue.</summary>
    internal Sondereinbau(Heizkreis heizkreis)
        : base(Table)
    {
        m_heizkreis = heizkreis;
        using var transaction = DbManager.Instance.OpenTransaction();
        Insert(nameof(Heizkreis_UUID), heizkreis.UUID);
        SetData(TervanaDaten.SONDEREINBAU_DATEN_OHNE_WMZ[0]);
        transaction.Commit();
    }

    [Column] public Guid Heizkreis_UUID { get; private set; }
    [Column] public string Beschreibung { get; set => Set(ref field, value); } = "";

    /// <summary>The flow coefficient in m³/h.</summary>
    [Column] public double Kvs { get; set => Set(ref field, value); }

    [Column] public Tervana_SondereinbauTyp Typ { get; set => Set(ref field, value); }

    /// <summary>"Ohne WMZ | Kvs: 5,00"; WMZ is a heat meter.</summary>
    public string Info => $"{(Typ == Tervana_SondereinbauTyp.ohne_WMZ ? "Ohne WMZ" : "WMZ")} | Kvs: {Kvs.DoubleToString("0.00")}";

    /// <summary>The one of the catalogue.</summary>
    public TervanaDaten.Sondereinbau_Data Einbau
    {
        get
        {
            var katalog = GetKatalog(Typ);
            return katalog.FirstOrDefault(row => row.Beschreibung == Beschreibung, katalog[0]);
        }
    }

    /// <summary>Its flow coefficient is entered; that of any other is known.</summary>
    public bool HatEigenenKvs => Beschreibung == Benutzerdefiniert;

    private protected override Record Owner => m_heizkreis;

    public static IReadOnlyList<TervanaDaten.Sondereinbau_Data> GetKatalog(Tervana_SondereinbauTyp typ) =>
        typ == Tervana_SondereinbauTyp.ohne_WMZ ? TervanaDaten.SONDEREINBAU_DATEN_OHNE_WMZ : TervanaDaten.SONDEREINBAU_DATEN_MIT_WMZ;

    /// <summary>What is not in the catalogue becomes the first of its kind.</summary>
    public void CorrectEinbau()
    {
        if (Einbau.Beschreibung != Beschreibung)
            SetData(Einbau);
    }

    /// <summary>Makes it this fitting of the catalogue.</summary>
    public void SetData(TervanaDaten.Sondereinbau_Data einbau) =>
        SetTogether(() => (Typ, Beschreibung, Kvs) = (einbau.Typ, einbau.Beschreibung, einbau.Kvs));
}
