using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The page of a storey: its bar alone, until somebody needs a field there.</summary>
public sealed class FloorDataViewController : DataViewController
{
    public override I18n_String Title => new("Etage", "Floor");

    protected override ContentView CreateView() => new FloorDataView();
}

public sealed class FloorDataView : DataView;
