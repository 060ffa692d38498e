namespace Pelvora.Core;

public static partial class ExtensionMethods
{
    private static readonly I18n_String s_unnamed = new("Ohne Namen", "Unnamed");

    /// <summary>What a tile or a row shows where nobody has entered a name.</summary>
    public static string OrUnnamed(this string? name) => string.IsNullOrWhiteSpace(name) ? s_unnamed.Current : name;

    /// <summary>"A-Seite"</summary>
    /// <param name="index">0 is A.</param>
    public static I18n_String NameOfSeite(int index) => new($"{(char)('A' + index)}-Seite", $"Side {(char)('A' + index)}");
}
