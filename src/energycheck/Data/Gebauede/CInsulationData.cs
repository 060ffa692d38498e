namespace Kvaro.Data.Gebauede;

/// <summary>One layer of added insulation.</summary>
public class CInsulationData
{
    /// <summary>Metres; 0 takes the usual thickness of the component.</summary>
    public double Thickness { get; set; }
    public double UValue { get; set; }

    /// <summary>0 none, 1 thin, 2 usual, 3 thick.</summary>
    public int Type { get; set; }
}
