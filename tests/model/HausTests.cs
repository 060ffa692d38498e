/*
 * Checks the house as a whole: which rows a new one gets, how storeys, attic, roof, cellar, walls
 * and windows change together, and what happens when a write is refused. Entries come through the
 * MessageHandler as from a panel, the house stores them, and the tests query the tables or load
 * the house again. Refusals are provoked by SQLite triggers that abort certain writes. The hub is
 * a singleton, so tests that set its status callbacks or add handlers undo this themselves where
 * it matters.
 */
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

public sealed class HausTests : IDisposable
{
    private readonly TestDatabase m_database = new();

    public HausTests()
    {
        DataManager.Instance.Current_Projekt = new Projekt { Haustyp = HouseTypes.R_House };
        // Evaluated at each call, so it follows a test that changes the project; Guid.Empty stands
        // for none.
        TestDatabase.Manager.EditedProject = () => DataManager.Instance.Current_Projekt?.UUID ?? Guid.Empty;
    }

    private static MessageHandler Hub => MessageHandler.Instance;

    private static Projekt Projekt => DataManager.Instance.Current_Projekt!;

    public void Dispose()
    {
        // The project is released while the database still exists, in case that has to reach it.
        DataManager.Instance.Current_Projekt = null;
        m_database.Dispose();
    }

    [Fact]
    public void WindowsOfAPlaceAreChangedTogetherAndThoseOfOthersStay()
    {
        var haus = DataManager.Instance.LoadHaus();
        haus.UpdateWindowValues(WandTypen.A_Seite, FensterTyp.Doppelt_Verglast, 2, 1, 1.5, pPos: 1);
        haus.UpdateWindowValues(WandTypen.A_Seite, FensterTyp.Einfach_Verglast, 1, 1, 1, pPos: 2);
        // Place 1 had 2 x 1 x 1.5 = 3 and now gets 1 x 2 x 2 = 4.
        haus.UpdateWindowValues(WandTypen.A_Seite, FensterTyp.Waermeschutz_Verglast, 1, 2, 2, pPos: 1);
        // Position 0 sums up all places, 4 + 1 = 5. The area does not depend on the glazing asked
        // for: place 1 holds another kind and still counts.
        Assert.Equal([5, 4, 1], new[] { 0, 1, 2 }.Select(pos => haus.GetWindowFlaechebyWallAndType(WandTypen.A_Seite, FensterTyp.Einfach_Verglast, pos)));

        haus.RemoveWindowsFromWall(WandTypen.A_Seite, 1);
        Assert.Equal(1, TestDatabase.Count("SELECT count(*) FROM Fenster"));
        // A rectangle has no side J, and the answer is 0 instead of an exception.
        Assert.Equal(0, haus.GetWindowFlaechebyWallAndType(WandTypen.J_Seite, FensterTyp.Einfach_Verglast, 0));
    }

    [Fact]
    public void NewHouseIsStoredWithAllThatBelongsToIt()
    {
        var haus = DataManager.Instance.LoadHaus();

        // The column holds 3.3 in single precision, which is 3.29999995231628 when widened to
        // double.
        Assert.Equal(1, TestDatabase.Count("SELECT DachS1 = 3.29999995231628 FROM Haus"));
        // Sides that the form lacks are stored as NULL, not as 0.
        Assert.Equal(1, TestDatabase.Count(
            "SELECT Wandlaenge_A = 10 AND Wandlaenge_D = 7 AND Wandlaenge_E IS NULL AND DachForm = 4 FROM Haus"));
        // One cellar, one full storey and two attic storeys, numbered without gaps from 0; only
        // the cellar starts unheated.
        Assert.Equal("0 0 2.3 0|1 1 2.5 1|2 2 2.5 1|2 3 2.5 1",
            Rows("SELECT Geschosstyp, SortNum, LichteRaumhoehe, IsBeheizt FROM Geschoss ORDER BY SortNum"));
        // All five roof types get a row at once, and choosing a roof only moves the Active mark.
        Assert.Equal("0 0|1 0|2 0|3 0|4 1", Rows("SELECT Dachtyp, Active FROM Dach"));
        Assert.Equal("1 10|2 7|3 10|4 7|10 1|11 1",
            Rows($"SELECT WandTyp, Wandlaenge FROM Wand WHERE Geschoss_UUID = '{haus.Erdgeschoss.UUID}'"));
        // The walls of a roof use the same column as those of a storey, filled with the id of the
        // roof.
        Assert.Equal("1|2|3|4", Rows($"SELECT WandTyp FROM Wand WHERE Geschoss_UUID = '{haus.Dach.UUID}'"));
    }

