using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Reports;
using Pelvora.Ui;
using static Pelvora.Reports.PdfManager;

namespace Pelvora.Screens;

// The reports of the drawn house.
public sealed partial class RaumController
{
    // Called by their German titles in both languages: so are the reports.
    private const string Zusammenfassung = "Zusammenfassung";
    private const string Heizlast = "Heizlast";

    /// <summary>Asks which report it shall be, and before that for the sender, if nobody has entered him yet.</summary>
    /// <param name="pShowEmail">It goes into a new e-mail in place of the viewer.</param>
    internal static void AskForBericht(bool pShowEmail)
    {
        if (FindHausMitRaeumen() is not { } haus)
            return;

        void Choose() => ChooseBericht(haus, bericht => ShowOrSendEmail(bericht, pShowEmail, !pShowEmail));
        if (DataManager.Instance.UserAdresse is not { IsEmpty: true })
        {
            Choose();
            return;
        }

        MessageManager.ShowMessageBox(new I18n_String("Absender fehlt", "The sender is missing"), new I18n_String(
            "Der Bericht nennt noch keinen Absender. Möchten Sie Ihre Kontaktdaten jetzt eingeben?",
            "The report does not name a sender yet. Would you like to enter your contact details now?"),
            MessageBox.Type.YES_NO).OnResultReceived += (result, _) =>
        {
            if (result == MessageBox.Result.YES)
                AdressViewController.ShowPopUp(Choose);
            else if (result == MessageBox.Result.NO)
                Choose();
        };
    }

    public static void ShowOrSendEmail(PDF_DocumentType pDocumentType, bool pShowEmail, bool pShowPDF)
    {
        if (FindHausMitRaeumen() is not { } haus || DataManager.Instance.Current_Projekt is not { } projekt)
            return;

        GUIController.RefreshZusammenfassung(projekt);
        var daten = Ergebnisdaten.Copy(projekt, haus, DataManager.Instance.UserAdresse);
        GUIController.LeaveOutGebaeude(projekt, daten.Notizen);
        (string Title, Action<bool, bool, string, string, Ergebnisdaten> Create)? bericht = pDocumentType switch
        {
            PDF_DocumentType.WENDRAXO_AusdruckErgebnisse => (Heizlast, Instance.CreateHeizlastPDF),
            PDF_DocumentType.Quindara_Ergebnisse => (Zusammenfassung, Instance.CreateQuindaraPDF),
            _ => null,
        };
        bericht?.Create(pShowEmail, pShowPDF, "", $"{bericht.Value.Title}: {projekt.Bezeichnung}", daten);
    }

    /// <summary>The open house, if a report has something to tell of it. Otherwise the user learns what is missing.</summary>
    private static Haus? FindHausMitRaeumen()
    {
        if (DataManager.Instance.Current_Haus is not { } haus || haus.getGeschoss(1) is { Raeume.Count: > 0 })
            return DataManager.Instance.Current_Haus;

        MessageManager.ShowToast("Legen Sie Räume im Erdgeschoss an um ein PDF erstellen zu können.", shortDuration: false);
        return null;
    }

    private static void ChooseBericht(Haus haus, Action<PDF_DocumentType> create) =>
        Ask(new I18n_String("Bericht erstellen", "Create a report"),
            new I18n_String("Welchen Bericht möchten Sie erstellen?", "Which report would you like to create?"), Heizlast, bericht =>
            {
                // Another program may have entered some.
                if (bericht == PDF_DocumentType.Quindara_Ergebnisse || haus.AlleRaeume.Values.Any(raum => raum.RaumHeizlast is not null))
                    create(bericht);
                else
                    Ask(new I18n_String("Keine Heizlast bekannt", "No heat load known"), new I18n_String(
                        "Zu keinem Raum ist eine Heizlast bekannt: Im Bericht stünden dort nur Striche. Möchten Sie stattdessen die Zusammenfassung?",
                        "No heat load is known of any room: the report would show nothing but dashes. Would you like the summary instead?"),
                        new I18n_String("Trotzdem Heizlast", "Heizlast anyway").Current, create);
            });

    /// <summary>Lets the user choose between the summary and the heat-load report.</summary>
    private static void Ask(I18n_String title, I18n_String question, string heizlast, Action<PDF_DocumentType> create) =>
        MessageManager.ShowMessageBox(
            title, question, MessageBox.Type.CUSTOM, Zusammenfassung, heizlast, hasCancelButton: true).OnResultReceived += (result, button) =>
        {
            if (result == MessageBox.Result.CUSTOM)
                create(button == heizlast ? PDF_DocumentType.WENDRAXO_AusdruckErgebnisse : PDF_DocumentType.Quindara_Ergebnisse);
        };
}
