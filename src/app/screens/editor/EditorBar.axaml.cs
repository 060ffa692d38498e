using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The bar of the floor-plan editor: the ways out, and what is on show.</summary>
internal sealed partial class EditorBar : Grid
{
    // A narrower bar keeps the signs and the name.
    private const double WidthOfTexts = 760;
    private const double SignWidth = 37;

    // The button is made smaller than it was drawn, its sign is not.
    private const double ScreenShotSign = 42;

    public EditorBar()
    {
        InitializeComponent();
        ScreenShotButton.Icon.Width = ScreenShotButton.Icon.Height = ScreenShotSign;
        SpokenName.Set(ProjektButton, new I18n_String("Zurück zum Projekt", "Back to the project"));
        SpokenName.Set(CloudButton, new I18n_String("Alle Projekte", "All projects"));
        SpokenName.Set(PDFButton, new I18n_String("Bericht als PDF", "Report as PDF"));
        SpokenName.Set(MailButton, new I18n_String("Bericht per E-Mail", "Report by e-mail"));
        SpokenName.Set(ScreenShotButton, new I18n_String("Bildschirmfoto (gedrückt halten)", "Screenshot (keep pressed)"));
        SpokenName.Set(InfoButton, new I18n_String("Erklärungen", "Explanations"));
    }

    protected override Size MeasureOverride(Size constraint)
    {
        var isNarrow = constraint.Width < WidthOfTexts;
        Classes.Set("narrow", isNarrow);
        ProjektText.IsVisible = SceneModeText.IsVisible = AppIcon.IsVisible = !isNarrow;
        Left.Measure(Size.Infinity);
        Right.Measure(Size.Infinity);
        SceneModeText.Measure(Size.Infinity);
        // The name stands in the middle of the window while there is room.
        var free = constraint.Width - Left.DesiredSize.Width - Right.DesiredSize.Width;
        var others = isNarrow ? 0 : SignWidth + SceneModeText.DesiredSize.Width + Center.Spacing;
        Projectname.MaxWidth = Math.Max(0, free - others - 2 * Center.Spacing);
        return base.MeasureOverride(constraint);
    }
}
