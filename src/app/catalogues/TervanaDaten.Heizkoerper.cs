/*
 * Holds four radiator tables, each read on first use, and the picker lists that belong to them.
 * Sectional radiators come from one file, filtered by kind, and panel radiators from another,
 * where a row is spread over its lengths. The files give sizes in whole millimetres, the records
 * hold metres, and FindPlatte and FindGlied go back to millimetres to compare.
 */
using Pelvora.Core;
using static Pelvora.Catalogues.Auswahllisten;

namespace Pelvora.Catalogues;

// Radiators by kind and size. The lists named Indizes hold the positions offered for a height or a panel type.
public static partial class TervanaDaten
{
    /// <summary>
    /// Ids count up from a start number for each kind: panels from 1001, then 2001, 3001 and 4001.
    /// A kind with more than 1000 entries would run into the next range.
    /// </summary>
    private static readonly Lazy<IReadOnlyList<Heizung_Data>> Guss = new(() => ReadGlieder(EnumClasses.Radiatortyp.Guss, 3001));
    private static readonly Lazy<IReadOnlyList<Heizung_Data>> Platte = new(ReadPlatten);
    private static readonly Lazy<IReadOnlyList<Heizung_Data>> Stahl = new(() => ReadGlieder(EnumClasses.Radiatortyp.Stahl, 2001));
    private static readonly Lazy<IReadOnlyList<Heizung_Data>> Rohr =
        new(() => ReadGlieder(EnumClasses.Radiatortyp.Roehrenradiator, 4001));

    public static IReadOnlyList<Heizung_Data> GUSS_HEIZUNGEN => Guss.Value;
    public static IReadOnlyList<Heizung_Data> PLATTE_HEIZUNGEN => Platte.Value;
    public static IReadOnlyList<Heizung_Data> STAHL_HEIZUNGEN => Stahl.Value;
    public static IReadOnlyList<Heizung_Data> ROHR_HEIZUNGEN => Rohr.Value;

    /// <summary>
    /// The property name is the key of the row in auswahllisten.txt, here and in the lists below,
    /// so renaming a property means renaming its row. An entry 600 would become the value 600 with
    /// the label "600 mm".
    /// </summary>
    public static IReadOnlyList<FieldProperty> Guss_Hoehen => Masse(" mm");
    public static IReadOnlyList<int> Guss_Stahl_Tiefen => Zahlen();
    public static IReadOnlyList<int> Guss_280_Indizes => Zahlen();
    public static IReadOnlyList<int> Guss_430_580_Indizes => Zahlen();
    public static IReadOnlyList<int> Guss_680_880_Indizes => Zahlen();
    public static IReadOnlyList<int> Guss_980_Indizes => Zahlen();
    /// <summary>
    /// With an empty unit the label is the bare number.
    /// </summary>
    public static IReadOnlyList<FieldProperty> Platte_Typen => Masse("");
    public static IReadOnlyList<int> Platte_Hoehen => Zahlen();
    public static IReadOnlyList<int> Platte_10_11_22_33_Indizes => Zahlen();
    public static IReadOnlyList<int> Platte_12_Indizes => Zahlen();
    public static IReadOnlyList<int> Platte_21_Indizes => Zahlen();
    public static IReadOnlyList<FieldProperty> Stahl_Hoehen => Masse(" mm");
    public static IReadOnlyList<int> Stahl_300_Indizes => Zahlen();
    public static IReadOnlyList<int> Stahl_450_Indizes => Zahlen();
    public static IReadOnlyList<int> Stahl_600_1000_Indizes => Zahlen();
    public static IReadOnlyList<FieldProperty> RoehrRadiator_Hoehen => Masse(" mm");
    public static IReadOnlyList<int> Radiator_Tiefen => Zahlen();
    public static IReadOnlyList<int> Radiator_190_Indizes => Zahlen();
    public static IReadOnlyList<int> Radiator_Rest_Indizes => Zahlen();

    /// <summary>Reads all radiators ahead of their first use.</summary>
    public static void CreateHeizungsDaten() => _ = (Guss.Value, Platte.Value, Stahl.Value, Rohr.Value);

    /// <summary>The radiator of one length, sizes in mm; null when the catalogue has none.</summary>
    public static Heizung_Data? FindPlatte(int hkTyp, int hoehe, int laenge) =>
        Find(PLATTE_HEIZUNGEN, row => row.HKTyp == hkTyp && Millimetres(row.Hoehe) == hoehe && Millimetres(row.Laenge) == laenge);

