using Pelvora.Core;

namespace Pelvora.Screens;

/// <summary>Lists of years, the newest first.</summary>
internal static class Jahre
{
    private const int Aeltestes = 1950;

    /// <summary>Of a heat generator. All before 1950 are one.</summary>
    public static IReadOnlyList<FieldProperty> Heizkessel =>
        [.. Between(Aeltestes, DateTime.Today.Year), new(Aeltestes - 1, new("vor 1950", "before 1950"))];

    public static IReadOnlyList<FieldProperty> Between(int von, int bis) =>
        [.. Enumerable.Range(von, Math.Max(0, bis - von + 1)).Reverse().Select(jahr => new FieldProperty(jahr))];
}
