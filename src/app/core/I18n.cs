namespace Pelvora.Core;

/// <summary>The language of the user interface. The settings set it; texts and labels follow it.</summary>
public static class I18n
{
    private static int s_language;

    public static event Action? Changed;

    /// <summary>0 is German, 1 English (<see cref="EnumClasses.Sprache"/>).</summary>
    public static int Language
    {
        get => s_language;
        set
        {
            if (value == s_language)
                return;
            s_language = value;
            Changed?.Invoke();
        }
    }
}
