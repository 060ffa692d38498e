using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Shows where side A of the house faces; a tap opens the compass.</summary>
public sealed class AusrichtungField() : FieldButton("compass")
{
    private Ausrichtung m_ausrichtung;

    /// <summary>The user has turned the house.</summary>
    public event Action<Ausrichtung>? OnAusrichtungChanged;

    protected override string ValueText => GetDescription(m_ausrichtung);

    /// <summary>Shows a direction; nobody is told.</summary>
    public void SetValue(Ausrichtung ausrichtung)
    {
        m_ausrichtung = ausrichtung;
        Content = ValueText;
        RefreshTexts();
    }

    protected override void OnClick()
    {
        base.OnClick();
        CompassSettings.Show(m_ausrichtung, chosen =>
        {
            if (chosen != m_ausrichtung)
                OnAusrichtungChanged?.Invoke(chosen);
        });
    }
}
