using static Pelvora.Ui.KVARONativeLocalNotification;

namespace Pelvora.Ui;

/// <summary>Tells the user something outside the program's window.</summary>
public interface ILocalNotifications
{
    /// <summary>False where nothing would show a notification.</summary>
    Task<bool> IsAvailableAsync();

    /// <summary>Shows a notification in place of the earlier one with the same number.</summary>
    Task ShowAsync(int id, LocalNotification notification, NotificationChannel? channel);

    /// <summary>Takes away all that are on show.</summary>
    Task ClearAsync();
}

/// <summary>A device leaves out what it lacks: desktops have neither lights nor vibration.</summary>
/// <param name="Channel">The <see cref="NotificationChannel.Identifier"/> of its channel.</param>
public sealed record LocalNotification(string Title, string Message, string Channel = "")
{
    /// <summary>As <see cref="ToInt"/> gives it.</summary>
    public int Colour { get; init; }

    public bool Sound { get; init; } = true;

    /// <summary>The name of a sound of the system; none for its usual one.</summary>
    public string SoundName { get; init; } = "";

    public bool Vibrate { get; init; } = true;

    public bool Lights { get; init; } = true;

    /// <summary>A picture file, or the name of an icon of the system.</summary>
    public string BigIcon { get; init; } = "";

    /// <summary>Its buttons.</summary>
    public IReadOnlyList<KVARONativeLocalNotification.Action> Actions { get; init; } = [];
}

/// <summary>What notifications of one kind have in common.</summary>
public sealed record NotificationChannel(string Identifier, string Name, string Description, Importance Importance)
{
    public int LightColour { get; init; }

    public bool EnableLights { get; init; }

    public string SoundName { get; init; } = "";

    public bool Vibrate { get; init; }

    /// <summary>Milliseconds of rest and vibration in turn.</summary>
    public IReadOnlyList<long> VibrationPattern { get; init; } = [];
}

internal sealed class NoLocalNotifications : ILocalNotifications
{
    public Task<bool> IsAvailableAsync() => Task.FromResult(false);

    public Task ShowAsync(int id, LocalNotification notification, NotificationChannel? channel) => Task.CompletedTask;

    public Task ClearAsync() => Task.CompletedTask;
}
