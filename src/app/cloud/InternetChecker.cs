using System.Net.NetworkInformation;
using System.Net.Sockets;
using Pelvora.Core;

namespace Pelvora.Cloud;

public enum NetworkKind
{
    None = 0,

    /// <summary>The mobile data network, used only when the user allows it.</summary>
    Carrier = 1,

    /// <summary>Cable or wireless.</summary>
    Local = 2,
}

/// <summary>Finds out, right before a transfer, whether the cloud service can be reached in a way that the user allows.</summary>
public sealed class InternetChecker
{
    private static readonly TimeSpan s_waitingTime = TimeSpan.FromSeconds(2);

    private Task? m_running;

    public static InternetChecker Instance { get; } = new();

    /// <summary>What the device is connected by. A desktop knows no mobile data; other platforms set their own.</summary>
    public Func<NetworkKind> Network { get; set; } = () => NetworkInterface.GetIsNetworkAvailable() ? NetworkKind.Local : NetworkKind.None;

    public bool CheckFinished { get; private set; }

    public bool InternetAvailable { get; private set; }

    /// <summary>There is only mobile data, which the user does not allow.</summary>
    public bool DataNetworkBlocked { get; private set; }

    /// <summary>Ends with the three results set. Who asks while a check runs shares it.</summary>
    public Task CheckInternetAvailability()
    {
        if (m_running is not { IsCompleted: false })
            m_running = CheckAsync();
        return m_running;
    }

    private async Task CheckAsync()
    {
        CheckFinished = false;
        DataNetworkBlocked = false;
        InternetAvailable = ServiceHost.Cloud.Address is { } host && IsAllowed(host) && await AnswersAsync(host);
        CheckFinished = true;
    }

    private bool IsAllowed(Uri host)
    {
        if (host.IsLoopback)
            return true;

        var network = Network();
        DataNetworkBlocked = network == NetworkKind.Carrier && !SettingsManager.Instance.AllowMobileData;
        return network != NetworkKind.None && !DataNetworkBlocked;
    }

    private static async Task<bool> AnswersAsync(Uri host)
    {
        // Behind a proxy only the proxy can be reached directly.
        var next = host.IsLoopback ? host : HttpClient.DefaultProxy.GetProxy(host) ?? host;
        using var limit = new CancellationTokenSource(s_waitingTime, CloudService.Time);
        using var connection = new TcpClient();
        try
        {
            await connection.ConnectAsync(next.IdnHost, next.Port, limit.Token);
            return true;
        }
        catch (Exception ex) when (ex is SocketException or OperationCanceledException)
        {
            return false;
        }
    }
}
