namespace Pelvora.Screens;

/// <summary>The fields of the heat generator.</summary>
public sealed partial class HeatGeneratorDataView : DataView
{
    public HeatGeneratorDataView() => InitializeComponent();
}
