using Pelvora.Model;
using Pelvora.Reports;
using Pelvora.Reports.Wendraxo_App_PDF;
using Pelvora.Tests.Model;
using Pelvora.Tests.Photos;
using Pelvora.Tests.Storage;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Reports;

public sealed class ErgebnisberichtTests
{
    private static readonly IGeschoss s_erdgeschoss = new() { Name = "EG", SortNum = 1, UUID = Guid.NewGuid() };

    [Fact]
    public void ASmallHouseHasSixPages()
    {
        var pages = ReportText.Write(pdf => pdf.Create_Quindara_PDF(Haus([Raum(1)], fotos: [TestPicture.Jpeg(1280, 960)])));

        Assert.Equal(6, pages.Count);
        Assert.Contains(new string(' ', 33) + "1/1", pages[3]);
        Assert.Contains(" Geschoss-Nr.: Erdgeschoss 0", pages[3]);
        Assert.Equal(["1", "Wohnen", "Wohnraum", "20", "12,4", "31", "0,5"], pages[3][^7..]);
        Assert.Contains("Es wurden keine Notizen hinterlegt.", pages[4]);
        Assert.DoesNotContain("Seite - 5 -", pages[4]);
        Assert.Contains("Seite - 6 -", pages[5]);
    }

    [Theory]
    [InlineData("Winter GmbH", "", "Winter GmbH", "Lange Straße 12", "96047 Bamberg")]
    [InlineData("Winter GmbH", "Lindner", "Winter GmbH", "Lindner", "Lange Straße 12", "96047 Bamberg")]
    [InlineData("", "Lindner", "Lindner", "Lange Straße 12", "96047 Bamberg")]
    [InlineData("", "", "Lange Straße 12", "96047 Bamberg")]
    public void ALetterNamesFirmAndPersonFromItsFirstLine(string firm, string person, params string[] lines)
    {
        var adresse = new IAdresse
        {
            Namenszusatz1 = firm,
            Nachname = person,
            Strasse = "Lange Straße",
            Hausnr = "12",
            Plz = "96047",
            Ort = "Bamberg",
            Email = "info@winter.example",
        };
        var letter = ReportText.WritePlaced(pdf => pdf.Create_Quindara_PDF(Haus([]) with { UserAdresse = adresse, PrjAdresse = adresse }))[0];

        string[] receiver = [.. lines[..^2], "info@winter.example"];
        Assert.Equal(lines.Select((line, index) => (line, 50.0, 762.0 - 12 * index)), letter[..lines.Length]);
        Assert.Contains(string.Join(" | ", lines), letter.Select(text => text.Text));
        Assert.Equal(receiver.Select((line, index) => (line, 50.0, 660.0 - 12 * index)),
            letter.SkipWhile(text => text.Text != "Auftraggeber/Projekt").Skip(1).Take(receiver.Length));
    }

    [Fact]
    public void AFirmWithoutAPersonHasItsAddressInTheReport()
    {
        var firm = new IAdresse { Namenszusatz1 = "Winter GmbH" };
        var pages = ReportText.Write(pdf => pdf.Create_Quindara_PDF(Haus([]) with { Bauherr = firm, Planer = firm }));

        Assert.Contains("Bauherr", pages[1]);
        Assert.Contains("Planer", pages[2]);
    }

    [Fact]
    public void WhatTheFontLacksIsLeftOut()
    {
        var page = ReportText.Write(pdf => pdf.Create_Quindara_PDF(Haus([], notiz: "⚠️ Achtung 🔥 heiß 👨‍👩‍👧")))[^1];

        Assert.Equal("Achtung heiß ", page[^1]);
    }

    [Fact]
    public void TheHeatLoadIsPrintedOnlyWhenItIsKnown()
    {
        var (unknown, known) = (Raum(1), Raum(2));
        known.RaumHeizlast = 1234.5;
        var pages = ReportText.Write(pdf => pdf.Create_Heizlast_PDF(Haus([unknown, known])));

        Assert.Contains("Unterschrift", pages[0]);
        Assert.Contains("Normvorgaben", pages[2]);
        Assert.Equal("–", pages[3][^9]);
        Assert.Equal("1234", pages[3][^1]);
    }

    [Fact]
    public void FiguresOfTheBuildingHaveTheDecimalsTheyNeed()
    {
        var haus = Haus([]);
        (haus.Zusatz.Bemassung_Breite, haus.Zusatz.Bemassung_Laenge) = (10.2, 8.2);
        (haus.Zusatz.Umfang, haus.Zusatz.Grundflaeche, haus.Zusatz.AnzahlGeschosse) = (36.000m, 83.640m, 3);
        var page = ReportText.Write(pdf => pdf.Create_Quindara_PDF(haus))[2];

        // 3 × 2.7 is 8.100000000000001 for the processor.
        foreach (var (label, figure) in ((string, string)[])
            [("Breite:", "10,2 m"), ("Länge:", "8,2 m"), ("Grundfläche (Gesamt):", "83,64 m²"), ("berührter Umfang:", "36 m"), ("Gebäudehöhe:", "8,1 m")])
            Assert.Equal(figure, page[page.IndexOf(label) + 1]);
    }

