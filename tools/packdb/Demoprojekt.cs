using Pelvora.Model;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.PackDb;

/// <summary>The sample project: a house of the fifties as a consultant would have recorded it. People and numbers are invented.</summary>
internal static class Demoprojekt
{
    private const double Laenge = 12.4;
    private const double Breite = 8.6;
    private const int Baujahr = 1956;

    // Above the two normal storeys; the roof stands there too.
    private const int Dachgeschoss = 3;

    // By this Guid the program knows the sample again and removes it after the first login.
    private static readonly Guid s_projekt = Guid.Parse("a5e0d1cc-d8bb-4e42-aab5-fbf12ec0d229");

    public static void Add(string photoFolder)
    {
        Row("Projekt", "", default, s_projekt,
            ("Bezeichnung", "Demoprojekt"), ("Kennung", "2026-0147"), ("Haustyp", HouseTypes.R_House), ("AppVersion", 0),
            ("BauflaechenGroesse", -1));
        AddAdressen();
        AddNotizen();
        AddPhotos(photoFolder);
        Row("ProjektState", "Projekt_UUID", s_projekt, null,
            ("Gebaeudeart_Bearbeitet", Status.Vollständig), ("Gebaeudeform_Bearbeitet", Status.Vollständig),
            ("Dach_Bearbeitet", Status.Vollständig), ("Korpus_Keller_Bearbeitet", Status.Vollständig),
            ("Fenster_Bearbeitet", Status.Vollständig), ("Dachfenster_Bearbeitet", Status.Vollständig),
            ("Bauteile_Bearbeitet", Status.Vollständig), ("Heizung_Bearbeitet", Status.Vollständig),
            ("Warmwasser_Bearbeitet", Status.Vollständig), ("Verbrauchswerte_Bearbeitet", Status.Vollständig));
        AddHaus();
    }

    private static void AddAdressen()
    {
        Adresse(AdressTyp.Projekt,
            ("Anrede", "Frau"), ("Titel", "Dr."), ("Vorname", "Susanne"), ("Nachname", "Brandt"), ("Strasse", "Am Mühlhang"),
            ("Hausnr", "12"), ("Plz", "96049"), ("Ort", "Bamberg"), ("Ortsteil", "Wildensorg"), ("Telefon", "0951 5550142"),
            ("Mobil", "0171 5550199"), ("Email", "s.brandt@praxis-brandt.example"));
        Adresse(AdressTyp.Bauherr,
            ("Anrede", "Frau"), ("Titel", "Dr."), ("Vorname", "Susanne"), ("Nachname", "Brandt"), ("Namenszusatz1", "Praxis Brandt"),
            ("Strasse", "Obere Königstraße"), ("Hausnr", "18 a"), ("Plz", "96052"), ("Ort", "Bamberg"), ("Ortsteil", "Gärtnerstadt"),
            ("Telefon", "0951 5550142"), ("Mobil", "0171 5550199"), ("Fax", "0951 5550143"), ("Email", "s.brandt@praxis-brandt.example"),
            ("Homepage", "www.praxis-brandt.example"));
        Adresse(AdressTyp.Planer,
            ("Anrede", "Herr"), ("Vorname", "Jonas"), ("Nachname", "Reuter"), ("Namenszusatz1", "Reuter Energieberatung"),
            ("Strasse", "Hafenweg"), ("Hausnr", "7"), ("Plz", "96052"), ("Ort", "Bamberg"), ("Telefon", "0951 5550170"),
            ("Mobil", "0171 5550171"), ("Email", "reuter@reuter-energie.example"), ("Homepage", "www.reuter-energie.example"));
        Adresse(AdressTyp.Sachbearbeiter,
            ("Anrede", "Frau"), ("Vorname", "Miriam"), ("Nachname", "Vogel"), ("Namenszusatz1", "Reuter Energieberatung"),
            ("Strasse", "Hafenweg"), ("Hausnr", "7"), ("Plz", "96052"), ("Ort", "Bamberg"), ("Telefon", "0951 5550172"),
            ("Email", "vogel@reuter-energie.example"));
    }

    private static void Adresse(AdressTyp typ, params (string, object)[] values) => Row("Adresse", "Projekt_UUID", s_projekt, null,
        [("AdressTyp", typ), .. values, ("Bundesland", "Bayern"), ("Land", "Deutschland")]);

