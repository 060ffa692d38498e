using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Reports;
using Pelvora.Ui;
using static Pelvora.Reports.PdfManager;

namespace Pelvora.Screens;

// The reports of the drawn house.
public sealed partial class RaumController
{
    /// <summary>Asks which report it shall be.</summary>
    /// <param name="pShowEmail">It goes into a new e-mail in place of the viewer.</param>
    internal static void AskForBericht(bool pShowEmail)
    {
        // Called by their German titles in both languages: so are the reports.
        const string Heizlast = "Heizlast";
        MessageManager.ShowMessageBox(new I18n_String("Bericht erstellen", "Create a report"),
            new I18n_String("Welchen Bericht möchten Sie erstellen?", "Which report would you like to create?"),
            MessageBox.Type.CUSTOM, "Zusammenfassung", Heizlast).OnResultReceived += (result, button) =>
        {
            if (result == MessageBox.Result.CUSTOM)
                ShowOrSendEmail(button == Heizlast ? PDF_DocumentType.WENDRAXO_AusdruckErgebnisse : PDF_DocumentType.Quindara_Ergebnisse,
                    pShowEmail, !pShowEmail);
        };
    }

    public static void ShowOrSendEmail(PDF_DocumentType pDocumentType, bool pShowEmail, bool pShowPDF)
    {
        if (DataManager.Instance is not { Current_Projekt: { } projekt, Current_Haus: { } haus })
            return;
        if (haus.getGeschoss(1) is not { Raeume.Count: > 0 })
        {
            MessageManager.ShowToast("Legen Sie Räume im Erdgeschoss an um ein PDF erstellen zu können.", shortDuration: false);
            return;
        }

        Action<bool, bool, string, string, Ergebnisdaten>? create = pDocumentType switch
        {
            PDF_DocumentType.WENDRAXO_AusdruckErgebnisse => Instance.CreateHeizlastPDF,
            PDF_DocumentType.Quindara_Ergebnisse => Instance.CreateQuindaraPDF,
            _ => null,
        };
        create?.Invoke(pShowEmail, pShowPDF, "", "", Ergebnisdaten.Copy(projekt, haus, DataManager.Instance.UserAdresse));
    }
}
