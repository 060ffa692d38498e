/*
 * Shows the insulation and the U-value of one component. A window differs from the rest: it has
 * three kinds of glazing with a U-value each, and no insulation. Typ therefore comes first, since
 * it decides which panel is seen and which summary ShowValues writes. ShowValues takes the summary
 * from the fields as they stand, so it has to run again after they change.
 */
using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>A component of the house: folded its insulation in words and its U-value, unfolded the fields for them.</summary>
internal sealed partial class SchichtAufbau : CollapsiblePanel
{
    private const double FlashSeconds = 0.6;

    private Schichtentyp m_typ;

    public SchichtAufbau()
    {
        InitializeComponent();
        SetPanel(visible: true, collapsed: false);
    }

    public Schichtentyp Typ
    {
        get => m_typ;
        set
        {
            m_typ = value;
            PanelVerglasung.IsVisible = IsFenster;
            PanelDaemmung.IsVisible = !IsFenster;
            // The input that holds the only U-value of other components holds the one for single
            // glazing in a window.
            if (IsFenster)
                inputUWert.title = new I18n_String("Einfachverglast", "Single glazing");
        }
    }

    public string de { set => Title.de = value; }

    public string en { set => Title.en = value; }

    protected override Type StyleKeyOverride => typeof(CollapsiblePanel);

    private bool IsFenster => m_typ == Schichtentyp.Fenster;

    /// <summary>Follows the fields.</summary>
    public void ShowValues()
    {
        inputDicke.IsVisible = chkGedaemmt.Value;
        if (IsFenster)
        {
            // Lowest and highest are searched for, so the fields need not be in order: 5, 2.7 and
            // 1.3 give the range from 1.3 to 5.0.
            double[] uWerte = [inputUWert.Value, inputUWertDoppel.Value, inputUWertWaerme.Value];
            TextUWert.Text = $"{uWerte.Min().DoubleToString("0.0#")} – {uWerte.Max().DoubleToString("0.0#")}";
            TextDaemmung.i18n_text = new I18n_String("3 Verglasungen", "3 glazings");
            return;
        }

        TextUWert.Text = inputUWert.Value.DoubleToString("0.00");
        // The thickness drops decimals it does not need, so 12 stays 12, while the U-value above
        // keeps two places, 0.3 becoming 0.30.
        var dicke = inputDicke.Value.DoubleToString("0.##");
        TextDaemmung.i18n_text = chkGedaemmt.Value
            ? new I18n_String($"{dicke} cm gedämmt", $"{dicke} cm insulated")
            : new I18n_String("ungedämmt", "not insulated");
    }

    /// <summary>Its U-values have been changed from elsewhere.</summary>
    public void Flash()
    {
        Classes.Add("changed");
        // The mark is set at once and taken away by the last callback, after the delay of 0.6
        // seconds; the caller does not wait for it.
        GlobalMonobehaviour.Instance.Start("showing a changed component", async cancel => await FrameClock.Main.Delay(FlashSeconds, cancel),
            () => Classes.Remove("changed"));
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        // The base class can change IsExpanded before InitializeComponent has created Title, so it
        // may still be null here.
        if (change.Property == IsExpandedProperty && Title is not null)
            Title.FontWeight = IsExpanded ? FontWeight.SemiBold : FontWeight.Medium;
    }
}
