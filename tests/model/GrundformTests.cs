/*
 * Checks the geometry of the ground plan: which side lengths are derived from others, how
 * neighbours and touching stretches follow them, and what a change of the form keeps or discards.
 * Entries go through the MessageHandler to the current house, which writes to the database; most
 * tests then load the house again or compare dumps, so that memory and storage are both covered.
 * Project and hub are reached through singletons, so Dispose has to take the current project away
 * again.
 */
using System.Globalization;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

/// <summary>Side lengths, neighbours and the switch of the ground plan.</summary>
public sealed class GrundformTests : IDisposable
{
    private readonly TestDatabase m_database = new();

    /// <summary>
    /// The database field is initialized before this body, so the new project already has a place
    /// to be stored.
    /// </summary>
    public GrundformTests() => DataManager.Instance.Current_Projekt = new Projekt { Haustyp = HouseTypes.R_House };

    private static MessageHandler Hub => MessageHandler.Instance;

    private static Projekt Projekt => DataManager.Instance.Current_Projekt!;

    public void Dispose()
    {
        DataManager.Instance.Current_Projekt = null;
        m_database.Dispose();
    }

    [Theory]
    [InlineData(HouseTypes.R_House, "A 12.5", "12.5 7 12.5 7 0 0 0 0 0")]
    [InlineData(HouseTypes.R_House, "B 0", "10 0.1 10 0.1 0 0 0 0 0")]
    [InlineData(HouseTypes.R_House, "C 3", "10 7 10 7 0 0 0 0 0")]
    [InlineData(HouseTypes.R_House, "E 0", "10 7 10 7 0 0 0 0 0")]
    [InlineData(HouseTypes.T_House, "B 7,D 4,C 2", "22 7 2 4 10 4 10 7 0")]
    [InlineData(HouseTypes.L_House, "A 9,F 6", "9 13 19 7 10 6 0 0 0")]
    [InlineData(HouseTypes.U_House, "C 12.5,J 4", "32.5 24 12.5 20 10 20 10 24 4")]
    public void DerivedSidesFollowInHouseAndWalls(HouseTypes form, string entered, string expected)
    {
        // The expected text lists nine sides, A to H and then J, with 0 for a side the form lacks.
        // For L, F = 6 makes B = 7 + 6 = 13, and A = 9 makes C = 9 + 10 = 19. For U, A = 12.5 + 10
        // + 10 = 32.5. In a rectangle C is derived, so entering it changes nothing, and a side of
        // 0 becomes 0.1.
        Projekt.Haustyp = form;
        DataManager.Instance.LoadHaus();

        // An entry is the letter of a side, a blank and the length; the letter is completed to the
        // name of the enum member.
        foreach (var entry in entered.Split(','))
            Hub.Wandlaenge(Enum.Parse<WandTypen>(entry[0] + "_Seite")).Send(Sender.GUI, double.Parse(entry[2..], CultureInfo.InvariantCulture), 1);

        // The house is loaded anew for these lengths, so they come from storage and not from the
        // record that took the entries.
        var laengen = Enumerable.Range(1, 9).Select(seite => DataManager.Instance.LoadHaus().GetWandlaenge((WandTypen)seite)).ToList();
        Assert.Equal(expected, string.Join(' ', laengen.Select(StoredValue.Format)));
        // The walls keep a length of their own beside that of the house, and both have to agree
        // for the sides that the form has.
        Assert.All(Grundform.Seiten(form), seite =>
            Assert.Equal((decimal)laengen[(int)seite - 1], DataManager.Instance.Current_Haus!.GetWallByType(seite)!.Laenge));
    }

