using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Photos;

namespace Pelvora.Screens;

/// <summary>The form of a project one below the other, for portrait and for phones.</summary>
internal sealed partial class ProjektdatenPortraitSettings : UserControl
{
    private const double WidthOfTwoFields = 500;

    // On a lower screen the upper part would leave no room for the address: it scrolls with it.
    private const double HeightOfFixedTop = 560;

    public ProjektdatenPortraitSettings() => InitializeComponent();

    public void ShowCounts(Projekt projekt)
    {
        TxtNotizen.i18n_text = ProjektMedien.CountNotizen(projekt);
        TxtFotos.i18n_text = new I18n_String($"Fotos ({projekt.Fotos.Count})", $"Pictures ({projekt.Fotos.Count})");
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        var hasTwoColumns = availableSize.Width >= WidthOfTwoFields;
        Projektdaten.Areas = hasTwoColumns ? "Bezeichnung Bezeichnung Kennung" : "Bezeichnung \n Kennung";
        Medien.Areas = hasTwoColumns ? "ButtonNotizen ButtonFotos" : "ButtonNotizen \n ButtonFotos";
        var (top, other) = availableSize.Height >= HeightOfFixedTop ? (FixedTop, ScrollingTop) : (ScrollingTop, FixedTop);
        if (top.Content != TopPanel)
        {
            other.Content = null;
            top.Content = TopPanel;
        }

        return base.MeasureOverride(availableSize);
    }
}