    [Fact]
    public void OpeningMakesNothingNewAndIsNoEdit()
    {
        DataManager.Instance.LoadHaus().AddFloor();
        // No write would produce this text, so a changed stamp after opening shows up in the dump.
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = 'never'");
        var before = TestDatabase.Dump();

        var haus = DataManager.Instance.LoadHaus();

        Assert.Equal(before, TestDatabase.Dump());
        Assert.Equal([1, 2], haus.Geschosse.Keys);
        // The added storey took number 2, so the two attic storeys moved up to 3 and 4.
        Assert.Equal([3, 4], haus.Dachgeschosse.Select(geschoss => geschoss.SortNum));
        Assert.Equal(Dachtypen.Satteldach, haus.Dach.Dachtyp);
        Assert.Equal(10 * 2.5 * 2, haus.NutzbareAFlaeche);
    }

    [Fact]
    public void StoreysAreCountedInTheirOwnHouse()
    {
        DataManager.Instance.LoadHaus().AddFloor();
        // The first project now has two extra storeys, and numbering that ignored the house would
        // continue from there.
        DataManager.Instance.Current_Haus!.AddFloor();
        DataManager.Instance.Current_Projekt = new Projekt();

        var haus = DataManager.Instance.LoadHaus();

        Assert.Equal("0|1|2|3", Rows($"SELECT SortNum FROM Geschoss WHERE Haus_UUID = '{haus.UUID}' ORDER BY SortNum"));
    }

    [Fact]
    public void FurtherStoreyIsLikeTheOneBelow()
    {
        var haus = DataManager.Instance.LoadHaus();
        // Both values differ from those of a new house, so the added storey can only have them
        // from the one below.
        haus.KorpusLichteRaumHoehe = 2.8;
        haus.Erdgeschoss.Beheizt = false;

        haus.AddFloor();

        Assert.Equal("1 2.8 0|2 2.8 0", Rows("SELECT SortNum, LichteRaumhoehe, IsBeheizt FROM Geschoss WHERE Geschosstyp = 1"));
    }

    [Fact]
    public void RemovedStoreyLeavesNothingBehind()
    {
        var haus = DataManager.Instance.LoadHaus();
        var before = Rows("SELECT SortNum FROM Geschoss") + Rows("SELECT count(*) FROM Raum");
        haus.AddFloor();
        // A room in the added storey, to see that removing the storey takes its rooms along.
        TestDatabase.Manager.Insert2DB("Raum", "Geschoss_UUID", haus.Geschosse[2].UUID.ToString());

        haus.RemoveFloor(2);
        // The ground floor cannot be removed: after both calls the numbers are those from before
        // the storey was added.
        haus.RemoveFloor(1);

        Assert.Equal(before, Rows("SELECT SortNum FROM Geschoss") + Rows("SELECT count(*) FROM Raum"));
        Assert.Equal(10 * 2.5, haus.NutzbareAFlaeche);
    }

    /// <summary>
    /// A fully heated roof heats both attic storeys and a partly heated one only the lower. Without
    /// heating both are cold, whatever the second flag says.
    /// </summary>
    [Theory]
    [InlineData(true, true, true, true)]
    [InlineData(true, false, true, false)]
    [InlineData(false, true, false, false)]
    [InlineData(false, false, false, false)]
    public void AtticFollowsTheRoof(bool heated, bool completely, bool lower, bool upper)
    {
        var haus = DataManager.Instance.LoadHaus();

        Hub.SetDachBeheizt(Sender.GUI, heated);
        Hub.SetDachBeheiztKomplett(Sender.GUI, completely);
        // Sent after the heating, so the newly chosen roof has to take both flags over from the
        // one before.
        Hub.SetDachform(Sender.GUI, Dachtypen.Walmdach);

        haus = DataManager.Instance.LoadHaus();
        Assert.Equal((heated, !completely), (haus.Dach.Beheizt, haus.Dach.Teilbeheizt));
        Assert.Equal([lower, upper], haus.Dachgeschosse.Select(geschoss => geschoss.Beheizt));
    }

