using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Name and sign of each mode, the same in the bar over the house and in the tabs below the pages.</summary>
internal static class ModusZeichen
{
    private static readonly Color s_chosen = Color.FromRgb(0x37, 0x44, 0x2B);
    private static readonly Color s_other = Color.FromRgb(0xDC, 0xDC, 0xDC);

    public static I18n_String NameOf(SceneMode mode) => mode switch
    {
        SceneMode.Geometrie => new I18n_String("Geometrie", "Geometry"),
        SceneMode.Bauteile => new I18n_String("Bauteile", "Components"),
        SceneMode.Anlagen => new I18n_String("Anlagen", "Installation"),
        _ => new I18n_String("Zusammenfassung", "Summary"),
    };

    public static string IconOf(SceneMode mode) => mode switch
    {
        SceneMode.Geometrie => "geometrie",
        SceneMode.Bauteile => "Bauteile",
        SceneMode.Anlagen => "heizung",
        _ => "summary",
    };

    public static TabButtonProperties TabOf(SceneMode mode)
    {
        var line = StatusLook.ColorOf(mode == SceneMode.Kamera ? Status.None : Status.Teilweise);
        return new TabButtonProperties(NameOf(mode).de, mode, IconOf(mode), s_chosen, s_other, line, line);
    }
}
