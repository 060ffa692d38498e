using System.Reflection;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Scene;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;
using Record = Pelvora.Model.Record;

namespace Pelvora.Tests.Screens;

/// <summary>Steps in the drawn house that the project file does not take, while the whole screen follows the house.</summary>
public sealed class RefusedStepTests : IDisposable
{
    private static readonly string[] s_changes = ["INSERT ON", "UPDATE ON", "DELETE ON"];
    private static readonly string[] s_tables = ["Raum", "Wand", "Tuer", "Fenster", "Heizung", "Heizkreis", "HeizkreisRaum", "Geschoss"];

    private readonly TestProjekt m_projekt = new();
    private readonly TestWindow m_window;
    private readonly RaumController m_screen;

    public RefusedStepTests()
    {
        m_projekt.Projekt.BauflaechenGroesse = 2;
        var layer = new Panel();
        m_screen = new RaumController(new SceneStage(layer));
        m_window = new TestWindow(new Panel { Children = { layer, m_screen } });
        m_screen.ShowView(m_projekt.Projekt);
    }

    private static RoomManager Manager => RoomManager.Instance;

    private static Haus Haus => Manager.Haus!;

    public void Dispose()
    {
        m_window.Dispose();
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void WhileAnotherProgramHoldsTheFileAHouseWithACellarStaysAsItIs()
    {
        Draw(0);
        Manager.SetEtage(0);
        Draw(0);
        Manager.SetEtage(1);
        var (stored, shown) = (TestDatabase.Dump(), Describe(Haus));

        var other = new SqliteDatabase(TestDatabase.Manager.SqliteConnection.DatabasePath);
        other.ExecuteNonQuery("BEGIN IMMEDIATE TRANSACTION");
        Draw(0);
        Manager.SetEtage(0);
        UndoManager.Instance.Undo(1);
        other.Close();
        Assert.Equal((stored, shown, 1), (TestDatabase.Dump(), Describe(Haus), Manager.AktuellesGeschoss));

        // One that is refused halfway leaves no gap in the numbers.
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE INSERT ON Wand BEGIN SELECT RAISE(ABORT, 'voll'); END");
        Draw(0);
        TestDatabase.Execute("DROP TRIGGER voll");
        Draw(0);
        Assert.Equal("R1 1|R2 0|R3 1", TestDatabase.Rows("SELECT Name, GeschossNr FROM Raum ORDER BY ID"));
    }

    [AvaloniaFact]
    public void RoomsOpenedWhileNothingCouldBeWrittenTakeTheYearOfTheOtherHouseTheNextTime()
    {
        DataManager.Instance.LoadHaus();
        MessageHandler.Instance.SetHausBaujahr(Sender.GUI, 1964);
        var other = new SqliteDatabase(TestDatabase.Manager.SqliteConnection.DatabasePath);
        other.ExecuteNonQuery("BEGIN IMMEDIATE TRANSACTION");
        m_screen.ShowView(m_projekt.Projekt);
        m_screen.HideView();
        other.Close();
        Assert.Equal(2016, Haus.Baujahr);

        m_screen.ShowView(m_projekt.Projekt);
        var rooms = Haus;
        m_screen.ShowView(m_projekt.Projekt);
        Assert.Equal((1964, rooms), (rooms.Baujahr, Haus));
    }

    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void RoomsAreJoinedOrStayWhileTheDoorBetweenThemIsChosen(bool isRefused)
    {
        var (klein, gross) = (Haus.AddRaum(0, 0, 2.1m, 2.1m), Haus.AddRaum(0, -2.1m, 4.2m, 0));
        gross.Wand(WandAusrichtung.unten).AddFenster(2);
        m_screen.Select(gross.Wand(WandAusrichtung.oben).AddTuer(1));
        m_window.Settle();
        if (isRefused)
            TestDatabase.Execute("CREATE TRIGGER voll BEFORE DELETE ON Raum BEGIN SELECT RAISE(ABORT, 'voll'); END");
        var plan = Haus.Geschosse[1].Plan.VerbindeRaeume([klein.UUID, gross.UUID], []);
        Assert.Equal(!isRefused, UndoManager.Instance.Run(AktionsTyp.RaeumeVerbinden, 1, () => Haus.Apply(plan)));
        m_window.Settle();
        var left = isRefused ? 2 : 1;
        Assert.Equal((left, left), (Haus.AlleRaeume.Count, Haus.AlleRaeume.Values.SelectMany(raum => raum.Elemente).Distinct().Count()));
    }

    [AvaloniaFact]
    public void ThePageOfARoomOnAStoreyThatIsNotShownShowsWhatIsEntered()
    {
        m_window.Click(m_window.Button("Grundriss zeichnen"));
        TestClock.Steps(100);
        Draw(0);
        Manager.SetEtage(2);
        Draw(0);
        var oben = Manager.SelektierterRaum!;
        Manager.SetEtage(1);

        var other = new SqliteDatabase(TestDatabase.Manager.SqliteConnection.DatabasePath);
        other.ExecuteNonQuery("BEGIN IMMEDIATE TRANSACTION");
        m_screen.SelectRaum(oben);
        other.Close();
        m_window.Settle();
        var hoehe = m_window.All<CustomInput>().Single(field => field.Name == "Raumhoehe");
        hoehe.ChangeValue(3.1);
        m_window.Settle();
        Assert.Equal((1, 3.1, 3.1), (Manager.AktuellesGeschoss, hoehe.Value, Haus.AlleRaeume[oben.UUID].Raumhoehe));
    }

    [AvaloniaTheory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WhatIsShownIsStoredWhereverAStepIsRefused(int seed)
    {
        var random = new Random(seed);
        var steps = new List<string>();
        for (var i = 0; i < 40; i++)
        {
            var (name, step) = Choose(random);
            var refused = $"{s_changes[random.Next(s_changes.Length)]} {s_tables[random.Next(s_tables.Length)]}";
            if (i % 2 == 1)
                TestDatabase.Execute($"CREATE TRIGGER voll BEFORE {refused} BEGIN SELECT RAISE(ABORT, 'voll'); END");
            steps.Add(i % 2 == 1 ? $"{name}, no {refused}" : name);
            step();
            m_window.Settle();
            TestDatabase.Execute("DROP TRIGGER IF EXISTS voll");
            Assert.True(Describe(Haus.OpenTervana(m_projekt.Projekt, erfassungsbogen: false)) == Describe(Haus), string.Join("; ", steps));
        }
    }

    /// <summary>A step that is possible now. It may still find no place for what it is about to add.</summary>
    private static (string Name, Action Step) Choose(Random random)
    {
        var etage = Manager.AktuellesGeschoss;
        var heizkreis = Pick(Haus.Heizkreise.Values);
        if (Manager.Geschoss!.Raeume.Count == 0 || random.Next(4) == 0)
            return ("draw", () => Draw(random.Next(100)));

        var (raum, anderer) = (Pick(Manager.Geschoss.Raeume.Values), Pick(Manager.Geschoss.Raeume.Values));
        var wand = Pick(raum.RaumWaende.Values);
        return random.Next(13) switch
        {
            0 => ("up", () => Manager.SetEtage(Math.Min(etage + 1, 3))),
            1 => ("down", () => Manager.SetEtage(Math.Max(etage - 1, -1))),
            2 => ("copy", () => Manager.KopiereRaumHelper(ueberschreiben: true)),
            3 => ("delete a room", () => Manager.LoescheRaumById([raum.UUID])),
            4 => ("delete the storey", Manager.DeleteFloor),
            5 => ("join", () => UndoManager.Instance.Run(
                AktionsTyp.RaeumeVerbinden, etage, () => Haus.Apply(Manager.Geschoss.Plan.VerbindeRaeume([raum.UUID, anderer.UUID], [])))),
            6 => ("move a wall", () => Lengthen(wand)),
            7 when raum.Elemente.Any() => ("delete an element", () => Manager.LoescheElement(Pick(raum.Elemente))),
            8 => ("place the generator", () => Entry.TryStore(() => Haus.Waermeerzeuger.SetAufstellraum(raum))),
            9 => ("new circuit", () => UndoManager.Instance.TryStore(() => Haus.AddHeizkreis("Neu", pFussbodenheizkreis: true))),
            10 when Haus.Heizkreise.Count > 1 => ("delete a circuit", () => heizkreis.Delete(pRemoveHeizungen: true)),
            11 or 12 => ("undo", () => UndoManager.Instance.Undo(etage)),
            _ => ("place an element", () => Place((Tervana_Bauteil)random.Next(1, 4), wand)),
        };

        T Pick<T>(IEnumerable<T> items) => items.ElementAt(random.Next(items.Count()));
    }

    /// <summary>A room on a free tile.</summary>
    private static void Draw(int tile)
    {
        Manager.Werkzeug = Werkzeug.Zeichnen;
        var freie = Manager.Bauflaechen!.Freie;
        var place = freie[tile % freie.Count];
        Manager.BeginStroke((double)(place.x + place.width / 2), (double)(place.y - place.height / 2));
        Manager.EndStroke();
    }

    private static void Lengthen(RaumWand wand)
    {
        Manager.InputValueChanged(wand, wand.LichteLaenge + 0.5m, () => { });
        Manager.DirectionPickerDirectionClicked(wand.IsHorizontal ? WandAusrichtung.rechts : WandAusrichtung.oben);
    }

    /// <summary>In the middle of the wall. Radiators and floor heatings take turns.</summary>
    private static void Place(Tervana_Bauteil art, RaumWand wand)
    {
        Haus.FUSSBODEN_VORLAGE_ACTIVE = !Haus.FUSSBODEN_VORLAGE_ACTIVE;
        Manager.ErzeugeElement(wand, art, wand.IsHorizontal ? wand.PositionX : wand.PositionZ);
    }

    /// <summary>Every stored value of the house and all that is in it, each where it belongs.</summary>
    private static string Describe(Haus haus)
    {
        IEnumerable<string> lines =
        [
            Line(haus), Line(haus.Waermeerzeuger),
            .. haus.Heizkreise.Values.SelectMany(kreis => kreis.Verteiler.Select(Line).Prepend(Line(kreis))),
            .. haus.Geschosse.Select(geschoss => geschoss.Key + Line(geschoss.Value)),
            .. from geschoss in haus.Geschosse.Values
               from raum in geschoss.Raeume.Values
               from record in raum.RaumWaende.Values.Concat<Record>(raum.Elemente).Prepend(raum)
               select $"{geschoss.SortNum} {raum.Name} {string.Join(' ', raum.Heizkreise.Select(kreis => kreis.UUID))}: {Line(record)}",
        ];
        return string.Join('\n', lines.Order());

        static string Line(Record record) => $"{record.GetType().Name} {record.UUID} " + string.Join(' ',
            from property in record.GetType().GetProperties()
            where property.GetCustomAttribute<ColumnAttribute>() is not null
            select property.GetValue(record) switch
            {
                // The file holds fewer digits.
                float or double or decimal => $"{Math.Round(Convert.ToDouble(property.GetValue(record)), 4) + 0:0.###}",
                var value => value,
            });
    }
}
