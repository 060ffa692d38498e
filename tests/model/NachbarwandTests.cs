using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

public sealed class NachbarwandTests : IDisposable
{
    private const string Aussen = "Aussen Aussenluft 0.4";
    private const string Innen = "Innen beheizt 2";
    private const string Unbeheizt = "Innen unbeheizt 2";

    private readonly TestProjekt m_projekt = new();
    private readonly Guid m_links;
    private readonly Guid m_rechts;

    public NachbarwandTests()
    {
        DataManager.Instance.LoadTervanaHaus();
        m_links = Haus.AddRaum(0, 0, 2.1m, 2.1m).UUID;
        m_rechts = Haus.AddRaum(2.1m, 0, 4.2m, 2.1m).UUID;
    }

    private static Haus Haus => DataManager.Instance.Current_Haus!;

    private RaumWand Trennwand => Haus.AlleRaeume[m_links].Wand(WandAusrichtung.rechts);

    public void Dispose() => m_projekt.Dispose();

    [Fact]
    public void WallsBetweenRoomsAreInnerOnes()
    {
        var tuer = Trennwand.AddTuer(1);
        Reopen();
        Assert.Equal([Aussen, Innen, Aussen, Aussen], Waende(m_links));
        Assert.Equal([Aussen, Aussen, Aussen, Innen], Waende(m_rechts));
        Assert.Equal(Bauteil_Typ.Innentuer, Haus.AlleRaeume[m_links].Tueren[tuer.UUID].Typ);

        var before = TestDatabase.Rows("SELECT UUID, Angrenztyp, Angrenzart, U_Wert FROM Wand ORDER BY ID");
        var undo = Run(() => Haus.Erdgeschoss.DeleteRaeume([m_rechts]));
        Assert.Equal([Aussen, Aussen, Aussen, Aussen], Waende(m_links));
        undo();
        Assert.Equal(before, TestDatabase.Rows("SELECT UUID, Angrenztyp, Angrenzart, U_Wert FROM Wand ORDER BY ID"));
    }

    [Theory]
    [InlineData(0.03, Innen)]
    [InlineData(0.1, Innen)]
    [InlineData(0.11, Aussen)]
    public void WhatLiesBetweenRoomsThatDifferALittleIsWall(double strip, string expected)
    {
        var rechts = Haus.AddRaum(4.2m + (decimal)strip, 0, 6.3m, 2.1m);
        Assert.Equal((expected, expected), (Waende(m_rechts)[1], Waende(rechts.UUID)[3]));
        Assert.Equal(expected == Innen ? 2 : 1, rechts.Wand(WandAusrichtung.links).AddTuer(1).Waende.Count);
        Reopen();
        Assert.Equal((expected, expected), (Waende(m_rechts)[1], Waende(rechts.UUID)[3]));

        // Further away the other one follows, if it stood back to back.
        var undo = Run(() => Haus.Apply(Haus.Erdgeschoss.Plan.RaumVerlaengernVerkuerzen(
            Haus.AlleRaeume[m_rechts].Wand(WandAusrichtung.oben).UUID, 1.85m, WandAusrichtung.rechts)));
        Assert.Equal((expected, expected), (Waende(m_rechts)[1], Waende(rechts.UUID)[3]));
        undo();
        Assert.Equal((expected, expected), (Waende(m_rechts)[1], Waende(rechts.UUID)[3]));
    }

    [Fact]
    public void ARoomThatReachesAFewCentimetresPastTheNextMakesNoInnerWall()
    {
        var oben = Haus.AddRaum(2.05m, 2.1m, 4.2m, 4.2m);
        Assert.Equal([Innen, Aussen, Aussen, Aussen], Waende(oben.UUID));
        Assert.Equal((Aussen, Innen), (Waende(m_links)[2], Waende(m_rechts)[2]));
    }

