using Avalonia.Controls;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Cloud;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Cloud;

/// <summary>A window with settings, projects, a keyring and a cloud service of its own.</summary>
internal sealed class CloudWindow : IDisposable, ICredentialStore
{
    private const string HostVariable = "PELVORA_CLOUD_HOST";

    private readonly ICredentialStore m_keyring = CredentialStore.Current;
    private readonly TestDatabase m_database = new(TestDatabase.OpenPackaged);

    public CloudWindow(Control? content = null)
    {
        CredentialStore.Current = this;
        CloudService.Time = Time;
        Restart();
        SettingsManager.Instance.Preferences.Set("DeviceIdentifier", "DEV1");
        UseHost(Service.Address);
        DataManager.Instance.Projekte = DbManager.Instance.LoadProjects();
        Window = new TestWindow(content ?? new Panel());
    }

    public StandInCloud Service { get; } = new();

    /// <summary>The limits of a connection run out when the test says so, however slow the machine is.</summary>
    public StoppedTime Time { get; } = new();

    public TestWindow Window { get; }

    /// <summary>Holds the settings and the database.</summary>
    public string Folder => m_database.Folder;

    /// <summary>The title of the message on top.</summary>
    public static string? Title => PopUpManager.ActivePopUp?.Overlay?.GetVisualDescendants().OfType<TextBlock>()
        .FirstOrDefault(text => text.Name == "TitleText")?.Text;

    public static void UseHost(string? address) => Environment.SetEnvironmentVariable(HostVariable, address);

    public static async Task Until(Func<bool> condition)
    {
        var limit = DateTime.UtcNow + TestWindow.Patience;
        while (!condition())
        {
            Assert.True(DateTime.UtcNow < limit, "It did not happen. On top: " + Title);
            await Task.Delay(5);
            Dispatcher.UIThread.RunJobs();
        }
    }

    /// <summary>Whoever waits for the service now waits in vain.</summary>
    public Task RunOutUntil(Func<bool> condition) => Until(() =>
    {
        Time.End();
        return condition();
    });

    /// <summary>The settings are read from their file again.</summary>
    public void Restart()
    {
        SettingsManager.Reset();
        SettingsManager.Instance.Preferences = new Preferences(Path.Combine(Folder, "settings.json"));
        SettingsManager.Instance.InitManager();
    }

    public Task<string?> ReadAsync(string key) => Task.FromResult<string?>(null);

    public Task<bool> WriteAsync(string key, string value) => Task.FromResult(true);

    public void Dispose()
    {
        Service.Dispose();
        EndUpload();
        Window.Dispose();
        UseHost(null);
        CredentialStore.Current = m_keyring;
        CloudService.Time = TimeProvider.System;
        DataManager.Instance.Projekte = [];
        m_database.Dispose();
    }

    /// <summary>The next test has another thread for its window: what still waits for this one would never end.</summary>
    private static void EndUpload()
    {
        var limit = DateTime.UtcNow + TestWindow.Patience;
        while (DBUpload.ActiveUpload && DateTime.UtcNow < limit)
        {
            Thread.Sleep(1);
            Dispatcher.UIThread.RunJobs();
        }
    }
}
