namespace Pelvora.Screens;

/// <summary>The fields of the building.</summary>
public sealed partial class BuildingDataView : DataView
{
    public BuildingDataView() => InitializeComponent();
}
