/*
 * Holds the layout of the project database as SQL text and creates whatever part of it a file
 * lacks. TableDefinition collects one CREATE statement per table, mostly through RecordTable,
 * which puts the shared head and the shared stamp columns around a table's own columns, and then
 * one per index. CreateTables runs them in that order inside one transaction and reports whether
 * each succeeded. The statements declare no foreign keys, so which row belongs to which is known
 * only from s_parents, and a new table or owner column has to be entered there as well. A table
 * that exists is passed over whole, so a column added to a definition does not reach older files;
 * that takes a migration step.
 */
namespace Pelvora.Storage;

public sealed partial class DbManager
{
    /// <summary>
    /// Must come last in a statement: its final bracket closes the one that
    /// createTableStandardString opens. StampCreate has no default, so an INSERT that leaves it out
    /// is refused; the other stamps may stay null, as StampCloudSync does in a row made by Copy.
    /// </summary>
    private const string dateTimeSqlEnd =
        "StampCreate DATETIME NOT NULL, StampEdit DATETIME, StampAdded DATETIME, StampDeleted DATETIME, StampCloudSync DATETIME)";

    /// <summary>
    /// Has no comma at either end, so the text around it must supply them. At the end of a column
    /// list, as in Dach, RecordTable adds the one that follows.
    /// </summary>
    private const string TransformColumns =
        "PositionX FLOAT, PositionY FLOAT, PositionZ FLOAT, RotationX FLOAT, RotationY FLOAT, RotationZ FLOAT, " +
        "ScaleX FLOAT, ScaleY FLOAT, ScaleZ FLOAT";

    // Tables that came later than the first release; the last migration step makes them.
    private static readonly string s_sondereinbau = RecordTable("Sondereinbau",
        "Heizkreis_UUID VARCHAR(36), Beschreibung VARCHAR(100), Kvs FLOAT, Typ INTEGER");

    /// <summary>
    /// TableDefinition does not contain this table, so CreateTables alone does not make it,
    /// although s_parents already counts on it. The text is built from constants only and therefore
    /// does not depend on the order in which static fields are initialised.
    /// </summary>
    private static readonly string s_bauteilTervana = RecordTable("Bauteil_Tervana",
        "Raum_UUID VARCHAR(36), Raum2_UUID VARCHAR(36), Parent_Bauteil_UUID VARCHAR(36), Beschreibung VARCHAR(100), Typ INTEGER, " +
        "Angrenzart INTEGER, Breite FLOAT, Hoehe FLOAT, UWert FLOAT");

    // Parents before their children. A row goes with any of its owners; the other columns name rows of the same project with
    // which it has to do. A door between two rooms stands in a wall of each and goes with either.
    private static readonly (string Table, string[] Owners, string[] Others)[] s_parents =
    [
        ("Projekt", [], []),
        ("Adresse", ["Projekt_UUID"], []),
        ("Notiz", ["Projekt_UUID"], []),
        ("ProjektState", ["Projekt_UUID"], []),
        ("Haus", ["Projekt_UUID"], []),
        ("Bauteil", ["Haus_UUID"], []),
        ("Geschoss", ["Haus_UUID"], []),
        ("Dach", ["Haus_UUID"], []),
        ("Waermeerzeuger", ["Haus_UUID"], []),
        ("Heizkreis", ["Haus_UUID"], []),
        ("Heizkreispumpe", ["Heizkreis_UUID", "Waermeerzeuger_UUID"], []),
        ("Verteiler", ["Heizkreis_UUID"], []),
        ("Sondereinbau", ["Heizkreis_UUID"], []),
        ("Raum", ["Geschoss_UUID"], []),
        ("HeizkreisRaum", ["Heizkreis_UUID", "Raum_UUID"], []),
        ("Bauteil_Tervana", ["Raum_UUID"], ["Raum2_UUID", "Parent_Bauteil_UUID"]),
        ("Anlagentechnik", ["Haus_UUID"], ["Geschoss_UUID", "Raum_UUID"]),
        ("Verbrauch", ["Anlagentechnik_UUID"], []),
        ("Wand", ["Geschoss_UUID", "Raum_UUID"], []), // Geschoss_UUID names a roof for the walls below one
        ("Fenster", ["Wand_UUID", "Wand2_UUID", "Vorlage_Haus_UUID"], ["Wand_CAD_UUID"]),
        ("Tuer", ["Wand_UUID", "Wand2_UUID", "Vorlage_Haus_UUID"], ["Wand_CAD_UUID"]),
        ("Heizung", ["Wand_UUID", "Raum_CAD_UUID", "Vorlage_Haus_UUID"], ["Heizkreis_UUID", "Verteiler_UUID"]),
        ("Media", ["Owner_UUID"], []),
    ];

