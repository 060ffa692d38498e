/*
 * Writes a PDF of each sample document into a folder, to be looked at by eye. Run passes each
 * drawing to the local function Write, which creates the document, lets it be drawn and saves it
 * under its name. The samples come from Beispielhaus and Beispielbriefe; DrawForms adds the shapes
 * that none of those reports use.
 */
using Pelvora.Reports;

namespace Pelvora.Bench.Reports;

/// <summary>To look at: every kind of document, also those that no button makes.</summary>
internal sealed class ReportsCommand : IBenchmark
{
    public string Name => "reports";

    public string Summary => "reports DIR writes every kind of report with sample values";

    public void Run(string[] args)
    {
        // Without an argument the current folder is used; a missing folder is created, an existing
        // one is kept.
        var folder = Directory.CreateDirectory(args.Length > 0 ? args[0] : ".").FullName;
        void Write(string name, Action<SimplePDF> draw)
        {
            using var pdf = new SimplePDF(name);
            // Drawn before the file is created, so a drawing that throws leaves an earlier PDF
            // untouched.
            draw(pdf);
            using var file = File.Create(Path.Combine(folder, name + ".pdf"));
            pdf.Save(file);
        }

        var haus = Beispielhaus.Create();
        Write("Zusammenfassung", pdf => pdf.Create_Quindara_PDF(haus));
        Write("Heizlast", pdf => pdf.Create_Heizlast_PDF(haus));
        // 60 rooms on each of the two storeys, 120 in all, going through the table of nine more
        // than six times.
        Write("CAD", pdf => pdf.Create_GlevarinCAD_PDF(Beispielhaus.Create(raeume: 60)));
        Write("Angebot", pdf => pdf.CreateMelvarenAngebotPDF(Beispielbriefe.CreateAngebot()));
        Write("Angebot-klein", pdf => pdf.CreateMelvarenAngebotPDF(Beispielbriefe.CreateKleinesAngebot()));
        // Three full rounds of the six items; 20 adds two more and 60 makes ten rounds, to see
        // where the pages break.
        Write("Angebot-18", pdf => pdf.CreateMelvarenAngebotPDF(Beispielbriefe.CreateAngebot(18)));
        Write("Angebot-20", pdf => pdf.CreateMelvarenAngebotPDF(Beispielbriefe.CreateAngebot(20)));
        Write("Angebot-60", pdf => pdf.CreateMelvarenAngebotPDF(Beispielbriefe.CreateAngebot(60)));
        Write("Auftrag", pdf => pdf.CreateMelvarenAuftragPDF(Beispielbriefe.CreateAuftrag()));
        // 90 lines in the order text and again in the work report.
        Write("Auftrag-lang", pdf => pdf.CreateMelvarenAuftragPDF(Beispielbriefe.CreateAuftrag(90)));
        Write("Termin", pdf => pdf.CreateMelvarenTerminPDF(Beispielbriefe.CreateTermin()));
        Write("Formulare", DrawForms);
    }

    /// <summary>What no report draws.</summary>
    private static void DrawForms(SimplePDF pdf)
    {
        pdf.BeginForm();
        pdf.DrawGebaeudeZusammenstellung(new Waermeverluste(4510, 1180, 563, 1330, 1944, 3453, 42.5, 11.9, 61.1, 2.25));
        pdf.DrawCheckBox(27, pLeft: true, pChecked: true);
        pdf.DrawCheckBox(27, pLeft: false, pChecked: false);
        pdf.DrawRectangleMultiRow(29, 30);
        pdf.DrawText(60, SimplePDF.SetYPosInLine(29, 4), "In line 29, 4 points lower");
        pdf.DrawRectangleMultiRow_FixedWidth(32, 33, 50, 60, "x");
        pdf.DrawRectangleMultiRow_FixedWidth(32, 33, 120, 60, "10", iNegativTopMargin: 4);
        var table = pdf.DrawRaumListe_Vereinbarung();
        // Rows have to be added before Draw, which puts the table on the page.
        table.AddRow2Table("Erdgeschoss", "1", "1 Wohnzimmer", "20", "0,5", "2");
        table.Draw(150, 30, () => 782);
    }
}
