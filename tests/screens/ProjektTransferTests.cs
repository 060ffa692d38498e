/*
 * Tests how an address is filled from the device's position or from a contact. The test class
 * itself stands in for the location service and the contact picker, and m_service plays the
 * geocoding host, found through an environment variable. A test sets Access, Position, Contacts or
 * Answered, presses the button on the screen, answers the dialog and checks what was stored.
 * Dispose puts the static services back.
 */
using System.Text;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Model;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

/// <summary>Addresses that come from the place of the device and from its contacts.</summary>
public sealed class ProjektTransferTests : IDisposable, ILocationService, IContactPicker
{
    private const string HostVariable = "PELVORA_GEOCODING_HOST";

    /// <summary>
    /// The address is gathered over several results, the first match winning: "Bamberg" comes
    /// before "Bamberg (Kreis)", while postal code and country come from the second result. A
    /// component without types and a result without components must be passed over.
    /// </summary>
    private const string Reply = """
        {"status":"OK","results":[
          {"address_components":[
            {"long_name":"18 a","types":["street_number"]},
            {"long_name":"Obere Königstraße","types":["route"]},
            {"long_name":"Gärtnerstadt","types":["political","sublocality","sublocality_level_1"]},
            {"long_name":"Bamberg","types":["locality","political"]},
            {"long_name":"Oberfranken","types":["administrative_area_level_2","political"]},
            {"long_name":"ohne Art"}]},
          {"address_components":[
            {"long_name":"Bamberg (Kreis)","types":["locality"]},
            {"long_name":"96052","types":["postal_code"]},
            {"long_name":"Deutschland","types":["country","political"]}]},
          {"formatted_address":"Bayern"}]}
        """;

    /// <summary>
    /// Field initialisers run before the constructor body, so these two still see the services that
    /// it replaces.
    /// </summary>
    private readonly ILocationService m_location = LocationService.Current;
    private readonly IContactPicker m_contacts = ContactPicker.Current;
    private readonly StandInCloud m_service = new() { Answer = _ => new CloudReply(200, Reply) };
    /// <summary>
    /// Built before the constructor swaps the services, so the tests count on the screen asking for
    /// the current ones at the click.
    /// </summary>
    private readonly ProjectWindow m_window = new();

    public ProjektTransferTests()
    {
        LocationService.Current = this;
        ContactPicker.Current = this;
        Environment.SetEnvironmentVariable(HostVariable, m_service.Address);
    }

    private LocationAccess Access { get; set; } = LocationAccess.Allowed;

    private Func<CancellationToken, Task<GeoPosition?>> Position { get; set; } = _ => Task.FromResult<GeoPosition?>(new(49.8988, 10.9027654321));

    private IReadOnlyList<Contact>? Contacts { get; set; }

    /// <summary>
    /// Already completed by default, so a pick returns at once and most contact tests need no
    /// waiting; a pending task holds the picker open.
    /// </summary>
    private Task Answered { get; set; } = Task.CompletedTask;

    public Task<LocationAccess> GetAccessAsync() => Task.FromResult(Access);

    public Task<GeoPosition?> FindAsync(double accuracy, CancellationToken cancel) => Position(cancel);

    public async Task<IReadOnlyList<Contact>?> PickAsync()
    {
        await Answered;
        return Contacts;
    }

    public void Dispose()
    {
        m_window.Dispose();
        m_service.Dispose();
        Environment.SetEnvironmentVariable(HostVariable, null);
        (LocationService.Current, ContactPicker.Current) = (m_location, m_contacts);
    }

    [AvaloniaFact]
    public async Task TheAddressOfThePlaceIsShownAndThenStored()
    {
        await Locate("Adresse übernehmen?");
        // The longitude 10.9027654321 is sent rounded to five places as 10.90277. Single also
        // demands one request so far, so this stands before the second Locate.
        Assert.Equal("GET /maps/api/geocode/json?latlng=49.8988,10.90277&sensor=true&language=de HTTP/1.1", m_service.Requests.Single().FirstLine);

        var before = Address(ProjectWindow.Stored.Projektadresse);
        // Cancelling must leave the address as it was; the same text later shows that the client's
        // address was filled without touching this one.
        PopUpManager.ActivePopUp!.CancelClicked();
        Assert.Equal(before, Address(ProjectWindow.Stored.Projektadresse));

        m_window.Window.Click(m_window.Window.Button("Bauherr"));
        await Locate("Adresse übernehmen?");
        m_window.Window.Click(m_window.Window.Button("OK"));
        Assert.Equal("Obere Königstraße|18 a|96052|Bamberg|Gärtnerstadt|Deutschland", Address(ProjectWindow.Stored.Bauherr));
        Assert.Equal(before, Address(ProjectWindow.Stored.Projektadresse));
    }

