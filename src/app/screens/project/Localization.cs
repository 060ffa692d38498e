/*
 * Turns the position of the device into an address in three steps: FindPosition asks the location
 * service, Request sends the coordinates to the geocoding service, and LocalizationData.Read takes
 * the address out of the reply. Each step can end the search with null after the user has been
 * told why. An address that was found is shown by Ask, and only OK raises OnAddressAccepted. The
 * whole runs as a task of the calling screen, whose cancel token reaches both waits.
 */
using System.Globalization;
using Pelvora.Cloud;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Finds the address of the place where the device is, and hands it over when the user agrees.</summary>
/// <param name="tasks">Those of the screen that asks.</param>
public sealed class Localization(TaskHost tasks)
{
    private const double DesiredAccuracy = 10;
    private const double SecondsToFind = 20;
    private const double SecondsToAnswer = 30;

    /// <summary>The user takes the address over.</summary>
    public event Action<LocalizationData>? OnAddressAccepted;

    /// <summary>Starts the search, or tells why there can be none.</summary>
    public void GetGeographicalCoordinates() => tasks.Start("finding the address of this place", async cancel =>
    {
        // Comes first, so that nobody is asked for access to the location when no service could
        // use it. Request also relies on this check.
        if (ServiceHost.Geocoding.Address is null)
        {
            ServiceHost.Geocoding.ShowMissing();
            return;
        }

        switch (await LocationService.Current.GetAccessAsync())
        {
            case LocationAccess.Missing:
                Tell(new("Kein Standortdienst", "No location service"),
                    new("Dieses Gerät bietet keinen Standortdienst. Bitte geben Sie die Adresse ein.", "This device has no location service. Please enter the address."));
                break;
            case LocationAccess.Disabled:
                Tell(new("Standortdienst deaktiviert"), new("Aktivieren Sie den Standortdienst auf ihrem Gerät um diese Funktion nutzen zu können"));
                break;
            // Every access value other than Missing and Disabled starts the search.
            default:
                if (await GetCoordinates(cancel) is { } address)
                    Ask(address);
                break;
        }
    });

    /// <summary>The short names of some federal states, as other programs write them.</summary>
    public static string MapState(string state) => state switch
    {
        "Berlin" => "BE",
        "NDS" => "NI",
        "NRW" => "NW",
        _ => state,
    };

    private static async Task<LocalizationData?> GetCoordinates(CancellationToken cancel)
    {
        // Stays up until the method returns, so it is gone before Ask opens its panel.
        using var loading = LoadingScreen.Show("Ermittle Standortdaten");
        if (await FindPosition(cancel) is not { } position)
            return null;
        // Only null counts as a failed connection. An empty reply, from a service that refused,
        // goes on to Read.
        if (await Request(position, cancel) is not { } reply)
        {
            Tell(new("Verbindungsfehler", "Connection error"), new("Keine aktive Internetverbindung!", "No active internet connection!"));
            return null;
        }

        var address = LocalizationData.Read(reply);
        if (address is null)
            Tell(new("Standortanalyse fehlgeschlagen", "Analysis failed"), new("Standort konnten nicht ermittelt werden!", "Couldn't determine location!"));
        return address;
    }

    /// <summary>
    /// Lets the search race against a delay of 20 seconds and gives null when the delay wins or
    /// nothing was found.
    /// </summary>
    private static async Task<GeoPosition?> FindPosition(CancellationToken cancel)
    {
        // Linked, so that both the screen's cancel and the CancelAsync below stop the search and
        // the delay.
        using var search = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        var finding = LocationService.Current.FindAsync(DesiredAccuracy, search.Token);
        var isInTime = await Task.WhenAny(finding, Limit(search.Token)) == finding;
        var position = isInTime ? await finding : null;
        // Stops whichever is still running: the delay after a find, the search after a timeout.
        await search.CancelAsync();
        if (position is null)
        {
            // Null has two causes, and isInTime tells them apart for the message.
            Tell(new("Standort konnte nicht ermittelt werden", "Couldn't determine location!"),
                isInTime ? new("Standortermittlung fehlgeschlagen", "Localisation failed") : new("Zeitüberschreitung", "Timeout error"));
        }

        return position;

        static async Task Limit(CancellationToken found) => await FrameClock.Main.Delay(SecondsToFind, found);
    }

    /// <summary>The service's reply, empty when it refuses; none when it cannot be reached.</summary>
    private static async Task<string?> Request(GeoPosition position, CancellationToken cancel)
    {
        // The invariant culture keeps the decimal point; a German decimal comma would mix with the
        // comma between the two coordinates. G7 leaves seven digits, so 52.520008 is sent as
        // 52.52001.
        var query = string.Create(CultureInfo.InvariantCulture,
            $"/maps/api/geocode/json?latlng={(float)position.Latitude:G7},{(float)position.Longitude:G7}&sensor=true&language=de");
        // The 30 seconds start here, apart from the 20 for finding the position, and the screen's
        // cancel still ends the request early.
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        limit.CancelAfter(TimeSpan.FromSeconds(SecondsToAnswer));
        try
        {
            return await ServiceHost.Geocoding.Client.GetStringAsync(new Uri(ServiceHost.Geocoding.Address!, query), limit.Token);
        }
        catch (HttpRequestException ex) when (ex.StatusCode is not null)
        {
            // A status code means that the service was reached and answered with an error.
            return "";
        }
        catch (Exception ex) when (ex is HttpRequestException or IOException or OperationCanceledException)
        {
            // No answer at all: no connection, a broken one, the time limit or a cancel.
            return null;
        }
    }

    /// <summary>
    /// Cancel raises nothing. On OK the handler passes on the very address that was shown.
    /// </summary>
    private void Ask(LocalizationData address)
    {
        var panel = new AddressTransfer();
        panel.SetAddress(address);
        PopUpManager.ShowCustomPanel(panel, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel, PopUpManager.ButtonPosition.Bottom,
            new I18n_String("Adresse übernehmen?", "Transfer address?")).OnOkButtonClicked += () => OnAddressAccepted?.Invoke(address);
        MainManager.Instance.Vibrate();
    }

    private static void Tell(I18n_String title, I18n_String text) => MessageManager.ShowMessageBox(title, text, MessageBox.Type.OK);
}