    [Fact]
    public void AnotherGroundPlanKeepsAllThatDoesNotHangOnIt()
    {
        var haus = DataManager.Instance.LoadHaus();
        haus.AddFloor();
        haus.AddFloor();
        haus.GetWallByType(WandTypen.A_Seite)!.AddFenster(FensterTyp.Doppelt_Verglast);
        haus.HausLage = HouseSituation.Eckhaus;
        DataManager.Instance.Current_Anlagentechnik!.Leistung_Ist = 24;
        DataManager.Instance.Current_Anlagentechnik.AddVerbrauch();
        // The local function reads the variable haus, so after the reload below it lists the
        // storeys of the newly loaded house.
        List<Guid> Kept() => [.. haus.Geschosse.Values.Concat(haus.Dachgeschosse).Select(geschoss => geschoss.UUID)];
        var before = Kept();

        Assert.True(haus.SetHouse(HouseTypes.U_House));
        // Changing twice shows that the ids of the storeys also outlive a form in between.
        Assert.True(haus.SetHouse(HouseTypes.T_House));

        haus = DataManager.Instance.LoadHaus();
        Assert.Equal(before, Kept());
        var anlage = DataManager.Instance.Current_Anlagentechnik!;
        Assert.Equal((24, 1), (anlage.Leistung_Ist, anlage.Verbraeuche.Count));
        Assert.Equal(HouseTypes.T_House, Assert.Single(TestDatabase.Manager.LoadProjects()).Haustyp);
        Assert.Equal((30d, 10d, 0d), (haus.Wandlaenge_A, haus.Wandlaenge_H, haus.Wandlaenge_J));
        // The neighbour moves with the form: a corner house now touches at side H, over its whole
        // length of 10.
        Assert.Equal((HouseSituation.Eckhaus, true, 10d), (haus.HausLage, haus.IsBeruehrt(WandTypen.H_Seite), haus.Beruehrungsflaeche_H));
        Assert.Equal(10, haus.Erdgeschoss.GeschossWaende.Count);
        Assert.Equal(30, haus.GetWallByType(WandTypen.A_Seite)!.Laenge);
        // The count holds no walls of the rectangle or of the U form. Windows hang on the walls,
        // so the one on side A goes with them.
        Assert.Equal((10 + 4 * 8, 0), (TestDatabase.Count("SELECT count(*) FROM Wand"), TestDatabase.Count("SELECT count(*) FROM Fenster")));
    }

    /// <summary>
    /// The three triggers stop the change at different steps: when new walls are written, when the
    /// house is updated and when old walls are removed. Whatever was written before that step has
    /// to be undone.
    /// </summary>
    [Theory]
    [InlineData("BEFORE INSERT ON Wand")]
    [InlineData("BEFORE UPDATE ON Haus")]
    [InlineData("BEFORE DELETE ON Wand")]
    public void RefusedGroundPlanLeavesTheOldHouse(string moment)
    {
        var haus = DataManager.Instance.LoadHaus();
        haus.GetWallByType(WandTypen.A_Seite)!.AddFenster(FensterTyp.Doppelt_Verglast);
        haus.HausLage = HouseSituation.Reihenhaus;
        haus.Beruehrungsflaeche_B = 4;
        var before = TestDatabase.Dump();
        TestDatabase.Execute($"CREATE TRIGGER voll {moment} BEGIN SELECT RAISE(ABORT, 'voll'); END");

        Assert.False(haus.SetHouse(HouseTypes.U_House));

        Assert.Equal(before, TestDatabase.Dump());
        // The record in memory has to go back as well, including the touching length of 4 that was
        // entered before.
        Assert.Equal((HouseTypes.R_House, 10d, 4d), (haus.Haustyp, haus.Wandlaenge_A, haus.Beruehrungsflaeche_B));
        Assert.Single(haus.GetWallByType(WandTypen.A_Seite)!.WandFenster);
    }

    [Fact]
    public void SituationAndTouchingSidesFollowEachOther()
    {
        // A side that is not ticked counts as 0, whatever number it still holds.
        var haus = DataManager.Instance.LoadHaus();
        (HouseSituation, double, double) State() => (haus.HausLage, haus.Beruehrungsflaeche_B_Checked ? haus.Beruehrungsflaeche_B : 0,
            haus.Beruehrungsflaeche_D_Checked ? haus.Beruehrungsflaeche_D : 0);

        Hub.SetHausLage(Sender.GUI, HouseSituation.Eckhaus);
        Assert.Equal((HouseSituation.Eckhaus, 0, 7), State());
        Hub.SetBeruehrungsflaeche_B_Checked(Sender.GUI, true);
        // Side B is 7 long, so an entry of 9 is cut to 7.
        Hub.SetBeruehrungsflaeche_B(Sender.GUI, 9);
        Assert.Equal((HouseSituation.Reihenhaus, 7, 7), State());
        Hub.SetBeruehrungsflaeche_B(Sender.GUI, 4);
        // Taking the right neighbour away makes the house a corner house again and leaves the 4 on
        // the left alone.
        haus.SetNachbar(NebengebaeudeTyp.Right, false);
        Assert.Equal((HouseSituation.Eckhaus, 4, 0), State());
        // The wall becomes shorter than the stretch of 4, which shrinks to 3 with it.
        Hub.SetWandlaenge_B(Sender.GUI, 3);
        Assert.Equal((HouseSituation.Eckhaus, 3, 0), State());
        Hub.SetBeruehrungsflaeche_A_Checked(Sender.GUI, true);
        // A detached house clears the ticks of all sides, also that of A, which belongs to neither
        // neighbour.
        Hub.SetHausLage(Sender.GUI, HouseSituation.Freistehend);
        Assert.Equal((HouseSituation.Freistehend, 0, 0), State());
        Assert.False(haus.Beruehrungsflaeche_A_Checked);
    }

