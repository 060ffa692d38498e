/*
 * Shows a heat generator as a button with icon and text, and opens a pop-up to choose another.
 * SetValue is the way a value gets into the field. A choice only raises OnValueChanged; the field
 * goes on showing the old generator until its owner calls SetValue with the new one.
 */
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Shows a central heat generator with the sign of its kind; a tap opens the choice by kind and age.</summary>
public sealed class WaermeerzeugerField : FieldButton
{
    private static readonly I18n_String s_title = new("Wärmeerzeuger auswählen");

    private readonly SpriteIcon m_icon = new() { Width = 44, Height = 44, Margin = new(0, 0, 12, 0), Classes = { "fieldIcon" } };
    private readonly TextBlock m_text = new() { FontWeight = FontWeight.SemiBold, VerticalAlignment = VerticalAlignment.Center };
    private eWaermeerzeuger m_erzeuger;

    public WaermeerzeugerField()
        : base("select")
    {
        Classes.Add("tall");
        DockPanel.SetDock(m_icon, Dock.Left);
        Content = new DockPanel { Children = { m_icon, m_text } };
    }

    /// <summary>The user has chosen a generator.</summary>
    public event Action<eWaermeerzeuger>? OnValueChanged;

    protected override string ValueText => m_text.Text ?? "";

    public void SetValue(eWaermeerzeuger erzeuger)
    {
        m_erzeuger = erzeuger;
        m_text.Text = GetDescription(erzeuger);
        // A generator without a row in the table of central ones keeps its text but gets no icon.
        m_icon.Sprite = HeizungSelection.GetWaermeerzeugerByErzeuger(erzeuger) is { } row ? HeizungSelectionView.IconOf(row.Typ) : null;
        // ValueText reads m_text, so the text has to be set before this.
        RefreshTexts();
    }

    protected override void OnClick()
    {
        base.OnClick();
        // A new picker for each tap, starting from the generator shown, so nothing is left of a
        // choice that was cancelled.
        var picker = new HeizungSelectionView(m_erzeuger);
        var popUp = PopUpManager.ShowCustomPanel(picker, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel,
            PopUpManager.ButtonPosition.Bottom, s_title);
        // The picker is read only on OK; until then buttons and wheel change nothing outside it.
        popUp.OnOkButtonClicked += () =>
        {
            // For some kinds and ages there is no generator.
            if (picker.SelectedWaermeerzeuger is { } chosen)
                OnValueChanged?.Invoke(chosen.Erzeuger);
        };
    }
}