    /// <summary>The statements that build a new file, by table or index name, in the order in which they run.
    /// Every migration step then runs on it too and adds what came later.</summary>
    public OrderedDictionary<string, string> TableDefinition()
    {
        // The order of insertion is the order of execution, which matters for the indexes: each
        // needs its table to exist. Among the tables the order is free, since none refers to
        // another in SQL.
        var definition = new OrderedDictionary<string, string>();

        // Defining a name twice throws an ArgumentException, which CreateTables does not catch.
        void Add(string table, string columns) => definition.Add(table, RecordTable(table, columns));

        // The top of the tree, hence no owner column. StampProjekt writes the StampEdit of this
        // row whenever something in the project is saved as an edit.
        Add("Projekt",
            "Bezeichnung VARCHAR(100), Kennung VARCHAR(50), ProjektBild BLOB, Haustyp INTEGER, AppVersion INTEGER, " +
            "BauflaechenGroesse INTEGER");
        // Plz and Hausnr are text, so 01067 keeps its leading zero; an INTEGER column would store
        // 1067. The lengths are no limit, since SQLite does not enforce the number in
        // VARCHAR(100).
        Add("Adresse",
            "Projekt_UUID VARCHAR(36) NOT NULL, Anrede VARCHAR(100), Titel VARCHAR(100), Vorname VARCHAR(100), Nachname VARCHAR(100), " +
            "Namenszusatz1 VARCHAR(100), Namenszusatz2 VARCHAR(100), Strasse VARCHAR(100), Hausnr VARCHAR(100), Plz VARCHAR(100), " +
            "Ort VARCHAR(100), Ortsteil VARCHAR(100), Land VARCHAR(100), Telefon VARCHAR(100), Telefon2 VARCHAR(100), " +
            "Mobil VARCHAR(100), Fax VARCHAR(100), Email VARCHAR(100), Homepage VARCHAR(100), Bundesland VARCHAR(100), " +
            "AdressTyp INTEGER");
        // In s_parents a note belongs to its project through Projekt_UUID alone. OwnerUUID is not
        // listed there, and it is spelt without the underscore that Media has in Owner_UUID.
        Add("Notiz",
            "Projekt_UUID VARCHAR(36) NOT NULL, OwnerUUID VARCHAR(36), OwnerType INTEGER, Header VARCHAR(100), Body TEXT, Type SMALLINT");
        // Owner_UUID is not tied to one table, which is why Media stands last in s_parents, after
        // every table whose rows could own an entry. The content lies in the row itself, so
        // deleting entries leaves free pages in the file for ReleasePages to give back.
        Add("Media", "Owner_UUID VARCHAR(36), OwnerType INTEGER, InfoDesc VARCHAR(255), MimeType VARCHAR(255), Content BLOB");
        // The three ColumnPerSide calls yield 8 + 8 + 9 = 25 columns. The letters for Wandlaenge
        // go from H straight to J, so there is no Wandlaenge_I.
        Add("Haus",
            "Projekt_UUID VARCHAR(36), HausAusrichtung INTEGER, DachForm INTEGER, DachBeheizt BOOL, DachBeheiztKomplett BOOL, " +
            "Dachneigung FLOAT, DachDrempelHoehe FLOAT, DachGiebel FLOAT, DachH1 FLOAT, DachH2 FLOAT, DachS1 FLOAT, HausNutzung INTEGER, " +
            "HausLage INTEGER, KorpusLichteRaumHoehe FLOAT, KorpusBeheizt BOOL, KellerLichteRaumHoehe FLOAT, KellerBeheizt BOOL, " +
            "KellerAktiv BOOL, KellerImErdreich FLOAT, Fachwerk BOOL, " +
            ColumnPerSide("Beruehrungsflaeche_{0} FLOAT", "ABCDEFGH") + ", " +
            ColumnPerSide("Beruehrungsflaeche_{0}_Checked BOOL", "ABCDEFGH") + ", " +
            "Beruehrungsflaeche_Links FLOAT, Beruehrungsflaeche_Rechts FLOAT, " +
            ColumnPerSide("Wandlaenge_{0} FLOAT", "ABCDEFGHJ") + ", " +
            "Baujahr INTEGER, Typologie INTEGER, Typologie_GebaeudeTyp INTEGER, Typologie_Kategorie VARCHAR(20)");
        Add("Bauteil",
            "Haus_UUID VARCHAR(36), UWert_Dach FLOAT, UWert_ObersteGeschossDecke FLOAT, UWert_AussenWand FLOAT, UWert_KellerDecke FLOAT, " +
            "UWert_Fenster_Einfach FLOAT, UWert_Fenster_Doppel FLOAT, UWert_Fenster_Waermeschutz FLOAT, Daemmung_Dach FLOAT, " +
            "Daemmung_ObersteGeschossDecke FLOAT, Daemmung_AussenWand FLOAT, Daemmung_KellerDecke FLOAT, isDaemmung_Dach BOOL, " +
            "isDaemmung_ObersteGeschossDecke BOOL, isDaemmung_AussenWand BOOL, isDaemmung_KellerDecke BOOL, Baujahr INTEGER");
        Add("Wand",
            "Geschoss_UUID VARCHAR(36), Raum_UUID VARCHAR(36), SortNum INTEGER, WandTyp INTEGER, Wandlaenge FLOAT, IsBeheizt BOOL, " +
            $"IsActive BOOL, {TransformColumns}, U_Wert FLOAT, Ausrichtung INTEGER, Angrenztyp INTEGER, Angrenzart INTEGER, " +
            "Name VARCHAR(100), Json TEXT");
        Add("Geschoss",
            "Haus_UUID VARCHAR(36), Geschosstyp INTEGER, SortNum INTEGER, IsActive BOOL, IsBeheizt BOOL, LichteRaumhoehe FLOAT, " +
            $"{TransformColumns}, GrundrissErfasst BOOL");
        Add("Dach",
            "Haus_UUID VARCHAR(36), Dachtyp INTEGER, Beheizt BOOL, Teilbeheizt BOOL, Gedaemmt BOOL, Active BOOL, U_Wert FLOAT, " +
            TransformColumns);
        // All the owner columns may be null, so a row fills just those that apply to it.
        // Wand_CAD_UUID is not an owner in s_parents: a window does not go because the wall named
        // there goes.
        Add("Fenster",
            "Wand_UUID VARCHAR(36), Wand2_UUID VARCHAR(36), Wand_CAD_UUID VARCHAR(36), Json TEXT, FensterTyp INTEGER, SortNum INTEGER, " +
            "U_Wert FLOAT, Anzahl INTEGER, Laenge FLOAT, Breite FLOAT, Angrenztyp INTEGER, Angrenzart INTEGER, Hoehe FLOAT, " +
            "PositionX FLOAT, PositionY FLOAT, PositionZ FLOAT, IsVorlage BOOL, Vorlage_Haus_UUID VARCHAR(36)");
        Add("Anlagentechnik",
            "Haus_UUID VARCHAR(36), Geschoss_UUID VARCHAR(36), Raum_UUID VARCHAR(36), WaermeUebergabe INTEGER, " +
            "TemperaturRegelung INTEGER, DaemmQualitaet INTEGER, Auslegung INTEGER, WaermeErzeuger INTEGER, Brennstoff INTEGER, " +
            "WaermeErzeuger_Alter DATETIME, Leistung_Ist FLOAT, BeheizterBereich BOOL, WaermeErzeugerWasser INTEGER, " +
            "Warmwasser_TankVolumen FLOAT, Warmwassererzeugung_ueber_Solar BOOL, Warmwassererzeugung_mit_Zirkulation BOOL");
        Add("Verbrauch",
            "Anlagentechnik_UUID VARCHAR(36), Brennstoff INTEGER, Periode_Von DATETIME, Periode_Bis DATETIME, Verbrauchswert FLOAT");
        Add("ProjektState",
            "Projekt_UUID VARCHAR(36), Gebaeudeart_Bearbeitet INTEGER, Gebaeudeform_Bearbeitet INTEGER, Dach_Bearbeitet INTEGER, " +
            "Korpus_Keller_Bearbeitet INTEGER, Fenster_Bearbeitet INTEGER, Bauteile_Bearbeitet INTEGER, Heizung_Bearbeitet INTEGER, " +
            "Warmwasser_Bearbeitet INTEGER, Verbrauchswerte_Bearbeitet INTEGER");
        Add("Raum",
            "Geschoss_UUID VARCHAR(36), RaumId INTEGER, Name VARCHAR(50), GeschossNr INTEGER, Temperatur INTEGER, Luftwechselrate FLOAT, " +
            "Nutzungsart INTEGER, Raumhoehe FLOAT, Raumflaeche FLOAT, Aufstellraum BOOL, Beheizt BOOL");
        Add("Tuer",
            "Wand_UUID VARCHAR(36), Wand2_UUID VARCHAR(36), Wand_CAD_UUID VARCHAR(36), Json TEXT, Angrenztyp INTEGER, " +
            "Angrenzart INTEGER, Breite FLOAT, Hoehe FLOAT, U_Wert FLOAT, PositionX FLOAT, PositionY FLOAT, PositionZ FLOAT, " +
            "IsVorlage BOOL, Vorlage_Haus_UUID VARCHAR(36)");
        // Raum_CAD_UUID is an owner here, unlike Wand_CAD_UUID in Fenster and Tuer. Heizkreis_UUID
        // and Verteiler_UUID are mere references, so a radiator outlasts the removal of its
        // heating circuit.
        Add("Heizung",
            "Wand_UUID VARCHAR(36), Raum_CAD_UUID VARCHAR(36), Heizkreis_UUID VARCHAR(36), Bezeichnung VARCHAR(100), " +
            "Kurzbezeichnung VARCHAR(30), RadiatorTyp INTEGER, HKTyp INTEGER, Exponent FLOAT, Normtemperatur INTEGER, Hoehe INTEGER, " +
            "Laenge INTEGER, Tiefe INTEGER, Gliederzahl INTEGER, Fussbodenaufbau INTEGER, Estrichueberdeckung INTEGER, " +
            "Innendurchmesser FLOAT, Bodenbelag INTEGER, Verlegeabstand FLOAT, Flaeche FLOAT, Verteiler_UUID VARCHAR(36), " +
            "Leistung FLOAT, Entfernung INTEGER, Austauschbar BOOL, Ventileinsatz BOOL, Vorlaufventil_Voreinstellbar BOOL, " +
            "Vorlaufventil_Groesse INTEGER, Vorlaufventil_Hersteller VARCHAR(100), Vorlaufventil_Typ VARCHAR(100), " +
            "Vorlaufventil_Bauform INTEGER, Ruecklaufventil_Voreinstellbar BOOL, Ruecklaufventil_Groesse INTEGER, " +
            "Ruecklaufventil_Hersteller VARCHAR(100), Ruecklaufventil_Typ VARCHAR(100), Ruecklaufventil_Bauform INTEGER, " +
            "PositionX FLOAT, PositionY FLOAT, PositionZ FLOAT, IsVorlage BOOL, Vorlage_Haus_UUID VARCHAR(36)");
        Add("Waermeerzeuger",
            "Haus_UUID VARCHAR(36), Aufstellraum_UUID VARCHAR(36), Waermequelle INTEGER, Hersteller VARCHAR(100), Typ VARCHAR(100), " +
            "Baujahr INTEGER, Brennwert BOOL, MaxKesseltemperatur INTEGER, MaxVorlauftemperatur INTEGER, MaxRuecklauftemperatur INTEGER, " +
            "MindestvorlaufGefordert BOOL, MindestvorlaufTemperatur INTEGER, Anlagentyp INTEGER");
        Add("Heizkreis",
            "Haus_UUID VARCHAR(36), Bezeichnung VARCHAR(40), Laengster_Strang INTEGER, Vorlauftemperatur_Gewuenscht BOOL, " +
            "Vorlauftemperatur INTEGER, Temperatur_ueber_Mischer BOOL, Mischer_Typ INTEGER, Mischer_Nennweite INTEGER, " +
            "Mischer_Kvs FLOAT, Fussbodenheizkreis BOOL");
        Add("Heizkreispumpe",
            "Heizkreis_UUID VARCHAR(36), Waermeerzeuger_UUID VARCHAR(36), Name VARCHAR(100), Hersteller VARCHAR(100), Typ INTEGER, " +
            "Nennweite INTEGER, Energielabel INTEGER, Austauschbar BOOL");
        // Written out by hand because a row here has no UUID, which RecordTable would add as NOT
        // NULL. The Save2DB methods, which address a row by UUID, therefore do not fit it; Restore
        // works, as it goes by ID.
        definition.Add("HeizkreisRaum",
            "CREATE TABLE IF NOT EXISTS HeizkreisRaum (ID INTEGER PRIMARY KEY AUTOINCREMENT, Heizkreis_UUID VARCHAR(36) NOT NULL, " +
            "Raum_UUID VARCHAR(36) NOT NULL, " + dateTimeSqlEnd);
        Add("Verteiler", "Heizkreis_UUID VARCHAR(36), Bezeichnung VARCHAR(50), Innendurchmesser INTEGER, Zuleitung INTEGER");
        // Has a UUID but none of the stamps, so it bypasses RecordTable and brings its own closing
        // bracket. Columnn is the real column name, and SQL that uses it must spell it the same
        // way.
        definition.Add("AppChanges",
            createTableStandardString("AppChanges") +
            "Tablename VARCHAR(50) NOT NULL, Columnn VARCHAR(50) NOT NULL, Action VARCHAR(30) NOT NULL , InsertedAt DateTime NOT NULL)");

        // A name added here must also be defined above, or its index statement fails and
        // CreateTables returns false.
        foreach (var table in (string[])["Projekt", "Adresse", "Notiz", "Media", "Haus", "Bauteil", "Wand", "Geschoss", "Dach", "Fenster",
            "Anlagentechnik", "Verbrauch", "ProjektState", "AppChanges"])
        {
            // Only the first letter is lowered: ProjektState gives projektState_id_idx. The suffix
            // also keeps the key apart from that of the table in the same dictionary.
            var index = char.ToLowerInvariant(table[0]) + table[1..] + "_id_idx";
            definition.Add(index, $"CREATE UNIQUE INDEX IF NOT EXISTS {index} ON {table} (ID)");
        }

        return definition;
    }

