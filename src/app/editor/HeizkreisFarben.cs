using Avalonia.Media;
using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>Each heating circuit has its colour: in the plan, the rooms, the tree and on the pages.</summary>
public static class HeizkreisFarben
{
    private const uint Ohne = 0x6C7663;

    private static readonly uint[] s_farben = [0xB4472A, 0x6B4C9A, 0x1F7A78, 0x8A6100];

    /// <summary>In the order of the house, then again from the first. What belongs to no circuit is grey.</summary>
    public static uint Of(Heizkreis? heizkreis) => heizkreis is null
        ? Ohne
        : s_farben[heizkreis.Haus.Heizkreise.Values.TakeWhile(other => other != heizkreis).Count() % s_farben.Length];

    public static Color ImPlan(Heizkreis? heizkreis) => Color.FromUInt32(0xFF000000 | Of(heizkreis));
}
