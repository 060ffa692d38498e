namespace Pelvora.Core;

/// <summary>The language of the user interface. The settings set it; texts and labels follow it.</summary>
public static class I18n
{
    private static int m_language;

    public static event Action? Changed;

    /// <summary>0 is German, 1 English (<see cref="EnumClasses.Sprache"/>).</summary>
    public static int Language
    {
        get => m_language;
        set
        {
            if (value == m_language)
                return;
            m_language = value;
            Changed?.Invoke();
        }
    }
}
