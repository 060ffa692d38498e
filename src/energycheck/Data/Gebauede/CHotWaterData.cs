namespace Kvaro.Data.Gebauede;

public class CHotWaterData
{
    /// <summary>0 heating boiler, 1 electric storage heater, 2 gas instantaneous heater, 3 gas combination boiler.</summary>
    public int HeaterType { get; set; }
    public bool IsCentral { get; set; }
    public bool HasCirculation { get; set; }
    public bool HasSolarSupport { get; set; }
    public bool HasOtherSupport { get; set; }
}
