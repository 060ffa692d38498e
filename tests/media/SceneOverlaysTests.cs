/*
 * Checks the note and the photo that open over the house from a page of the side panel. The
 * constructor builds the surroundings: a canvas in a window, the static SceneCanvas and
 * PanelRecords.Project, and a panel whose page is connected to SceneOverlays. Open and Press then
 * act like a user and wait for the animation to end. Dispose clears the static values, which would
 * otherwise reach into the next test.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Photos;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Photos;

/// <summary>The page "Dach" of a panel, with its note and photo.</summary>
public sealed class SceneOverlaysTests : IDisposable
{
    /// <summary>
    /// Created before the constructor body runs, so a project is there when ProjectRecords and the
    /// panel are made.
    /// </summary>
    private readonly TestProjekt m_project = new();
    private readonly Canvas m_canvas = new();
    private readonly SidePanelContent m_page =
        new(ProgrammKontext.Dach, null, null, new Border(), true, new I18n_String("Dach", "Roof"), "Dach");
    private readonly TestWindow m_window;

    /// <summary>
    /// The canvas and the records are set before the page is connected and activated, so that both
    /// are in place when its buttons are used.
    /// </summary>
    public SceneOverlaysTests()
    {
        m_window = new TestWindow(m_canvas, 1024, 768);
        GUIController.SceneCanvas = m_canvas;
        PanelRecords.Project = new ProjectRecords();
        var panel = new SidePanel(m_canvas, 320, "Geometrie");
        panel.AddSidePanelContent(m_page);
        SceneOverlays.Connect(m_page);
        m_window.Settle();
        // Activated only after the first layout; the steps then let the panel finish opening, so
        // that its buttons can be clicked.
        panel.ActivateContent(ProgrammKontext.Dach);
        TestClock.Steps(40);
        m_window.Settle();
    }

    public void Dispose()
    {
        m_window.Dispose();
        (GUIController.SceneCanvas, PanelRecords.Project) = (null, null);
        m_project.Dispose();
    }

    [AvaloniaFact]
    public void ANoteIsStoredWhileItIsTypedAndGoesOnlyAfterAYes()
    {
        Open("ButtonNotiz");
        m_window.Type("Zwei Gauben");
        // The query goes to the database while the note is still open, so typing alone must have
        // stored it.
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Notiz WHERE Header = 'Dach' AND Body = 'Zwei Gauben' AND OwnerType = 3"));

        Press(PhysicalKey.Escape);
        Assert.Empty(m_window.All<NotizEditSceneView>());
        Assert.True(m_page.Content.IsEffectivelyVisible); // the key has closed only the note

        // The order matters: No has to leave the note in place so that the second round has one to
        // delete.
        foreach (var (answer, left) in new[] { ("Nein", 1), ("Ja", 0) })
        {
            Open("ButtonNotiz");
            m_window.Click(m_window.Find<NavigationButton>("btnRight"));
            m_window.Click(m_window.Button(answer));
            TestClock.Steps(40);
            Assert.Equal(left, m_project.Projekt.Notizen.Count);
        }
    }

    /// <summary>
    /// The window is 1024 by 768. 1280 by 960 shrinks by 0.8 to fill it, 960 by 1280 by 768 / 1280
    /// = 0.6 to 576 by 768, and 640 by 480 is smaller and keeps its size.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(1280, 960, 1024, 768)]
    [InlineData(960, 1280, 576, 768)]
    [InlineData(640, 480, 640, 480)]
    public async Task APhotoFitsTheWindowAndIsNeverEnlarged(int width, int height, int shownWidth, int shownHeight)
    {
        m_project.Projekt.AddFoto(TestPicture.Jpeg(width, height), ProgrammKontext.Dach);
        // The photo was added behind the page's back, so the page is told to look up its note and
        // photo again.
        m_page.ResetNoteAndImage();
        Open("ButtonFoto");
        var picture = m_window.Find<StoredPicture>();
        await CloudWindow.Until(() => picture.Source is not null);
        m_window.Settle();
        // The control's bounds may be larger than the image drawn in them, so the drawn size is
        // computed from its stretch settings.
        Assert.Equal(new Size(shownWidth, shownHeight),
            picture.Stretch.CalculateSize(picture.Bounds.Size, picture.Source!.Size, picture.StretchDirection));
    }

    /// <summary>
    /// Clicks, then runs the animation and the layout to their end, so that the next search finds
    /// the overlay in its final place.
    /// </summary>
    private void Open(string button)
    {
        m_window.Click(m_window.Find<Button>(button));
        TestClock.Steps(40);
        m_window.Settle();
    }

    private void Press(PhysicalKey key)
    {
        m_window.Press(key);
        TestClock.Steps(40);
        m_window.Settle();
    }

    private sealed class Canvas : AnchorPanel, IGuiCanvas
    {
        public bool IsActive => true;

        /// <summary>
        /// Fill comes first, so the element already covers the whole canvas when it is laid out.
        /// </summary>
        public void AddGUICompontent(Control element)
        {
            Fill(element);
            Children.Add(element);
        }
    }
}
