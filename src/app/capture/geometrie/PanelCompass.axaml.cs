/*
 * Turns the compass image through a single RotateTransform, created once and given a new angle by
 * each call of Show.
 */
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Shows where north lies in the picture of the house; a tap turns the house.</summary>
internal sealed partial class PanelCompass : Button
{
    private const double DegreesPerStep = 45;

    private readonly RotateTransform m_turn = new();

    public PanelCompass()
    {
        InitializeComponent();
        ImageCompass.RenderTransform = m_turn;
        _ = new CompassAutoRotation(this);
        SpokenName.Set(this, new I18n_String("Ausrichtung", "Orientation"));
    }

    /// <summary>
    /// Without this, Avalonia would look for a theme of the derived type and not apply that of
    /// Button.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>
    /// With IstAVorn true and an orientation of value 2, the angle is 180 - 90 = 90.
    /// </summary>
    public void Show(Ausrichtung ausrichtung, HouseTypes form) =>
        m_turn.Angle = (Grundform.IstAVorn(form) ? 180 : 0) - DegreesPerStep * (int)ausrichtung;
}
