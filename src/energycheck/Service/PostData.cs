namespace KvaroCalcService;

/// <summary>A request to the calculation service: a building and a variant of it as JSON.</summary>
public class PostData
{
    public string JsonBuildiung { get; set; } = "";
    public string JsonVariant { get; set; } = "";
}
