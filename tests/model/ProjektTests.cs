using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

public sealed class ProjektTests : IDisposable
{
    private static readonly byte[] s_picture = [0xFF, 0xD8, 1, 2, 3];

    private readonly TestProjekt m_test = new();

    private Projekt Projekt => m_test.Projekt;

    public void Dispose() => m_test.Dispose();

    [Fact]
    public void AProjectIsCompleteAfterARestart()
    {
        Projekt.Kennung = "4711";
        Projekt.BauflaechenGroesse = 2;
        Projekt.Bauherr.Nachname = "Müller";
        Projekt.Planer.Plz = "01067";
        Projekt.Status.Dach_Bearbeitet = Status.Kritisch;
        Projekt.AddNotiz("Zugang", ProgrammKontext.Heizung, "Schlüssel beim Nachbarn");
        Projekt.AddFoto(s_picture, ProgrammKontext.Dachfenster);
        Projekt.Bild = s_picture;
        m_test.Restart();

        Assert.EndsWith(" 1", Projekt.Bezeichnung);
        Assert.Equal(("4711", 2d, HouseTypes.U_House), (Projekt.Kennung, Projekt.BauflaechenGroesse, Projekt.Haustyp));
        Assert.Equal(("Müller", "Herr", null), (Projekt.Bauherr.Nachname, Projekt.Bauherr.Anrede, Projekt.Bauherr.Bundesland));
        Assert.Equal("01067", Projekt.Planer.Plz);
        Assert.Equal((Status.Kritisch, Status.Teilweise), (Projekt.Status.Dach_Bearbeitet, Projekt.Status.Fenster_Bearbeitet));
        var notiz = Assert.Single(Projekt.Notizen);
        Assert.Equal(("Zugang", "Schlüssel beim Nachbarn", ProgrammKontext.Heizung), (notiz.Header, notiz.Body, notiz.OwnerType));
        var foto = Assert.Single(Projekt.Fotos);
        Assert.Equal((ProgrammKontext.Dachfenster, null), (foto.OwnerType, foto.Image));
        Assert.Equal(s_picture, foto.Content);
        Assert.Null(Projekt.Bild);
        Projekt.LoadProjectIcon();
        Assert.Equal(s_picture, Projekt.Bild);
    }

    [Fact]
    public void OpeningAndShowingAProjectIsNoEdit()
    {
        var before = TestDatabase.Dump();
        m_test.Restart();
        Projekt.Status.SetBindings();
        Projekt.Status.SetValues();
        _ = Projekt.Fotos;
        Projekt.LoadProjectIcon();
        Assert.Equal(before, TestDatabase.Dump());
    }

    [Fact]
    public void OnlyTheOpenProjectIsEdited()
    {
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = '2020-01-01 00:00:00.+00:00'");
        var other = new Projekt();
        Projekt.StampCloudSync = DateTime.Now;
        Projekt.Bild = s_picture;
        DataManager.Instance.UserAdresse!.Ort = "Pirna";
        Projekt.LoadStampEdit();
        Assert.True(Projekt.StampEdit.Year < 2021);

        Projekt.Bauherr.Ort = "Dresden";
        Projekt.LoadStampEdit();
        Assert.True(Projekt.StampEdit.Year > 2021);
        Assert.NotEqual(other.UUID, Projekt.UUID);
    }

    [Fact]
    public void ARefusedProjectLeavesNothingBehind()
    {
        var before = TestDatabase.Dump();
        TestDatabase.Execute("CREATE TRIGGER nein BEFORE INSERT ON ProjektState BEGIN SELECT RAISE(ABORT, 'nein'); END");
        Assert.Throws<SqliteException>(() => new Projekt());
        Assert.Equal(before, TestDatabase.Dump());
    }

