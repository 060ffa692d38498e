/*
 * Shows the names of a room's heating circuits and lets the user change the selection. A click
 * leads through Open, which shows the picker, to Choose, which asks first if heating surfaces
 * would lose their circuit. The change itself goes through the store action, so the owner controls
 * how it is written. The text is set in Show alone, so the owner must call it again after a
 * change.
 */
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The heating circuits that supply a room. A tap opens the list of all in the house.</summary>
public sealed class HeizkreiseField : FieldButton
{
    private static readonly I18n_String s_title = new("Heizkreis-Zuordnung", "Heating circuits");
    private static readonly I18n_String s_removeTitle = new("Heizungen entfernen?", "Delete heatings");

    private static readonly I18n_String s_removeQuestion = new(
        "In diesem Raum befinden sich Heizungen in einem der abgewählten Heizkreise. Diese Heizungen müssen entfernt werden. Möchten Sie fortfahren?");

    private readonly TextBlock m_text = new() { TextTrimming = TextTrimming.CharacterEllipsis };
    private RaumRecord? m_raum;

    public HeizkreiseField()
        : base("select") => Content = m_text;

    /// <summary>How the owner stores a change that may remove heating surfaces.</summary>
    public Action<RaumRecord, Action> Store { get; set; } = (_, change) => Entry.TryStore(change);

    /// <summary>
    /// Before the first Show there is no room and the text is empty.
    /// </summary>
    protected override string ValueText => string.Join(", ", m_raum?.Heizkreise.Select(kreis => kreis.Bezeichnung) ?? []);

    public void Show(RaumRecord raum)
    {
        m_raum = raum;
        m_text.Text = ValueText;
        RefreshTexts();
    }

    /// <summary>Lets the user choose among all circuits of the house.</summary>
    public static void Open(RaumRecord raum, Action<RaumRecord, Action> store)
    {
        if (raum.Haus is not { } haus)
            return;

        // Built once as a list, so that the picker and the preselection below use the same
        // FieldProperty objects. A lazy query would create new ones at each pass.
        List<FieldProperty> kreise = [.. haus.Heizkreise.Values.Select(kreis => new FieldProperty(kreis, new(kreis.Bezeichnung)))];
        var picker = new MultiPicker { MinWidth = 320 };
        picker.SetList(kreise);
        picker.SelectProperties(kreise.Where(item => raum.Heizkreise.Contains(item.value)));
        // A room is meant to keep at least one circuit.
        picker.MinSelectedButtons = 1;
        PopUpManager.ShowCustomPanel(picker, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK, PopUpManager.ButtonPosition.Bottom, s_title)
            .OnOkButtonClicked += () => Choose(raum, store, [.. picker.SelectedProperties.Select(item => (Heizkreis)item.value)]);
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (m_raum is { } raum)
            Open(raum, Store);
    }

    /// <summary>
    /// Runs after OK with a finished copy of the selection, which the question's callback can still
    /// use later. Only heating surfaces outside the chosen circuits lead to the question; without
    /// agreement nothing is stored.
    /// </summary>
    private static void Choose(RaumRecord raum, Action<RaumRecord, Action> store, IReadOnlyList<Heizkreis> kreise)
    {
        if (raum.FindHeizungenOhne(kreise).Count == 0)
            Change();
        else
            MessageManager.Ask(s_removeTitle, s_removeQuestion, Change);

        void Change() => store(raum, () => raum.SetHeizkreise(kreise));
    }
}
