using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.KVARONativeLib;

namespace Pelvora.Screens;

/// <summary>Instead of the projects when their file cannot be used: says why and where, and tries again.</summary>
public sealed partial class DatabaseProblemView : UserControl
{
    // What a small change of the project file needs.
    private const int LeastSpace = 200_000;

    public DatabaseProblemView(Action tryAgain)
    {
        InitializeComponent();
        Headline.Text = Text("Die Projekte können nicht geöffnet werden", "The projects cannot be opened");
        Explanation.Text = Text(
            "Solange die Projektdatei nicht benutzbar ist, würde nichts aufgehoben, was Sie eingeben. Die Datei bleibt, wie sie ist.",
            "As long as the project file cannot be used, nothing that you enter would be kept. The file stays as it is.");
        PlaceCaption.Text = Text("Projektdatei", "Project file");
        Place.Text = AppFolders.Database;
        ReasonCaption.Text = Text("Ursache", "Cause");
        Reason.Text = FindCause().Current + "\n(" + Logger.Instance.LastEntry + ")";
        Again.Content = Text("Erneut versuchen", "Try again");
        Again.Click += (_, _) => tryAgain();
    }

    private static I18n_String FindCause()
    {
        var passing = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Options = FileOptions.DeleteOnClose, BufferSize = 0 };
        try
        {
            using (var trial = new FileStream(AppFolders.Database + ".trial", passing))
                trial.Write(new byte[LeastSpace]);
            if (File.Exists(AppFolders.Database))
                File.Open(AppFolders.Database, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
            return new I18n_String("Die Projektdatei ist beschädigt.", "The project file is damaged.");
        }
        catch (UnauthorizedAccessException)
        {
            return new I18n_String("Das Programm darf dort nicht schreiben.", "The program is not allowed to write there.");
        }
        catch (IOException)
        {
            return new I18n_String("Der Speicher ist voll oder nicht erreichbar.", "The storage is full or out of reach.");
        }
    }

    private static string Text(string german, string english) => new I18n_String(german, english).Current;
}
