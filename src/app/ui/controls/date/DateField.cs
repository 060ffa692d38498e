using Avalonia.Input;

namespace Pelvora.Ui;

/// <summary>
/// Shows a date; a tap opens three wheels to choose another. <see cref="SetDate"/> reports the date like a choice of the user,
/// <see cref="SetDateWithoutEvent"/> only shows it.
/// </summary>
public sealed class DateField : TypingField<DateEntry>
{
    private const string Format = "dd.MM.yyy";

    public DateField()
        : base("date") => SetDateWithoutEvent(DateTime.Now);

    /// <summary>A date was set; also when it is the one shown. The smallest one stands for none.</summary>
    public event Action<DateTime>? OnDateChanged;

    public DateTime SelectedDate { get; private set; }

    /// <summary>No date is shown yet; the wheels begin with today.</summary>
    public bool IsEmpty { get; private set; }

    /// <summary>The user may also want no date.</summary>
    public bool IsOptional { get; set; }

    /// <summary>What was typed last is no date, and the user has not come back to it.</summary>
    public bool IsRefused { get; private set; }

    protected override string ValueText => IsEmpty ? "" : SelectedDate.ToString(Format);

    protected override string CopyText => ValueText;

    public void SetDate(DateTime date)
    {
        SetDateWithoutEvent(date);
        OnDateChanged?.Invoke(date);
    }

    public void SetDateWithoutEvent(DateTime date)
    {
        (SelectedDate, IsEmpty, IsRefused) = (date, false, false);
        GiveUp();
    }

    public void ClearWithoutEvent()
    {
        (SelectedDate, IsEmpty, IsRefused) = (DateTime.Now, true, false);
        GiveUp();
    }

    /// <summary>Takes the date away and reports it like a choice of the user.</summary>
    public void Clear()
    {
        ClearWithoutEvent();
        OnDateChanged?.Invoke(DateTime.MinValue);
    }

    protected override DateEntry CreateEntry(bool fromValue)
    {
        var entry = new DateEntry();
        foreach (var letter in fromValue ? ValueText : "")
            entry.Add(letter);
        return entry;
    }

    protected override void Take(DateEntry entry)
    {
        if (entry.Date is { } date)
            SetDate(date);
        else if (IsOptional && entry.TypedText == "")
            Clear();
        else
        {
            IsRefused = true;
            FieldMessage.Show(this, DateEntry.NoDate);
        }
    }

    protected override void OnGotFocus(FocusChangedEventArgs e)
    {
        base.OnGotFocus(e);
        IsRefused = false;
    }

    protected override void OnClick()
    {
        base.OnClick();
        PopUpManager.ShowPopUp(this, title);
    }
}
