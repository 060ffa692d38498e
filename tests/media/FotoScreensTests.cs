/*
 * Drives the photo screens through a headless window on the sample project: adding pictures from
 * the album, deleting them, swiping, focus, and dropping files. A test usually pushes a view
 * controller onto m_window, clicks controls found by name, and then compares the window, the
 * photos in memory and the database. TestPictures puts itself in place of the device's album and
 * camera for as long as its using scope lasts. Picture work ends asynchronously, so such tests
 * wait with CloudWindow.Until, while animations advance only by TestClock.Steps. Database failures
 * are provoked with SQLite triggers.
 */
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Input.Raw;
using Avalonia.VisualTree;
using Pelvora.Model;
using Pelvora.Photos;
using Pelvora.Storage;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Screens;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Photos;

/// <summary>On the sample project, which has 13 photos.</summary>
public sealed class FotoScreensTests : IDisposable
{
    /// <summary>
    /// Caption of the choice that Add clicks once the page's own button has opened the question.
    /// </summary>
    private const string Album = "Aus Album auswählen";

    private readonly ProjectWindow m_window = new();

    /// <summary>
    /// Looked up again at each use, so after Current_Projekt is switched it gives the photos of the
    /// new project.
    /// </summary>
    private static IReadOnlyList<Media> Fotos => DataManager.Instance.Current_Projekt!.Fotos;

    /// <summary>
    /// Joins the text of all text blocks in the active pop-up, captions included, so tests look for
    /// a part of it with Contains. It needs an open pop-up.
    /// </summary>
    private static string Message =>
        string.Concat(PopUpManager.ActivePopUp!.Overlay!.GetVisualDescendants().OfType<TextBlock>().Select(text => text.Text));

    private string Title => m_window.Navigation.CurrentViewController!.Title.Current;

    public void Dispose() => m_window.Dispose();

