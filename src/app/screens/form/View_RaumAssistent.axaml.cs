/*
 * Shows the fields and lists of a room, which VC_RaumAssistent fills and binds. It decides itself
 * only about the columns of Masse, the chips and the look of the lock.
 */
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Screens;

/// <summary>The fields and lists of a room.</summary>
public sealed partial class View_RaumAssistent : FormView
{
    private const double WidthOfThreeFields = 360;

    public View_RaumAssistent()
    {
        InitializeComponent();
        // A width of 359 gives two columns, 360 gives three.
        Masse.SizeChanged += (_, size) => Masse.Columns = size.NewSize.Width < WidthOfThreeFields ? 2 : 3;
        Bauteile.AddCaption = new I18n_String("Bauteil", "Component");
        Heizkoerper.AddCaption = new I18n_String("Heizkörper", "Radiator");
        Fussbodenheizungen.AddCaption = new I18n_String("Fläche", "Area");
    }

    public void ShowHeizkreise(IEnumerable<string> namen)
    {
        // Without clearing, each call would add its chips to the former ones.
        Heizkreise.Children.Clear();
        Heizkreise.Children.AddRange(namen.Select(name => new Border { Classes = { "chip" }, Child = new TextBlock { Text = name } }));
    }

    public void ShowIsLocked(bool isLocked)
    {
        BeheiztRahmen.Classes.Set("locked", isLocked);
        BeheiztSchloss.IsVisible = isLocked;
    }
}
