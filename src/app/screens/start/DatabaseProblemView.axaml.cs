using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.KVARONativeLib;

namespace Pelvora.Screens;

/// <summary>Instead of the projects when their file cannot be used: says why and where, and tries again.</summary>
public sealed partial class DatabaseProblemView : UserControl
{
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
        Reason.Text = Logger.Instance.LastEntry;
        Again.Content = Text("Erneut versuchen", "Try again");
        Again.Click += (_, _) => tryAgain();
    }

    private static string Text(string german, string english) => new I18n_String(german, english).Current;
}
