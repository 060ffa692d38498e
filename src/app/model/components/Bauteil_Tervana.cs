using System.Globalization;
using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A component of a room that was captured by forms.</summary>
public sealed class Bauteil_Tervana : Record
{
    private const string Table = "Bauteil_Tervana";

    private static readonly CultureInfo s_german = CultureInfo.GetCultureInfo("de-DE");

    public Bauteil_Tervana(Guid pRaumUUID)
        : base(Table) => Insert(nameof(Raum_UUID), pRaumUUID);

    public Bauteil_Tervana(DbRow pDataRow)
        : base(Table) => Load(pDataRow);

    [Column] public Guid Raum_UUID { get; private set; }

    /// <summary>The room on its other side.</summary>
    [Column] public Guid Raum2_UUID { get; set => Set(ref field, value); }

    /// <summary>The component it is part of.</summary>
    [Column] public Guid Parent_Bauteil_UUID { get; set => Set(ref field, value); }

    [Column] public string Beschreibung { get; set => Set(ref field, value); } = "";
    [Column] public Bauteil_Typ Typ { get; set => Set(ref field, value); }
    [Column] public Bauteil_Angrenzart Angrenzart { get; set => Set(ref field, value); }
    [Column] public double Breite { get; set => Set(ref field, value); }
    [Column] public double Hoehe { get; set => Set(ref field, value); }
    [Column] public double UWert { get; set => Set(ref field, value); }

    /// <summary>Its line in the list of the room.</summary>
    public string Info => string.Create(s_german,
        $"{GetDescription(Typ, true)} | {GetDescription(Angrenzart)} | U-Wert: {UWert:0.00} W/m²K | {Breite:0.00}m x {Hoehe:0.00} m");

    protected override void SetDefaultValues()
    {
        Typ = Bauteil_Typ.Aussenwand;
        Beschreibung = GetDescription(Typ, false);
        Breite = Hoehe = UWert = 0;
    }
}
