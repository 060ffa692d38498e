using System.Text;

namespace Pelvora.Ui;

/// <summary>A message that a mail program opens to be completed and sent: a link cannot carry a file.</summary>
internal static class MailDraft
{
    private const string Boundary = "=_Pelvora_attachment";

    public static string Create(string recipient, string subject, string name, byte[] pdf) => string.Join("\r\n",
        "X-Unsent: 1",
        "To: " + OneLine(recipient),
        "Subject: " + Encode(subject),
        "MIME-Version: 1.0",
        $"Content-Type: multipart/mixed; boundary=\"{Boundary}\"",
        "",
        "--" + Boundary,
        "Content-Type: text/plain; charset=utf-8",
        "",
        "",
        "--" + Boundary,
        "Content-Type: application/pdf",
        "Content-Transfer-Encoding: base64",
        $"Content-Disposition: attachment; filename=\"{name}\"",
        "",
        Convert.ToBase64String(pdf, Base64FormattingOptions.InsertLineBreaks),
        $"--{Boundary}--",
        "");

    // A line break would begin another header.
    private static string OneLine(string text) => text.ReplaceLineEndings(" ");

    private static string Encode(string text) =>
        Ascii.IsValid(text) ? OneLine(text) : $"=?utf-8?B?{Convert.ToBase64String(Encoding.UTF8.GetBytes(text))}?=";
}
