/*
 * Keeps a chosen subset of Properties and shows it as one comma-separated line. Each tap builds a
 * new MultiPicker, fills it with the list before the chosen items, and takes its ticks over when
 * OK is pressed. Until then the field keeps its old choice, so cancelling needs no undoing.
 */
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Shows the chosen items of a list; a tap opens the list to tick them.</summary>
public sealed class MultiSelectionField : FieldButton
{
    private const double LeastListWidth = 320;

    private readonly TextBlock m_text = new() { TextTrimming = TextTrimming.CharacterEllipsis, VerticalAlignment = VerticalAlignment.Center };

    public MultiSelectionField()
        : base("select") => Content = m_text;

    /// <summary>The user has confirmed the list.</summary>
    public event Action? OnSelectionChanged;

    public IReadOnlyList<FieldProperty> Properties { get; set; } = [];

    /// <summary>The chosen items, in the order of the list.</summary>
    public IReadOnlyList<FieldProperty> SelectedProperties { get; private set; } = [];

    protected override string ValueText => string.Join(", ", SelectedProperties);

    public void SetPropertiesWithoutEvent(IReadOnlyList<FieldProperty> properties)
    {
        // Filtering Properties restores the list's order and drops items that it lacks: ticking
        // the third item and then the first gives first, third. The result is a new list,
        // independent of the picker's own.
        SelectedProperties = [.. Properties.Where(properties.Contains)];
        RefreshTexts();
    }

    protected override void RefreshTexts()
    {
        m_text.Text = ValueText;
        base.RefreshTexts();
    }

    protected override void OnClick()
    {
        base.OnClick();
        var picker = new MultiPicker { MinWidth = LeastListWidth };
        picker.SetList(Properties);
        picker.SelectProperties(SelectedProperties);
        PopUpManager.ShowCustomPanel(
            picker, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel, PopUpManager.ButtonPosition.Bottom, title)
            .OnOkButtonClicked += () =>
        {
            SetPropertiesWithoutEvent(picker.SelectedProperties);
            OnSelectionChanged?.Invoke();
        };
    }
}
