using System.Diagnostics;
using System.Globalization;
using System.Net.Http.Headers;

namespace Kvaro.Verbrauch.Berechnung;

// Asks the climate service how the measured period compares with a usual year.
public partial class CVorgang
{
    /// <summary>Percent, taken where the service gives none.</summary>
    private const int Ersatzfaktor = 82;

    private static readonly HttpClient s_client = new() { Timeout = TimeSpan.FromSeconds(5), MaxResponseContentBufferSize = 4096 };

    /// <summary>Path of an empty file that exists while the climate service fails, for whoever watches over it; null for none.</summary>
    public string? Ausfallmarke { get; set; }

    /// <summary>The factor in percent, or null when no service is set or its reply is of no use.</summary>
    private async Task<int?> KlimazeitfaktorWWW(string ort, DateTime von, DateTime bis, CancellationToken cancellation)
    {
        var host = Data.Config.Values.GetValueOrDefault("Klimadaten_Hostname") as string;
        if (string.IsNullOrWhiteSpace(host) || string.IsNullOrWhiteSpace(ort))
            return null;

        int? faktor = null;
        try
        {
            var port = (int)Data.Config.Values.GetValueOrDefault("Klimadaten_Port", 82);
            var frage = string.Create(
                CultureInfo.InvariantCulture, $"?Ort={Uri.EscapeDataString(ort)}&Von={von:yyyyMMdd}&Bis={bis:yyyyMMdd}");
            var adresse = new UriBuilder(Uri.UriSchemeHttp, host, port, "/Klimazeitfaktor", frage);
            using var request = new HttpRequestMessage(HttpMethod.Get, adresse.Uri) { Content = new ByteArrayContent([]) };
            request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/x-www-form-urlencoded");
            using var response = await s_client.SendAsync(request, cancellation).ConfigureAwait(false);
            var text = await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync(cancellation).ConfigureAwait(false);
            if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var prozent) && prozent > 0)
                faktor = prozent;
        }
        catch (Exception ex) when (ex is HttpRequestException or UriFormatException or ArgumentException
            || (ex is OperationCanceledException && !cancellation.IsCancellationRequested))
        {
            Trace.TraceWarning($"The climate service gave no factor: {ex.Message}");
        }

        MerkeAusfall(faktor is null);
        return faktor;
    }

    private void MerkeAusfall(bool ausgefallen)
    {
        if (Ausfallmarke is null)
            return;

        try
        {
            if (ausgefallen)
                File.Create(Ausfallmarke).Dispose();
            else
                File.Delete(Ausfallmarke);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Trace.TraceWarning($"The mark of the climate service's failure could not be changed: {ex.Message}");
        }
    }
}