    [Fact]
    public void ChosenRoofIsTheOnlyOneAndAFlatOneHasNoAttic()
    {
        DataManager.Instance.LoadHaus().SetRoof(Dachtypen.Flachdach);

        var haus = DataManager.Instance.LoadHaus();
        Assert.Equal((Dachtypen.Flachdach, Dachtypen.Flachdach), (haus.DachForm, haus.Dach.Dachtyp));
        Assert.Equal(haus.Dach, Assert.Single(haus.Daecher, dach => dach.Active));
        // The attic storeys keep their rows and are only switched off.
        Assert.All(haus.Dachgeschosse, geschoss => Assert.False(geschoss.Active));
    }

    [Fact]
    public void WhatThePanelsSendIsStoredAlsoWhileTheHouseTellsItsValues()
    {
        var haus = DataManager.Instance.LoadHaus();
        void AnswerWithAnEdit(Sender sender, double value, int option)
        {
            // Answering only the model keeps the handler from reacting to its own message.
            if (sender == Sender.Model)
                Hub.SetDachneigung(Sender.GUI, 38);
        }

        Hub.setDachneigung.Add(AnswerWithAnEdit);
        var told = haus.SetValues(TestContext.Current.CancellationToken);
        // Telling the values runs over frames, so it is advanced by hand. The bound turns a
        // stalled task into a failed assert below.
        for (var frame = 0; !told.IsCompleted && frame < 10; frame++)
            FrameClock.Main.Advance(0.01);
        Hub.setDachneigung.Remove(AnswerWithAnEdit);

        Assert.True(told.IsCompleted);
        // The edit came in the middle of telling and must neither be lost nor be overwritten by
        // the stored angle.
        Assert.Equal("38", Rows("SELECT Dachneigung FROM Haus"));
    }

    [Fact]
    public void WhatTheRecordsChangeThemselvesIsTold()
    {
        DataManager.Instance.LoadHaus();
        var told = new List<string>();
        Hub.setFachwerk.Add((sender, value, _) => told.Add($"{sender} {value}"));
        Hub.setUWert_Dach.Add((sender, value, _) => told.Add($"{sender} {value}"));

        // Set on the record and not through the hub, so the house itself has to send the message,
        // with Model as sender.
        DataManager.Instance.Current_Haus!.Fachwerk = true;
        DataManager.Instance.Current_Bauteile!.UWert_Dach = 1.5;

        // Done before the assert, so a failure leaves no handlers behind in the singleton.
        Hub.RemoveAllHandlers();
        Assert.Equal(["Model True", "Model 1,5"], told);
    }

    [Fact]
    public void AValueThatCannotBeStoredIsReportedUntilTheNextOneIs()
    {
        var haus = DataManager.Instance.LoadHaus();
        DataManager.Instance.Current_Projekt!.Status.SetBindings();
        var text = "";
        Hub.ShowStatus = (line, type) => text = $"{type}: {line}";
        // The line is cleared only by its own text, so withdrawing one message cannot remove
        // another.
        Hub.WithdrawStatus = line => text = text == "Error: " + line ? "" : text;
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE ON Haus BEGIN SELECT RAISE(ABORT, 'voll'); END");

        Hub.SetDachneigung(Sender.GUI, 38);
        // The record goes back to 45, the value that is still stored.
        Assert.Equal(45, haus.Dachneigung);
        // Neither the progress of the page nor what was stored before is a new entry.
        Hub.SetDach_Bearbeitet(Sender.GUI, Status.Vollständig);
        // The house already has 45, so nothing is written and the report stays.
        Hub.SetDachneigung(Sender.GUI, 45);
        Assert.Equal("Error: Der Wert konnte nicht gespeichert werden!", text);
        Hub.SetHausForm(Sender.GUI, HouseTypes.L_House);
        Assert.Equal("Error: Die Gebäudeform konnte nicht geändert werden!", text);

        TestDatabase.Execute("DROP TRIGGER voll");
        // Once a value is stored, the report is withdrawn, here even that of the refused ground
        // plan.
        Hub.SetDachneigung(Sender.GUI, 38);
        Assert.Equal("", text);
        (Hub.ShowStatus, Hub.WithdrawStatus) = ((_, _) => { }, _ => { });
    }

