using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>
/// The border of a template. The classes that style a screen's borders are not even tried on it: a page has a hundred of
/// these, and each would carry all those styles.
/// </summary>
public sealed class Plate : Border
{
    protected override Type StyleKeyOverride => typeof(Plate);
}
