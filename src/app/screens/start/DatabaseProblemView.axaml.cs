/*
 * Turns a DatabaseProblem into a headline, an explanation, a place and a cause, all worked out
 * once in the constructor. The way out is the callback handed in: the buttons call it with false
 * to try again or true to begin with a new file. For a locked file a task also polls while the
 * view is in the visual tree and calls it with false once the file is free. For a problem with no
 * fixed cause, FindHindrance tries the disk itself to find one.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;
using Pelvora.Storage;

namespace Pelvora.Screens;

/// <summary>Instead of the projects when their file cannot be used: says why and where, and what can be done.</summary>
public sealed partial class DatabaseProblemView : UserControl
{
    // What a small change of the project file needs.
    private const int LeastSpace = 200_000;

    /// <summary>
    /// The wait before each look at the locked file, and so also the least time before the view
    /// goes on by itself.
    /// </summary>
    private static readonly TimeSpan s_pause = TimeSpan.FromSeconds(1);

    private readonly TaskHost m_tasks = new();
    private readonly DatabaseProblem m_problem;
    private readonly Action<bool> m_open;

    /// <param name="open">Tries again; with true although the former file was lost.</param>
    public DatabaseProblemView(DatabaseProblem problem, Action<bool> open)
    {
        (m_problem, m_open) = (problem, open);
        // Must come before the texts, because it creates the controls that they are put into.
        InitializeComponent();
        Headline.Text = (problem == DatabaseProblem.Locked
            ? new I18n_String("Die Projektdatei ist gerade besetzt", "The project file is in use")
            : new I18n_String("Die Projekte können nicht geöffnet werden", "The projects cannot be opened")).Current;
        Explanation.Text = Explain(problem).Current;
        PlaceCaption.Text = problem == DatabaseProblem.Missing ? Text("Beiseitegelegt", "Set aside") : Text("Projektdatei", "Project file");
        // The set-aside files are listed one to a line. In the other cases the project file itself
        // is the place.
        Place.Text = string.Join('\n', problem == DatabaseProblem.Missing
            ? AsideFiles.Of(AppFolders.Database)
            : [AppFolders.Database]);
        ReasonCaption.Text = Text("Ursache", "Cause");
        Reason.Text = FindCause(problem).Current;
        // Only here does the log add to the cause, as the trial in FindHindrance can tell no more
        // than a general reason.
        if (problem == DatabaseProblem.Refused)
            Reason.Text += "\n(" + Logger.Instance.LastEntry + ")";
        Again.Content = Text("Erneut versuchen", "Try again");
        Again.Click += (_, _) => open(false);
        BeginAnew.Content = Text("Mit einer neuen Datei beginnen", "Begin with a new file");
        BeginAnew.Click += (_, _) => open(true);
        // Offered only when the project file was empty or gone. In the other cases the explanation
        // promises that the file stays as it is.
        BeginAnew.IsVisible = problem == DatabaseProblem.Missing;
    }

    /// <summary>
    /// Waiting starts here and not in the constructor, so that a view which is never shown does not
    /// poll. Detaching stops it.
    /// </summary>
    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        if (m_problem == DatabaseProblem.Locked)
            m_tasks.Start("waiting for the project file", WaitForFile);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        m_tasks.StopAll();
        base.OnDetachedFromVisualTree(e);
    }

    /// <summary>
    /// Pauses first and checks afterwards, so the file is looked at once per round and never at
    /// once. Cancelling during the pause ends the task by an exception from Task.Delay.
    /// </summary>
    private async Task WaitForFile(CancellationToken cancel)
    {
        do
            await Task.Delay(s_pause, cancel);
        while (!await DbManager.IsFreeAsync(AppFolders.Database));
        // The check of the file takes no token, so the view may have been detached while it ran.
        // Without this test, a file found free just then would still be opened on behalf of a view
        // that is gone.
        if (!cancel.IsCancellationRequested)
            m_open(false);
    }

    /// <summary>
    /// The last case also takes Refused and any value not named above it, so a new kind of problem
    /// gets the general text until it has its own.
    /// </summary>
    private static I18n_String Explain(DatabaseProblem problem) => problem switch
    {
        DatabaseProblem.Locked => new(
            "Pelvora wartet darauf, dass ein anderes Programm die Projektdatei freigibt. Dann geht es von selbst weiter.",
            "Pelvora is waiting for another program to let go of the project file. It then goes on by itself."),
        DatabaseProblem.Newer => new(
            "Die Datei bleibt, wie sie ist. Installieren Sie die neueste Version von Pelvora, um Ihre Projekte zu öffnen.",
            "The file stays as it is. Install the latest version of Pelvora to open your projects."),
        DatabaseProblem.Damaged => new(
            "Die Datei bleibt, wie sie ist: Heben Sie sie auf, ein Fachmann kann Daten daraus retten. Wenn Sie eine Sicherung haben, legen Sie " +
            "sie an ihre Stelle und versuchen es erneut.",
            "The file stays as it is: keep it, since an expert may be able to rescue data from it. If you have a backup, put it in its place " +
            "and try again."),
        DatabaseProblem.Missing => new(
            "Was noch da war, kann Daten enthalten und wurde unter anderem Namen beiseitegelegt: Heben Sie es auf. Wenn Sie eine Sicherung " +
            $"haben, legen Sie sie als {AppFolders.DatabaseName} in denselben Ordner und versuchen es erneut.",
            "What was left may hold data and was set aside under another name: keep it. If you have a backup, put it into the same folder " +
            $"as {AppFolders.DatabaseName} and try again."),
        _ => new(
            "Solange die Projektdatei nicht benutzbar ist, würde nichts aufgehoben, was Sie eingeben. Die Datei bleibt, wie sie ist.",
            "As long as the project file cannot be used, nothing that you enter would be kept. The file stays as it is."),
    };

    /// <summary>
    /// The named problems already say their cause. The rest are examined on the disk, which writes
    /// a trial file for a moment.
    /// </summary>
    private static I18n_String FindCause(DatabaseProblem problem) => problem switch
    {
        DatabaseProblem.Damaged => new("Die Projektdatei ist beschädigt.", "The project file is damaged."),
        DatabaseProblem.Locked => new("Ein anderes Programm hält die Projektdatei fest.", "Another program is holding the project file."),
        DatabaseProblem.Newer => new(
            "Eine neuere Version des Programms hat die Projektdatei geschrieben.", "A newer version of the program has written the project file."),
        DatabaseProblem.Missing => new("Die Projektdatei war leer oder nicht mehr da.", "The project file was empty or gone."),
        _ => FindHindrance(),
    };

    /// <summary>
    /// Tells the cause by trying: first new data next to the project file, then opening the project
    /// file for writing. The kind of exception decides the text.
    /// </summary>
    private static I18n_String FindHindrance()
    {
        // The trial file is removed when its stream closes, even if the write fails. Without a
        // buffer the bytes go to the system in the Write call itself.
        var passing = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Options = FileOptions.DeleteOnClose, BufferSize = 0 };
        try
        {
            using (var trial = new FileStream(AppFolders.Database + ".trial", passing))
                trial.Write(new byte[LeastSpace]);
            // Opened and closed without a change, sharing reading and writing with others. A
            // missing file is skipped, since opening it would throw an IOException and be reported
            // as full or unreachable storage.
            if (File.Exists(AppFolders.Database))
                File.Open(AppFolders.Database, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
            // Reached when both trials went well, so neither rights nor space explain the problem.
            return new I18n_String("Die Projektdatei lässt sich nicht beschreiben.", "The project file cannot be written.");
        }
        catch (UnauthorizedAccessException)
        {
            // A write-protected project file in a writable folder ends here too: the trial file
            // succeeds, then opening the project file is denied.
            return new I18n_String("Das Programm darf dort nicht schreiben.", "The program is not allowed to write there.");
        }
        catch (IOException)
        {
            // A full disk and a folder that no longer exists both arrive as an IOException, so the
            // text names both possibilities.
            return new I18n_String("Der Speicher ist voll oder nicht erreichbar.", "The storage is full or out of reach.");
        }
    }

    /// <summary>
    /// Gives a plain string in the language of that moment.
    /// </summary>
    private static string Text(string german, string english) => new I18n_String(german, english).Current;
}
