using System.ComponentModel;
using System.Diagnostics;

namespace Pelvora.Ui;

/// <summary>The programs that the user has chosen in the system. It is asked directly: Avalonia's launcher does not notice when nothing
/// opens a file or link.</summary>
public sealed class DocumentPrograms : IDocumentPrograms
{
    // Where the system's services do not answer, the search for a program takes that long before it fails. One that still runs then has
    // opened its window.
    private const int PatienceMs = 30_000;

    public Task<bool> OpenPDF(string file) => Open(file);

    public async Task<bool> ComposeMail(string recipient, string subject, string attachment)
    {
        if (OperatingSystem.IsLinux())
        {
            return await ComposeInThunderbird(recipient, subject, attachment)
                || await Run(new ProcessStartInfo("xdg-email", XdgEmailOptions(recipient, subject, attachment)));
        }

        var draft = Path.ChangeExtension(attachment, ".eml");
        try
        {
            await Task.Run(() => File.WriteAllText(draft, MailDraft.Create(recipient, subject, Path.GetFileName(attachment), File.ReadAllBytes(attachment))));
        }
        catch (IOException)
        {
            return false; // no space
        }

        return await Open(draft);
    }

    internal static IReadOnlyList<string> XdgEmailOptions(string recipient, string subject, string attachment)
    {
        // It refuses an option with an empty value.
        string[] about = subject.Length > 0 ? ["--subject", subject] : [];
        string[] to = recipient.Length > 0 ? [recipient] : [];
        return ["--utf8", .. about, "--attach", attachment, .. to];
    }

    internal static Task<bool> Open(string fileOrLink) => Run(OperatingSystem.IsWindows()
        ? new ProcessStartInfo(fileOrLink) { UseShellExecute = true }
        : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [fileOrLink]));

    /// <summary>On KDE xdg-email makes a link of it all, and Thunderbird takes no file from a link.</summary>
    private static async Task<bool> ComposeInThunderbird(string recipient, string subject, string attachment) =>
        Environment.GetEnvironmentVariable("KDE_FULL_SESSION") is not null
        && await Run(new ProcessStartInfo("sh", ["-c", "xdg-mime query default x-scheme-handler/mailto | grep -qi thunderbird"]))
        && await Run(new ProcessStartInfo("thunderbird", ["-compose",
            $"to={Uri.EscapeDataString(recipient)},subject={Uri.EscapeDataString(subject)},attachment={Uri.EscapeDataString(attachment)}"]));

    private static async Task<bool> Run(ProcessStartInfo program)
    {
        try
        {
            using var process = Process.Start(program);
            if (process is null || program.UseShellExecute)
                return true; // found by the system, and perhaps running before

            var end = process.WaitForExitAsync();
            return await Task.WhenAny(end, Task.Delay(PatienceMs)) != end || process.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            return false; // not installed, or nothing opens such files
        }
    }
}
