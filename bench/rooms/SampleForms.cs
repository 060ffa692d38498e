/*
 * Supplies a house entered by forms rather than drawn, filled with sample data when no folder is
 * given. Open has SampleRooms choose the data folder and the current project, and loads the house
 * after that. Fill then sets the building type and the heat generator, then the circuits, then the
 * rooms, since the living room refers to circuits that must exist by then. The small Set and Add
 * helpers write the values that circuits, rooms and building parts have in common.
 */
using Pelvora.Catalogues;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;
using static Pelvora.Core.EnumClasses.RaumNutzungsArt;

namespace Pelvora.Bench;

/// <summary>A house captured by forms: the one that the pictures show.</summary>
internal static class SampleForms
{
    /// <summary>The house of the first project in a data folder, or that of the pictures in a folder of its own.</summary>
    public static Haus Open(string? folder)
    {
        SampleRooms.OpenProjekt(folder);
        var haus = DataManager.Instance.LoadTervanaHausErfassungsbogen();
        // A house from a given folder is returned as it was stored; sample values go only into a
        // new project.
        if (folder is null)
            Fill(haus);
        return haus;
    }

    private static void Fill(Haus haus)
    {
        // The fifth entry from the end, so the list for this building type needs at least five.
        haus.ChangeTypologie(TervanaDaten.GetTypologieArray(Tervana_Typologie.Bayern, Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend)[^5]);
        var erzeuger = haus.Waermeerzeuger;
        erzeuger.ChangeAnlagentyp(Gebaeude_Anlagentyp.druckloser_Verteiler_mehrere_Straenge, jeHeizkreis: false);
        (erzeuger.Hersteller, erzeuger.Typ, erzeuger.Baujahr, erzeuger.MaxKesseltemperatur) = ("Thermobau", "GBK 20", 2014, 75);
        (erzeuger.MindestvorlaufGefordert, erzeuger.MindestvorlaufTemperatur) = (true, 45);

        var erster = haus.Heizkreise.Values.First();
        Set(erster, 18, 55);
        (erster.Temperatur_ueber_Mischer, erster.Mischer) = (true, TervanaDaten.MISCHER_DATEN.First(row => row.Beschreibung.Contains("Kvs=6,3")));
        (erster.UeberstromventilVorhanden, erster.UeberstromventilAnsprechpunkt) = (true, 180);
        // Two fittings are made: the first keeps the values it was created with, the second takes
        // those of the first table row.
        erster.CreateSondereinbau();
        erster.CreateSondereinbau().SetData(TervanaDaten.SONDEREINBAU_DATEN_MIT_WMZ[0]);
        // A flow temperature of 0 means that none is wished for; see Set.
        Set(haus.AddHeizkreis("Heizkreis 2", false), 24, 0);
        Set(haus.AddHeizkreis("Fußbodenheizkreis 3", true), 12, 35);

        var wohnzimmer = Add(haus, "Wohnzimmer", Wohnraum, 32.4m);
        Add(wohnzimmer, Bauteil_Typ.Aussenwand, 1.4, 6, 2.5);
        Add(wohnzimmer, Bauteil_Typ.Aussenwand, 1.4, 5.4, 2.5).Beschreibung = "Außenwand Süd";
        Add(wohnzimmer, Bauteil_Typ.Aussenfenster, 1.3, 2.4, 1.4);
        Add(wohnzimmer, Bauteil_Typ.Aussentuer, 1.3, 1.1, 2.1).Beschreibung = "Terrassentür";
        Add(wohnzimmer, Bauteil_Typ.Fussboden, 1, 6, 5.4);
        wohnzimmer.AddHeizung(false);
        // Circuits are picked by position, the first and the last, which is why they are added
        // further up. A circuit added later could change which one is last.
        wohnzimmer.SetHeizkreise([haus.Heizkreise.Values.First(), haus.Heizkreise.Values.Last()]);
        wohnzimmer.AddHeizung(true).Flaeche = 8;

        Add(haus, "Küche", Kueche, 14.25m);
        Add(haus, "Schlafzimmer", Schlafraum, 16.8m);
        Add(haus, "Bad", Bad_Dusche_Umkleide, 8.6m);
        // An area of 0 gives the pictures a room without a floor area.
        Add(haus, "Gäste-WC", WC, 0);
        Add(haus, "Kinderzimmer Emma", Schlafraum, 13.5m);
        Add(haus, "Flur", beheizter_Nebenraum, 11.2m);
        Add(haus, "Vorratsraum", unbeheizter_Vorratsraum, 6);
        Add(haus, "Arbeitszimmer", Wohnraum, 12.1m);
    }

    /// <summary>
    /// Turns one number into two settings: 55 sets the wish to true and the temperature to 55,
    /// while 0 sets the wish to false. The pump is present in either case.
    /// </summary>
    private static void Set(Heizkreis kreis, int strang, int vorlauf)
    {
        (kreis.Laengster_Strang, kreis.Pumpe_Vorhanden) = (strang, true);
        (kreis.Vorlauftemperatur_Gewuenscht, kreis.Vorlauftemperatur) = (vorlauf > 0, vorlauf);
    }

    /// <summary>
    /// Rooms go to the ground floor with a height of 2.5; the room is returned so that parts and
    /// heating can be added.
    /// </summary>
    private static AssistentRaum Add(Haus haus, string name, RaumNutzungsArt nutzung, decimal flaeche)
    {
        var raum = haus.Erdgeschoss.AddRaum(name);
        (raum.Nutzungsart, raum.Raumhoehe, raum.Raumflaeche) = (nutzung, 2.5, flaeche);
        return raum;
    }

    /// <summary>
    /// The height goes in at creation. The type is changed before the U-value and width are
    /// written, so that these stand whatever the change of type sets. Callers use the returned part
    /// to add a description.
    /// </summary>
    private static Bauteil_Tervana Add(AssistentRaum raum, Bauteil_Typ typ, double uWert, double breite, double hoehe)
    {
        var bauteil = raum.CreateBauteil(hoehe);
        bauteil.ChangeTyp(typ);
        (bauteil.UWert, bauteil.Breite) = (uWert, breite);
        return bauteil;
    }
}