    private static void AddNotizen()
    {
        Notiz(ProgrammKontext.KorpusKeller, "Kellerwand feucht, Nordseite",
            "Fleck von etwa 1,5 m² unter dem Fenster, der Putz löst sich. Fallrohr außen prüfen " +
            "und die Wand trocknen lassen, bevor die Decke gedämmt wird.");
        Notiz(ProgrammKontext.Fenster, "Fenster 2012 erneuert (EG)",
            "Kunststoff mit Wärmeschutzglas. Im Obergeschoss sind noch die zweifach verglasten Holzfenster von 1984.");
        Notiz(ProgrammKontext.Dach, "Dachboden",
            "Zwischen den Sparren liegen 12 cm Mineralwolle. Der Dachboden ist unbeheizt und dient als Lager, " +
            "die Bodentreppe schließt nicht dicht.");
        Notiz(ProgrammKontext.Heizung, "Heizkörper im Bad",
            "Das Ventil sitzt fest, der Heizkörper wird nicht warm. Beim Abgleich austauschen.");
        Notiz(ProgrammKontext.Projekt, "Wünsche der Familie",
            "Die Heizung soll in den nächsten Jahren auf eine Wärmepumpe umgestellt werden. " +
            "Vorher Fassade und Kellerdecke dämmen, Arbeiten möglichst außerhalb der Heizzeit.");
    }

    private static void Notiz(ProgrammKontext kontext, string header, string body) =>
        Row("Notiz", "Projekt_UUID", s_projekt, null, ("OwnerType", kontext), ("Header", header), ("Body", body));

    private static void AddPhotos(string folder)
    {
        foreach (var (name, kontext) in ((string, ProgrammKontext)[])
            [
                ("house", ProgrammKontext.Projekt), ("gable", ProgrammKontext.GebaeudeForm), ("door", ProgrammKontext.GebaeudeArt),
                ("window", ProgrammKontext.Fenster), ("attic", ProgrammKontext.Dach), ("cellar", ProgrammKontext.KorpusKeller),
                ("boiler", ProgrammKontext.Heizung), ("display", ProgrammKontext.Heizung), ("gauge", ProgrammKontext.Heizung),
                ("pipes", ProgrammKontext.Heizung), ("radiator", ProgrammKontext.Heizung), ("valve", ProgrammKontext.Heizung),
                ("meter", ProgrammKontext.Verbauchswerte),
            ])
        {
            Row("Media", "Owner_UUID", s_projekt, null,
                ("OwnerType", kontext), ("MimeType", MimeType.Image), ("Content", File.ReadAllBytes(Path.Combine(folder, name + ".jpg"))));
        }
    }

    private static void AddHaus()
    {
        var haus = Row("Haus", "Projekt_UUID", s_projekt, null,
            ("HausAusrichtung", Ausrichtung.Süd), ("HausNutzung", HouseUse.Einfamilien), ("HausLage", HouseSituation.Freistehend),
            ("Baujahr", Baujahr), ("DachForm", Dachtypen.Satteldach), ("Dachneigung", 42), ("DachDrempelHoehe", 0.5), ("DachGiebel", 60),
            ("DachH1", 1), ("DachH2", 2), ("DachS1", 3.3f), ("KorpusLichteRaumHoehe", 2.5), ("KorpusBeheizt", true),
            ("KellerLichteRaumHoehe", 2.2), ("KellerBeheizt", false), ("KellerAktiv", true), ("KellerImErdreich", 70),
            ("Fachwerk", false), ("Wandlaenge_A", Laenge), ("Wandlaenge_B", Breite), ("Wandlaenge_C", Laenge), ("Wandlaenge_D", Breite));

        Geschoss(haus, Geschosstyp.Keller, 0, 2.2, false);
        var erdgeschoss = Geschoss(haus, Geschosstyp.Normal, 1, 2.5, true);
        Geschoss(haus, Geschosstyp.Normal, 2, 2.5, true);
        Geschoss(haus, Geschosstyp.Dachgeschoss, Dachgeschoss, 2.5, false);
        Geschoss(haus, Geschosstyp.Dachgeschoss, Dachgeschoss + 1, 2.5, false);
        foreach (var dachtyp in Enum.GetValues<Dachtypen>())
        {
            var dach = new Dach(haus, dachtyp, Dachgeschoss) { Active = dachtyp == Dachtypen.Satteldach, Beheizt = false, Gedaemmt = true };
            if (dachtyp == Dachtypen.Flachdach)
                continue;
            foreach (var seite in (WandTypen[])[WandTypen.A_Seite, WandTypen.B_Seite, WandTypen.C_Seite, WandTypen.D_Seite])
                Wand(dach.UUID, seite, 1, 0, 0);
        }

        // The ground storey's walls carry the windows of the whole side: below the new ones, above those of 1984.
        Wand(erdgeschoss, WandTypen.A_Seite, Laenge, 4, 4);
        Wand(erdgeschoss, WandTypen.B_Seite, Breite, 2, 2);
        Wand(erdgeschoss, WandTypen.C_Seite, Laenge, 3, 4);
        Wand(erdgeschoss, WandTypen.D_Seite, Breite, 2, 2);
        Wand(erdgeschoss, WandTypen.Bodenplatte, Laenge, 0, 0);
        Wand(erdgeschoss, WandTypen.Geschossdecke, Laenge, 0, 0);

        Row("Bauteil", "Haus_UUID", haus, null,
            ("Baujahr", Baujahr), ("UWert_Dach", 1.4), ("UWert_ObersteGeschossDecke", 2.1), ("UWert_AussenWand", 1.4),
            ("UWert_KellerDecke", 1.0), ("UWert_Fenster_Einfach", 5), ("UWert_Fenster_Doppel", 2.7), ("UWert_Fenster_Waermeschutz", 1.3),
            ("Daemmung_Dach", 12), ("Daemmung_ObersteGeschossDecke", 4), ("Daemmung_AussenWand", 4), ("Daemmung_KellerDecke", 4),
            ("isDaemmung_Dach", true), ("isDaemmung_ObersteGeschossDecke", false), ("isDaemmung_AussenWand", false),
            ("isDaemmung_KellerDecke", false));
        AddAnlagentechnik(haus);
    }

