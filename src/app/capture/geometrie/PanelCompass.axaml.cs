using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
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

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>Side A lies at the back of the house, and that of an L at the front.</summary>
    public void Show(Ausrichtung ausrichtung, HouseTypes form) =>
        m_turn.Angle = (form == HouseTypes.L_House ? 180 : 0) - DegreesPerStep * (int)ausrichtung;
}
