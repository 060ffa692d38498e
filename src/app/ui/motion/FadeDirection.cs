namespace Pelvora.Ui;

/// <summary>Where a view or a control slides to.</summary>
public enum FadeDirection
{
    left = 0,
    right = 1,
    up = 2,
    down = 3,
}
