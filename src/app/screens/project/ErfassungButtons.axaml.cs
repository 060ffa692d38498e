/*
 * Fits the buttons below a project to the width at hand. At each measuring the text of the back
 * button goes first, below 400, then the signs of the other two, below 340. At 370 only the signs
 * are left.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The ways out of a project: back to the list, or on to its rooms or its building.</summary>
internal sealed partial class ErfassungButtons : Grid
{
    private const double WidthOfBothTexts = 400;
    private const double WidthOfSign = 340;

    public ErfassungButtons()
    {
        InitializeComponent();
        // Names the button for screen readers even when its text is hidden.
        SpokenName.Set(ErfassungZurueck, new I18n_String("Zurück zu den Projekten", "Back to the projects"));
    }

    protected override Size MeasureOverride(Size constraint)
    {
        TextZurueck.IsVisible = constraint.Width >= WidthOfBothTexts;
        SignRaeume.IsVisible = SignWeiter.IsVisible = constraint.Width >= WidthOfSign;
        // Reads the visibility set just above, so it has to follow it.
        ErfassungRaeume.Padding = ErfassungWeiter.Padding = new Thickness(SignWeiter.IsVisible ? 26 : 14, 0);
        ErfassungZurueck.Padding = new Thickness(TextZurueck.IsVisible ? 26 : 0, 0);
        return base.MeasureOverride(constraint);
    }
}
