namespace Pelvora.Ui;

/// <summary>What a screen wants to see in the navigation bar.</summary>
[Flags]
public enum NavigationBarItemType
{
    None = 0,
    BackButton = 0x1,
    NextButton = 0x2,
    LeftButton = 0x4,
    RightButton = 0x8,
    Title = 0x10,
    Custom = 0x20,
}