    [Fact]
    public void WhatWasChosenForAWallStays()
    {
        Trennwand.ChangeAngrenztyp(Bauteil_Angrenztyp.Aussen);
        Trennwand.Angrenzart = Bauteil_Angrenzart.Erdreich;
        Haus.AlleRaeume[m_rechts].Wand(WandAusrichtung.links).UWert = 1.4;

        var undo = Run(() => Haus.Erdgeschoss.DeleteRaeume([m_links]));
        Assert.Equal("Aussen Aussenluft 1.4", Waende(m_rechts)[3]);
        // Between the step and its end.
        Haus.AlleRaeume[m_rechts].Wand(WandAusrichtung.links).Angrenzart = Bauteil_Angrenzart.Erdreich;
        undo();
        Assert.Equal(("Aussen Erdreich 0.4", "Aussen Erdreich 1.4"), (Waende(m_links)[1], Waende(m_rechts)[3]));

        // The terraced house next door is heated, but nobody draws it.
        Haus.AlleRaeume[m_links].Wand(WandAusrichtung.links).ChangeAngrenztyp(Bauteil_Angrenztyp.Innen);
        Widen(WandAusrichtung.oben, 2.5m);
        Assert.Equal([Aussen, "Aussen Erdreich 0.4", Aussen, Innen], Waende(m_links));
    }

    [Fact]
    public void ADoorBesideTheRoomBehindLeadsOutside()
    {
        var oben = Haus.AddRaum(0, 2.1m, 4.2m, 4.2m);
        var wand = oben.Wand(WandAusrichtung.unten);
        Haus.Erdgeschoss.DeleteRaeume([m_rechts]);
        Assert.Equal(Innen, Waende(oben.UUID)[0]);

        wand = Haus.AlleRaeume[oben.UUID].Wand(WandAusrichtung.unten);
        var (innen, aussen) = (wand.AddTuer(1), wand.AddTuer(3.2m));
        Assert.Equal((Bauteil_Typ.Innentuer, Bauteil_Typ.Aussentuer), (innen.Typ, aussen.Typ));
        Haus.AddRaum(2.1m, 0, 4.2m, 2.1m);
        Assert.Equal((2, Bauteil_Typ.Innentuer), (aussen.Waende.Count, aussen.Typ));
    }

    [Fact]
    public void AnOlderHouseIsPutRightWhereItIsChanged()
    {
        var tuer = Trennwand.AddTuer(1).UUID;
        TestDatabase.Execute("UPDATE Wand SET Angrenztyp = NULL, Angrenzart = NULL, U_Wert = 0.4");
        TestDatabase.Execute("UPDATE Tuer SET Angrenztyp = 0, Angrenzart = 0");
        Reopen();

        Haus.AddRaum(4.2m, 0, 6.3m, 2.1m);
        Assert.Equal([Aussen, Innen, Aussen, Aussen], Waende(m_rechts));
        Widen(WandAusrichtung.oben, 2.5m);
        Assert.Equal((Innen, Innen), (Waende(m_links)[1], Waende(m_rechts)[3]));
        Assert.Equal(Bauteil_Typ.Innentuer, Haus.AlleRaeume[m_links].Tueren[tuer].Typ);
    }

    [Fact]
    public void WhatStandsBetweenRoomsFollowsTheirHeating()
    {
        var tuer = Trennwand.AddTuer(1);
        var rechts = Haus.AlleRaeume[m_rechts];
        rechts.ChangeNutzungsart(RaumNutzungsArt.unbeheizter_Vorratsraum);
        Reopen();
        Assert.Equal([Aussen, Unbeheizt, Aussen, Aussen], Waende(m_links));
        Assert.Equal((Innen, Bauteil_Angrenzart.unbeheizt), (Waende(m_rechts)[3], Tuer()));

        rechts = Haus.AlleRaeume[m_rechts];
        rechts.ChangeNutzungsart(RaumNutzungsArt.benutzerdefiniert);
        Assert.Equal(Unbeheizt, Waende(m_links)[1]);
        rechts.Beheizt = true;
        Assert.Equal((Innen, Bauteil_Angrenzart.beheizt), (Waende(m_links)[1], Tuer()));

        // What else was chosen stays.
        Trennwand.ChangeAngrenztyp(Bauteil_Angrenztyp.Aussen);
        rechts.Beheizt = false;
        Assert.Equal((Aussen, Bauteil_Angrenzart.unbeheizt), (Waende(m_links)[1], Tuer()));

        // Nothing follows a change that is refused, and that is not left half done either.
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE UPDATE ON Raum BEGIN SELECT RAISE(ABORT, 'voll'); END");
        Assert.Throws<SqliteException>(() => Haus.AlleRaeume[m_links].ChangeNutzungsart(RaumNutzungsArt.unbeheizter_Nebenraum));
        Assert.Equal((Innen, true), (Waende(m_rechts)[3], Haus.AlleRaeume[m_links].Beheizt));

        Bauteil_Angrenzart Tuer() => Haus.AlleRaeume[m_links].Tueren[tuer.UUID].Angrenzart;
    }

