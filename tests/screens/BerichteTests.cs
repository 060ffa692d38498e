using System.Text.RegularExpressions;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Threading;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Photos;
using Pelvora.Tests.Reports;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Reports.PdfManager;

namespace Pelvora.Tests.Screens;

/// <summary>From the drawn house to the program that gets its report.</summary>
public sealed class BerichteTests : IDisposable, IDocumentPrograms
{
    private readonly IDocumentPrograms m_programs = Instance.Programs;
    private readonly TestProjekt m_project = new();
    private readonly TestWindow m_window = new(new Panel());
    private readonly List<(string Program, string File)> m_opened = [];
    private readonly Haus m_haus;
    private bool m_hasPrograms = true;

    public BerichteTests()
    {
        Instance.Programs = this;
        m_haus = DataManager.Instance.LoadTervanaHaus();
    }

    public Task<bool> OpenPDF(string file) => Open("viewer", file);

    public Task<bool> ComposeMail(string recipient, string subject, string attachment) => Open(subject, attachment);

    public void Dispose()
    {
        Instance.Programs = m_programs;
        m_window.Dispose();
        m_project.Dispose();
        if (Directory.Exists(AppFolders.Pdf))
            Directory.Delete(AppFolders.Pdf, true);
    }

    [AvaloniaFact]
    public void TheViewerGetsTheFiguresOfTheGroundStorey()
    {
        DataManager.Instance.UserAdresse!.Ort = "Bamberg";
        m_haus.AddRaum(0, 0, 10.1m, 8.1m);
        m_haus.AddFloorTervana(2);
        m_haus.AddRaum(0, 0, 4, 3, geschoss: 2);
        m_haus.AddFloorTervana(3); // on show, still without rooms
        Press("Zusammenfassung", isMail: false);

        var (program, file) = Assert.Single(m_opened);
        Assert.Equal(("viewer", Path.Combine(AppFolders.Pdf, "Zusammenfassung.pdf")), (program, file));
        var building = Read(file)[2];
        foreach (var figure in (string[])["36,8 m", "10,2 m", "8,2 m", "2", "5,4 m"])
            Assert.Contains(figure, building);
    }

    [AvaloniaFact]
    public void OfTheOtherHouseAReportTellsTheHeatingAloneWhenNobodyHasEnteredMore()
    {
        DataManager.Instance.UserAdresse!.Ort = "Bamberg";
        DataManager.Instance.LoadHaus();
        var anlage = DataManager.Instance.Current_Anlagentechnik!;
        (anlage.Leistung_Ist, anlage.WaermeErzeuger_Alter) = (33, new DateTime(1995, 1, 1));
        TestDatabase.Execute("UPDATE Anlagentechnik SET StampCreate = '2020-01-01 12:00:00.+00:00', StampEdit = '2020-01-01 12:00:01.+00:00'");
        GUIController.UpdateZusammenfassung();
        // The notes show the columns with other blanks, and store them so.
        var notiz = Assert.Single(m_project.Projekt.Notizen);
        notiz.Body = $"Vor Ort\n{new string('-', 46)}\n" + new Regex("1995").Replace(notiz.Body, "1995 geschätzt", 1).Replace("  ", "   ")
            .Replace("Der Keller", "Kellerwand feucht\nDer Keller") + "Kessel tropft";
        DataManager.Instance.LoadTervanaHaus().AddRaum(0, 0, 5, 5);
        Show();

        var notizen = Read(Assert.Single(m_opened).File)[^1];
        Assert.Equal(["Vor Ort", "", "Baujahr", "1995 geschätzt", "Kellerwand feucht", "Die Anlagentechnik"],
            notizen.SkipWhile(text => text != "Vor Ort").Take(6).Select(text => text.Trim('-')));
        Assert.Contains("33 kW", notizen);
        Assert.Contains("1995", notizen);
        Assert.Contains("Kessel tropft", notizen);
        Assert.DoesNotContain("Das Gebäude", notizen);
        Assert.DoesNotContain("Wand A", notizen);
    }

    [AvaloniaFact]
    public void AnAttachmentKeepsItsReport()
    {
        DataManager.Instance.UserAdresse!.Namenszusatz1 = "Winter GmbH"; // a firm is a sender, too
        m_haus.AddRaum(0, 0, 5, 5).RaumHeizlast = 812;
        m_project.Projekt.Bezeichnung = "Haus A";
        Press("Heizlast", isMail: true);
        m_project.Projekt.Bezeichnung = "Haus B";
        Press("Heizlast", isMail: true);

        Assert.Equal(["Heizlast: Haus A", "Heizlast: Haus B"], m_opened.Select(opened => opened.Program));
        Assert.Contains("Haus A", Read(m_opened[0].File)[1]);
        Assert.Contains("812", Read(m_opened[0].File)[3]);
        Assert.Contains("Haus B", Read(m_opened[1].File)[1]);
    }

