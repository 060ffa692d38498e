using System.Globalization;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Scene;

/// <summary>Stands beside a storey and says whether it is heated, for those whom the colours do not tell.</summary>
internal sealed partial class Geschossschild : UserControl
{
    /// <param name="geschoss">0 is the cellar.</param>
    public Geschossschild(int geschoss, bool isBeheizt)
    {
        InitializeComponent();
        (Geschoss, IsBeheizt) = (geschoss, isBeheizt);
        Number.Text = geschoss == 0 ? "K" : geschoss.ToString(CultureInfo.InvariantCulture);
        Mark.Classes.Set("off", !isBeheizt);
        State.i18n_text = isBeheizt ? new I18n_String("beheizt", "heated") : new I18n_String("unbeheizt", "unheated");
    }

    public int Geschoss { get; }

    public bool IsBeheizt { get; }
}
