namespace Pelvora.Screens;

/// <summary>The heating surfaces of a room, a row each.</summary>
public sealed partial class HeatingCollectionView : DataView
{
    public HeatingCollectionView() => InitializeComponent();
}
