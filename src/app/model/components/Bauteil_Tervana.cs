using System.Globalization;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A component of a room that was captured by forms.</summary>
public sealed class Bauteil_Tervana : Record
{
    private const string Table = "Bauteil_Tervana";

    private static readonly CultureInfo s_german = CultureInfo.GetCultureInfo("de-DE");

    private readonly AssistentRaum m_raum;

    internal Bauteil_Tervana(AssistentRaum raum, double hoehe)
        : base(Table)
    {
        m_raum = raum;
        Insert(nameof(Raum_UUID), raum.UUID, () => Hoehe = hoehe);
    }

    internal Bauteil_Tervana(AssistentRaum raum, DbRow row)
        : base(Table)
    {
        m_raum = raum;
        Load(row);
    }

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
        $"{GetDescription(Typ, true)} | {GetDescription(Angrenzart)} | U-Wert: {UWert:0.00} W/m²K | {Breite:0.00} m x {Hoehe:0.00} m");

    private protected override Record Owner => m_raum;

    /// <summary>Makes it another kind of component, with what is usual for that: its description, what lies behind it, its U-value.
    /// Throws when that is refused; nothing has then changed.</summary>
    public void ChangeTyp(Bauteil_Typ typ) => SetTogether(() =>
    {
        Typ = typ;
        Beschreibung = GetDescription(typ, false);
        CorrectAngrenzart();
        // Single precision, as components have always had it.
        UWert = typ switch
        {
            Bauteil_Typ.Aussenwand => 0.35f,
            Bauteil_Typ.Dach or Bauteil_Typ.Decke or Bauteil_Typ.Fussboden => 0.22f,
            Bauteil_Typ.Innenwand => 2.4f,
            Bauteil_Typ.Innentuer => 2,
            Bauteil_Typ.Aussentuer => 2.9f,
            _ => 3,
        };
    });

    /// <summary>What cannot lie behind it becomes the usual.</summary>
    public void CorrectAngrenzart() => Angrenzart = Angrenzung.Correct(Typ, Angrenzart);

    protected override void SetDefaultValues()
    {
        Typ = Bauteil_Typ.Aussenwand;
        Beschreibung = GetDescription(Typ, false);
        Breite = UWert = 0;
    }
}