    /// <summary>The first write of each succeeds; the disk is full for those that follow from it.</summary>
    [Theory]
    [InlineData("Dachform", "Dach")]
    [InlineData("Dachform", "Geschoss")]
    [InlineData("DachBeheizt", "Geschoss")]
    [InlineData("DachBeheiztKomplett", "Geschoss")]
    [InlineData("KellerBeheizt", "Geschoss")]
    [InlineData("KellerAktiv", "Geschoss")]
    [InlineData("KellerLichteRaum", "Geschoss")]
    [InlineData("KorpusLichteRaum", "Geschoss")]
    public void WhatIsShownAfterARefusalIsWhatIsStored(string message, string fullTable)
    {
        var haus = DataManager.Instance.LoadHaus();
        // The hip roof is not the default, so going back to it differs from falling back to a
        // fresh house.
        Hub.SetDachform(Sender.GUI, Dachtypen.Walmdach);
        // Pairs the stored rows with what the records hold, because a refusal has to leave both as
        // they were.
        var before = (TestDatabase.Dump(), Held());
        var shown = "";
        Hub.setDachform.Add((_, value, _) => shown = $"{value}");
        Hub.setDachBeheizt.Add((_, value, _) => shown = $"{value}");
        Hub.setDachBeheiztKomplett.Add((_, value, _) => shown = $"{value}");
        // Only the table written second is blocked, so the first write goes through and has to be
        // undone.
        TestDatabase.Execute($"CREATE TRIGGER voll BEFORE UPDATE ON {fullTable} BEGIN SELECT RAISE(ABORT, 'voll'); END");
        StatusType? status = null;
        Hub.ShowStatus = (_, type) => status = type;

        // Each value sent differs from the one before, as an equal one would not be written and
        // could not be refused.
        switch (message)
        {
            case "Dachform": Hub.SetDachform(Sender.GUI, Dachtypen.Flachdach); break;
            case "DachBeheizt": Hub.SetDachBeheizt(Sender.GUI, false); break;
            case "DachBeheiztKomplett": Hub.SetDachBeheiztKomplett(Sender.GUI, false); break;
            case "KellerBeheizt": Hub.SetKellerBeheizt(Sender.GUI, true); break;
            case "KellerAktiv": Hub.SetKellerAktiv(Sender.GUI, false); break;
            case "KellerLichteRaum": Hub.SetKellerLichteRaum(Sender.GUI, 2); break;
            case "KorpusLichteRaum": Hub.SetKorpusLichteRaum(Sender.GUI, 3); break;
        }

        Hub.ShowStatus = (_, _) => { };
        // Dropped before the comparison, so that the database is in its former state.
        TestDatabase.Execute("DROP TRIGGER voll");
        Assert.Equal(StatusType.Error, status);
        Assert.Equal(before, (TestDatabase.Dump(), Held()));
        // For roof form and heating the old value is told again, so the panel goes back. The other
        // messages have no handler here, and shown stays empty.
        Assert.Equal(message switch { "Dachform" => "Walmdach", "DachBeheizt" or "DachBeheiztKomplett" => "True", _ => "" }, shown);

        // Gathers what the records hold of roof, cellar, clear heights, and the flags and heights
        // of the storeys, since a refused message may have touched several of them.
        string Held() => string.Join(' ', haus.Dach.Dachtyp, haus.DachForm, haus.Dach.Beheizt, haus.Dach.Teilbeheizt, haus.KellerAktiv,
            haus.KellerBeheizt, haus.KellerLichteRaumHoehe, haus.KorpusLichteRaumHoehe, string.Join(' ', haus.Dachgeschosse
                .Concat([haus.Keller!, haus.Erdgeschoss]).Select(geschoss => (geschoss.Active, geschoss.Beheizt, geschoss.LichteRaumHoehe))));
    }

    [Fact]
    public void WhatWasChosenLastEndsWithTheHouse()
    {
        var data = DataManager.Instance;
        data.LoadHaus();
        Hub.SetDachform(Sender.GUI, Dachtypen.Walmdach);
        Hub.SetHausBaujahr(Sender.GUI, 1956);
        Hub.SetWarmwassererzeugungSolar(Sender.GUI, true);
        Assert.Equal((Dachtypen.Walmdach, 1956, true), (data.LetztesDach!.Dachtyp, data.LetztesBaujahr, data.WarPVAktiv));

        // DataManager keeps these choices outside the house, so without a reset the new project
        // would show those of the old one.
        data.Current_Projekt = new Projekt();
        data.LoadHaus();
        Assert.Equal((Dachtypen.Satteldach, 1995, false), (data.LetztesDach!.Dachtyp, data.LetztesBaujahr, data.WarPVAktiv));
    }

