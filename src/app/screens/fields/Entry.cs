using Pelvora.Core;
using Pelvora.Storage;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What the user has entered into a field of a record.</summary>
internal static class Entry
{
    /// <summary>A text for which there is no room is kept and tried again by its record. Of anything else that is refused a notice tells.</summary>
    public static void TryStore(Action write)
    {
        try
        {
            write();
        }
        catch (SqliteException)
        {
            Tell("Die Eingabe ließ sich nicht speichern. Ist der Speicher voll?", "The entry could not be stored. Is the disk full?");
        }
    }

    /// <summary>Stores what must be put right before it can be shown. The user has changed nothing.</summary>
    public static void Adjust(Action write)
    {
        using (MainManager.Instance.BeginInitPhase())
            TryStore(write);
    }

    /// <summary>A notice tells when the database refuses.</summary>
    /// <param name="delete">Then throws or gives false.</param>
    public static void TryDelete(Func<bool> delete)
    {
        var isDeleted = false;
        try
        {
            isDeleted = delete();
        }
        catch (SqliteException)
        {
            // is in the log
        }

        if (!isDeleted)
            Tell("Das ließ sich nicht löschen und bleibt vollständig erhalten.", "That could not be deleted and remains complete.");
    }

    private static void Tell(string german, string english) => MessageManager.ShowToast(new I18n_String(german, english).Current, false);
}
