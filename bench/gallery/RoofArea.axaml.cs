using Avalonia.Controls;

namespace Pelvora.Bench.Gallery;

/// <summary>A data-entry area as the capture screens have them.</summary>
public sealed partial class RoofArea : StackPanel
{
    public RoofArea() => InitializeComponent();
}
