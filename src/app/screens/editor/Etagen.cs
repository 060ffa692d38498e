namespace Pelvora.Screens;

/// <summary>The storeys that a house can be drawn with.</summary>
internal static class Etagen
{
    public const int Oberste = 11;

    /// <summary>From below to above, by their numbers.</summary>
    public static readonly IReadOnlyDictionary<int, string> Namen =
        Enumerable.Range(-2, Oberste + 3).ToDictionary(etage => etage, NameOf);

    private static string NameOf(int etage) => etage switch
    {
        < 1 => $"{1 - etage}.KG",
        1 => "EG",
        _ => $"{etage - 1}.OG",
    };
}
