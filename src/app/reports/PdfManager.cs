/*
 * Draws a report in the background, stores it in the PDF folder and opens it or attaches it to a
 * new mail. The public Create methods differ only in document type, title and drawing call; they
 * all go through the private Create, which runs Write and then ShowOrPrintPDF. The flag
 * m_isWriting lets one report through at a time, whatever its kind. Write returns the path to hand
 * over together with the numbers of the photos left out. A report that cannot be written or opened
 * ends in a message box, not in an exception for the caller.
 */
using Pelvora.Core;
using Pelvora.KVARONativeLib;
using Pelvora.Ui;

namespace Pelvora.Reports;

/// <summary>Writes reports and hands them over: to the viewer or, attached to a new message, to the mail program.</summary>
public sealed class PdfManager
{
    /// <summary>
    /// Read and set without a lock, so Create relies on being called from one thread. It covers all
    /// kinds of report, as Instance is the only object of this class.
    /// </summary>
    private bool m_isWriting;

    private PdfManager()
    {
    }

    public enum PDF_DocumentType
    {
        None = 0,
        WENDRAXO_AusdruckErgebnisse = 1,
        Melvaren_Angebot = 2,
        Melvaren_Rechnung = 3,
        Melvaren_Auftrag = 4,
        TRELDON_MessBescheinigung = 5,
        TRELDON_Quittung = 6,
        Melvaren_Auftrag_Attachment = 7,
        Melvaren_Termin = 8,
        Glevarin_CAD_Ergebnisse = 9,
        Quindara_Ergebnisse = 10,
    }

    public static PdfManager Instance { get; } = new();

    public IDocumentPrograms Programs { get; set; } = new DocumentPrograms();

    /// <summary>
    /// A type has one fixed name, so a new report replaces the last of its kind; the two summaries
    /// even share theirs. Mailkopien recognises its own files by these names: once one is changed
    /// here, copies under the former name are no longer deleted.
    /// </summary>
    public static string GetFileName(PDF_DocumentType pType) => pType switch
    {
        PDF_DocumentType.WENDRAXO_AusdruckErgebnisse => "Heizlast_AusdruckErgebnisse.pdf",
        PDF_DocumentType.Melvaren_Angebot => "Melvaren_Angebot.pdf",
        PDF_DocumentType.Melvaren_Rechnung => "Melvaren_Rechnung.pdf",
        PDF_DocumentType.Melvaren_Auftrag => "Melvaren_Auftrag.pdf",
        PDF_DocumentType.Melvaren_Termin => "Melvaren_Termin.pdf",
        PDF_DocumentType.Glevarin_CAD_Ergebnisse or PDF_DocumentType.Quindara_Ergebnisse => "Zusammenfassung.pdf",
        _ => "_",
    };

    public static string GetPDFFilePath_Open(string pFilename) => Path.Combine(AppFolders.Pdf, pFilename);

    /// <summary>The heat-load report.</summary>
    public void CreateHeizlastPDF(bool pShowEmail, bool pShowPDF, string pMailAdr, string pMailSubject, Ergebnisdaten pDaten) =>
        Create(PDF_DocumentType.WENDRAXO_AusdruckErgebnisse, "Heizlast", pdf => pdf.Create_Heizlast_PDF(pDaten),
            new Zustellung(pShowEmail, pShowPDF, pMailAdr, pMailSubject));

    /// <summary>The summary.</summary>
    public void CreateQuindaraPDF(bool pShowEmail, bool pShowPDF, string pMailAdr, string pMailSubject, Ergebnisdaten pDaten) =>
        Create(PDF_DocumentType.Quindara_Ergebnisse, "Zusammenfassung", pdf => pdf.Create_Quindara_PDF(pDaten),
            new Zustellung(pShowEmail, pShowPDF, pMailAdr, pMailSubject));

    public void CreateMelvarenAngebot(bool pShowEmail, bool pShowPDF, string pMailAdr, string pMailSubject, Angebot pAngebot) =>
        Create(PDF_DocumentType.Melvaren_Angebot, "Melvaren", pdf => pdf.CreateMelvarenAngebotPDF(pAngebot),
            new Zustellung(pShowEmail, pShowPDF, pMailAdr, pMailSubject));

    public void CreateMelvarenAuftrag(bool pShowEmail, bool pShowPDF, string pMailAdr, string pMailSubject, Auftrag pAuftrag) =>
        Create(PDF_DocumentType.Melvaren_Auftrag, "Melvaren", pdf => pdf.CreateMelvarenAuftragPDF(pAuftrag),
            new Zustellung(pShowEmail, pShowPDF, pMailAdr, pMailSubject));

    public void CreateMelvarenTermin(bool pShowEmail, bool pShowPDF, string pMailAdr, string pMailSubject, Terminvereinbarung pTermin) =>
        Create(PDF_DocumentType.Melvaren_Termin, "Melvaren", pdf => pdf.CreateMelvarenTerminPDF(pTermin),
            new Zustellung(pShowEmail, pShowPDF, pMailAdr, pMailSubject));