    /// <summary>One section of a radiator made of sections, sizes in mm; null when the catalogue has none.</summary>
    public static Heizung_Data? FindGlied(EnumClasses.Radiatortyp art, int hoehe, int tiefe) =>
        Find(
            art switch
            {
                EnumClasses.Radiatortyp.Guss => GUSS_HEIZUNGEN,
                EnumClasses.Radiatortyp.Stahl => STAHL_HEIZUNGEN,
                EnumClasses.Radiatortyp.Roehrenradiator => ROHR_HEIZUNGEN,
                _ => [],
            },
            row => Millimetres(row.Hoehe) == hoehe && Millimetres(row.Tiefe) == tiefe);

    /// <summary>
    /// Returns the first match in table order. The records are structs, so FirstOrDefault would
    /// give an empty record where callers expect null.
    /// </summary>
    private static Heizung_Data? Find(IReadOnlyList<Heizung_Data> rows, Func<Heizung_Data, bool> matches)
    {
        foreach (var row in rows)
        {
            if (matches(row))
                return row;
        }

        return null;
    }

    // Fractions of a metre do not compare; whole millimetres do.
    private static int Millimetres(float metres) => (int)MathF.Round(metres * 1000);

    /// <summary>
    /// Filters before numbering, so the ids of a kind have no gaps. GuidOf(firstId) is evaluated
    /// before firstId++, which gives Guid and Id the same number. Ids follow the order of the file:
    /// a row inserted in the middle shifts those after it.
    /// </summary>
    private static List<Heizung_Data> ReadGlieder(EnumClasses.Radiatortyp art, int firstId) =>
        CatalogueFile.Read("heizkoerper-glieder.txt")
            .FindAll(row => row.Enum<EnumClasses.Radiatortyp>("Art") == art)
            .ConvertAll(row => new Heizung_Data(
                GuidOf(firstId),
                firstId++,
                row.Number<int>("Hoehe") / 1000f,
                row.Number<int>("Gliedlaenge") / 1000f,
                row.Number<int>("Tiefe") / 1000f,
                row.Number<float>("Exponent"),
                row.Number<float>("Leistung")));

    /// <summary>
    /// Makes one record for each length in a row, so a row with three lengths gives three
    /// radiators.
    /// </summary>
    private static List<Heizung_Data> ReadPlatten()
    {
        var radiators = new List<Heizung_Data>();
        foreach (var row in CatalogueFile.Read("heizkoerper-platten.txt"))
        {
            var (typ, hoehe, exponent) = (row.Number<int>("Typ"), row.Number<int>("Hoehe") / 1000f, row.Number<float>("Exponent"));
            // Output for one metre of length; it is scaled below. With 1200 and a length of 600 mm
            // the record gets 1200 * 600 / 1000 = 720 W.
            var leistung = row.Number<int>("Leistung");
            foreach (var laenge in row.Numbers<int>("Laengen", ' '))
            {
                // Counts across all rows, starting at 1001. A length added to an early row moves
                // every later id.
                var id = 1001 + radiators.Count;
                // The 0 is Tiefe, which is not read for panels and which FindPlatte does not
                // compare.
                radiators.Add(new(GuidOf(id), id, typ, hoehe, laenge / 1000f, 0, exponent, leistung * laenge / 1000f));
            }
        }

        return radiators;
    }

    /// <summary>
    /// Writes the id as eight hexadecimal digits in braces: 1001 becomes
    /// {000003E9-0000-0000-0000-000000000000}.
    /// </summary>
    private static string GuidOf(int id) => $"{{{id:X8}-0000-0000-0000-000000000000}}";

    /// <summary>A radiator of the catalogue: sizes in m, output in W. One made of sections stands here with one section.
    /// HKTyp is the type of a panel radiator (10 to 33), otherwise -1.</summary>
    public readonly record struct Heizung_Data(
        string Guid, int Id, int HKTyp, float Hoehe, float Laenge, float Tiefe, float Exponent, float Leistung)
    {
        /// <summary>
        /// Used by ReadGlieder, which has no panel type to pass; ReadPlatten calls the longer
        /// constructor.
        /// </summary>
        public Heizung_Data(string guid, int id, float hoehe, float laenge, float tiefe, float exponent, float leistung)
            : this(guid, id, -1, hoehe, laenge, tiefe, exponent, leistung)
        {
        }
    }
}
