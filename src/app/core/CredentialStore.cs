using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Pelvora.Core;

/// <summary>The system's keyring. It holds the cloud credential; nothing of it is ever in our own files.</summary>
public interface ICredentialStore
{
    Task<string?> ReadAsync(string key);

    /// <summary>False when the system keeps no secrets: the value then lives until the program ends.</summary>
    Task<bool> WriteAsync(string key, string value);
}

public static class CredentialStore
{
    public static ICredentialStore Current { get; set; } =
        OperatingSystem.IsWindows() ? new WindowsCredentials()
        : OperatingSystem.IsMacOS() ? new MacKeychain()
        : new SecretServiceTool();
}

/// <summary>Linux: the desktop's secret service, through its own command. Secrets travel by pipe, never as arguments.</summary>
internal sealed class SecretServiceTool : ICredentialStore
{
    public async Task<string?> ReadAsync(string key)
    {
        var (exitCode, output) = await KeyringCommand.ReadAsync("secret-tool", ["lookup", "application", "Pelvora", "key", key]);
        return exitCode == 0 ? output : null;
    }

    public async Task<bool> WriteAsync(string key, string value)
    {
        string[] arguments = value.Length == 0
            ? ["clear", "application", "Pelvora", "key", key]
            : ["store", "--label=Pelvora", "application", "Pelvora", "key", key];
        return (await KeyringCommand.RunAsync("secret-tool", arguments, value)).ExitCode == 0;
    }
}

/// <summary>macOS: the login keychain, through the system's command in its interactive form.</summary>
internal sealed class MacKeychain : ICredentialStore
{
    public async Task<string?> ReadAsync(string key)
    {
        var (exitCode, output) = await KeyringCommand.ReadAsync("security", ["find-generic-password", "-s", "Pelvora", "-a", key, "-w"]);
        return exitCode == 0 ? FromBase64(output.Trim()) : null;
    }

    public async Task<bool> WriteAsync(string key, string value)
    {
        // Base64 needs no quoting in the command's own little language.
        var secret = Convert.ToBase64String(Encoding.UTF8.GetBytes(value));
        var command = $"add-generic-password -U -s Pelvora -a {key} -w \"{secret}\"\n";
        return (await KeyringCommand.RunAsync("security", ["-i"], command)).ExitCode == 0;
    }

    private static string? FromBase64(string text)
    {
        var bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text, bytes, out var length) ? Encoding.UTF8.GetString(bytes, 0, length) : null;
    }
}

internal static class KeyringCommand
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(30);

    // A locked keyring is opened when the user gets to it.
    private static readonly TimeSpan LongestRead = TimeSpan.FromMinutes(5);

    public static Task<(int ExitCode, string Output)> ReadAsync(string command, string[] arguments) =>
        RunAsync(command, arguments, "", LongestRead);

    public static async Task<(int ExitCode, string Output)> RunAsync(
        string command, string[] arguments, string input, TimeSpan? longestWait = null)
    {
        using var process = new Process
        {
            StartInfo = new ProcessStartInfo(command, arguments)
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            },
        };
        try
        {
            process.Start();
            using var limit = new CancellationTokenSource(longestWait ?? LongestWait);
            await process.StandardInput.WriteAsync(input.AsMemory(), limit.Token);
            process.StandardInput.Close();
            var output = await process.StandardOutput.ReadToEndAsync(limit.Token);
            await process.WaitForExitAsync(limit.Token);
            return (process.ExitCode, output);
        }
        catch (Exception ex) when (ex is Win32Exception or IOException)
        {
            return (-1, ""); // This system has no such command.
        }
        catch (OperationCanceledException)
        {
            process.Kill();
            return (-1, "");
        }
    }
}
