namespace Kvaro.Data;

public class CData
{
    public bool UseDefaults { get; set; }
    public Config Config { get; set; } = new();

    /// <summary>The texts that a key-value source holds under the key. The plain record has no such source.</summary>
    public virtual IReadOnlyList<string> GetArrayVal(string key) => new List<string>();
}