    /// <summary>Adds every missing table and index; what exists stays as it is.</summary>
    public bool CreateTables()
    {
        try
        {
            using var transaction = OpenTransaction(); // one write to the disk instead of one for each table
            var isComplete = true;
            // The &= operator still calls CreateTable after an earlier failure, so one refused
            // statement does not keep the rest from running, and the result stays false from then
            // on.
            foreach (var statement in TableDefinition().Values)
                isComplete &= CreateTable(statement);
            // Commits even when a statement was refused, so the tables that could be made are
            // kept. Inside an outer transaction this only counts down, and the tables reach the
            // disk with the outer commit.
            transaction.Commit();
            return isComplete;
        }
        catch (SqliteException ex)
        {
            // Reached when the transaction cannot begin or commit; a single refused statement has
            // already been turned into false by CreateTable.
            return Fail("Fehler in CreateDB: ", ex);
        }
    }

    public bool CreateTable(string statement) => TryExecute(statement, $"Fehler in CreateTable for {statement}: ");

    /// <summary>
    /// Leaves the bracket open for the columns. AUTOINCREMENT keeps SQLite from giving the ID of a
    /// deleted row to a new one; Restore needs that, since it matches rows by ID and puts removed
    /// ones back under their old ID.
    /// </summary>
    private static string createTableStandardString(string table) =>
        $"CREATE TABLE IF NOT EXISTS {table} (ID INTEGER PRIMARY KEY AUTOINCREMENT, UUID VARCHAR(36) NOT NULL, ";

    /// <summary>
    /// The columns must not be empty or end in a comma, because a comma is added after them.
    /// </summary>
    private static string RecordTable(string table, string columns) => createTableStandardString(table) + columns + ", " + dateTimeSqlEnd;

    /// <summary>
    /// Takes each character of sides as one side: "Wandlaenge_{0} FLOAT" with "AB" becomes
    /// "Wandlaenge_A FLOAT, Wandlaenge_B FLOAT", with no comma at the end.
    /// </summary>
    private static string ColumnPerSide(string column, string sides) =>
        string.Join(", ", sides.Select(side => string.Format(column, side)));
}
