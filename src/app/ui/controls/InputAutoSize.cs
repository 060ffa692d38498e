using Avalonia.Controls;
using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary>A text input of several lines that is always as high as its text needs.</summary>
public sealed class InputAutoSize : TextBox
{
    private const double LowestHeight = 150;

    public InputAutoSize()
    {
        Classes.Add("lines");
        AcceptsReturn = true;
        TextWrapping = TextWrapping.Wrap;
        Height = double.NaN;
        MinHeight = LowestHeight;
        SizeChanged += (_, e) =>
        {
            if (e.HeightChanged && e.PreviousSize.Height > 0)
                OnHeightChanged?.Invoke(e.NewSize.Height - e.PreviousSize.Height);
        };
    }

    /// <summary>How much the input has grown, or shrunk where it is negative.</summary>
    public event Action<double>? OnHeightChanged;

    protected override Type StyleKeyOverride => typeof(TextBox);
}
