namespace Pelvora.Core;

// Where the outside services are and how support is reached.
// Whoever hands the program out enters them in the settings file; each is empty until then, and what needs it says so.
public sealed partial class SettingsManager
{
    /// <summary>Scheme, host and port of the cloud service.</summary>
    public string CloudHost { get; private set; } = "";

    /// <summary>Scheme, host and port of the service that finds the address of a position.</summary>
    public string GeocodingHost { get; private set; } = "";

    /// <summary>The e-mail address of support.</summary>
    public string SupportAddress { get; private set; } = "";

    /// <summary>The support's telephone number, as it is shown.</summary>
    public string Hotline { get; private set; } = "";

    /// <summary>The web page with the user documentation of the Nimbrolink.</summary>
    public string CloudGuide { get; private set; } = "";

    /// <summary>The web page on which heat loads are worked out.</summary>
    public string HeatLoadPage { get; private set; } = "";

    private void ReadServices()
    {
        CloudHost = Read("Cloud_Host");
        GeocodingHost = Read("Geocoding_Host");
        SupportAddress = Read("Support_Email");
        Hotline = Read("Support_Hotline");
        CloudGuide = Read("Nimbrolink_Anleitung");
        HeatLoadPage = Read("Heizlast_Seite");
    }
}
