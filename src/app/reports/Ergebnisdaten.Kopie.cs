/*
 * Turns the open project into plain records from which a report can be drawn on another thread
 * while the user goes on editing. Copy picks the storeys that count, then hands the parts to
 * overloads that build new records value by value. Pictures are the exception: a copied photo
 * holds only a function, and its bytes are fetched on the window's thread when the drawing asks
 * for them. That thread must stay free meanwhile; if it waited for the drawing, neither could go
 * on.
 */
using Avalonia.Threading;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Reports.Wendraxo_App_PDF;
using Pelvora.Storage;

namespace Pelvora.Reports;

// The copy of the open project: it may be drawn while the project's own records go on.
public sealed partial record Ergebnisdaten
{
    /// <param name="haus">With rooms.</param>
    public static Ergebnisdaten Copy(Projekt projekt, Haus haus, Adresse? userAdresse)
    {
        // The editor makes a storey as soon as it shows it: without rooms it is none yet, unless there are some beyond.
        var raeume = haus.AlleRaeume.Values;
        // Rooms on 0 and 2 keep the storeys 0, 1 and 2, though 1 is empty; an empty storey 3 falls
        // away.
        var (unterstes, oberstes) = (raeume.Min(raum => raum.GeschossNr), raeume.Max(raum => raum.GeschossNr));
        // Filtered but not sorted: the storeys keep the order of haus.Geschosse, and in that order
        // they are printed.
        var geschosse = haus.Geschosse.Values.Where(geschoss => geschoss.SortNum >= unterstes && geschoss.SortNum <= oberstes).ToList();
        return new Ergebnisdaten(
            Copy(userAdresse),
            Copy(projekt.Planer),
            Copy(projekt.Bauherr),
            Copy(projekt.Sachbearbeiter),
            Copy(projekt.Projektadresse),
            geschosse.ConvertAll(Copy),
            [.. raeume.Select(Copy)],
            [.. projekt.Notizen.Select(Copy)],
            [.. projekt.Fotos.Select(Copy)],
            CopyZusatz(projekt, haus, geschosse.Count));
    }

    /// <summary>
    /// A missing address becomes a record of empty texts, just as a missing field becomes an empty
    /// text, so the drawing needs no null checks for either.
    /// </summary>
    private static IAdresse Copy(Adresse? adresse) => new()
    {
        Nachname = adresse?.Nachname ?? "",
        Strasse = adresse?.Strasse ?? "",
        Vorname = adresse?.Vorname ?? "",
        Telefon = adresse?.Telefon ?? "",
        Telefon2 = adresse?.Telefon2 ?? "",
        Mobil = adresse?.Mobil ?? "",
        Email = adresse?.Email ?? "",
        Plz = adresse?.Plz ?? "",
        Ortsteil = adresse?.Ortsteil ?? "",
        Ort = adresse?.Ort ?? "",
        Hausnr = adresse?.Hausnr ?? "",
        Fax = adresse?.Fax ?? "",
        Anrede = adresse?.Anrede ?? "",
        Titel = adresse?.Titel ?? "",
        Namenszusatz1 = adresse?.Namenszusatz1 ?? "",
        Namenszusatz2 = adresse?.Namenszusatz2 ?? "",
        Land = adresse?.Land ?? "",
        Homepage = adresse?.Homepage ?? "",
    };

    private static IGeschoss Copy(Geschoss geschoss) => new()
    {
        SortNum = geschoss.SortNum,
        UUID = geschoss.UUID,
    };

    private static IRaum Copy(Raum raum) => new()
    {
        Geschoss_UUID = raum.Geschoss_UUID,
        Luftwechselrate = raum.Luftwechselrate,
        Name = raum.Name,
        Nutzungsart = raum.Nutzungsart,
        Raumflaeche = raum.Raumflaeche,
        Raumhoehe = raum.Raumhoehe,
        RaumId = raum.RaumId,
        Temperatur = raum.Temperatur,
        RaumHeizlast = raum.RaumHeizlast,
    };

    private static IProjectNote Copy(ProjectNote notiz) => new()
    {
        Body = notiz.Body,
        Header = notiz.Header,
        OwnerType = notiz.OwnerType,
        StampCreate = notiz.StampCreate,
    };

    /// <summary>Its picture never changes. It is read between two frames of the window, to whose thread the database belongs.</summary>
    private static IMedia Copy(Media foto) => new() { Image = () => Dispatcher.UIThread.Invoke(() => Read(foto)) };

    /// <summary>
    /// Null instead of an exception lets the report do without this one picture. Errors other than
    /// the database's pass through Invoke to whoever asked for the bytes.
    /// </summary>
    private static byte[]? Read(Media foto)
    {
        try
        {
            return foto.Content;
        }
        catch (SqliteException ex)
        {
            Logger.Instance.Log_Error($"Fehler in Ergebnisdaten: Foto {foto.UUID} ist nicht lesbar: {ex.Message}");
            return null;
        }
    }

    /// <summary>
    /// The number of storeys comes from the filtered list, so it agrees with the storeys in the
    /// report and not with haus.Geschosse.
    /// </summary>
    private static IZusatzData CopyZusatz(Projekt projekt, Haus haus, int anzahlGeschosse)
    {
        // Whatever storey is on show: the building stands on this one.
        var grundriss = haus.Erdgeschoss.Grundriss;
        var umriss = grundriss.FindeExtremPunkteRaum();
        // Has to come before StampEdit is read below, or the copy would take the value from before
        // the loading.
        projekt.LoadStampEdit();
        return new IZusatzData
        {
            Bezeichnung = projekt.Bezeichnung,
            Kennung = projekt.Kennung,
            StampEdit = projekt.StampEdit,
            Typologie_GebaeudeTyp = haus.Typologie_GebaeudeTyp,
            Baujahr = haus.Baujahr,
            Bemassung_Breite = (double)umriss.width,
            Bemassung_Laenge = (double)umriss.height,
            Umfang = grundriss.Umfang,
            Grundflaeche = grundriss.Grundflaeche,
            AnzahlGeschosse = anzahlGeschosse,
            Baualter = haus.Current_Typologie.Baualter ?? "",
        };
    }
}
