using Pelvora.Reports;
using Pelvora.Reports.Melvaren_App_PDF;
using Xunit;

namespace Pelvora.Tests.Reports;

public sealed class BriefTests
{
    [Theory]
    [InlineData(1, 10.25, 10, "10,25", "1,03", "11,28")] // half a cent goes up
    [InlineData(1, 100.005, 19, "100,005", "19,00", "119,005")]
    [InlineData(3, 2.7, 0, "8,1", null, "8,1")] // 8.100000000000001 for the processor
    public void AmountsAddUp(double amount, double price, int mwst, string netto, string? tax, string total)
    {
        var item = new IItem { Amount = amount, UnitPrice = price };
        var page = Write(new Angebot(Warenkorb: [item], Zusatz: new IZusatzData { ShowListPrice = true, MwSt = mwst }))[0];

        Assert.Equal(netto, page[page.IndexOf("Summe Netto (EUR)") + 1]);
        Assert.Equal(total, page[^2]);
        Assert.Equal(tax, page.FindIndex(text => text.StartsWith("zuzgl.")) is > 0 and var label ? page[label + 1] : null);
    }

    [Fact]
    public void HiddenPricesShowNowhere()
    {
        var page = Write(new Angebot(Warenkorb: [new IItem { Amount = 2, UnitPrice = 77 }], Zusatz: new IZusatzData { MwSt = 19 }))[0];

        Assert.Contains("Endbetrag (EUR)", page);
        Assert.DoesNotContain(page, text => text.Contains("77") || text.Contains("154") || text.Contains("MwSt"));
    }

    [Theory]
    [InlineData(10, 1, 1)]
    [InlineData(18, 1, 2)] // the totals go on alone
    [InlineData(20, 2, 2)] // the table moves whole
    [InlineData(60, 2, 3)]
    public void ALongOfferGoesOn(int items, int firstTablePage, int pages)
    {
        var offer = Write(new Angebot(Warenkorb: [.. Enumerable.Range(1, items).Select(number => new IItem { InfoDesc = "Teil " + number })]));

        Assert.Equal(pages, offer.Count);
        Assert.Equal(firstTablePage, offer.FindIndex(page => page.Contains("Teil 1")) + 1);
        Assert.Contains("Teil " + items, offer.SelectMany(page => page));
        Assert.Contains("Endbetrag (EUR)", offer[^1]);
    }

    [Fact]
    public void ALongServiceOrderLosesNoLine()
    {
        var text = string.Join('\n', Enumerable.Range(1, 100).Select(number => "Zeile " + number));
        var pages = ReportText.Write(pdf => pdf.CreateMelvarenAuftragPDF(
            new Auftrag(Zusatz: new IZusatzData { Arbeitsauftrag = text, Arbeitsbericht = text })));

        var texts = pages.SelectMany(page => page).ToList();
        Assert.All(Enumerable.Range(1, 100), number => Assert.Equal(2, texts.Count(line => line == "Zeile " + number)));
        Assert.Equal(["Ort / Datum, Unterschrift Auftraggeber", "Ort / Datum, Unterschrift Monteur"], pages[^1][^2..]);
    }

    [Fact]
    public void AnAppointmentHasTwentyFourHours()
    {
        var termin = new ITermin { StartDate = new DateTime(2025, 3, 5, 14, 30, 0) };
        var page = ReportText.Write(pdf => pdf.CreateMelvarenTerminPDF(new Terminvereinbarung(Termin: termin)))[0];

        Assert.Contains("05.03.2025 14:30", page);
    }

    [Fact]
    public void AFirmStandsInPlaceOfAPerson()
    {
        var firm = new IAddress { Salutation = "Kern GmbH", Street = "Am Kranen", StreetNumber = "3", Postcode = "96047", City = "Bamberg" };
        var page = ReportText.WritePlaced(pdf => pdf.CreateMelvarenAngebotPDF(new Angebot(Kunde: firm, Liegenschaft: firm, Firma: firm)))[0];

        string[] lines = ["Kern GmbH", "Am Kranen 3", "96047 Bamberg"];
        foreach (var top in (double[])[772, 660])
            Assert.Equal(lines.Select((line, index) => (line, 50.0, top - 12 * index)), page.Where(text => text.X == 50 && text.Y <= top).Take(3));
        Assert.Contains("Liegenschaft: Kern GmbH, Am Kranen 3, 96047 Bamberg", page.Select(text => text.Text));
    }

    private static List<List<string>> Write(Angebot angebot) => ReportText.Write(pdf => pdf.CreateMelvarenAngebotPDF(angebot));
}
