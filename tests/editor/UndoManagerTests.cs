/*
 * Checks that changes to the plan can be taken back, using the shared RoomManager and UndoManager
 * instances and a test database. The constructor builds two neighbouring rooms and shows their
 * house. A test then changes it, usually through the manager, calls Undo with the number of a
 * storey and compares the model, the database or both. Steps are kept per storey, so a test has to
 * ask for the storey on which the step was made.
 */
using System.Text.RegularExpressions;
using Avalonia.Headless.XUnit;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Editor;

public sealed partial class UndoManagerTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    /// <summary>
    /// Ids stay valid across a delete and its undo, so the tests look rooms up by them instead of
    /// holding room objects.
    /// </summary>
    private readonly Guid m_links;
    private readonly Guid m_rechts;

    public UndoManagerTests()
    {
        var haus = DataManager.Instance.LoadTervanaHaus();
        // The rooms meet at x = 2.1, so the door in the right wall of the first also belongs to
        // the second. This lets the tests see what happens to shared elements.
        var (links, rechts) = (haus.AddRaum(0, 0, 2.1m, 2.1m), haus.AddRaum(2.1m, 0, 4.2m, 2.1m));
        links.Wand(WandAusrichtung.rechts).AddTuer(1);
        links.Wand(WandAusrichtung.unten).AddFenster(1);
        rechts.Wand(WandAusrichtung.unten).AddFenster(3);
        (m_links, m_rechts) = (links.UUID, rechts.UUID);
        Manager.Show(haus);
    }

    private static RoomManager Manager => RoomManager.Instance;

    private static UndoManager Undo => UndoManager.Instance;

    /// <summary>
    /// Read anew through the manager on each use. It is only valid between the constructor and
    /// Dispose, while a house is shown.
    /// </summary>
    private static Haus Haus => Manager.Haus!;

    public void Dispose()
    {
        Manager.Show(null);
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void ADeletedRoomReturnsWithWhatItSharedAndLaterEntriesStay()
    {
        Manager.LoescheRaumById([m_links]);
        // The shared door has left the remaining room as well.
        Assert.Equal((1, 0), (Haus.AlleRaeume.Count, Haus.AlleRaeume[m_rechts].Tueren.Count));

        // Made after the delete, this name must survive its undo: the undo puts back what was
        // deleted and does not restore the whole earlier state.
        Haus.AlleRaeume[m_rechts].Name = "Küche";
        Undo.Undo(1);
        Assert.Equal(2, Haus.AlleRaeume[m_links].Tueren.Values.Single().Waende.Count);
        Assert.Equal("Küche", Haus.AlleRaeume[m_rechts].Name);
        Assert.False(Undo.HasUndoAktion(1));

        // After the restart the house is loaded afresh, so the shared door must have been stored
        // with both its walls.
        m_projekt.Restart();
        Assert.Equal(2, DataManager.Instance.LoadTervanaHaus().AlleRaeume[m_links].Tueren.Values.Single().Waende.Count);
        // Rows minus distinct ids gives 0 only if no id occurs twice, within one table or across
        // the four. Twelve rows with eleven ids would give 1.
        Assert.Equal("0", TestDatabase.Rows("SELECT count(*) - count(DISTINCT UUID) FROM (SELECT UUID FROM Raum UNION ALL SELECT UUID FROM Wand " +
            "UNION ALL SELECT UUID FROM Tuer UNION ALL SELECT UUID FROM Fenster)"));
    }

    [AvaloniaFact]
    public void WhatTheFileRefusesChangesNothing()
    {
        Manager.LoescheRaumById([m_links]);
        var deleted = TestDatabase.Dump();
        // The deleted room had a window, so its return needs an insert into Fenster, which the
        // trigger aborts.
        TestDatabase.Execute("CREATE TRIGGER voll BEFORE INSERT ON Fenster BEGIN SELECT RAISE(ABORT, 'voll'); END");

        Undo.Undo(1);
        Assert.Equal(deleted, TestDatabase.Dump());
        // The refused step stays on the list, which is what lets the same undo succeed once the
        // trigger is gone.
        Assert.Equal((1, true), (Haus.AlleRaeume.Count, Undo.HasUndoAktion(1)));

        // The new storey is gone again too.
        Manager.KopiereRaumHelper(false);
        Assert.Equal(deleted, TestDatabase.Dump());
        Assert.Equal((1, 1, false), (Haus.Geschosse.Count, Manager.AktuellesGeschoss, Undo.HasUndoAktion(2)));

        TestDatabase.Execute("DROP TRIGGER voll");
        Undo.Undo(1);
        Assert.Equal(2, Haus.AlleRaeume.Count);
    }

    [AvaloniaFact]
    public void ACopiedStoreyIsOneStepOfItsOwn()
    {
        Manager.KopiereRaumHelper(false);
        Assert.Equal((2, "R3, R4", 1), (Manager.AktuellesGeschoss, Names(2), Haus.Geschosse[2].Raeume.Values.First().Tueren.Count));
        var copied = WithoutStamps();

        Manager.DeleteFloor();
        // The storey itself remains, without rooms and no longer marked as recorded.
        Assert.Equal(("", false), (Names(2), Haus.Geschosse[2].GrundrissErfasst));
        Undo.Undo(2);
        Assert.Equal(copied, WithoutStamps());
        // The first undo brought the copied rooms back; this one takes back the copying itself, so
        // both were separate steps.
        Undo.Undo(2);
        Assert.Equal(("", "R1, R2"), (Names(2), Names(1)));

        // An empty storey goes when it is left, and what was taken back stays so.
        Manager.SetEtage(1);
        Assert.Equal((1, false, m_links), (Haus.Geschosse.Count, Undo.HasUndoAktion(2), Manager.SelektierterRaum!.UUID));
    }

    [AvaloniaFact]
    public void RoomsThatOthersRestOnAreNotDeleted()
    {
        Manager.KopiereRaumHelper(false);
        Manager.SetEtage(1);
        var before = TestDatabase.Dump();

        // The copied rooms stand on these two, so neither way of deleting may change a row.
        Manager.LoescheRaumById([m_links, m_rechts]);
        Manager.DeleteFloor();
        Assert.Equal(before, TestDatabase.Dump());

        Haus.AlleRaeume[m_links].Aufstellraum = true;
        Manager.LoescheRaumById([m_links]);
        Assert.Equal("R1, R2", Names(1));

        Manager.ResetScene();
        Assert.Equal((1, 0), (Haus.Geschosse.Count, Haus.AlleRaeume.Count));
        // Doors that serve as templates have IsVorlage set and are left out of the count, as they
        // outlast the reset.
        Assert.Equal("0 0", TestDatabase.Rows("SELECT (SELECT count(*) FROM Raum), (SELECT count(*) FROM Tuer WHERE IsVorlage IS NULL)"));
        Assert.False(Undo.HasUndoAktion(1) || Undo.HasUndoAktion(2));
    }

    [AvaloniaFact]
    public void NoTwoRoomsGetTheSameNumber()
    {
        Manager.KopiereRaumHelper(false);
        Manager.LoescheRaumById([Haus.Geschosse[2].Raeume.Keys.Last()]);
        // R4 has just been deleted but can still return, so the new room has to become R5. Reusing
        // R4 would give two rooms that name after the undo.
        Haus.AddRaum(0, 2.1m, 4.2m, 4.2m);
        Undo.Undo(2);
        Assert.Equal(("R1, R2, R5", "R3, R4"), (Names(1), Names(2)));

        Manager.SetEtage(1);
        Manager.ResetScene();
        // The reset leaves no rooms and no steps to take back, so counting may begin at R1 again.
        Assert.Equal("R1", Haus.AddRaum(0, 0, 2.1m, 2.1m).Name);
    }

    [AvaloniaTheory]
    [InlineData(Radiatortyp.Platte, Radiatortyp.Fussbodenheizung)]
    [InlineData(Radiatortyp.Fussbodenheizung, Radiatortyp.Platte)]
    public void AHeatingSurfaceReturnsToACircuitOfItsKind(Radiatortyp typ, Radiatortyp later)
    {
        Haus.HEIZKOERPER_VORLAGE.RadiatorTyp = Radiatortyp.Platte;
        Haus.FUSSBODEN_VORLAGE_ACTIVE = typ == Radiatortyp.Fussbodenheizung;
        var (weg, bleibt) = (AddHeizung(WandAusrichtung.unten), AddHeizung(WandAusrichtung.oben));
        Manager.LoescheElement(Find(weg));
        // The remaining surface changes its kind while the other is deleted. The returning one
        // must therefore get a circuit of its own kind, whatever its former neighbour now uses.
        Find(bleibt).ChangeRadiatorTyp(later);
        Undo.Undo(1);

        foreach (var heizung in (Heizung[])[Find(weg), Find(bleibt)])
        {
            // Underfloor heating needs both an underfloor circuit and a distributor, a radiator
            // neither, so one flag is compared with both.
            Assert.Equal((heizung.IsFussbodenheizung, heizung.IsFussbodenheizung), (heizung.Heizkreis!.Fussbodenheizkreis, heizung.Verteiler is not null));
            Assert.Contains(heizung.Heizkreis, heizung.Raum!.Heizkreise);
        }

        Assert.Equal((typ, later), (Find(weg).RadiatorTyp, Find(bleibt).RadiatorTyp));

        Guid AddHeizung(WandAusrichtung seite) => Haus.AlleRaeume[m_links].Wand(seite).AddHeizung(1).UUID;

        Heizung Find(Guid heizung) => Haus.AlleRaeume[m_links].Heizkoerper[heizung];
    }

    [AvaloniaTheory]
    [InlineData(false, "Erster")]
    [InlineData(true, "Zweiter")]
    public void ARoomThatLosesItsLastCircuitGetsThatOfItsRadiatorsOrTheFirst(bool hatHeizkoerper, string expected)
    {
        var raum = Haus.AlleRaeume[m_links];
        var alt = Haus.Heizkreise.Values.Single();
        var heizkoerper = hatHeizkoerper ? raum.Wand(WandAusrichtung.oben).AddHeizung(1) : null;
        Heizkreis[] neue = [Haus.AddHeizkreis("Erster", false), Haus.AddHeizkreis("Zweiter", false)];
        // Undoing this step would leave the room with the old circuit alone, but that one is
        // deleted below. The room then takes the circuit of its radiator, "Zweiter", or without a
        // radiator the first one left, "Erster".
        Undo.Run(AktionsTyp.ElementLoeschen, 1, () => raum.SetHeizkreise([alt, .. neue]));
        heizkoerper?.SetHeizkreis(neue[1]);
        Assert.True(alt.Delete());

        Undo.Undo(1);
        Assert.Equal([expected], Haus.AlleRaeume[m_links].Heizkreise.Select(kreis => kreis.Bezeichnung));
    }

    [AvaloniaFact]
    public void ARoomThatGoesAgainLeavesNoLinkToACircuit()
    {
        Undo.Run(AktionsTyp.NeuerRaum, 1, () => Haus.AddRaum(0, 2.1m, 2.1m, 4.2m));
        Haus.AddHeizkreis();
        Assert.True(Haus.Heizkreise.Values.First().Delete());
        Undo.Undo(1);
        // One link for each remaining room: the room that was taken back must not leave a row
        // behind.
        Assert.Equal(Haus.AlleRaeume.Count, TestDatabase.Count("SELECT count(*) FROM HeizkreisRaum"));
    }

    [AvaloniaFact]
    public void AStepWithinAStepBelongsToIt()
    {
        Undo.Run(AktionsTyp.ElementLoeschen, 1, () =>
        {
            // Run inside the outer step, these two deletes add no steps of their own, so a single
            // undo returns both window and door.
            Manager.LoescheElement(Haus.AlleRaeume[m_links].Fenster.Values.Single());
            Manager.LoescheElement(Haus.AlleRaeume[m_links].Tueren.Values.Single());
        });
        Assert.Empty(Haus.AlleRaeume[m_links].Elemente);
        Undo.Undo(1);
        Assert.Equal((2, false), (Haus.AlleRaeume[m_links].Elemente.Count(), Undo.HasUndoAktion(1)));

        // The heat generator moves on a way of its own.
        var place = 1;
        // The last argument is the way back, which the undo calls to set the place from 2 to 1.
        Undo.Run(AktionsTyp.AufstellraumSetzen, 1, () => place = 2, () => place = 1);
        Undo.Undo(1);
        Assert.Equal(1, place);
    }

    private static string Names(int etage) => string.Join(", ", Haus.Geschosse[etage].Raeume.Values.Select(raum => raum.Name));

    /// <summary>
    /// Rows that were deleted and restored may carry another StampEdit, so it is cut out before two
    /// dumps are compared.
    /// </summary>
    private static string WithoutStamps() => StampEdit().Replace(TestDatabase.Dump(), "");

    [GeneratedRegex("StampEdit=[^;]*;")]
    private static partial Regex StampEdit();
}
