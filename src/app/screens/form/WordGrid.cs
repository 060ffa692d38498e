using Avalonia;
using Avalonia.Controls.Primitives;

namespace Pelvora.Screens;

/// <summary>Choices side by side; below each other where that would cut their words.</summary>
public sealed class WordGrid : UniformGrid
{
    // The chosen one has it before its word.
    private const double Tick = 24;

    protected override Size MeasureOverride(Size availableSize)
    {
        foreach (var word in Children)
            word.Measure(Size.Infinity);
        var widest = Children.Max(word => word.DesiredSize.Width) + Tick;
        Rows = widest * Children.Count <= availableSize.Width ? 1 : Children.Count;
        return base.MeasureOverride(availableSize);
    }
}
