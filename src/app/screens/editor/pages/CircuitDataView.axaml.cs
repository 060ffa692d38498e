namespace Pelvora.Screens;

/// <summary>The fields of a heating circuit.</summary>
public sealed partial class CircuitDataView : DataView
{
    public CircuitDataView() => InitializeComponent();
}
