namespace Pelvora.Screens;

/// <summary>The fields of a pump.</summary>
public sealed partial class PumpDataView : DataView
{
    public PumpDataView() => InitializeComponent();
}
