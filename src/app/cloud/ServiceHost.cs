using Pelvora.Core;

namespace Pelvora.Cloud;

/// <summary>
/// An outside service and where it is: an environment variable goes before the setting, and both hold scheme, host and
/// port. Plain http is accepted for this machine's own addresses only, since logins and addresses travel.
/// </summary>
public sealed class ServiceHost
{
    private const int LongestReply = 4 * 1024 * 1024;

    private static readonly HttpClient s_network = CreateClient(useProxy: true);
    private static readonly HttpClient s_thisMachine = CreateClient(useProxy: false);

    private readonly string m_variable;
    private readonly string m_key;
    private readonly Func<string> m_setting;
    private readonly I18n_String m_missing;

    private ServiceHost(string variable, string key, Func<string> setting, I18n_String missing) =>
        (m_variable, m_key, m_setting, m_missing) = (variable, key, setting, missing);

    public static ServiceHost Cloud { get; } = new(
        "PELVORA_CLOUD_HOST", "Cloud_Host", () => SettingsManager.Instance.CloudHost,
        new I18n_String("Es ist kein Cloud-Dienst eingerichtet", "No cloud service is set up"));

    public static ServiceHost Geocoding { get; } = new(
        "PELVORA_GEOCODING_HOST", "Geocoding_Host", () => SettingsManager.Instance.GeocodingHost,
        new I18n_String("Es ist kein Adressdienst eingerichtet", "No address service is set up"));

    /// <summary>None while nothing usable is set; <see cref="ShowMissing"/> then tells the user.</summary>
    public Uri? Address => Parse(Environment.GetEnvironmentVariable(m_variable) is { Length: > 0 } first ? first : m_setting());

    /// <summary>
    /// Sends requests to this host. It has no time limit of its own and follows no redirection, which could lead a login astray.
    /// </summary>
    public HttpClient Client => Address is { IsLoopback: true } ? s_thisMachine : s_network;

    public void ShowMissing() => MissingSetting.Show(m_missing, m_key, "https://cloud.example.org");

    internal static Uri? Parse(string text)
    {
        text = text.Trim();
        if (text.Length > 0 && !text.Contains("://", StringComparison.Ordinal))
            text = "https://" + text;
        return Uri.TryCreate(text, UriKind.Absolute, out var address)
            && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback))
            ? address
            : null;
    }

    private static HttpClient CreateClient(bool useProxy) => new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseProxy = useProxy,
        // Requests are rare: a kept connection would mostly be one that the other side has closed.
        PooledConnectionLifetime = TimeSpan.Zero,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = LongestReply,
    };
}