    /// <summary>Draws away from the window's thread. Asked again meanwhile, it does nothing.</summary>
    private void Create(PDF_DocumentType type, string title, Action<SimplePDF> draw, Zustellung zustellung)
    {
        if (m_isWriting)
            return;

        // Set before anything is awaited, so that a second click already finds it.
        m_isWriting = true;
        var loading = LoadingScreen.Show(new I18n_String("Bericht wird erstellt", "Writing the report").Current);
        GlobalMonobehaviour.Instance.Start("writing a report", async _ =>
        {
            Bericht bericht;
            try
            {
                // The photos of a results report are fetched through the window's thread while
                // Write runs. Awaiting leaves that thread free to serve them; waiting in place
                // could block both.
                bericht = await Task.Run(() => Write(GetPDFFilePath_Open(GetFileName(type)), title, draw, zustellung));
            }
            catch (Exception ex)
            {
                // Whatever it is, the disk or a record: the user waits for a report that does not come.
                Logger.Instance.Log_Error("Fehler in PdfManager: " + ex);
                ShowFailure(new I18n_String("Bericht nicht gespeichert", "Report not saved"), new I18n_String(
                    $"Ist er noch in einem anderen Programm geöffnet, sein Ordner schreibgeschützt oder kein Platz mehr frei?\n{AppFolders.Pdf}",
                    $"Is it still open in another program, its folder write-protected, or the disk full?\n{AppFolders.Pdf}"));
                return;
            }
            finally
            {
                // Runs after a success and after the return above alike. It comes before the
                // viewer or mail program is started, so a slow one does not hold up the next
                // report.
                m_isWriting = false;
                loading.Dispose();
            }

            TellMissing(bericht.FehlendeFotos);
            await ShowOrPrintPDF(bericht.Datei, zustellung);
        });
    }

    /// <summary>The file of an earlier report stays until the new one is complete.</summary>
    private static Bericht Write(string file, string title, Action<SimplePDF> draw, Zustellung zustellung)
    {
        // Only noted in the log: the report is still drawn, and storing it is still tried.
        if (!Directory.Exists(AppFolders.Pdf))
            Logger.Instance.Log_Error("In PDFManager: Pfad exisitert nicht: " + AppFolders.Pdf);

        using var pdf = new SimplePDF(title);
        draw(pdf);
        // Rendered whole in memory first: if drawing or saving throws, no file has been touched
        // yet.
        using var stream = new MemoryStream();
        pdf.Save(stream);
        var content = stream.ToArray();
        var isMail = zustellung is { ShowPDF: false, ShowEmail: true };
        // The mail's copy is made first. If that fails, the exception leaves Write and no mail is
        // begun; if only the usual file fails, the mail still goes ahead.
        var handedOver = isMail ? Mailkopien.Create(Path.GetFileName(file), content) : file;
        try
        {
            // In the filter below isMail governs both exception types, as the "or" joins patterns
            // and not conditions. A report to be viewed has no second copy, so its failure goes on
            // to Create, which tells the user.
            AppFolders.Write(file, content);
        }
        catch (Exception ex) when (isMail && ex is IOException or UnauthorizedAccessException)
        {
            // Windows lets nobody replace what a viewer holds open. The e-mail has its copy.
            Logger.Instance.Log_Error("Fehler in PdfManager: " + ex.Message);
        }

        return new Bericht(handedOver, pdf.FehlendeFotos);
    }

    /// <summary>
    /// Viewing goes before mailing: with both asked for, no mail is begun, and with neither the
    /// report is only stored. When no program takes the file, the message names its path so that
    /// the user can still find it.
    /// </summary>
    private async Task ShowOrPrintPDF(string file, Zustellung zustellung)
    {
        if (zustellung.ShowPDF)
        {
            if (!await Programs.OpenPDF(file))
                ShowFailure(new I18n_String("Kein PDF-Programm", "No PDF program"), new I18n_String(
                    $"Der Bericht ließ sich nicht öffnen. Er liegt hier:\n{file}", $"The report could not be opened. It is stored here:\n{file}"));
        }
        else if (zustellung.ShowEmail && !await Programs.ComposeMail(zustellung.MailAdr, zustellung.MailSubject, file))
        {
            ShowFailure(new I18n_String("Kein E-Mail-Programm", "No e-mail program"), new I18n_String(
                $"Es ließ sich keine E-Mail beginnen. Der Bericht liegt hier:\n{file}", $"No e-mail could be begun. The report is stored here:\n{file}"));
        }
    }

    private static void TellMissing(IReadOnlyList<int> fotos)
    {
        if (fotos.Count > 0)
            ShowFailure(new I18n_String("Fotos fehlen", "Photos are missing"), new I18n_String(
                $"Nicht vollständig lesbar und deshalb nicht im Bericht: Foto {string.Join(", ", fotos)}",
                $"Not readable as a whole and therefore not in the report: picture {string.Join(", ", fotos)}"));
    }

    private static void ShowFailure(I18n_String title, I18n_String message) =>
        MessageManager.ShowMessageBox(title, message, MessageBox.Type.OK);

    private sealed record Zustellung(bool ShowEmail, bool ShowPDF, string MailAdr, string MailSubject);

    /// <summary>
    /// Datei is what gets opened or attached: the dated copy for a mail, otherwise the file in the
    /// PDF folder.
    /// </summary>
    private sealed record Bericht(string Datei, IReadOnlyList<int> FehlendeFotos);
}
