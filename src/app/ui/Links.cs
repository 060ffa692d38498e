using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Hands links ("mailto:", "tel:", web pages) to the device's mail program, dialler or browser.</summary>
public static class Links
{
    /// <summary>False when the device has nothing that opens the link. Tests and other platforms set their own.</summary>
    public static Func<Uri, Task<bool>> Opener { get; set; } = link => DocumentPrograms.Open(link.AbsoluteUri);

    public static void Open(Uri link) => GlobalMonobehaviour.Instance.Start("opening a link", async _ =>
    {
        if (await Opener(link))
            return;

        if (link.Scheme == Uri.UriSchemeMailto)
        {
            MessageManager.ShowMessageBox(new I18n_String("Kein E-Mail-Programm", "No e-mail program"),
                new I18n_String("Es ließ sich keine E-Mail beginnen.", "No e-mail could be begun."), MessageBox.Type.OK);
        }
        else
        {
            var text = new I18n_String("Es ist kein Programm dafür eingerichtet.", "No program is set up for this.");
            MessageManager.ShowToast(text.Current, false);
        }
    });
}
