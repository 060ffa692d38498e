namespace Pelvora.Screens;

/// <summary>The fields of a door or window, placed or as a template.</summary>
public partial class OeffnungDataView : DataView
{
    public OeffnungDataView() => InitializeComponent();
}

/// <summary>The view of a window.</summary>
public sealed class WindowDataView : OeffnungDataView;

/// <summary>The view of a door.</summary>
public sealed class DoorDataView : OeffnungDataView;
