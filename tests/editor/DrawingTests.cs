/*
 * Drives the floor plan with mouse and touch input in a headless window and checks the rooms,
 * doors, windows and heating surfaces that come of it. Input goes from Tap, Stroke or raw touches
 * through GrundrissView to the shared RoomManager, which changes the Haus; many tests also compare
 * the database and take steps back with UndoManager. Positions are given in metres on the plan,
 * and At turns them into window points with the camera as it stands at that moment, so they must
 * be worked out anew once the plan has moved.
 */
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.VisualTree;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Editor;

public sealed class DrawingTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in this order and before the constructor body, so the test project
    /// stands before the view is made and the house is loaded.
    /// </summary>
    private readonly TestProjekt m_projekt = new();
    private readonly GrundrissView m_view = new();
    /// <summary>
    /// Lies over the plan so that a finger can lift above something that could be pressed.
    /// </summary>
    private readonly Button m_knopf = new() { Content = "Rückgängig", VerticalAlignment = VerticalAlignment.Top };
    private readonly TestWindow m_window;

    public DrawingTests()
    {
        Manager.Show(DataManager.Instance.LoadTervanaHaus());
        m_window = new TestWindow(new Panel { Children = { m_view, m_knopf } });
        Manager.Werkzeug = Werkzeug.Zeichnen;
    }

    private static RoomManager Manager => RoomManager.Instance;

    private static Haus Haus => Manager.Haus!;

    public void Dispose()
    {
        // The window goes first, so that the view is closed while its project still exists.
        m_window.Dispose();
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void AStrokeLandsWhereItWasAimedThoughThePlanHasJustGivenWay()
    {
        Stroke((0, 0), (8.4, 0));
        // These points are taken before the page covers 600 units on the right. The plan then
        // reports a shifted place, but the drag still aims at the old points, and the room must
        // lie where the user saw the tiles.
        var (from, to) = (m_view.ToView((0, -2.1)), m_view.ToView((4.2, -2.1)));
        m_view.Covered = new Thickness(0, 0, 600, 0);
        Assert.True(m_view.ToView((0, -2.1)).X < from.X - 50);
        m_window.Drag(from, to);
        // Tiles are 2.1 m wide and centred on multiples of 2.1. A stroke from 0 to 4.2 therefore
        // reaches from 0 - 1.05 to 4.2 + 1.05 = 5.25.
        Assert.Equal([-1.05m, 5.25m], new[] { WandAusrichtung.links, WandAusrichtung.rechts }.Select(seite => Manager.SelektierterRaum!.Wand(seite).PositionX));
        // The new room does not stay behind the page.
        Assert.True(m_view.ToView((6.3, -2.1)).X < m_view.Bounds.Width - 600);
    }

    [AvaloniaFact]
    public void AStrokeOverThreeTilesIsOneRoom()
    {
        Stroke((0, 0), (4.2, 0));
        // Three tiles are 6.3 m by 2.1 m. The room measures 0.1 m less each way, so 6.2 * 2 =
        // 12.4; with a fourth tile it is 8.3 * 2 = 16.6.
        Assert.Equal("R1 12.4", TestDatabase.Rows("SELECT Name, Raumflaeche FROM Raum"));
        Assert.Equal([6.2m, 2, 6.2m, 2], Haus.AlleRaeume.Values.Single().RaumWaende.Values.Select(wand => wand.Laenge));
        Assert.True(Haus.Erdgeschoss.GrundrissErfasst);

        // A room and tiles: it grows. Alone they are a new one, and a tap is a tile.
        Stroke((4.2, 0), (6.3, 0));
        Assert.Equal("R1 16.6", TestDatabase.Rows("SELECT Name, Raumflaeche FROM Raum"));
        Tap(0, 2);
        Assert.Equal(("R2", 4), (Manager.SelektierterRaum!.Name, Manager.SelektierterRaum.Raumflaeche));

        // The tap, the growth and the first stroke are one undo step each. After the last the
        // storey counts as not captured again.
        UndoManager.Instance.Undo(1);
        UndoManager.Instance.Undo(1);
        UndoManager.Instance.Undo(1);
        Assert.Equal((0, false), (Haus.AlleRaeume.Count, Haus.Erdgeschoss.GrundrissErfasst));
    }

    [AvaloniaFact]
    public void RoomsAreJoinedOnlyAfterAYes()
    {
        var rooms = new[] { 0, 1, 2 }.Select(i => Haus.AddRaum(i * 2.1m, 0, i * 2.1m + 2.1m, 2.1m)).ToArray();
        // The door stands between the second and third room, the two that the strokes below
        // connect.
        rooms[1].Wand(WandAusrichtung.rechts).AddTuer(1);
        var before = TestDatabase.Dump();

        Stroke((5, 1), (3, 1));
        m_window.Click(m_window.Button("Nein"));
        // A refusal must leave the database as it was and also drop the stroke, or its tiles would
        // stay marked.
        Assert.Equal((before, null), (TestDatabase.Dump(), Manager.Stroke));

        Stroke((5, 1), (3, 1));
        m_window.Click(m_window.Button("Ja"));
        Assert.Equal(["R1", "R2"], Haus.AlleRaeume.Values.Select(raum => raum.Name));
        UndoManager.Instance.Undo(1);
        // Joining removes the wall the door stood in. After the undo it must again belong to both
        // rooms, which its two walls show.
        Assert.Equal(2, Haus.AlleRaeume[rooms[1].UUID].Tueren.Values.Single().Waende.Count);
    }

    [AvaloniaFact]
    public void AStrokeThatIsLostDrawsNothing()
    {
        // The callback runs after the pointer has moved and before it is released. Setting the
        // storey there discards the stroke, so the release finds nothing to draw.
        m_window.Drag(At(0, 0), At(2.1, 0), () =>
        {
            Assert.Equal(2, Manager.Stroke!.Kacheln.Count);
            Manager.SetEtage(0);
        });
        Assert.Equal((0, null), (Haus.AlleRaeume.Count, Manager.Stroke));
    }

    [AvaloniaFact]
    public void AFingerDrawsAloneAndWhereverItLifts()
    {
        var window = TopLevel.GetTopLevel(m_view)!;
        var first = window.TouchBegin(At(0, 0), RawInputModifiers.None);
        window.TouchMove(first, At(2.1, 0), RawInputModifiers.None);
        // A second finger ends the stroke at once, and lifting either finger afterwards must not
        // bring it back.
        var second = window.TouchBegin(At(0, -3), RawInputModifiers.None);
        Assert.Null(Manager.Stroke);
        window.TouchEnd(second, At(0, -3), RawInputModifiers.None);
        window.TouchEnd(first, At(2.1, 0), RawInputModifiers.None);
        Assert.Empty(Haus.AlleRaeume);

        // Two fingers zoom, and what lies between them stays there.
        Stroke((0, 0), (2.1, 0));
        var (left, right) = (At(0, 0), At(2.1, 0));
        first = window.TouchBegin(left, RawInputModifiers.None);
        second = window.TouchBegin(right, RawInputModifiers.None);
        // Each finger moves 80 units outwards. The plan points that lay under them at the start
        // must still be under them, to within one unit, and the gesture must add no room.
        window.TouchMove(second, right + new Point(80, 0), RawInputModifiers.None);
        window.TouchMove(first, left - new Point(80, 0), RawInputModifiers.None);
        Assert.True(Point.Distance(left - new Point(80, 0), At(0, 0)) < 1, $"{At(0, 0)}");
        Assert.True(Point.Distance(right + new Point(80, 0), At(2.1, 0)) < 1, $"{At(2.1, 0)}");
        window.TouchEnd(first, left, RawInputModifiers.None);
        window.TouchEnd(second, right, RawInputModifiers.None);
        Assert.Single(Haus.AlleRaeume);

        var pressed = 0;
        m_knopf.Click += (_, _) => pressed++;
        // The finger lifts above the button: the stroke still becomes a second room, and the
        // button is not pressed.
        m_window.Drag(At(-2.8, 0.8), m_window.PlaceOf(m_knopf).Center);
        Assert.Equal((2, 0), (Haus.AlleRaeume.Count, pressed));
    }

    [AvaloniaFact]
    public void AFingerThatSlidesOutOfTheWindowDrawsOnlyWhatIsSeen()
    {
        // The stroke aims at 40 m but is cut at the edge of the view. The tile there has its
        // centre at 8 * 2.1 = 16.8 and ends at 16.8 + 1.05 = 17.85.
        Stroke((0, 0), (40, 0));
        // The last tile lies half in the view, which ends at 16 m.
        Assert.Equal(17.85m, Manager.SelektierterRaum!.Wand(WandAusrichtung.rechts).PositionX);
    }

    /// <summary>
    /// Runs once with a resting finger, which would be a tap, and once with a moved one, which
    /// would be a stroke. In each way the plan is covered, hidden or resized between press and
    /// release.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingComesOfAFingerOnAPlanThatWasCoveredOrTurnedMeanwhile(bool hasMoved)
    {
        var (window, from, to) = (TopLevel.GetTopLevel(m_view)!, At(0, 0), At(2.1, 0));
        (Action Cover, Action Uncover)[] ways =
        [
            (() => MessageManager.ShowMessageBox("Titel", "Frage", MessageBox.Type.OK), () => PopUpManager.ActivePopUp!.ForceDelete()),
            (() => LoadingScreen.Show(), LoadingScreen.Hide),
            (() => m_view.IsVisible = false, () => m_view.IsVisible = true), // another screen has come
            (() => m_window.Resize(800, 1280), () => m_window.Resize(1280, 800)),
        ];
        foreach (var (i, (cover, uncover)) in ways.Index())
        {
            var finger = window.TouchBegin(from);
            if (hasMoved)
                window.TouchMove(finger, to);
            cover();
            window.TouchEnd(finger, hasMoved ? to : from);
            Assert.True(Manager.Stroke is null && Haus.AlleRaeume.Count == 0, $"Way {i}");
            // The cover is taken away only after the check, and Run lets the window follow before
            // the next way begins.
            uncover();
            m_window.Run();
        }

        // The same point works again, so none of the ways has left the plan blocked.
        m_window.Touch(from);
        Assert.Single(Haus.AlleRaeume);
    }

    [AvaloniaFact]
    public void AStrokeBeginsAlsoOnALengthAndATapTypesIt()
    {
        Stroke((0, 0), (2.1, 0));
        var (raum, window) = (Manager.SelektierterRaum!, TopLevel.GetTopLevel(m_view)!);
        // The length of a wall is a button lying on the plan. A drag that starts on it must draw a
        // room instead of pressing it, with the mouse here and with a finger below.
        m_window.Drag(PlaceOf(WandAusrichtung.oben), At(1, 4.2));
        Assert.Equal(2, Haus.AlleRaeume.Count);

        Manager.SelektierterRaum = raum;
        var label = PlaceOf(WandAusrichtung.unten);
        var finger = window.TouchBegin(label, RawInputModifiers.None);
        window.TouchMove(finger, At(0, -4.2), RawInputModifiers.None);
        window.TouchEnd(finger, At(0, -4.2), RawInputModifiers.None);
        Assert.Equal((3, null), (Haus.AlleRaeume.Count, Manager.Wandmass));

        // The lengths belong to the selected room, so it has to be chosen again after each stroke
        // has selected the new one. A plain click then opens the wall's length for typing and
        // draws nothing.
        Manager.SelektierterRaum = raum;
        m_window.Click(PlaceOf(WandAusrichtung.unten));
        Assert.Equal((3, raum.Wand(WandAusrichtung.unten)), (Haus.AlleRaeume.Count, Manager.Wandmass));

        // Finds the length by its accessible name, which begins with the side of the wall. Settle
        // comes first because the buttons have to follow the selection; Single fails if none or
        // several match.
        Point PlaceOf(WandAusrichtung seite)
        {
            m_window.Settle();
            return m_window.PlaceOf(m_window.All<Button>().Single(button => AutomationProperties.GetName(button)?.StartsWith(PlanText.Seite(raum.Wand(seite)).de) == true)).Center;
        }
    }

    [AvaloniaFact]
    public void OnlyAVerySmallRoomIsCalledSo()
    {
        // Beside it remain tiles of full width, and one of 25 cm.
        Haus.AddRaum(0, 0, 8.75m, 8.4m);
        Manager.Reset2DCam();
        Assert.Equal(["Raum R2 wurde erstellt"], NoticesAfter(() => Tap(1, 9.5)));
        Assert.Equal(["Raum R3 wurde erstellt", "Eine sehr kleine Baufläche wurde generiert!"], NoticesAfter(() => Tap(8.6, 9.5)));

        // Toasts come and go with the clock, so they are collected over 60 short rounds. One that
        // is seen in several rounds counts once, at its first place.
        List<string?> NoticesAfter(Action step)
        {
            step();
            var notices = new List<string?>();
            for (var i = 0; i < 60; i++)
            {
                TestClock.Steps(5);
                m_window.Settle();
                notices.AddRange(m_window.Texts("toast"));
            }

            return [.. notices.Distinct()];
        }
    }

    [AvaloniaFact]
    public void LengthsHideNeitherNamesNorEachOther()
    {
        // With tiles of 1 m the centres lie 1.1 m apart, again 0.1 m more for the walls, which
        // leaves little space for the lengths.
        DataManager.Instance.Current_Projekt!.BauflaechenGroesse = 1;
        Manager.Reset2DCam();
        Tap(0, 0);
        Stroke((1.1, 0), (2.2, 0));
        // Round the first room: in its inner corner there is room for neither length.
        Stroke((-1.1, 0), (-1.1, -1.1));
        // This stroke begins in the room just drawn and makes it grow, so it bends round the first
        // one in an L.
        Stroke((-1.1, -1.1), (0, -1.1));
        var lage = PlanTransform.Of(Manager.Cam2D, m_view.Bounds.Size);
        foreach (var raum in Haus.AlleRaeume.Values)
        {
            Manager.SelektierterRaum = raum;
            m_window.Settle();
            // Starts with the lines of all room names. Each length that passes is added, so the
            // later ones are checked against the names and the lengths before them.
            var covered = Haus.AlleRaeume.Values.SelectMany(other => Raumstempel.Place(other, lage, false, null)!.Zeilen).ToList();
            var lengths = m_window.All<Plate>().Where(plate => m_view.IsVisualAncestorOf(plate)).Select(m_window.PlaceOf).ToList();
            Assert.Equal(raum.RaumWaende.Count, lengths.Count);
            foreach (var length in lengths)
            {
                // Shrinking by one unit lets plates touch at their edges without counting as an
                // overlap.
                Assert.DoesNotContain(covered, length.Deflate(1).Intersects);
                covered.Add(length);
            }
        }
    }

    /// <summary>
    /// x and y shift the centre of the sign from the middle of the name, in view units. lines is
    /// how many lines of the name remain, and mostHidden how much of a line's height the sign may
    /// cover when there is no free place left.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0, 20, 12, 9, 2, 0)]
    [InlineData(24, 0, 9, 12, 2, 0)]
    [InlineData(0, 12, 28, 28, 1, 0)] // too much for both lines
    [InlineData(0, 4, 60, 40, 1, 3)] // and for one
    [InlineData(0, 0, 70, 70, 1, 22)] // nowhere to go
    public void TheNameOfASmallRoomGivesWayToASign(double x, double y, double width, double height, int lines, double mostHidden)
    {
        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m);
        var stempel = Raumstempel.Place(raum, PlanTransform.Of(Manager.Cam2D, m_view.Bounds.Size), false, null)!;
        var sign = new Rect(stempel.Mitte + new Point(x - width / 2, y - height / 2), new Size(width, height));
        // A square of 72 units round the middle of the name. The strips of 5 units above and below
        // it stand for walls, which no line may touch, however large the sign is.
        var inside = new Rect(stempel.Mitte, default(Size)).Inflate(36);
        Rect[] waende = [new(inside.TopLeft - new Point(5, 5), inside.TopRight), new(inside.BottomLeft, inside.BottomRight + new Point(0, 5))];

        var zeilen = stempel.GiveWay([sign], waende).Zeilen.ToList();
        Assert.Equal(lines, zeilen.Count);
        Assert.True(zeilen.TrueForAll(zeile => sign.Intersect(zeile).Height <= mostHidden && !waende.Any(zeile.Intersects)));
    }

    /// <summary>Whatever tool was in hand, and wherever the plan was moved.</summary>
    [AvaloniaFact]
    public void AnEmptiedStoreyIsDrawnOnAgain()
    {
        // Four ways to empty a storey: deleting its rooms, deleting the floor, resetting the scene
        // and undoing the first room.
        Action[] ways = [() => Manager.LoescheRaumById([.. Haus.AlleRaeume.Keys]), Manager.DeleteFloor, Manager.ResetScene, () => UndoManager.Instance.Undo(1)];
        foreach (var (i, empty) in ways.Index())
        {
            Manager.Werkzeug = Werkzeug.Zeichnen;
            Tap(0, 0);
            // Moves the plan far away and puts another tool in hand. Whichever way empties the
            // storey must bring back the drawing tool, one free tile and a view of the origin; the
            // next round's tap relies on that too.
            Manager.Cam2D.Object.Position += new System.Numerics.Vector3(40, 0, 0);
            (Manager.Werkzeug, Manager.AssetModus) = (Werkzeug.Loeschen, Tervana_Bauteil.None);
            empty();
            m_window.Settle();
            Assert.True(Manager is { Werkzeug: Werkzeug.Zeichnen, Bauflaechen.Freie.Count: 1 }, $"Way {i}");
            Assert.True(m_window.PlaceOf(m_view).Contains(At(0, 0)), $"Way {i}");
        }
    }

    [AvaloniaFact]
    public void AnElementNeedsRoomOnItsWall()
    {
        var raum = Haus.AddRaum(0, 0, 4.1m, 3.1m);
        (Manager.Werkzeug, Manager.AssetModus) = (Werkzeug.Bauteile, Tervana_Bauteil.Fenster);

        // Too near the corner for a window to fit, so none is made.
        Tap(0.3, 3.1);
        Assert.Empty(raum.Fenster);
        Tap(2, 3.1);
        // Where one stands already, that is chosen.
        Tap(2.6, 3.1);
        Assert.Equal((raum.Fenster.Values.Single(), 2m), (Manager.SelektiertesBauteil, Math.Round(raum.Fenster.Values.Single().Mitte, 1)));

        Manager.Werkzeug = Werkzeug.Loeschen;
        Tap(2, 3.1);
        m_window.Click(m_window.Button("Ja"));
        Assert.Empty(raum.Fenster);
        UndoManager.Instance.Undo(1);
        // The room is looked up by its UUID after an undo, not through the earlier variable, so
        // the check reads what the house holds now.
        Assert.Single(Haus.AlleRaeume[raum.UUID].Fenster);
    }

    [AvaloniaTheory]
    [InlineData(Tervana_Bauteil.Tuer)]
    [InlineData(Tervana_Bauteil.Fenster)]
    [InlineData(Tervana_Bauteil.Heizung)]
    public void AnElementBelongsToTheRoomUnderTheFinger(Tervana_Bauteil art)
    {
        var (links, rechts) = (Haus.AddRaum(0, 0, 4.2m, 4.2m), Haus.AddRaum(4.2m, 0, 8.4m, 4.2m));
        (Manager.Werkzeug, Manager.AssetModus) = (Werkzeug.Bauteile, art);
        // The rooms share the wall at x = 4.2 and the taps fall 0.2 m to either side of it. The
        // other room is selected each time, so the selection cannot decide the owner. The
        // differing z values tell the two elements apart.
        foreach (var (raum, chosen, x, z) in new[] { (links, rechts, 4.0, 1.2), (rechts, links, 4.4, 3.0) })
        {
            Manager.SelektierterRaum = chosen;
            Tap(x, z);
            var element = raum.Elemente.Single(element => Math.Abs((double)element.Mitte - z) < 0.1);
            Assert.Equal((raum, raum), (element.Waende[0].ParentRaum, Manager.SelektierterRaum));
        }
    }

    [AvaloniaFact]
    public void ANewRadiatorStandsAtTheWallBesideTheFinger()
    {
        var raum = Haus.AddRaum(0, 0, 2.1m, 2.1m);
        (Manager.Werkzeug, Manager.AssetModus) = (Werkzeug.Bauteile, Tervana_Bauteil.Heizung);
        Tap(0.8, 0.1);
        var unten = raum.Heizkoerper.Values.Single();
        unten.RadiatorTyp = Radiatortyp.Fussbodenheizung;

        Tap(0.8, 0.6); // on its sign
        Assert.Equal((unten, 1), (Manager.SelektiertesBauteil, raum.Heizkoerper.Count));
        // The left wall is 0.35 m away and the lower one 0.6 m, so the second radiator goes to the
        // left wall although the first is near.
        Tap(0.35, 0.6);
        Assert.Equal(raum.Wand(WandAusrichtung.links), raum.Heizkoerper.Values.Single(heizung => heizung != unten).Waende[0]);
    }

    [AvaloniaFact]
    public void NoDoorLeadsIntoTwoRooms()
    {
        var raum = Haus.AddRaum(0, 0, 4.2m, 2.1m);
        Haus.AddRaum(0, 2.1m, 2.1m, 4.2m);
        Haus.AddRaum(2.1m, 2.1m, 4.2m, 4.2m);
        (Manager.SelektierterRaum, Manager.Werkzeug, Manager.AssetModus) = (raum, Werkzeug.Bauteile, Tervana_Bauteil.Tuer);

        // The two upper rooms meet at x = 2.1, so a door centred there would open into both and is
        // refused.
        Tap(2.1, 2.1);
        Assert.Empty(raum.Tueren);
        // Near the wall of a chosen room, but beside it.
        Manager.SelektierterRaum = Haus.AlleRaeume.Values.Last();
        // Further left the door fits and joins the lower room with the upper left one, though the
        // upper right one is selected.
        Tap(1.54, 2.1);
        Assert.Equal(2, raum.Tueren.Values.Single().Waende.Count);
    }

    [AvaloniaFact]
    public void AHeatingSurfaceStaysOnItsWallAndHeatsTheRoom()
    {
        var raum = Haus.AddRaum(0, 0, 4.1m, 3.1m);
        raum.Nutzungsart = RaumNutzungsArt.unbeheizter_Nebenraum;
        raum.Wand(WandAusrichtung.oben).AddTuer(3);
        (Haus.HEIZKOERPER_VORLAGE.RadiatorTyp, Haus.HEIZKOERPER_VORLAGE.Laenge) = (Radiatortyp.Platte, 1000);
        (Manager.Werkzeug, Manager.AssetModus) = (Werkzeug.Bauteile, Tervana_Bauteil.Heizung);

        Tap(0.1, 3.1);
        var heizung = raum.Heizkoerper.Values.Single();
        // The surface is 1000 mm long and may not pass the corner. The inner face of the wall lies
        // at 0.05 m, so its centre moves from the tapped 0.1 to 0.05 + 0.5 = 0.55. Adding it also
        // makes the unheated side room a heated one.
        Assert.Equal((0.55m, true), (heizung.Mitte, raum.Beheizt));
        // A door leaves it no room.
        Tap(2.8, 3.1);
        Assert.Equal((1, raum.Tueren.Values.Single()), (raum.Heizkoerper.Count, Manager.SelektiertesBauteil));

        // The first floor heating brings a circuit with a manifold. It goes with it again.
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        Tap(2, 0);
        Assert.Equal((2, 2), (raum.Heizkoerper.Count, Haus.Heizkreise.Count));
        UndoManager.Instance.Undo(1);
        // One circuit was there before and stays with its link to the room; only the new circuit
        // and its manifold go with the floor heating.
        Assert.Equal("1 0 1", TestDatabase.Rows("SELECT (SELECT count(*) FROM Heizkreis), (SELECT count(*) FROM Verteiler), count(*) FROM HeizkreisRaum"));
        UndoManager.Instance.Undo(1);
        Assert.Equal((0, false), (Haus.AlleRaeume[raum.UUID].Heizkoerper.Count, Haus.AlleRaeume[raum.UUID].Beheizt));
    }

    [AvaloniaFact]
    public void AHeatingSurfaceThatIsRefusedLeavesNoCircuit()
    {
        var raum = Haus.AddRaum(0, 0, 4.1m, 3.1m);
        // Must come before the trigger below, which would refuse this change too. From then on a
        // new heating surface needs the very update that the trigger aborts.
        raum.Beheizt = false;
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        var before = TestDatabase.Dump();
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE OF Beheizt ON Raum BEGIN SELECT RAISE(ABORT, 'voll'); END");

        Assert.Null(Manager.ErzeugeElement(raum.Wand(WandAusrichtung.unten), Tervana_Bauteil.Heizung, 2));
        // The circuit for the floor heating must be gone from the house and the room in memory,
        // and the unchanged dump shows the same for the database.
        Assert.Equal((1, 1), (Haus.Heizkreise.Count, Haus.AlleRaeume[raum.UUID].Heizkreise.Count));
        Assert.Equal(before, TestDatabase.Dump());
    }

    [AvaloniaFact]
    public void ARoomFurnishesItselfInOneStep()
    {
        var (links, rechts) = (Haus.AddRaum(0, 0, 4.1m, 3.1m), Haus.AddRaum(4.1m, 0, 8.2m, 3.1m));
        Manager.AutomatischeElementlogikFuerRaum(links);
        // The door stands in the wall between the rooms, so both hold the same one.
        Assert.Equal((1, links.Tueren.Values.Single()), (links.Fenster.Count, rechts.Tueren.Values.Single()));
        // A second run on a furnished room must leave no undo step of its own, because a single
        // undo has to clear everything.
        Manager.AutomatischeElementlogikFuerRaum(links);
        UndoManager.Instance.Undo(1);
        Assert.Empty(Haus.AlleRaeume.Values.SelectMany(raum => raum.Elemente));
    }

    private Point At(double x, double z)
    {
        // The camera counts y from the bottom and the view from the top, hence the flip by the
        // view's height. Input is sent to the window, so the point is then moved into its
        // coordinates.
        var screen = Manager.Cam2D.WorldToScreen(new((float)x, 0, (float)z));
        return m_view.TranslatePoint(new Point(screen.X, m_view.Bounds.Height - screen.Y), TopLevel.GetTopLevel(m_view)!)!.Value;
    }

    private void Tap(double x, double z) => m_window.Click(At(x, z));

    /// <summary>
    /// Both ends are worked out before the drag begins, so a plan that moves during the stroke does
    /// not change where it aims.
    /// </summary>
    private void Stroke((double X, double Z) from, (double X, double Z) to) => m_window.Drag(At(from.X, from.Z), At(to.X, to.Z));
}