    [AvaloniaFact]
    public void AnEMailTakesItsReportAlthoughTheLastOneCannotBeReplaced()
    {
        DataManager.Instance.UserAdresse!.Nachname = "Lindner";
        m_haus.AddRaum(0, 0, 5, 5);
        // On Windows a viewer is enough. A folder in its place cannot be replaced anywhere.
        Directory.CreateDirectory(GetPDFFilePath_Open("Zusammenfassung.pdf"));
        Press("Zusammenfassung", isMail: true);

        Assert.Null(PopUpManager.ActivePopUp);
        Assert.Equal("Lindner", Read(Assert.Single(m_opened).File)[0][0]);
    }

    [AvaloniaFact]
    public void ASenderAndTheSummaryAreOfferedBeforeAReportThatWouldLackTheirs()
    {
        m_haus.AddRaum(0, 0, 5, 5);
        RaumController.AskForBericht(pShowEmail: true);
        m_window.Click(m_window.Button("Ja"));
        m_window.Click(m_window.Find<TextField>("Nachname"));
        m_window.Type("Lindner");
        m_window.Press(PhysicalKey.Enter); // the address goes on
        m_window.Click(m_window.Button("OK"));
        m_window.Click(m_window.Button("Heizlast"));
        m_window.Click(m_window.Button("Zusammenfassung"));
        Wait();

        var (_, file) = Assert.Single(m_opened);
        Assert.Equal("Zusammenfassung.pdf", Path.GetFileName(file));
        Assert.Equal("Lindner", Read(file)[0][0]);
    }

    [AvaloniaTheory]
    [InlineData("Ja", null)] // Escape while the address is entered
    [InlineData("Nein", "Abbrechen")]
    [InlineData("Nein", "Heizlast", "Abbrechen")]
    [InlineData("Nein", "Heizlast", null)]
    public void TheWayToAReportCanBeLeftAnywhere(params string?[] buttons)
    {
        m_haus.AddRaum(0, 0, 5, 5);
        RaumController.AskForBericht(pShowEmail: false);
        foreach (var button in buttons)
        {
            if (button is null)
                m_window.Press(PhysicalKey.Escape);
            else
                m_window.Click(m_window.Button(button));
        }

        Assert.Null(PopUpManager.ActivePopUp);
        Assert.False(LoadingScreen.IsActive);
        Assert.Empty(m_opened);
    }

    [AvaloniaFact]
    public void TheQuestionForAReportIsLeftInTheUsersLanguage()
    {
        I18n.Language = 1;
        DataManager.Instance.UserAdresse!.Ort = "Bamberg";
        m_haus.AddRaum(0, 0, 5, 5);
        RaumController.AskForBericht(pShowEmail: false);
        m_window.Click(m_window.Button("Cancel"));

        Assert.Null(PopUpManager.ActivePopUp);
    }

    [AvaloniaFact]
    public void WithoutRoomsOnTheGroundStoreyThereIsNoReport()
    {
        m_haus.AddFloorTervana(0);
        m_haus.AddRaum(0, 0, 5, 5, geschoss: 0);
        RaumController.ShowOrSendEmail(PDF_DocumentType.Quindara_Ergebnisse, false, true);
        m_window.Settle();

        Assert.Contains("Legen Sie Räume im Erdgeschoss an um ein PDF erstellen zu können.", m_window.Texts("toast"));
        Assert.False(LoadingScreen.IsActive);
    }

    [AvaloniaFact]
    public void WhatGoesWrongIsToldAndTheNextReportWorks()
    {
        m_haus.AddRaum(0, 0, 5, 5);
        m_project.Projekt.AddFoto([1, 2, 3], EnumClasses.ProgrammKontext.Projekt);
        m_project.Projekt.AddFoto(TestPicture.Jpeg(100, 100), EnumClasses.ProgrammKontext.Projekt);
        File.WriteAllText(AppFolders.Pdf, "in the way of the folder");
        Show();
        AssertMessage("Bericht nicht gespeichert");

        File.Delete(AppFolders.Pdf);
        m_hasPrograms = false;
        Show();
        AssertMessage("Kein PDF-Programm");
        AssertMessage("Fotos fehlen");

        m_hasPrograms = true;
        Show();
        Assert.Equal(6, Read(m_opened[^1].File).Count);
    }

    private static List<List<string>> Read(string file)
    {
        using var stream = File.OpenRead(file);
        return ReportText.Read(stream);
    }

    private void Press(string report, bool isMail)
    {
        RaumController.AskForBericht(isMail);
        m_window.Click(m_window.Button(report));
        Wait();
    }

    private void Show()
    {
        RaumController.ShowOrSendEmail(PDF_DocumentType.Quindara_Ergebnisse, false, true);
        Wait();
    }

    private void Wait()
    {
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Dispatcher.UIThread.RunJobs();
            return !LoadingScreen.IsActive;
        }, TestWindow.Patience));
        m_window.Settle();
    }

    private void AssertMessage(string title)
    {
        Assert.Contains(m_window.All<TextBlock>(), text => text.Text == title);
        PopUpManager.ActivePopUp!.ForceDelete();
        m_window.Settle();
    }

    private Task<bool> Open(string program, string file)
    {
        m_opened.Add((program, file));
        return Task.FromResult(m_hasPrograms);
    }
}