    [AvaloniaFact]
    public async Task EachChosenPictureIsStoredAndWhatIsNoneIsNamed()
    {
        // The file that is no picture stands in the middle, so the test also shows that the one
        // after it is still loaded.
        using var pictures = new TestPictures(("a.jpg", TestPicture.Jpeg(1600, 1200)), ("b.jpg", "text"u8.ToArray()), ("c.jpg", TestPicture.Jpeg(40, 30)));
        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Dach));
        // Taken before adding, because the gallery may show fewer tiles than the project has
        // photos; only the growth by 2 counts.
        var shown = m_window.Find<TileGrid>("Grid").Items.Count;

        Add("AddButton");
        await CloudWindow.Until(() => CloudWindow.Title == "Foto konnte nicht geladen werden");
        Assert.Contains("„b.jpg“", Message);
        // 13 photos of the sample and the two real pictures make 15; b.jpg adds neither a photo
        // nor a tile.
        Assert.Equal((15, shown + 2), (Fotos.Count, m_window.Find<TileGrid>("Grid").Items.Count));
        // ID > 13 leaves out the rows of the sample, so only the two new ones with this owner are
        // counted.
        Assert.Equal(2, TestDatabase.Count($"SELECT count(*) FROM Media WHERE OwnerType = {(int)ProgrammKontext.Dach} AND ID > 13"));
        // Even the picture of 1600 by 1200 must be stored in at most 100,000 bytes, and none may
        // be empty.
        Assert.All(Fotos.Skip(13), foto => Assert.InRange(foto.Content!.Length, 1, 100_000));
        Assert.False(LoadingScreen.IsActive);
    }

    [AvaloniaFact]
    public async Task APictureForWhichThereIsNoRoomIsNotStoredAndThatIsSaid()
    {
        using var pictures = new TestPictures(("a.jpg", TestPicture.Jpeg(40, 30)));
        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Dach));
        // The trigger aborts each insert into Media, which stands in for a full disk without
        // filling one.
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE INSERT ON Media BEGIN SELECT RAISE(ABORT, 'voll'); END");
        Add("AddButton");
        await CloudWindow.Until(() => CloudWindow.Title == "Foto nicht gespeichert");
        Assert.Contains("Ist der Speicher voll?", Message);
        // The photo must be missing from memory too, or the screen would show a picture that is
        // lost at the next start.
        Assert.Equal(13, Fotos.Count);
    }

    [AvaloniaFact]
    public async Task APictureBelongsToTheProjectInWhichItWasAskedFor()
    {
        // PickAsync awaits this task, so the album stays open until SetResult and the project can
        // be switched meanwhile.
        var answer = new TaskCompletionSource();
        using var pictures = new TestPictures(("a.jpg", TestPicture.Jpeg(40, 30))) { Answered = answer.Task };
        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Projekt));
        Add("AddButton");

        var other = new Projekt();
        DataManager.Instance.Projekte.Add(other);
        DataManager.Instance.Current_Projekt = other;
        // Marks all projects. A project that is stamped again when it is changed loses the mark,
        // which shows at the end which one was touched.
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = 'never'");
        var reachedOther = false;
        // A second request is made while the first is unanswered. Its handler must not receive the
        // picture that belongs to the first.
        CameraManager.Instance.OpenPictureDialog();
        CameraManager.Instance.OnImageCaptured += _ => reachedOther = true;
        answer.SetResult();

        // Fotos now follows the other project, so the one that asked is fetched by its place; Add
        // has put the new one behind it.
        var asking = DataManager.Instance.Projekte[0];
        await CloudWindow.Until(() => asking.Fotos.Count == 14);
        Assert.Equal((false, 0), (reachedOther, other.Fotos.Count));
        // Single demands that exactly one project still has the mark: it throws if the asking
        // project was not stamped, or if the other one was stamped as well.
        Assert.Equal(other.UUID, DbManager.Instance.SqliteConnection.ExecuteQuery("SELECT UUID FROM Projekt WHERE StampEdit = 'never'").Rows.Single().GetGuid("UUID"));
    }

    /// <summary>
    /// Both refusals share a title but differ in the advice. No waiting is needed, since
    /// RequestAccessAsync of TestPictures returns a finished task.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(PictureAccess.Refused, "Die Fotoauswahl ist nur mit dieser Berechtigung möglich.")]
    [InlineData(PictureAccess.RefusedForGood, "in den Einstellungen Ihres Gerätes zulassen.")]
    public void ADeviceThatRefusesItsAlbumIsExplained(PictureAccess access, string explanation)
    {
        using var pictures = new TestPictures(("a.jpg", TestPicture.Jpeg(40, 30))) { Access = access };
        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Projekt));
        Add("AddButton");
        Assert.Equal("Kamerazugriff abgelehnt", CloudWindow.Title);
        Assert.Contains(explanation, Message);
        Assert.Equal(13, Fotos.Count);
    }

    [AvaloniaFact]
    public void OnlyPhotosThatAreGoneCountAsDeleted()
    {
        var kept = Fotos[2];
        // Refuses the delete for this one UUID only, so of three chosen photos two go and one
        // stays.
        TestDatabase.Execute($"CREATE TRIGGER Refuse BEFORE DELETE ON Media WHEN OLD.UUID = '{kept.UUID}' BEGIN SELECT RAISE(ABORT, 'no'); END");
        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Projekt));
        Assert.Equal("13 Fotos", Title);
        m_window.Window.Click(m_window.Find<NavigationButton>("Edit"));
        // ToArray fixes the three tiles before the first click, so a click that changes the grid's
        // children cannot upset the loop.
        foreach (var tile in m_window.Find<TileGrid>("Grid").Children.OfType<FotoButton>().Take(3).ToArray())
            m_window.Window.Click(tile);

        m_window.Window.Click(m_window.Find<Button>("DeleteButton"));
        Assert.Equal("3 Fotos löschen?", CloudWindow.Title);
        m_window.Window.Click(m_window.Window.Button("Nein"));
        Assert.Equal(13, Fotos.Count);
        // The tiles are not chosen again: a No must leave the selection as it was.
        m_window.Window.Click(m_window.Find<Button>("DeleteButton"));
        m_window.Window.Click(m_window.Window.Button("Ja"));

        Assert.Equal("Löschen unvollständig", CloudWindow.Title);
        Assert.Contains("2 Fotos gelöscht!", Message);
        // 13 less 2 makes 11 in the title and in the database. The kept photo moves from index 2
        // to 0, because the two before it are gone.
        Assert.Equal(("11 Fotos", 11, kept), (Title, ProjectWindow.Stored.Fotos.Count, Fotos[0]));
    }

    [AvaloniaFact]
    public async Task PicturesAreInMemoryOnlyWhileTheyAreSeen()
    {
        // Searches the whole container and not just the top screen, so pictures still held by
        // covered screens are counted too.
        StoredPicture[] Loaded() => [.. m_window.Navigation.ParentContainerController!.GetVisualDescendants()
            .OfType<StoredPicture>().Where(picture => picture.Source is not null)];

        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Projekt));
        await CloudWindow.Until(() => Loaded().Length == 13); // those of the form below are gone
        // Bounds the width of the loaded image itself, so a tile that held a much larger picture
        // would fail here.
        Assert.All(Loaded(), picture => Assert.InRange(picture.Source!.Size.Width, 200, 400));

        m_window.Push(new FotoViewController(Fotos[5]));
        await CloudWindow.Until(() => Loaded().Length == 3); // the one on show and its neighbours
        m_window.Navigation.Pop(NavigationController.NavAnimation.None);
        // At least 13, because other screens in the container may add to the count; what matters
        // is that the gallery has loaded its pictures again.
        await CloudWindow.Until(() => Loaded().Length >= 13);
    }

    /// <summary>
    /// Photos lie 1300 apart, so the strip turns over from 650 on: 400 falls back to the same
    /// photo, 700 reaches the next. At index 12, the last of 13, a further drag to the left stays
    /// there.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0, -400, 0)]
    [InlineData(0, -700, 1)]
    [InlineData(1, 700, 0)]
    [InlineData(11, -1270, 12)] // all the way to the end
    [InlineData(12, -700, 12)]
    public void AReleasedStripGoesToTheNearestPhoto(int first, double way, int expected)
    {
        m_window.Push(new FotoViewController(Fotos[first]));
        var strip = m_window.Find<FotoScroller>("Mask");
        // The drag is centred on x = 640 so that long ways stay inside the window: for -1270 it
        // runs from 1275 to 5.
        m_window.Window.Drag(new Point(640 - way / 2, 400), new Point(640 + way / 2, 400));
        Assert.Equal(expected, strip.SelectedIndex);
        // The index is settled on release, but the strip only glides to its place as the clock
        // advances.
        TestClock.Steps(13);
        // For index 12 this is -15600.
        Assert.Equal(-expected * 1300, strip.Position);
    }

    [AvaloniaFact]
    public void OnlyTheFirstFingerMovesThePhoto()
    {
        // Photo 1 rests at -1300, so there is a neighbour on both sides and a movement either way
        // would show.
        m_window.Push(new FotoViewController(Fotos[1]));
        var strip = m_window.Find<FotoScroller>("Mask");
        var (window, place, way) = (TopLevel.GetTopLevel(strip)!, new Point(400, 400), new Point(100, 0));
        var finger = window.TouchBegin(place);
        window.TouchMove(finger, place + way);
        // The second touch starts 700 to the right of the first and moves 100 to the left. If it
        // counted, the position would no longer be -1200.
        var palm = window.TouchBegin(place + way * 7);
        window.TouchMove(palm, place + way * 6);
        Assert.Equal(way.X - 1300, strip.Position);
        window.TouchEnd(palm, place + way * 6);
        // Lifting the second touch must not end the drag of the first: at 200 from its start the
        // strip stands at -1100.
        window.TouchMove(finger, place + way * 2);
        Assert.Equal(way.X * 2 - 1300, strip.Position);
        window.TouchEnd(finger, place + way * 2);
        // 200 is less than half of 1300, so the strip returns to the photo it came from.
        Assert.Equal(1, strip.SelectedIndex);
    }

    [AvaloniaFact]
    public void ATurnedGalleryHasTheColumnsOfItsNewDirection()
    {
        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Projekt));
        m_window.Window.Resize(800, 1280);
        Assert.Equal(3, m_window.Find<TileGrid>("Grid").Columns);
        m_window.Window.Resize(1280, 800);
        Assert.Equal(5, m_window.Find<TileGrid>("Grid").Columns);
    }

    [AvaloniaFact]
    public void BackFromAPhotoOrNoteTheKeysAreWhereItWasOpened()
    {
        // The first two openers lie on the page the window starts with, so they come before the
        // gallery is pushed over it.
        LeaveAndReturn(m_window.Find<TileGrid>("Fotos").Children[1]);
        LeaveAndReturn(m_window.Find<StackPanel>("Notizen").Children[1]);
        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Projekt));
        LeaveAndReturn(m_window.Find<TileGrid>("Grid").Children[2]);

        void LeaveAndReturn(Control opener)
        {
            // The name is remembered instead of the control, so the check also holds if the page
            // has built its tiles anew on return.
            var name = AutomationProperties.GetName(opener);
            opener.Focus();
            m_window.Push(new FotoViewController(Fotos[0], ProgrammKontext.Projekt));
            // Without this the test could pass although the focus had never left the opener.
            Assert.False(opener.IsFocused);
            m_window.Window.Press(PhysicalKey.Escape);
            m_window.Window.Run();
            Assert.Equal(name, AutomationProperties.GetName(m_window.Focused!));
        }
    }

    [AvaloniaFact]
    public void ThePhotoOnShowIsTheOneThatIsDeleted()
    {
        // Tile 1 is opened and the right arrow pressed twice: 1 + 2 = 3.
        var expected = Fotos[3];
        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Projekt));
        m_window.Window.Click(m_window.Find<TileGrid>("Grid").Children[1]);
        TestClock.Steps(40);
        m_window.Window.Press(PhysicalKey.ArrowRight, 2);
        // Turning the window lays the strip out again, and the photo on show must stay the same
        // for the delete that follows.
        m_window.Window.Resize(800, 1280);
        m_window.Window.Click(m_window.Find<NavigationButton>("btnRight"));
        Assert.Equal("Foto löschen?", CloudWindow.Title);
        m_window.Window.Click(m_window.Window.Button("Ja"));
        TestClock.Steps(40);
        Assert.DoesNotContain(expected, Fotos);
        Assert.Equal("12 Fotos", Title);
    }

    [AvaloniaFact]
    public async Task WithoutACameraAPanelTakesOnePhotoFromTheAlbumAtOnceAndKeepsIt()
    {
        using var pictures = new TestPictures(("a.jpg", TestPicture.Jpeg(40, 30)), ("b.jpg", TestPicture.Jpeg(40, 30)));
        // Must come after TestPictures, whose constructor sets both camera and album. Without a
        // camera there is no choice to click, and the album is opened directly.
        CameraManager.Instance.Camera = null;
        var records = new ProjectRecords();
        object? taken = null;
        records.CaptureFoto(ProgrammKontext.Zusammenfassung, foto => taken = foto);
        await CloudWindow.Until(() => taken is not null);
        Assert.Same(taken, records.FindFoto(ProgrammKontext.Zusammenfassung));
        // Two files are on offer but only one photo is added, as PickAsync hands out just the
        // first unless several are asked for.
        Assert.Equal(14, ProjectWindow.Stored.Fotos.Count);
        Assert.True(records.DeleteFoto(taken!));
        Assert.False(records.HasFoto(taken!));
    }

    [AvaloniaFact]
    public async Task PicturesDroppedOnTheProjectJoinIt()
    {
        var window = TopLevel.GetTopLevel(m_window.Navigation.ParentContainerController)!;
        using var folder = new TestFolder();
        var path = folder.File("a.jpg");
        // The file has to exist on disk before the storage provider is asked, or it yields no file
        // to drop.
        await File.WriteAllBytesAsync(path, TestPicture.Jpeg(40, 30));
        var file = await window.StorageProvider.TryGetFileFromPathAsync(new Uri(path));
        var dropped = new DataTransfer();
        dropped.Add(DataTransferItem.CreateFile(file!));

        // Raised in the order of a real drag, so that the target has seen the files enter before
        // they are dropped.
        foreach (var step in new[] { RawDragEventType.DragEnter, RawDragEventType.DragOver, RawDragEventType.Drop })
            window.DragDrop(new Point(400, 400), step, dropped, DragDropEffects.Copy);
        await CloudWindow.Until(() => Fotos.Count == 14);
        Assert.Equal(14, m_window.Find<TileGrid>("Fotos").Items.Count);
    }

    /// <summary>
    /// Clicks the button of the page and then the album in the question it opens. The loading that
    /// follows may still run on return, so callers wait for its result.
    /// </summary>
    private void Add(string button)
    {
        m_window.Window.Click(m_window.Find<Button>(button));
        m_window.Window.Click(m_window.Window.Button(Album));
    }
}
