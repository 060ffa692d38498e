using System.Globalization;
using Pelvora.KVARONativeLib;

namespace Pelvora.Ui;

/// <summary>Asks the user for a date or a time of day, one question at a time.</summary>
public static class Picker
{
    public const string DATE_FORMAT_STRING = "HH:mm:ss dd-MM-yyyy";
    public const string Delete = "Delete";

    public enum DatePickerMode
    {
        Time = 0,
        Date = 1,
    }

    /// <summary>That of this device; tests and other platforms set their own.</summary>
    public static IPickerDialog Dialog { get; set; } = new PickerPopUp();

    /// <summary>The date, whether the user has given up, and whether he wants none.</summary>
    public static event Action<DateTime, bool, bool>? DatePickerProcessed;

    /// <summary>The question is open; nothing below it can be touched meanwhile.</summary>
    public static bool PickerActive
    {
        get;
        private set
        {
            field = value;
            if (value)
                InputDisabler.Disable();
            else
                InputDisabler.Enable();
        }
    }

    /// <summary>False while an earlier question is open.</summary>
    /// <param name="date">Shown at first; the smallest or largest one stands for now.</param>
    public static bool ShowDatePicker(DatePickerMode mode, DateTime date, bool deletable)
    {
        if (PickerActive)
            return false;
        PickerActive = true;
        Dialog.Show(mode, date == DateTime.MinValue || date == DateTime.MaxValue ? DateTime.Now : date, deletable, ProcessDatePickerResult);
        return true;
    }

    private static void ProcessDatePickerResult(string? result)
    {
        var isDate = DateTime.TryParseExact(result, DATE_FORMAT_STRING, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date);
        var isDeleted = result == Delete;
        if (!isDate && !isDeleted && !string.IsNullOrEmpty(result))
            Logger.Instance.Log_Error($"Falsches Format beim DatePicker: {result}\n{DATE_FORMAT_STRING}");
        try
        {
            DatePickerProcessed?.Invoke(date, !isDate && !isDeleted, isDeleted);
        }
        finally
        {
            PickerActive = false;
        }
    }
}
