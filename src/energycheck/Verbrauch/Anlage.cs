namespace Kvaro.Verbrauch;

/// <summary>The consumption of one heating installation in kWh; QM stands for "per m² of usable area", Liter and Vol for units of the fuel,
/// Gemessen for the measured period instead of a usual year, Primaer for the main heat generator, Zusatz for a wood stove.</summary>
public partial class Anlage
{
    /// <summary>Nominal power in kW.</summary>
    public double Leistung { get; set; }
    public double Nutzflaeche { get; set; }

    /// <summary>The climate-time factor: turns the heating of the measured period into that of a usual year.</summary>
    public double KF { get; set; }

    /// <summary>The climate service gave no factor, so that a usual one was taken.</summary>
    public bool IstKFGeschaetzt { get; set; }

    /// <summary>No consumption was recorded, so that a usual one was taken.</summary>
    public bool IstVerbrauchAngenommen { get; set; }

    public double VerbrauchGemessenkWh { get; set; }
    public double VerbrauchGemessenWWkWh { get; set; }
    public double VerbrauchGemessenHzkWh { get; set; }

    public double VerbrauchHeizung { get; set; }
    public double VerbrauchkWh { get; set; }
    public double VerbrauchQM { get; set; }
    public double VerbrauchHeizungQM { get; set; }
    public double VerbrauchLiter { get; set; }

    public double VerbrauchWarmwasser { get; set; }
    public double VerbrauchWarmwasserQM { get; set; }

    /// <summary>Of the present installation the measured amount, of a new one that of a year.</summary>
    public double VerbrauchWarmwasserLiter { get; set; }

    public double VerbrauchPrimaerGemessen { get; set; }
    public double VerbrauchPrimaerGemessenkWh { get; set; }
    public double VerbrauchPrimaerGemessenWWkWh { get; set; }
    public double VerbrauchPrimaerGemessenHzkWh { get; set; }
    public double VerbrauchPrimaerHeizung { get; set; }
    public double VerbrauchPrimaerkWh { get; set; }
    public double VerbrauchPrimaerQM { get; set; }
    public double VerbrauchPrimaerHeizungQM { get; set; }

    public double VerbrauchZusatzGemessen { get; set; }
    public double VerbrauchZusatzGemessenkWh { get; set; }

    /// <summary>The stove's energy over the heating part of the main generator.</summary>
    public double VerbrauchZusatzAnteil { get; set; }
    public double VerbrauchZusatzHeizung { get; set; }
    public double VerbrauchZusatzkWh { get; set; }
    public double VerbrauchZusatzQM { get; set; }
    public double VerbrauchZusatzHeizungQM { get; set; }
    public double VerbrauchZusatzVol { get; set; }

    /// <summary>The place whose climate was asked for.</summary>
    public string Wetterstation { get; set; } = "";
}
