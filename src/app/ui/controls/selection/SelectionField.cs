using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// Shows one item of a list; a tap opens the list. Operations ending in <c>WithoutEvent</c>, and <see cref="SetValue"/> unless
/// told otherwise, only show an item; all others report it like a choice of the user.
/// </summary>
public sealed class SelectionField : FieldButton
{
    private static readonly I18n_String s_unknown = new("Nicht in der Liste", "Not in the list");

    private readonly ValueText m_txtValue = new()
    {
        Name = "Value",
        TextTrimming = TextTrimming.CharacterEllipsis,
        VerticalAlignment = VerticalAlignment.Center,
    };

    private readonly SpriteIcon m_symbol = new() { Name = "Icon", Classes = { "fieldIcon" } };
    private readonly ItemDot m_dot = new();
    private readonly TypeAhead m_typeAhead = new();
    private IReadOnlyList<FieldProperty>? m_buttonProperties;
    private FieldProperty? m_missing;
    private FieldProperty? m_beforeTyping;

    public SelectionField()
        : base("select")
    {
        Content = new DockPanel { Children = { m_dot, m_symbol, m_txtValue } };
        ShowSelected();
    }

    /// <summary>The user has picked an item; also when it is the one shown.</summary>
    public new event Action<FieldProperty>? OnPropertyChanged;

    /// <summary>The place of the picked item in the list, right after <see cref="OnPropertyChanged"/>.</summary>
    public event Action<int>? OnIndexChanged;

    /// <summary>The wheel shows five rows, otherwise three.</summary>
    public bool FiveRows { get; set; } = true;

    public EnumClasses.PropertyPickerType PickerType { get; set; } = EnumClasses.PropertyPickerType.RadioPicker;

    /// <summary>The length of the list decides between radio list and wheel.</summary>
    public bool ConsiderMaxItemsForRadiopicker { get; set; } = true;

    /// <summary>The longest list that is shown as a radio list.</summary>
    public int MaxItemsForRadiopicker { get; set; } = 7;

    /// <summary>How the owner calls a stored value that the list lacks, where the value itself does not tell: a Guid, for example.</summary>
    public Func<object, I18n_String?>? NameMissing { get; set; }

    /// <summary>The list as the owner gave it.</summary>
    public IReadOnlyList<FieldProperty>? Properties => m_buttonProperties;

    /// <summary>-1 before the first selection, and while a value is shown that the list does not have.</summary>
    public int SelectedIndex { get; private set; } = -1;

    public FieldProperty? SelectedProperty { get; private set; }

    protected override string ValueText => SelectedProperty?.i18n_text.Current ?? "";

    /// <summary>What the pickers offer: the list, and behind it a stored value that it does not have.</summary>
    internal IReadOnlyList<FieldProperty> Choices => m_missing is null ? m_buttonProperties ?? [] : [.. m_buttonProperties!, m_missing];

    /// <summary>Takes a list and shows its first item.</summary>
    public void SetList(IReadOnlyList<FieldProperty>? properties)
    {
        if (properties is null)
            return;
        m_buttonProperties = properties;
        if (properties.Count > 0)
            Select(0);
    }

    public void SetIndex(int index)
    {
        if (index < 0 || index >= m_buttonProperties?.Count || index == SelectedIndex || m_buttonProperties is null)
            return;
        Select(index);
        RaiseEvents();
    }

    public void SetProperty(FieldProperty property)
    {
        if (SelectListed(property))
            RaiseEvents();
    }

    public void SetPropertyWithoutEvent(FieldProperty property) => SelectListed(property);

    /// <summary>
    /// Shows the last item with this value. Kind and content must be equal: an enumeration value is not its number. A value of
    /// the list's kind that no item has is shown all the same, and stays until the user picks another.
    /// </summary>
    public void SetValue(object value, bool raiseEvents = false)
    {
        if (m_buttonProperties is not { Count: > 0 } list)
            return;

        var index = list.Count - 1;
        while (index >= 0 && !list[index].value.Equals(value))
            index--;
        if (index >= 0)
            Select(index);
        else if (list.Any(item => item.value.GetType() == value.GetType()))
            ShowMissing(new FieldProperty(value, NameMissing?.Invoke(value) ?? TextOf(value)));
        else
            return;
        if (raiseEvents)
            RaiseEvents();
    }