    // Like the roofs a record, which knows its place in the house.
    private static Guid Geschoss(Guid haus, Geschosstyp typ, int number, double height, bool isHeated) =>
        new Geschoss(haus, typ, number, height, isHeated) { GrundrissErfasst = true }.UUID;

    private static void Wand(Guid geschossOrDach, WandTypen typ, double length, int newWindows, int oldWindows)
    {
        var wand = Row("Wand", "Geschoss_UUID", geschossOrDach, null,
            ("WandTyp", typ), ("Wandlaenge", length), ("IsBeheizt", true), ("IsActive", true));
        Fenster(wand, FensterTyp.Waermeschutz_Verglast, newWindows, 1.3);
        Fenster(wand, FensterTyp.Doppelt_Verglast, oldWindows, 2.7);
    }

    private static void Fenster(Guid wand, FensterTyp typ, int count, double uWert)
    {
        if (count > 0)
        {
            Row("Fenster", "Wand_UUID", wand, null,
                ("FensterTyp", typ), ("SortNum", 0), ("Anzahl", count), ("Laenge", 1.4), ("Breite", 1.1), ("U_Wert", uWert));
        }
    }

    private static void AddAnlagentechnik(Guid haus)
    {
        var anlage = Row("Anlagentechnik", "Haus_UUID", haus, null,
            ("WaermeErzeuger", eWaermeerzeuger.Brennwert_Kessel), ("WaermeErzeuger_Alter", Noon(2012, 1, 1)),
            ("Brennstoff", eBrennstoff.Erdgas_E), ("Leistung_Ist", 24), ("WaermeUebergabe", eWaermeUebergabe.Zentral),
            ("TemperaturRegelung", eTemperaturRegelung.Thermostatventil_Auslegungsproportionalbereich_2K),
            ("DaemmQualitaet", eDaemmQualitaet.nach_EnEV), ("Auslegung", eAuslegung.a_70_55), ("BeheizterBereich", false),
            ("WaermeErzeugerWasser", eWaermeerzeugerWarmwasser.Zentral_UberHeizung), ("Warmwasser_TankVolumen", 150),
            ("Warmwassererzeugung_ueber_Solar", false), ("Warmwassererzeugung_mit_Zirkulation", true));
        foreach (var (year, amount) in ((int, int)[])[(2023, 2840), (2024, 2710), (2025, 2865)])
        {
            Row("Verbrauch", "Anlagentechnik_UUID", anlage, null,
                ("Brennstoff", eBrennstoff.Erdgas_E), ("Periode_Von", Noon(year, 1, 1)), ("Periode_Bis", Noon(year, 12, 31)),
                ("Verbrauchswert", amount));
        }
    }

    // At midnight it would be the day before for a reader further west than the machine that packed it.
    private static DateTime Noon(int year, int month, int day) => new(year, month, day, 12, 0, 0);

    private static Guid Row(string table, string parentColumn, Guid parent, Guid? uuid, params (string Column, object Value)[] values)
    {
        var manager = DbManager.Instance;
        var row = manager.Insert2DB(table, parentColumn, StoredValue.Format(parent), uuid?.ToString() ?? "");
        foreach (var (column, value) in values)
        {
            switch (value)
            {
                case string text:
                    manager.Save2DB(column, text, table, row, false);
                    break;
                case byte[] bytes:
                    manager.Save2DB(column, bytes, table, row, false);
                    break;
                case bool flag:
                    manager.Save2DB(column, flag, table, row, false);
                    break;
                case DateTime date:
                    manager.Save2DB(column, date, table, row, false);
                    break;
                case float or double:
                    manager.Save2DB(column, Convert.ToDouble(value), table, row, false);
                    break;
                default: // whole numbers and enumerations
                    manager.Save2DB(column, Convert.ToInt32(value), table, row, false);
                    break;
            }
        }

        return row;
    }
}
