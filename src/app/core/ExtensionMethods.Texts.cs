namespace Pelvora.Core;

public static partial class ExtensionMethods
{
    private static readonly I18n_String s_unnamed = new("Ohne Namen", "Unnamed");

    /// <summary>What a tile or a row shows where nobody has entered a name.</summary>
    public static string OrUnnamed(this string? name) => string.IsNullOrWhiteSpace(name) ? s_unnamed.Current : name;
}
