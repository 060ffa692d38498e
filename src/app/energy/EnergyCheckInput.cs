using Kvaro.Data.Gebauede;
using Pelvora.Core;

namespace Pelvora.Energy;

/// <summary>What the energy check takes from the open project:
/// copied on the UI thread, so that the calculation can run beside the live records.</summary>
public sealed record EnergyCheckInput
{
    /// <summary>From the project's address.</summary>
    public CDataOwner Owner { get; init; } = new();

    /// <summary>The footprint in m², 0 for an outline that the house does not know.</summary>
    public double Grundflaeche { get; init; }

    /// <summary>Full storeys, without cellar and attic.</summary>
    public int AnzahlEtagen { get; init; }

    public int Baujahr { get; init; }
    public EnumClasses.HouseUse HausNutzung { get; init; }
    public EnumClasses.HouseSituation HausLage { get; init; }
    public bool KellerAktiv { get; init; }
    public bool KellerBeheizt { get; init; }
    public bool DachActive { get; init; }
    public bool DachBeheizt { get; init; }

    public EnumClasses.eBrennstoff Brennstoff { get; init; }
    public DateTime WaermeErzeuger_Alter { get; init; }

    /// <summary>The installed power in kW; 0 has it estimated.</summary>
    public double Leistung_Ist { get; init; }

    public EnumClasses.eWaermeUebergabe WaermeUebergabe { get; init; }
    public EnumClasses.eWaermeerzeugerWarmwasser WaermeErzeugerWasser { get; init; }
    public bool Warmwassererzeugung_mit_Zirkulation { get; init; }
    public bool Warmwassererzeugung_ueber_Solar { get; init; }
    public IReadOnlyList<Verbrauchsperiode> Verbraeuche { get; init; } = [];

    /// <summary>The amount in the unit of the fuel.</summary>
    public readonly record struct Verbrauchsperiode(double Verbrauchswert, DateTime Periode_Von, DateTime Periode_Bis);
}