    [Fact]
    public void ARefusedPhotoIsNotShownAndARefusedDeleteKeepsIt()
    {
        var foto = Projekt.AddFoto(s_picture, ProgrammKontext.Projekt);
        TestDatabase.Execute("CREATE TRIGGER neu BEFORE UPDATE OF Content ON Media BEGIN SELECT RAISE(ABORT, 'voll'); END");
        TestDatabase.Execute("CREATE TRIGGER alt BEFORE DELETE ON Media BEGIN SELECT RAISE(ABORT, 'nein'); END");

        Assert.Throws<SqliteException>(() => Projekt.AddFoto(s_picture, ProgrammKontext.Projekt));
        Assert.False(Projekt.DeleteMedia(foto));
        Assert.Equal([foto], Projekt.Fotos);
        Assert.Equal(1, TestDatabase.Count("SELECT COUNT(*) FROM Media"));

        TestDatabase.Execute("DROP TRIGGER alt");
        Assert.True(Projekt.DeleteMedia(foto));
        Assert.False(Projekt.DeleteMedia(foto));
        Assert.Empty(Projekt.Fotos);
    }

    [Fact]
    public void WhatAnOldFileLacksIsAddedOnce()
    {
        TestDatabase.Execute("DELETE FROM Adresse WHERE AdressTyp = 2");
        TestDatabase.Execute("DELETE FROM ProjektState");
        m_test.Restart();
        Projekt.Planer.Ort = "Pirna";
        m_test.Restart();
        Assert.Equal("Pirna", Projekt.Planer.Ort);
        Assert.Equal(5, TestDatabase.Count("SELECT COUNT(*) FROM Adresse"));
        Assert.Equal(1, TestDatabase.Count("SELECT COUNT(*) FROM ProjektState"));
    }

    [Fact]
    public void StepsReportedByOthersAreStoredUntilTheProjectIsLeft()
    {
        var hub = MessageHandler.Instance;
        var told = new List<(Sender, Status)>();
        hub.setFenster_Bearbeitet.Add((sender, value, _) => told.Add((sender, value)));
        Projekt.Status.SetBindings();
        Projekt.Status.SetBindings();

        hub.SetFenster_Bearbeitet(Sender.Object, Status.Kritisch);
        hub.SetFenster_Bearbeitet(Sender.Model, Status.None);
        Assert.Equal(Status.Kritisch, Projekt.Status.Fenster_Bearbeitet);
        Projekt.Status.SetValues();
        Assert.Equal((Sender.Model, Status.Kritisch), told[^1]);

        var left = Projekt;
        DataManager.Instance.Current_Projekt = new Projekt();
        hub.SetFenster_Bearbeitet(Sender.GUI, Status.Vollständig);
        Assert.Equal(Status.Kritisch, left.Status.Fenster_Bearbeitet);
    }

    [Fact]
    public void AfterAllProjectsAreDeletedOnlyTheUserIsLeft()
    {
        Projekt.AddFoto(s_picture, ProgrammKontext.Projekt);
        Projekt.AddNotiz("Zugang", ProgrammKontext.Projekt);
        DataManager.Instance.UserAdresse!.Email = "anna@example.org";
        m_test.Restart();
        Assert.True(Projekt.Delete());

        Assert.StartsWith("Adresse: ", TestDatabase.Dump());
        Assert.DoesNotContain('\n', TestDatabase.Dump());
        Assert.Equal("anna@example.org", DataManager.Instance.UserAdresse!.Email);
    }

    [Fact]
    public void TheGuidedTourFindsItsNotes()
    {
        MainManager.Instance.TutorialActive = true;
        var projekt = new Projekt();
        MainManager.Instance.TutorialActive = false;
        Assert.Equal("Testprojekt XY", projekt.Bezeichnung);
        Assert.Equal(["WICHTIG!", "Parkmöglichkeit!", "Anlagentechnik!"],
            TestDatabase.Manager.LoadProjects().Single(loaded => loaded.UUID == projekt.UUID).Notizen.Select(notiz => notiz.Header));
    }
}