    [AvaloniaFact]
    public async Task WhateverGoesWrongIsToldAndLeavesNoIndicator()
    {
        Access = LocationAccess.Missing;
        await Locate("Kein Standortdienst");
        Access = LocationAccess.Disabled;
        await Locate("Standortdienst deaktiviert");
        Access = LocationAccess.Allowed;

        // A reply without results, a JSON root that is no object, a component without a name and a
        // refused request count as a failed analysis; a reply cut off halfway counts as a
        // connection error.
        foreach (var (answer, title) in new (CloudReply, string)[]
        {
            (new(200, """{"status":"ZERO_RESULTS","results":[]}"""), "Standortanalyse fehlgeschlagen"),
            (new(200, "[1]"), "Standortanalyse fehlgeschlagen"),
            (new(200, """{"results":[{"address_components":[{"types":["route"]}]}]}"""), "Standortanalyse fehlgeschlagen"),
            (new(403), "Standortanalyse fehlgeschlagen"),
            (new(200, Reply) { IsHalf = true }, "Verbindungsfehler"),
        })
        {
            m_service.Answer = _ => answer;
            await Locate(title);
        }

        // Without the variable no host is known, which has a message of its own. It is set again
        // for the steps that follow.
        Environment.SetEnvironmentVariable(HostVariable, null);
        await Locate("Es ist kein Adressdienst eingerichtet");
        Environment.SetEnvironmentVariable(HostVariable, m_service.Address);

        Position = _ => Task.FromResult<GeoPosition?>(null);
        await Locate("Standort konnte nicht ermittelt werden");
        Position = async cancel =>
        {
            // Never ends by itself; cancelling makes the delay throw, so the search can finish
            // only by being given up.
            await Task.Delay(Timeout.Infinite, cancel);
            return null;
        };
        // Done by hand instead of through Locate, because the loading screen has to be checked
        // while the search is still running.
        PopUpManager.ActivePopUp!.ForceDelete();
        m_window.Window.Click(m_window.Find<Button>("ButtonLocation"));
        Assert.True(LoadingScreen.IsActive);
        // 1001 steps, one more than 20 × 50, carry the test clock past the point where the search
        // is given up.
        TestClock.Steps(20 * 50 + 1);
        await CloudWindow.Until(() => CloudWindow.Title == "Standort konnte nicht ermittelt werden");
        Assert.False(LoadingScreen.IsActive);
        // None of the failures above may have written anything.
        Assert.Equal(m_window.Before, Storage.TestDatabase.Dump());
    }

    [AvaloniaFact]
    public void OnlyTheTickedValuesOfAContactAreTakenOver()
    {
        // The mail address is folded over two lines; the leading space marks the continuation and
        // is dropped, giving "s.brandt@praxis-brandt.example". "item1." and the type list must not
        // hinder the reading of the number.
        Contacts = VCard.Read(new MemoryStream(Encoding.UTF8.GetBytes("""
            BEGIN:VCARD
            VERSION:3.0
            N:Brandt;Susanne;;Dr.;
            TEL;TYPE=fax:0951 1
            item1.TEL;TYPE=cell,PREF:0171 5550199
            EMAIL:s.brandt@praxis
             -brandt.example
            NOTE:a:b
            END:VCARD
            """)));
        m_window.Window.Click(m_window.Find<Button>("ButtonContact"));
        // Unticks the phone number, so the stored 0951 5550142 must survive while name and mail
        // address are replaced.
        m_window.Window.Click(m_window.Window.Find<CheckBox>("chkTelefon"));
        m_window.Window.Click(m_window.Window.Button("OK"));

        var adresse = ProjectWindow.Stored.Projektadresse;
        Assert.Equal(("Dr.", "Susanne", "Brandt"), (adresse.Titel, adresse.Vorname, adresse.Nachname));
        Assert.Equal(("0951 5550142", "s.brandt@praxis-brandt.example"), (adresse.Telefon, adresse.Email));
        Assert.Equal("Brandt", m_window.Find<TextField>("Nachname").Text);
    }

    [AvaloniaFact]
    public void OfAWholeAddressBookOneContactIsChosen()
    {
        // With two contacts a list to choose from comes before the dialog. A contact with an
        // undivided name puts it into Nachname and empties title and first name, so that no part
        // of the old name remains.
        Contacts = [new("Zoe", "1", ""), new("Änne", "2", "")];
        m_window.Window.Click(m_window.Find<Button>("ButtonContact"));
        m_window.Window.Click(m_window.Window.Button("Änne"));
        m_window.Window.Click(m_window.Window.Button("OK"));
        var adresse = ProjectWindow.Stored.Projektadresse;
        Assert.Equal(("", "", "Änne", "2"), (adresse.Titel, adresse.Vorname, adresse.Nachname, adresse.Telefon));
    }

    [AvaloniaFact]
    public async Task AContactGoesIntoTheAddressForWhichItWasAskedFor()
    {
        // Keeps the picker open while the screen changes to the planner. The contact must still go
        // to the project address, which was on show when the button was pressed.
        var answer = new TaskCompletionSource();
        (Contacts, Answered) = ([new("Änne", "2", "")], answer.Task);
        m_window.Window.Click(m_window.Find<Button>("ButtonContact"));
        m_window.Window.Click(m_window.Window.Button("Planer"));
        answer.SetResult();
        await CloudWindow.Until(() => CloudWindow.Title is not null);
        m_window.Window.Click(m_window.Window.Button("OK"));
        Assert.Equal("Änne", ProjectWindow.Stored.Projektadresse.Nachname);
        Assert.NotEqual("Änne", ProjectWindow.Stored.Planer.Nachname);
    }

    private async Task Locate(string title)
    {
        // Removes the dialog of the former call; otherwise the wait below would end at once on its
        // title.
        PopUpManager.ActivePopUp?.ForceDelete();
        m_window.Window.Click(m_window.Find<Button>("ButtonLocation"));
        await CloudWindow.Until(() => CloudWindow.Title is not null);
        // The loading screen must be gone by the time the dialog is up.
        Assert.Equal((title, false), (CloudWindow.Title, LoadingScreen.IsActive));
    }

    /// <summary>
    /// Joins the parts that a position can fill, so that one comparison covers them all.
    /// </summary>
    private static string Address(Adresse adresse) =>
        string.Join('|', adresse.Strasse, adresse.Hausnr, adresse.Plz, adresse.Ort, adresse.Ortsteil, adresse.Land);
}
