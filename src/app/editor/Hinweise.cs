using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Editor;

/// <summary>What the editor tells while rooms are drawn.</summary>
internal static class Hinweise
{
    public static void Show(I18n_String text, bool isLong = false) => MessageManager.ShowToast(text.Current, shortDuration: !isLong);

    public static void Show(string de, string en, bool isLong = false) => Show(new I18n_String(de, en), isLong);

    public static void ShowBox(string title, string message) => MessageManager.ShowMessageBox(title, message, MessageBox.Type.OK);

    /// <summary>Names what a change of the plan took away, if anything.</summary>
    public static void ShowVerlorene(IReadOnlyCollection<I18n_String> namen)
    {
        if (namen.Count > 0)
            Show($"Kein Platz mehr, daher entfernt: {string.Join("; ", namen.Select(name => name.de))}. „Rückgängig“ bringt alles zurück.",
                $"No room left, so removed: {string.Join("; ", namen.Select(name => name.en))}. “Undo” brings it all back.", isLong: true);
    }

    public static void ShowAufstellraum() => ShowBox("Etage(n) enthält Aufstellraum",
        "Der Aufstellraum darf nicht gelöscht werden!\n" +
        "Verschieben Sie den Aufstellraum (im Bearbeiten - Modus) in ein anderes Geschoss um die Etage löschen zu können.");
}
