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

    /// <param name="delete">False when the database refuses; a notice tells of that.</param>
    public static void TryDelete(Func<bool> delete)
    {
        if (!delete())
            Tell("Das ließ sich nicht löschen und bleibt vollständig erhalten.", "That could not be deleted and remains complete.");
    }

    private static void Tell(string german, string english) => MessageManager.ShowToast(new I18n_String(german, english).Current, false);
}
