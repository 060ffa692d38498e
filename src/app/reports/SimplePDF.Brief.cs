using Pelvora.Reports.Melvaren_App_PDF;
using static Pelvora.Reports.ReportColours;

namespace Pelvora.Reports;

// What the letters of a firm share: head, items and totals. All rules are black, so that the logo is the only colour.
public sealed partial class SimplePDF
{
    private const double LetterBottom = 10;

    /// <summary>Printers cut what stands higher.</summary>
    private const double FirstText = 772;

    /// <summary>Where a table or frame goes on.</summary>
    private const double NextPageTop = 782;

    private const double MaxLogoWidth = 128;
    private const double PriceEdge = RightEdge - 5;

    private static readonly PdfTableLook s_warenkorbLook = new(20, 13, 10, false, Soft, Ink, 13.5, 12, Shrinks: false);

    private static readonly PdfColumn[] s_warenkorb =
    [
        new("Position", 50),
        new("Menge", 98, Width: 44),
        new("ME", 146, Width: 28),
        new("Artikel-Nr.", 177, Width: 50),
        new("Leistung", 230, Width: 170),
        new("Einzelpreis", 483, CellAlign.Right),
        new("Gesamtpreis", PriceEdge, CellAlign.Right),
    ];

    private void DrawFirma(IAddress? firma, double y)
    {
        if (firma is not null)
            DrawParagraph(y, firma.Salutation, Join(firma.Firstname, firma.Lastname), Join(firma.Street, firma.StreetNumber), Join(firma.Postcode, firma.City));
    }

    private void DrawKunde(IAddress? kunde)
    {
        if (kunde is not null)
            DrawParagraph(660, NameOf(kunde), Join(kunde.Street, kunde.StreetNumber), Join(kunde.Postcode, kunde.City));
    }

    /// <summary>The person, or the firm that has none.</summary>
    private static string NameOf(IAddress address) =>
        Join(address.Firstname, address.Lastname) is { Length: > 0 } person ? person : address.Salutation;

    /// <param name="bottom">Where the logo stands; otherwise it hangs from the first line.</param>
    private void DrawLogo(IMedia? logo, double? bottom = null)
    {
        var maxHeight = bottom is { } edge ? NextPageTop - edge : 100;
        if (PrintedPicture.Fit(logo?.Tex2D, MaxLogoWidth, maxHeight) is { } picture)
            DrawPicture(picture, RightEdge - picture.Width, bottom ?? FirstText - picture.Height);
    }

    /// <summary>The table moves whole to the next page when it does not fit, and goes on there when it is longer than a page.</summary>
    /// <returns>Its lower edge.</returns>
    private double DrawWarenkorb(IReadOnlyList<IItem>? items, bool showPrices, double top)
    {
        var table = new PdfTable(this, s_warenkorbLook, s_warenkorb);
        foreach (var (index, item) in (items ?? []).Index())
        {
            table.AddRow2Table((index + 1).ToString(s_german), Number(item.Amount), item.Unit, item.ArticleNumber, item.InfoDesc,
                showPrices ? Number(item.UnitPrice) : "", showPrices ? Number(item.UnitPrice * item.Amount) : "");
        }

        // To be filled in by hand.
        for (var row = 0; row < 3 && items is not { Count: > 0 }; row++)
            table.AddRow2Table("", "", "", "", "", "", "");
        return table.Draw(Ensure(top, table.Height), LetterBottom, BeginNextPage);
    }

    /// <param name="y">Of the rule below the final amount.</param>
    private void DrawSumme(IReadOnlyList<IItem>? items, IZusatzData? zusatz, double y)
    {
        DrawText(Middle, y + 7, "Endbetrag (EUR)", 11, true);
        DrawRule(y, Middle, width: 1.2, colour: Ink);
        if (zusatz is not { ShowListPrice: true })
            return;

        var netto = (items ?? []).Sum(item => item.UnitPrice * item.Amount);
        var mwst = zusatz.MwSt < 1 ? 0 : Math.Round((decimal)netto * zusatz.MwSt / 100, 2, MidpointRounding.AwayFromZero);
        DrawAmount(y + 45, "Summe Netto (EUR)", Number(netto));
        if (zusatz.MwSt >= 1)
            DrawAmount(y + 30, $"zuzgl. {zusatz.MwSt} % gesetzl. MwSt.", mwst.ToString(s_german));
        DrawRule(y + 21, Middle);
        DrawText(PriceEdge, y + 7, ((decimal)netto + mwst).ToString(s_german), 11, true, align: 1);
    }

    private void DrawAmount(double y, string label, string amount)
    {
        DrawText(Middle, y, label, 10);
        DrawText(PriceEdge, y, amount, 10, align: 1);
    }

    /// <summary>Where something of this height begins: here, or on the next page when there is no room for it.</summary>
    private double Ensure(double top, double height, double bottom = LetterBottom) => top - height < bottom ? BeginNextPage() : top;

    private double BeginNextPage()
    {
        AddPage();
        return NextPageTop;
    }
}
