namespace Pelvora.Screens;

/// <summary>The fields of a room.</summary>
public sealed partial class RoomDataView : DataView
{
    public RoomDataView() => InitializeComponent();
}
