using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>A font as texts take it: family and weight.</summary>
public sealed record StandardTypeface(string Name, FontFamily Family, FontWeight Weight);

/// <summary>The fonts, colours and sizes of the four kinds of text.</summary>
public sealed class FontManager
{
    private static readonly FontFamily Inter = new("fonts:Inter#Inter");

    // Medium instead of Regular: thin strokes vanish outdoors.
    private readonly StandardTypeface[] m_fonts =
    [
        new("Inter", Inter, FontWeight.Medium),
        new("Inter Bold", Inter, FontWeight.Bold),
        new("Gothic", Inter, FontWeight.SemiBold),
    ];

    public static FontManager Instance { get; } = new();

    public StandardTypeface StandardNormalFont => m_fonts[0];

    public StandardTypeface StandardBoldFont => m_fonts[1];

    public Color StandardCaptionColor { get; } = Color.Parse("#586152");

    public Color StandardValueColor { get; } = Color.Parse("#1E241A");

    public Color StandardHeaderColor { get; } = Color.Parse("#1E241A");

    public Color StandardPlaceholderColor { get; } = Color.Parse("#586152");

    public int StandardCaptionSize => 16;

    public int StandardValueSize => 20;

    public int StandardHeaderSize => 20;

    public int StandardPlaceholderSize => 16;

    /// <summary>A font by its name in any letter case, or none.</summary>
    public StandardTypeface? GetFont(string pName) =>
        Array.Find(m_fonts, font => font.Name.Equals(pName, StringComparison.OrdinalIgnoreCase));
}
