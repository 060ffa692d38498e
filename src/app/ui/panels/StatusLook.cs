using Avalonia.Controls.Primitives;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>How a status is shown: as a colour and a shape, and as a word for those who see neither.</summary>
public static class StatusLook
{
    /// <summary>Colours the button's ring, strip or line, shapes it, and names the button with its status.</summary>
    public static void Show(TemplatedControl button, I18n_String title, EnumClasses.Status status)
    {
        button.BorderBrush = new ImmutableSolidColorBrush(ColorOf(status));
        button.Classes.Set("part", status == EnumClasses.Status.Teilweise);
        button.Classes.Set("crit", status == EnumClasses.Status.Kritisch);
        button.Classes.Set("none", status == EnumClasses.Status.None);
        SpokenName.Set(button, Describe(title, status));
    }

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