    [Fact]
    public void WindowsOfUnknownKindHaveDoubleGlazing()
    {
        DataManager.Instance.LoadHaus().GetWallByType(WandTypen.A_Seite)!.AddFenster(FensterTyp.Einfach_Verglast);
        // The window was entered with single glazing, so double glazing can only come from reading
        // the NULL.
        TestDatabase.Execute("UPDATE Fenster SET FensterTyp = NULL");

        var wand = DataManager.Instance.LoadHaus().GetWallByType(WandTypen.A_Seite)!;
        Assert.Equal(FensterTyp.Doppelt_Verglast, Assert.Single(wand.WandFenster).FensterTyp);
    }

    [Fact]
    public void CellarIsShownAsItIsStored()
    {
        DataManager.Instance.LoadHaus();

        Hub.SetKellerBeheizt(Sender.GUI, true);
        Hub.SetKellerLichteRaum(Sender.GUI, 2.1);
        Hub.SetKellerAktiv(Sender.GUI, false);

        // The cellar is kept twice, in the house and as a storey, and each message has to reach
        // both rows.
        Assert.Equal("1 2.1 0", Rows("SELECT KellerBeheizt, KellerLichteRaumHoehe, KellerAktiv FROM Haus"));
        Assert.Equal("1 2.1 0", Rows("SELECT IsBeheizt, LichteRaumhoehe, IsActive FROM Geschoss WHERE Geschosstyp = 0"));
    }

    [Fact]
    public void TheShareBelowGroundIsStoredAtOnceAndADraggedOneInTheEnd()
    {
        var haus = DataManager.Instance.LoadHaus();
        string Stored() => Rows("SELECT KellerImErdreich FROM Haus");
        Hub.SetKellerImErdreich(Sender.GUI, 35);
        Assert.Equal("35", Stored());

        // While this is set, new shares are held only in memory: 60 is shown, but the 35 from
        // before stays stored.
        haus.IstErdreichGezogen = true;
        Hub.SetKellerImErdreich(Sender.GUI, 40);
        Hub.SetKellerImErdreich(Sender.GUI, 60);
        Assert.Equal((60, "35"), (haus.KellerImErdreich, Stored()));
        var shown = 0.0;
        haus.Changed += (_, _) => shown = haus.KellerImErdreich;
        // Ending the drag goes back to the stored 35 and raises Changed. The final share has to be
        // sent after that, as below, to be written.
        haus.IstErdreichGezogen = false;
        Assert.Equal(35, shown);
        Hub.SetKellerImErdreich(Sender.GUI, 60);
        Assert.Equal("60", Stored());
    }

    [Fact]
    public void TooManyWindowsAreReported()
    {
        var haus = DataManager.Instance.LoadHaus();
        var steps = new List<Status>();
        Hub.setFenster_Bearbeitet.Add((_, status, _) => steps.Add(status));
        var text = "";
        Hub.ShowStatus = (line, _) => text = line;
        Hub.WithdrawStatus = line => text = text == line ? "" : text;
        // Each of the two windows covers 20, which still fits into 10 x 2.5 = 25, so nothing is
        // reported yet.
        foreach (var seite in (WandTypen[])[WandTypen.A_Seite, WandTypen.C_Seite])
            haus.GetWallByType(seite)!.AddFenster(FensterTyp.Doppelt_Verglast).Laenge = 20;

        Hub.SetWandlaenge_A(Sender.GUI, 6);
        // 6 x 2.5 = 15, so 5 are lacking. In a rectangle side C follows A, which is why both are
        // named.
        Assert.Equal(6 * 2.5 - 20, haus.GetFreeWindowArea(0, WandTypen.A_Seite));
        Assert.Equal("Mehr Fensterfläche auf der A-, C-Seite eingetragen als vorhanden!", text);
        Hub.SetKorpusLichteRaum(Sender.GUI, 1.9);
        Assert.Equal("Mehr Fensterfläche auf der A-, C-Seite eingetragen als vorhanden!", text);
        // With a height of 4 the wall has 24, the windows fit again and the message is withdrawn.
        Hub.SetKorpusLichteRaum(Sender.GUI, 4);
        Assert.Equal("", text);
        // One entry for each of the three changes of length or height, even when the state stays
        // critical.
        Assert.Equal([Status.Kritisch, Status.Kritisch, Status.Vollständig], steps);

        Assert.Equal(6 * 4 - 20, DataManager.Instance.LoadHaus().NutzbareAFlaeche, 6);
        Hub.setFenster_Bearbeitet.Clear();
        (Hub.ShowStatus, Hub.WithdrawStatus) = ((_, _) => { }, _ => { });
    }

