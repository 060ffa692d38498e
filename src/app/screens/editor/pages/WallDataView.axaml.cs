namespace Pelvora.Screens;

/// <summary>The fields of a wall.</summary>
public sealed partial class WallDataView : DataView
{
    public WallDataView() => InitializeComponent();
}