    /// <summary>Left and right neighbour of a terraced house, after a side was given another length.</summary>
    [Theory]
    [InlineData(HouseTypes.R_House, WandTypen.B_Seite, 12, 12, 12)]
    [InlineData(HouseTypes.R_House, WandTypen.B_Seite, 5.3, 5.3, 5.3)]
    [InlineData(HouseTypes.T_House, WandTypen.B_Seite, 12, 12, 12)]
    [InlineData(HouseTypes.L_House, WandTypen.D_Seite, 9.1, 9.1, 19.1)] // the right one stands at the sum of D and F
    [InlineData(HouseTypes.U_House, WandTypen.D_Seite, 21.5, 31.5, 30)]
    public void WhatTouchesAsAWholeGoesOnDoingSo(HouseTypes form, WandTypen seite, double laenge, double left, double right)
    {
        var haus = DataManager.Instance.LoadHaus();
        haus.SetHouse(form);
        haus.HausLage = HouseSituation.Reihenhaus;
        // A greater length is sent first, so the final one is reached by shrinking and the
        // touching stretch has to come down with the wall.
        foreach (var length in (double[])[laenge + 1.15, laenge])
        {
            Hub.Wandlaenge(seite).Send(Sender.GUI, length, 1);
            haus = DataManager.Instance.LoadHaus();
        }

        Assert.Equal((left, right), (Beruehrt(NebengebaeudeTyp.Left), Beruehrt(NebengebaeudeTyp.Right)));

        // The side where a neighbour stands depends on the form, so it is looked up. Rounding
        // removes floating-point residue from sums such as 9.1 + 10.
        double Beruehrt(NebengebaeudeTyp typ) => Math.Round(haus.GetBeruehrungsflaeche(Grundform.Nachbarseite(form, typ)), 9);
    }

    [Fact]
    public void AShorterStretchStaysAsItWasEnteredWhereverItFits()
    {
        var haus = DataManager.Instance.LoadHaus();
        haus.HausLage = HouseSituation.Reihenhaus;
        Hub.SetBeruehrungsflaeche_B(Sender.Object, 5);
        // The entered 5 is remembered while the wall is shorter: at 3 only 3 touch, at 5 it is 5
        // again, and at 14 it does not grow. Side D touches as a whole and follows each length.
        foreach (var (laenge, beruehrt) in ((double, double)[])[(12, 5), (3, 3), (5, 5), (4, 4), (14, 5)])
        {
            Hub.SetWandlaenge_B(Sender.GUI, laenge);
            Assert.Equal((beruehrt, laenge), (haus.Beruehrungsflaeche_B, haus.Beruehrungsflaeche_D));
        }

        // Now 14 is the whole length of the wall, so the stretch counts as whole and grows with it
        // to 15.
        Hub.SetBeruehrungsflaeche_B(Sender.GUI, 14);
        Hub.SetWandlaenge_B(Sender.GUI, 15);
        Assert.Equal(15, haus.Beruehrungsflaeche_B);
    }

    [Fact]
    public void OpeningCornerHouseChangesNothing()
    {
        DataManager.Instance.LoadHaus().SetNachbar(NebengebaeudeTyp.Left, true);
        Hub.SetBeruehrungsflaeche_B(Sender.GUI, 4);
        // As other programs may leave it: a derived side that is no longer the sum.
        TestDatabase.Execute("UPDATE Haus SET Wandlaenge_D = 8");
        TestDatabase.Execute("UPDATE Wand SET Wandlaenge = 8 WHERE WandTyp = 4");
        // Taken after the manual updates, so the comparison shows that neither loading nor telling
        // the values corrects the odd side.
        var before = TestDatabase.Dump();

        var haus = DataManager.Instance.LoadHaus();
        // The values are told over several frames, which the loop has to advance by hand; ten at
        // most, so a stalled task cannot hang the test.
        var values = haus.SetValues(TestContext.Current.CancellationToken);
        for (var frame = 0; !values.IsCompleted && frame < 10; frame++)
            FrameClock.Main.Advance(0.01);

        Assert.Equal(before, TestDatabase.Dump());
        Assert.Equal((true, false), (haus.HasNachbar(NebengebaeudeTyp.Left), haus.HasNachbar(NebengebaeudeTyp.Right)));
    }
}
