using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>How a status is shown: as a colour, and as a word for those who do not see it.</summary>
public static class StatusLook
{
    public static Color ColorOf(EnumClasses.Status status) => status switch
    {
        EnumClasses.Status.Teilweise => Color.FromRgb(255, 255, 100),
        EnumClasses.Status.Vollständig => Color.FromRgb(25, 210, 25),
        EnumClasses.Status.Kritisch => Color.FromRgb(210, 25, 25),
        _ => Colors.Transparent,
    };

    /// <summary>"Dach, teilweise"; without a status the title alone.</summary>
    public static I18n_String Describe(I18n_String title, EnumClasses.Status status) => status switch
    {
        EnumClasses.Status.Teilweise => With(title, "teilweise", "partly done"),
        EnumClasses.Status.Vollständig => With(title, "vollständig", "complete"),
        EnumClasses.Status.Kritisch => With(title, "kritisch", "critical"),
        _ => title,
    };

    private static I18n_String With(I18n_String title, string de, string en) => new(title.de + ", " + de, title.en + ", " + en);
}
