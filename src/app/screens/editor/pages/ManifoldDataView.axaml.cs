namespace Pelvora.Screens;

/// <summary>The fields of a manifold.</summary>
public sealed partial class ManifoldDataView : DataView
{
    public ManifoldDataView() => InitializeComponent();
}