    [Fact]
    public void RoomsOfFormsComeBackInTheirOrderAndGoAlone()
    {
        var geschoss = DataManager.Instance.LoadTervanaHausErfassungsbogen().Erdgeschoss;
        geschoss.AddRaum().Name = "Küche";
        geschoss.AddRaum().Name = "Bad";
        geschoss.AddRaum().Name = "Flur";

        geschoss.RemoveRaum(geschoss.AssistentRaeume[1]);

        var raeume = DataManager.Instance.LoadTervanaHausErfassungsbogen().Erdgeschoss.AssistentRaeume;
        // The last room keeps its number 2 after the one in the middle is gone; the gap is not
        // closed.
        Assert.Equal([("Küche", 0, 1), ("Flur", 2, 1)], raeume.Select(raum => (raum.Name, raum.RaumId, raum.GeschossNr)));
    }

    [Fact]
    public void ProjectsOfEveryKindLeaveNothingBehind()
    {
        DataManager.Instance.InitManager();
        foreach (var kind in Enum.GetValues<Projektaufnahme>())
        {
            var projekt = DataManager.Instance.Current_Projekt = new Projekt { AufnahmeTyp = kind };
            projekt.AddFoto([1, 2, 3], ProgrammKontext.Dach);
            projekt.AddNotiz("Keller", ProgrammKontext.KorpusKeller);
            var haus = DataManager.Instance.LoadHaus();
            haus.AddFloor();
            haus.GetWallByType(WandTypen.B_Seite)!.AddFenster(FensterTyp.Doppelt_Verglast);
            DataManager.Instance.Current_Anlagentechnik!.AddVerbrauch();
            var raum = haus.Geschosse[2].AddRaum();
            raum.CreateBauteil();
            // The wall and door of a room are inserted directly, so the deletion also has to find
            // rows that hang below a room.
            var wand = TestDatabase.Manager.Insert2DB("Wand", "Raum_UUID", raum.UUID.ToString());
            TestDatabase.Manager.Insert2DB("Tuer", "Wand_UUID", wand.ToString());
        }

        // No project is open while all are deleted, so nothing can be written for one that is
        // gone.
        DataManager.Instance.Current_Projekt = null;
        foreach (var projekt in TestDatabase.Manager.LoadProjects())
            projekt.Delete();

        Assert.StartsWith("Adresse: ", TestDatabase.Dump());
        // A single line remains, that of the addresses; rows left in another table would add a
        // line.
        Assert.DoesNotContain('\n', TestDatabase.Dump());
    }

    [Theory]
    [InlineData(HouseTypes.R_House, 4, 70)]
    [InlineData(HouseTypes.T_House, 8, 500)]
    [InlineData(HouseTypes.L_House, 6, 189)]
    [InlineData(HouseTypes.U_House, 8, 700)]
    [InlineData(HouseTypes.Benutzerdefiniert, 8, 0)]
    public void ShapeGivesSidesAndFootprint(HouseTypes form, int sides, double area)
    {
        Projekt.Haustyp = form;
        var haus = DataManager.Instance.LoadHaus();

        // The ground floor has two walls more than the form has sides, the types 10 and 11.
        Assert.Equal(sides + 2, haus.Erdgeschoss.GeschossWaende.Count);
        // A rectangle of 10 by 7 gives 70. A user-defined form has the walls of eight sides but no
        // area.
        Assert.Equal(area, haus.GetGrundflaeche());
    }

    private static string Rows(string query) => TestDatabase.Rows(query);
}
