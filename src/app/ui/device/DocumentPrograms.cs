using System.ComponentModel;
using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.Platform.Storage;

namespace Pelvora.Ui;

/// <summary>The programs that the user has chosen in the system.</summary>
public sealed class DocumentPrograms : IDocumentPrograms
{
    // A program that still runs then has opened its window.
    private const int PatienceMs = 5000;

    /// <summary>Linux is asked directly: Avalonia's launcher does not notice there that nothing opens the file.</summary>
    public Task<bool> OpenPDF(string file) => OperatingSystem.IsLinux() ? Run("xdg-open", file) : Launch(file);

    public Task<bool> ComposeMail(string recipient, string subject, string attachment)
    {
        if (OperatingSystem.IsLinux())
            return Run("xdg-email", ["--subject", subject, "--attach", attachment, .. recipient.Length > 0 ? [recipient] : Array.Empty<string>()]);

        var draft = Path.ChangeExtension(attachment, ".eml");
        File.WriteAllText(draft, MailDraft.Create(recipient, subject, Path.GetFileName(attachment), File.ReadAllBytes(attachment)));
        return Launch(draft);
    }

    private static Task<bool> Launch(string file) =>
        TopLevel.GetTopLevel(TopLayer.Current)?.Launcher.LaunchFileInfoAsync(new FileInfo(file)) ?? Task.FromResult(false);

    private static async Task<bool> Run(string program, params IEnumerable<string> arguments)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments));
            if (process is null)
                return false;

            var end = process.WaitForExitAsync();
            return await Task.WhenAny(end, Task.Delay(PatienceMs)) != end || process.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            return false; // not installed
        }
    }
}
