/*
 * Names the place and kind of a bar item, and gives title and custom texts one common look.
 */
using Avalonia.Automation;

namespace Pelvora.Ui;

public static class NavigationItem
{
    public enum ItemPosition
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    public enum ItemType
    {
        Text = 0,
        Button = 1,
    }
}

/// <summary>A text in the navigation bar.</summary>
public sealed class NavigationText : BestFitText
{
    public NavigationText()
    {
        Classes.Add("barTitle");
        // Lets screen readers find the text as a heading.
        AutomationProperties.SetHeadingLevel(this, 1);
    }
}
