namespace Kvaro.Bedarf.Berechnung;

/// <summary>What makes the hot water.</summary>
public enum EWarmwasser : byte
{
    /// <summary>The boiler or heat pump of the heating.</summary>
    Heizkessel = 0,
    Elektrospeicher = 1,
    Gasdurchlauferhitzer = 2,
    Therme = 3,
}