    [Fact]
    public void ANewNeighbourOfAnUnheatedRoomKnowsIt()
    {
        Haus.AlleRaeume[m_rechts].Beheizt = false;
        var oben = Haus.AddRaum(0, 2.1m, 4.2m, 4.2m);
        Assert.Equal((Unbeheizt, Innen), (Waende(oben.UUID)[0], Waende(m_rechts)[2]));

        // Behind the same wall lies a heated room too.
        var wand = oben.Wand(WandAusrichtung.unten);
        Assert.Equal((Bauteil_Angrenzart.beheizt, Bauteil_Angrenzart.unbeheizt), (wand.AddTuer(1).Angrenzart, wand.AddTuer(3.2m).Angrenzart));
        Assert.Equal(Bauteil_Angrenzart.unbeheizt, Haus.AlleRaeume[m_rechts].Wand(WandAusrichtung.links).AddTuer(1).Angrenzart);

        Haus.Erdgeschoss.DeleteRaeume([m_rechts]);
        Assert.Equal((Aussen, Innen), (Waende(m_links)[1], Waende(oben.UUID)[0]));
        Haus.Erdgeschoss.DeleteRaeume([oben.UUID]);
        Assert.Equal([Aussen, Aussen, Aussen, Aussen], Waende(m_links));
    }

    [Fact]
    public void AStepTakenBackFindsTheHeatingOfToday()
    {
        var oben = Guid.Empty;
        var undo = Run(() => oben = Haus.AddRaum(0, 2.1m, 2.1m, 4.2m).UUID);
        Haus.AlleRaeume[oben].Beheizt = false;
        Assert.Equal(Unbeheizt, Waende(m_links)[2]);
        undo();
        Assert.Equal(Aussen, Waende(m_links)[2]);

        undo = Run(() => Haus.Erdgeschoss.DeleteRaeume([m_rechts]));
        Haus.AlleRaeume[m_links].Beheizt = false;
        undo();
        Assert.Equal((Innen, Unbeheizt), (Waende(m_links)[1], Waende(m_rechts)[3]));

        // The door leads to an unheated room before and after.
        Haus.AlleRaeume[m_links].Beheizt = true;
        var tuer = Trennwand.AddTuer(1).UUID;
        undo = Run(() => Haus.AlleRaeume[m_rechts].Beheizt = false);
        Haus.AlleRaeume[m_links].Beheizt = false;
        undo();
        Assert.Equal((true, Bauteil_Angrenzart.unbeheizt), (Haus.AlleRaeume[m_rechts].Beheizt, Haus.AlleRaeume[m_links].Tueren[tuer].Angrenzart));
    }

    [Fact]
    public void ARoomTakenBackLeavesTheGarageThatNobodyHasDrawn()
    {
        var wand = Haus.AlleRaeume[m_links].Wand(WandAusrichtung.oben);
        wand.ChangeAngrenztyp(Bauteil_Angrenztyp.Innen);
        wand.Angrenzart = Bauteil_Angrenzart.unbeheizt;
        Run(() => Haus.AddRaum(0, 2.1m, 2.1m, 4.2m))();
        Assert.Equal(Unbeheizt, Waende(m_links)[2]);
    }

    private void Widen(WandAusrichtung seite, decimal laenge) => Haus.Apply(Haus.Erdgeschoss.Plan.RaumVerlaengernVerkuerzen(
        Haus.AlleRaeume[m_links].Wand(seite).UUID, laenge, WandAusrichtung.rechts));

    /// <summary>Gives back how the step is taken back.</summary>
    private static Action Run(Action step)
    {
        var before = Haus.TakeSnapshot(1);
        step();
        var after = Haus.TakeSnapshot(1);
        return () => Haus.Restore(1, before.Without(after), after.Without(before));
    }

    // Lower, right, upper, left.
    private static List<string> Waende(Guid raum) =>
        [.. Haus.AlleRaeume[raum].RaumWaende.Values.Select(wand => $"{wand.Angrenztyp} {wand.Angrenzart} {StoredValue.Format((float)wand.UWert)}")];

    private void Reopen()
    {
        m_projekt.Restart();
        DataManager.Instance.LoadTervanaHaus();
    }
}
