/*
 * Offers a button for each kind of message: question boxes, pop-ups, a loading screen, a toast and
 * lines in the status bar. Most actions call static managers, while the status bar is created here
 * and captured by the click handlers. The yes/no question ties the two together by writing its
 * answer to the status bar. Everything sits in one stage panel, which also becomes the parent of
 * the status bar.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

internal sealed class StatusPage : IGalleryPage
{
    public string Title => "Meldungen";

    public Control Create()
    {
        var statusbar = new Statusbar();
        var stage = new Panel();
        // Mind the order of texts: the calls to MessageManager.ShowMessageBox give the heading
        // first and then the message, those to PopUpManager.ShowMessageBox the message first and
        // then the heading.
        var buttons = new WrapPanel
        {
            ItemSpacing = 12,
            LineSpacing = 12,
            Margin = new Avalonia.Thickness(24),
            Children =
            {
                Button("Frage", () => MessageManager.ShowMessageBox("1 Projekt löschen?", "Wollen Sie wirklich 1 Projekt löschen?", MessageBox.Type.YES_NO)
                    .OnResultReceived += (result, text) => statusbar.Log(result + " " + text, EnumClasses.StatusType.Info)),
                Button("Eigene Texte", () => MessageManager.ShowMessageBox(
                    "Foto", "Woher soll das Foto kommen?", MessageBox.Type.CUSTOM, "Mit Kamera aufnehmen", "Aus Album auswählen")),
                Button("Langer Text", () => PopUpManager.ShowMessageBox(
                    string.Join(" ", Enumerable.Repeat("Die Datei ließ sich nicht lesen, weil ein anderes Programm sie geöffnet hat.", 30)),
                    "Ein Titel, der auf schmalen Fenstern nicht in eine Zeile passt",
                    PopUpManager.PopUpStyle.OK,
                    PopUpManager.MessageType.Warning)),
                Button("Fehler", () => PopUpManager.ShowMessageBox(
                    "Das hat nicht geklappt.", "Fehler", PopUpManager.PopUpStyle.OK_Cancel, PopUpManager.MessageType.Error)),
                Button("Erfolg", () => PopUpManager.ShowMessageBox(
                    "Ihre Projekte stehen bereit.", "Cloud-Import erfolgreich", PopUpManager.PopUpStyle.OK, PopUpManager.MessageType.Success)),
                Button("Ladeanzeige", () =>
                {
                    // The screen is shown at the click, before the job starts. The job itself does
                    // nothing but wait on the frame clock; closing the screen is left to Start,
                    // which receives Dispose as its last argument.
                    var loading = LoadingScreen.Show("Lade Projektdaten");
                    GlobalMonobehaviour.Instance.Start(
                        "gallery", async cancel => await Engine.FrameClock.Main.Delay(4, cancel), loading.Dispose);
                }),
                Button("Kurzmeldung", () => MessageManager.ShowToast("Login erfolgreich", true)),
                Button("Hinweis", () => statusbar.Log("Etage wurde hinzugefügt", EnumClasses.StatusType.Info)),
                Button("Warnung", () => statusbar.Log("Werte kleiner als 0 sind nicht erlaubt!", EnumClasses.StatusType.Warning)),
                Button("Fehlerzeile", () => statusbar.Log("Fehler beim Löschen eines Projektes", EnumClasses.StatusType.Error)),
                Button("Statuszeile weg", () => statusbar.Hide(true)),
                Button("Statuszeile da", () => statusbar.Hide(false)),
            },
        };
        stage.Children.Add(new ScrollViewer { Content = buttons });
        // Comes after the scrolling buttons were added, since a Panel draws later children above
        // earlier ones.
        statusbar.SetParent(stage);
        return stage;
    }

    /// <summary>
    /// Shares its name with the control class: a plain call means this method, while "new Button"
    /// means the class.
    /// </summary>
    private static Button Button(string text, Action click)
    {
        var button = new Button { Content = text, Classes = { "second" } };
        button.Click += (_, _) => click();
        return button;
    }
}
