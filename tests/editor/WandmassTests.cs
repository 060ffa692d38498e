/*
 * Drives the typing of wall lengths through the real plan view in a headless window. The
 * constructor shows a house with one room, selects the room and picks the drawing tool, after
 * which the walls carry buttons with their lengths. The tests press buttons by their accessible
 * names, type on the pad and answer which end of the wall shall move. They then check the room,
 * the manager's state and the places of the controls on screen.
 */
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Tests.Model;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Editor;

public sealed class WandmassTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly GrundrissView m_view = new();
    private readonly TestWindow m_window;
    private readonly Raum m_raum;

    public WandmassTests()
    {
        Manager.Show(DataManager.Instance.LoadTervanaHaus());
        // The sides come out 0.1 shorter than the coordinates: 4.1 by 2.1 gives walls of 4,00 m
        // and 2,00 m, the lengths the buttons are found by.
        m_raum = Manager.Haus!.AddRaum(0, 0, 4.1m, 2.1m);
        m_window = new TestWindow(m_view);
        (Manager.Werkzeug, Manager.SelektierterRaum) = (Werkzeug.Zeichnen, m_raum);
    }

    private static RoomManager Manager => RoomManager.Instance;

    public void Dispose()
    {
        // The window goes first, while the project its view draws from still exists.
        m_window.Dispose();
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void ATypedLengthAsksWhichEndMoves()
    {
        Press("D-Seite 2,00 m");
        Type("2,5");
        // The label already shows the typed 2,50 m while the question is open, though the wall
        // itself is still 2 m long, as closing the question proves.
        Assert.Equal(["Grundriss", "D-Seite 2,50 m", "unten", "oben", "Schließen"], Names());
        Press("Schließen");
        Assert.Equal((2, null, null), (Laenge(WandAusrichtung.links), Manager.Richtungsfrage, Manager.Wandmass));

        // The one way round: the other walls keep their places.
        Press("D-Seite 2,00 m");
        Type("2,5");
        Press("oben");
        // Moving the upper end lengthens the opposite wall too, while the lower wall keeps its
        // place at 0.
        Assert.Equal((2.5m, 2.5m, 0m), (Laenge(WandAusrichtung.links), Laenge(WandAusrichtung.rechts), m_raum.Wand(WandAusrichtung.unten).PositionZ));
        UndoManager.Instance.Undo(1);
        // The room is fetched by its id, since the undo may have put another object in place of
        // m_raum.
        Assert.Equal(2, Manager.Haus!.AlleRaeume[m_raum.UUID].Wand(WandAusrichtung.links).Laenge);
    }

    [AvaloniaFact]
    public void TheWallsAreMeasuredOneAfterTheOther()
    {
        Press("A-Seite 4,00 m");
        Assert.Contains("C-Seite 4,00 m", Names());
        Step(1);
        Assert.Equal(m_raum.Wand(WandAusrichtung.rechts), Manager.Wandmass);
        // Typed without Enter: stepping to the next wall must take over the number as well.
        m_window.Type("3");
        Step(1);
        // The next one waits for the answer.
        Press("oben");
        // Only the answer changes the right wall to 3 m and lets the pad move on to the upper one.
        Assert.Equal((3, m_raum.Wand(WandAusrichtung.oben)), (Laenge(WandAusrichtung.rechts), Manager.Wandmass));

        Type("0");
        Assert.Contains(m_window.All<TextBlock>(), text => text.Text == "Die Wand muss länger als 0 cm sein!");
        m_window.Click(m_window.Button("OK"));
        m_window.Press(PhysicalKey.Escape);
        Assert.Equal((4, null), (Laenge(WandAusrichtung.oben), Manager.Wandmass));
    }

    [AvaloniaFact]
    public void AtAnInnerCornerALengthIsTypedAsTheTapeReadsIt()
    {
        // Joining a second rectangle makes the room L-shaped, which creates the inner corner.
        Manager.Haus!.Apply(Manager.Haus.Erdgeschoss.Plan.VerbindeRaeume([m_raum.UUID], [new(-0.05m, 4.25m, 2.2m, 2.2m)]));
        var wand = m_raum.RaumWaende.Values.Single(wand => wand is { Ausrichtung: WandAusrichtung.rechts, PositionX: 2.1m });
        // At the inner corner the clear length is 0.1 more than the wall's own length, 2.1 against
        // 2. The pad works with the clear one.
        Assert.Equal((2, 2.1m), (wand.Laenge, wand.LichteLaenge));

        Manager.OpenLaenge(wand);
        Type("2,1");
        // 2,1 is already the clear length, so nothing has to move and no question appears.
        Assert.Null(Manager.Richtungsfrage);
        Manager.OpenLaenge(wand);
        Type("2,6");
        Press("oben");
        Assert.Equal((2.6m, 4.6m), (wand.LichteLaenge, m_raum.Wand(WandAusrichtung.links).LichteLaenge));
    }

    [AvaloniaFact]
    public void WhatAShorterWallHasNoRoomForIsNamed()
    {
        m_raum.Wand(WandAusrichtung.oben).AddFenster(2);
        m_raum.Wand(WandAusrichtung.links).AddTuer(1);
        Press("D-Seite 2,00 m");
        Type("0,9");
        Press("oben");
        // At 0.9 m the left wall has no room for its door, while the window in the upper wall
        // stays.
        Assert.Equal((1, 0), (m_raum.Fenster.Count, m_raum.Tueren.Count));
        Assert.Contains("Kein Platz mehr, daher entfernt: Tür, R1. „Rückgängig“ bringt alles zurück.", m_window.Texts("toast"));
    }

    [AvaloniaFact]
    public void ThePlanGivesWayToThePad()
    {
        var camera = Manager.Cam2D.Object;
        m_window.Resize(1280, 500);
        // The camera is shifted so that the plan has to move for the pad, and the pose is kept to
        // check that closing brings it back.
        camera.Position += new System.Numerics.Vector3(0, 0, 3);
        var pose = camera.Position;

        Press("A-Seite 4,00 m");
        var schild = m_window.PlaceOf(Find("A-Seite 4,00 m"));
        // Verdeckt is the height the pad covers at the bottom. If it covered 200 of the 500, the
        // label would have to end above 300.
        Assert.True(schild.Bottom < 500 - Manager.Verdeckt, $"{schild} {Manager.Verdeckt}");
        m_window.Press(PhysicalKey.Escape);
        Assert.Equal(pose, camera.Position);
    }

    [AvaloniaFact]
    public void TheNumberIsReadWholeInEveryWindowAndLeavesTheArrowsOfThePadFree()
    {
        Manager.OpenLaenge(m_raum.Wand(WandAusrichtung.unten));
        m_window.Type("123,45");
        // The widths go down, up and down again, so a layout left over from the previous size
        // would show.
        foreach (var width in (int[])[400, 257, 1280, 400, 640])
        {
            m_window.Resize(width, 700);
            Assert.Empty(m_window.CutTexts(m_window.Find<PadDisplay>()));
            var number = m_window.PlaceOf(m_window.All<TextBlock>().Single(text => text.Text == "123,45"));
            // The number must lie between the arrow on its left and the calculator button on its
            // right, with one unit allowed for rounding.
            Assert.True(number.Width > 0 && number.Left >= m_window.PlaceOf(Find("Nächste Wand")).Right - 1, $"{number} of {width}");
            Assert.True(number.Right <= m_window.PlaceOf(Find("Rechner")).Left + 1, $"{number} of {width}");
        }
    }

    [AvaloniaFact]
    public void LengthsStayAtTheirWallsWhileThePlanIsZoomed()
    {
        var schild = Find("A-Seite 4,00 m");
        var before = Beside();
        Manager.Cam2D.OrthographicSize /= 3;
        Assert.Equal(before, Beside(), 1.0);

        // Distance on screen from the label to the plan's origin. The same button is measured
        // before and after, so it has to survive the zoom.
        double Beside() => m_window.PlaceOf(schild).Center.Y - m_view.ToView((0, 0)).Y;
    }

    [AvaloniaFact]
    public void TheArrowsOfTheQuestionLieBesideTheRoomAlsoAtTheEdge()
    {
        var camera = Manager.Cam2D.Object;
        // The room begins at the left edge of the view.
        camera.Position = camera.Position with { X = (float)m_view.ToPlan(new(m_view.Bounds.Width, 0)).X - (float)m_view.ToPlan(new(m_view.Bounds.Width / 2, 0)).X };
        var pose = camera.Position;
        Press("A-Seite 4,00 m");
        Type("3");

        // The inside of the room in view coordinates. The larger plan Y comes first because Y
        // grows upwards in the plan and downwards on screen.
        var raum = new Avalonia.Rect(m_view.ToView((0.2, 2)), m_view.ToView((4, 0.2)));
        foreach (var name in (string[])["links", "rechts"])
            Assert.False(m_window.PlaceOf(Find(name)).Intersects(raum), name);
        Press("Schließen");
        m_window.Settle();
        Assert.Equal(pose, camera.Position);
    }

    private decimal Laenge(WandAusrichtung seite) => m_raum.Wand(seite).Laenge;

    /// <summary>
    /// Only buttons inside the plan view count, so those of the pad do not appear in the expected
    /// lists.
    /// </summary>
    private List<string?> Names() => [.. Buttons().Where(m_view.IsVisualAncestorOf).Select(AutomationProperties.GetName)];

    private IEnumerable<Button> Buttons()
    {
        // Layout has to settle first, or buttons just added or removed would be missed.
        m_window.Settle();
        return m_window.All<Button>().Where(button => AutomationProperties.GetName(button) is { Length: > 0 });
    }

    private Button Find(string name) => Buttons().First(button => AutomationProperties.GetName(button) == name);

    private void Press(string name) => m_window.Click(Find(name));

    private void Type(string length)
    {
        m_window.Type(length);
        m_window.Press(PhysicalKey.Enter);
        // The pad slides away.
        TestClock.Steps(20);
    }

    private void Step(int step) => Press(step > 0 ? "Nächste Wand" : "Vorherige Wand");
}
