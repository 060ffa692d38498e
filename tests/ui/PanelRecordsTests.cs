/*
 * Tests how a SidePanelContent page finds, creates and keeps its note and its photo through
 * PanelRecords.Project. Press raises the click of a named button, the page asks TestProject for
 * the record, and the page's event hands that record to m_opened. CheckNotiz and CheckFoto make
 * the page compare what it holds with what the project still has. The project is set in a static
 * property, so each test sets it in the constructor and clears it in Dispose.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Interactivity;
using Avalonia.LogicalTree;
using Pelvora.Core;
using Pelvora.Ui;
using Xunit;
using Kontext = Pelvora.Core.EnumClasses.ProgrammKontext;

namespace Pelvora.Tests.Ui;

public sealed class PanelRecordsTests : IDisposable
{
    private readonly TestProject m_project = new();
    private readonly SidePanelContent m_page = new(Kontext.Dach, null, null, new Border(), true, new I18n_String("Dach", "Roof"), "Dach");
    private readonly List<object?> m_opened = [];

    /// <summary>
    /// The page already exists here, since field initialisers run before the constructor body.
    /// </summary>
    public PanelRecordsTests() => PanelRecords.Project = m_project;

    public void Dispose() => PanelRecords.Project = null;

    [AvaloniaFact]
    public void ANoteIsCreatedOnceAndOnlyWhenSomebodyOpensIt()
    {
        // Nobody listens to the note event yet, so this press must not leave an empty note in the
        // project.
        Press("ButtonNotiz");
        Assert.Empty(m_project.Notes);
        m_page.OnNotizButtonClicked += (_, note) => m_opened.Add(note);
        Press("ButtonNotiz");
        Press("ButtonNotiz");
        // Two presses after the subscription create one note and open that same note twice.
        Assert.Equal(["Dach: Dach"], m_project.Notes);
        Assert.Equal(["Dach: Dach", "Dach: Dach"], m_opened);
    }

    [AvaloniaFact]
    public void ARecordGoneFromTheProjectLeavesThePage()
    {
        m_page.OnNotizButtonClicked += (_, note) => m_opened.Add(note);
        Press("ButtonNotiz");
        m_project.Notes.Clear();
        // The page still holds the removed note. This check makes it let go, so the next press
        // creates a new one instead of opening one the project no longer has.
        m_page.CheckNotiz();
        Press("ButtonNotiz");
        Assert.Equal(["Dach: Dach"], m_project.Notes);
    }

    [AvaloniaFact]
    public void APhotoNotTakenIsReportedAsNone()
    {
        m_page.OnFotoButtonClicked += (_, photo) => m_opened.Add(photo);
        Press("ButtonFoto");
        m_project.Camera = "picture";
        Press("ButtonFoto");
        m_project.Camera = "another";
        Press("ButtonFoto");
        // The first press takes no photo and reports null. The second keeps "picture", so the
        // third opens that one and does not ask the camera for "another".
        Assert.Equal([null, "picture", "picture"], m_opened);
    }

    /// <summary>A project that is left gives up its photos, and reads them again when it is opened.</summary>
    [AvaloniaFact]
    public void APhotoThatWasReadAnewIsStillThatOfThePage()
    {
        m_page.OnFotoButtonClicked += (_, photo) => m_opened.Add(photo);
        m_project.Camera = m_project.Photo = "picture";
        Press("ButtonFoto");
        // HasFoto now fails for the old object, and CheckFoto has to take the new one from
        // FindFoto.
        m_project.Photo = "picture, read anew";
        m_page.CheckFoto();
        Press("ButtonFoto");
        m_project.Camera = m_project.Photo = null; // deleted in the gallery
        m_page.CheckFoto();
        Press("ButtonFoto");
        Assert.Equal(["picture", "picture, read anew", null], m_opened);
    }

    /// <summary>
    /// Raises the event directly, so the page needs no window. First throws if no button has the
    /// name.
    /// </summary>
    private void Press(string button) =>
        m_page.Content.GetLogicalDescendants().OfType<Button>().First(found => found.Name == button)
            .RaiseEvent(new RoutedEventArgs(Button.ClickEvent));

    private sealed class TestProject : IProjectRecords
    {
        public List<object> Notes { get; } = [];

        public object? Camera { get; set; }

        public object? Photo { get; set; }

        public object? FindNotiz(Kontext kontext) => Notes.FirstOrDefault();

        public object? FindFoto(Kontext kontext) => Photo;

        public bool HasNotiz(object notiz) => Notes.Contains(notiz);

        /// <summary>
        /// Both sides are typed as object, so this compares references: a photo read anew counts as
        /// another one even if its content is equal.
        /// </summary>
        public bool HasFoto(object foto) => foto == Photo;

        public object CreateNotiz(Kontext kontext, string header)
        {
            Notes.Add(kontext + ": " + header);
            return Notes[^1];
        }

        public bool DeleteNotiz(object notiz) => Notes.Remove(notiz);

        public bool DeleteFoto(object foto) => true;

        /// <summary>
        /// Answers within the call, so the result is in m_opened as soon as Press returns. A null
        /// Camera means that no photo was taken.
        /// </summary>
        public void CaptureFoto(Kontext kontext, Action<object?> onCaptured) => onCaptured(Camera);
    }
}