    [Fact]
    public void EveryPartOfEachAddressStandsInItsField()
    {
        string[] parts =
        [
            "Anrede", "Titel", "Vorname", "Nachname", "Namenszusatz1", "Namenszusatz2", "Strasse", "Hausnr", "Plz", "Ort", "Ortsteil", "Land",
            "Telefon", "Mobil", "Telefon2", "Fax", "Email", "Homepage",
        ];
        using var test = new TestProjekt();
        TestDatabase.Execute($"UPDATE Adresse SET {string.Join(", ", parts.Select(part => $"{part} = '{part}#' || AdressTyp"))}");
        test.Restart();
        var haus = DataManager.Instance.LoadTervanaHaus();
        haus.AddRaum(0, 0, 4, 3);
        var pages = ReportText.Write(pdf => pdf.Create_Quindara_PDF(Ergebnisdaten.Copy(test.Projekt, haus, DataManager.Instance.UserAdresse)));

        Assert.Contains($"Telefon: Telefon#{AdressTyp.User:d}", pages[0]);
        AdressTyp[] printed = [AdressTyp.Projekt, AdressTyp.Bauherr, AdressTyp.Planer, AdressTyp.Sachbearbeiter];
        Assert.Equal(
            printed.SelectMany(typ => parts.Select(part => $"{part}#{typ:d}")),
            pages[1].Concat(pages[2]).Where(text => text.Contains('#')));
    }

    [Fact]
    public void NothingIsLostAtTheEndOfAPage()
    {
        var note = string.Join("\r\n", Enumerable.Range(1, 80).Select(number => "Zeile " + number));
        var pages = ReportText.Write(pdf => pdf.Create_Quindara_PDF(
            Haus([.. Enumerable.Range(100, 60).Select(Raum)], notiz: note + "\n" + new string('x', 300))));

        var texts = pages.SelectMany(page => page).ToList();
        Assert.All(Enumerable.Range(100, 60), number => Assert.Contains(number.ToString(), texts));
        Assert.All(Enumerable.Range(1, 80), number => Assert.Contains("Zeile " + number, texts));
        Assert.Equal(300, texts.Where(text => text.StartsWith("xx")).Sum(text => text.Length));
        Assert.Equal(2, pages.Count(page => page.Contains("Bezeichnung")));
        Assert.All(pages.Skip(1).Index(), page => Assert.Contains($"{new string(' ', 37)}Seite {page.Index + 2}", page.Item));
    }

    [Fact]
    public void TheSummaryOfAHouseStandsInLine()
    {
        string[] values = ["Einfamilienhaus", "10,5 m", "01.01.2024 - 31.12.2024"];
        var body = GUIController.AddLine("Haustyp", values[0]) + GUIController.AddLine("\tWand A", values[1]) + GUIController.AddLine("\tPeriode", values[2]);
        List<double> widths = [];
        var page = ReportText.WritePlaced(pdf =>
        {
            pdf.Create_Quindara_PDF(Haus([], body, ProgrammKontext.Zusammenfassung));
            widths = [.. values.Select(value => pdf.Measure(value, 12))];
        })[^1];

        var edges = values.Zip(widths, (value, width) => page.Single(text => text.Text == value).X + width).ToList();
        Assert.InRange(edges.Max() - edges.Min(), 0, 0.1);
        Assert.Equal(["Haustyp", "    Wand A", "    Periode"], page[^6..].Select(text => text.Text).Except(values));
    }

    [Fact]
    public void NoHeadingOfTheSummaryStandsAloneAtTheFootOfAPage()
    {
        var row = GUIController.AddLine("Baujahr", "1962");
        foreach (var before in Enumerable.Range(25, 15))
        {
            var body = string.Concat(Enumerable.Repeat(row, before)) + $"\nDie Abmessungen\n----\nWandlängen:\n{row}\nVerbrauch 1\n{row}";
            var pages = ReportText.Write(pdf => pdf.Create_Quindara_PDF(Haus([], body, ProgrammKontext.Zusammenfassung)));

            Assert.All(pages[4..], page => Assert.Equal("1962", page[^1]));
            Assert.Equal(before + 2, pages.Sum(page => page.Count(text => text == "1962")));
        }
    }

    [Fact]
    public void ADamagedPhotoIsNamedAndTheOthersFollow()
    {
        IReadOnlyList<int> missing = [];
        var photo = TestPicture.Jpeg(720, 1280);
        var pages = ReportText.Write(pdf =>
        {
            pdf.Create_Quindara_PDF(Haus([], fotos: [photo, [1, 2, 3], null, photo[..(photo.Length / 2)], TestPicture.Jpeg(100, 100)]));
            missing = pdf.FehlendeFotos;
        });

        Assert.Equal([2, 3, 4], missing);
        Assert.Equal(2, pages.Count(page => page.Contains("Foto-Anhang")));
    }

    [Theory]
    [InlineData(1280, 960, 512, 384)]
    [InlineData(720, 1280, 392, 697)]
    [InlineData(300, 200, 300, 200)] // never enlarged
    public void PhotosFitTheirPage(int width, int height, int printedWidth, int printedHeight)
    {
        var picture = PrintedPicture.Fit(TestPicture.Jpeg(width, height), 512, 697)!;

        Assert.Equal((printedWidth, printedHeight), (picture.Width, picture.Height));
    }

    private static Ergebnisdaten Haus(IReadOnlyList<IRaum> raeume, string? notiz = null, ProgrammKontext kontext = ProgrammKontext.Projekt,
        params byte[]?[] fotos) => new(
        new IAdresse(), new IAdresse(), new IAdresse(), new IAdresse(), new IAdresse(), [s_erdgeschoss], raeume,
        notiz is null ? [] : [new IProjectNote { Header = "Notiz", Body = notiz, OwnerType = kontext }],
        [.. fotos.Select(foto => new IMedia { Image = () => foto })], new IZusatzData { Bezeichnung = "Haus" });

    private static IRaum Raum(int number) => new()
    {
        Geschoss_UUID = s_erdgeschoss.UUID,
        RaumId = number,
        Name = "Wohnen",
        Temperatur = 20,
        Raumflaeche = 12.4m,
        Raumhoehe = 2.5,
        Luftwechselrate = 0.5,
    };
}