    /// <summary>Shows the selected item again after its text or picture has changed.</summary>
    public void RefreshContent() => ShowSelected();

    public void ShowContent() => SetContentVisible(true);

    public void HideContent() => SetContentVisible(false);

    /// <summary>Opens the list, as a tap does.</summary>
    public void ShowSelection()
    {
        if (!IsInteractable || m_buttonProperties is null)
            return;
        if (ConsiderMaxItemsForRadiopicker)
        {
            PickerType = Choices.Count <= MaxItemsForRadiopicker
                ? EnumClasses.PropertyPickerType.RadioPicker
                : EnumClasses.PropertyPickerType.ScrollPicker;
        }

        PopUpManager.ShowPopUp(this, title);
    }

    public void ResetEventSubscriptions()
    {
        OnPropertyChanged = null;
        OnIndexChanged = null;
    }

    /// <summary>Letters only show items until the user is done: a typed text is one choice.</summary>
    protected internal override void Commit()
    {
        var before = m_beforeTyping;
        m_beforeTyping = null;
        m_typeAhead.End();
        if (before is not null && before != SelectedProperty)
            RaiseEvents();
    }

    protected override void OnClick()
    {
        base.OnClick();
        ShowSelection();
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        if (m_beforeTyping is { } before && e.Key is Key.Enter or Key.Escape)
        {
            if (e.Key == Key.Escape)
                ShowAgain(before);
            Commit();
            e.Handled = true;
            return;
        }

        if (m_typeAhead.IsTyping && e.Key == Key.Space)
        {
            // Between two words; otherwise it opens the list.
            e.Handled = true;
            return;
        }

        if (e.Key is Key.Up or Key.Down)
        {
            Commit();
            SetIndex(SelectedIndex + (e.Key == Key.Down ? 1 : -1));
            e.Handled = true;
        }

        base.OnKeyDown(e);
    }

    protected override void OnTextInput(TextInputEventArgs e)
    {
        base.OnTextInput(e);
        if (m_buttonProperties is not { } list || string.IsNullOrWhiteSpace(e.Text))
            return;

        var before = m_beforeTyping ?? SelectedProperty;
        if (m_typeAhead.Find(e.Text, list, SelectedIndex) is var index and >= 0)
            Select(index);
        else if (before is not null)
            ShowAgain(before);
        m_beforeTyping = before;
        e.Handled = true;
    }

    protected override void RefreshTexts()
    {
        m_symbol.IsVisible = IsEnabled && !string.IsNullOrEmpty(m_symbol.Sprite);
        base.RefreshTexts();
    }

    private void ShowAgain(FieldProperty before)
    {
        if (before != SelectedProperty && !SelectListed(before))
            ShowMissing(before);
    }

    private bool SelectListed(FieldProperty property)
    {
        if (m_buttonProperties?.IndexOfItem(property) is not (int index and >= 0))
            return false;
        Select(index);
        return true;
    }

    private void Select(int index)
    {
        SelectedIndex = index;
        SelectedProperty = m_buttonProperties![index];
        m_missing = m_beforeTyping = null;
        ShowSelected();
    }

    private void ShowMissing(FieldProperty missing)
    {
        SelectedProperty = m_missing = missing;
        m_beforeTyping = null;
        SelectedIndex = -1;
        ShowSelected();
    }

    private static I18n_String TextOf(object value)
    {
        var text = value switch
        {
            I18n_String both => both,
            Enum member => new(EnumClasses.TextOf(member)),
            Guid => new(""),
            _ => new(value.ToString() ?? ""),
        };
        return text.Current.Length > 0 ? text : s_unknown;
    }

    private void RaiseEvents()
    {
        OnPropertyChanged?.Invoke(SelectedProperty!);
        OnIndexChanged?.Invoke(SelectedIndex);
    }

    private void ShowSelected()
    {
        m_txtValue.i18n_text = SelectedProperty?.i18n_text ?? new I18n_String("");
        m_symbol.Sprite = SelectedProperty?.image;
        m_dot.Show(SelectedProperty);
        RefreshTexts();
    }

    private void SetContentVisible(bool visible) => m_txtValue.Opacity = m_symbol.Opacity = visible ? 1 : 0;
}
