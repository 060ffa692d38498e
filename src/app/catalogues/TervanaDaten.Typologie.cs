using Pelvora.Core;

namespace Pelvora.Catalogues;

// The building typology: construction-age classes of typical houses, one table for each region and building type.
public static partial class TervanaDaten
{
    private static readonly Lazy<IReadOnlyList<Typologie_Data>[,]> Typologien = new(ReadTypologien);

    // Every class has these two, also where their values are not recorded.
    private static readonly string[] Innenwaende = ["Innenwand an unbeheizten Raum", "Innenwand"];

    // In the order of Tervana_Typologie.
    private enum RegionCode
    {
        DEU, AUS, BAY, BRE, HAM, HES, MNZ, NSA, NRW, SXN, SHO,
    }

    // In the order of Typologie_GebaeudeTyp.
    private enum TypCode
    {
        EFH, RH, MFH, GMH, SONST,
    }

    /// <summary>Reads all tables ahead of their first use.</summary>
    public static void CreateTypologieDaten() => _ = Typologien.Value;

    /// <summary>The classes of a region and building type; empty when there is no such pair.</summary>
    public static IReadOnlyList<Typologie_Data> GetTypologieArray(
        EnumClasses.Tervana_Typologie typologie, EnumClasses.Typologie_GebaeudeTyp gebaeudetyp) =>
        Enum.IsDefined(typologie) && Enum.IsDefined(gebaeudetyp) ? Tabelle((RegionCode)typologie, (TypCode)gebaeudetyp) : [];

    /// <summary>The class with this key; without one the empty record, whose <c>Kategorie</c> is null.</summary>
    public static Typologie_Data GetTypologie_Data(
        EnumClasses.Tervana_Typologie typologie, EnumClasses.Typologie_GebaeudeTyp gebaeudetyp, string kategorie) =>
        GetTypologieArray(typologie, gebaeudetyp).FirstOrDefault(row => row.Kategorie == kategorie);

    /// <summary>The class of a year of construction, or the nearest one; the newest while there is no year (0).</summary>
    public static Typologie_Data GetTypologie_Data(
        EnumClasses.Tervana_Typologie typologie, EnumClasses.Typologie_GebaeudeTyp gebaeudetyp, int baujahr) =>
        GetTypologieArray(typologie, gebaeudetyp).Reverse().MinBy(
            row => baujahr == 0 ? 0 : row.AbstandTo(baujahr));

    private static IReadOnlyList<Typologie_Data> Tabelle(RegionCode region, TypCode typ) => Typologien.Value[(int)region, (int)typ];

    private static IReadOnlyList<Typologie_Data>[,] ReadTypologien()
    {
        var tables = new List<Typologie_Data>[Enum.GetValues<RegionCode>().Length, Enum.GetValues<TypCode>().Length];
        var konstruktionen = ReadKonstruktionen();
        foreach (var row in CatalogueFile.Read("typologie.txt"))
        {
            var typ = row.Enum<TypCode>("Typ");
            foreach (var region in row.Enums<RegionCode>("Regionen", ' '))
                (tables[(int)region, (int)typ] ??= []).Add(ToKlasse(row, region, typ, konstruktionen));
        }

        return tables;
    }

    /// <summary>The lists of constructions and values by region, type, class and name of the list: "BAY EFH E18 DachTypen".</summary>
    private static Dictionary<string, List<string>> ReadKonstruktionen()
    {
        var lists = new Dictionary<string, List<string>>();
        foreach (var row in CatalogueFile.Read("typologie-bauteile.txt"))
        {
            foreach (var region in row.Texts("Regionen", ' '))
            {
                var bauteil = $"{region} {row.Text("Typ")} {row.Text("Kategorie")} {row.Text("Bauteil")}";
                Add(bauteil + "Typen", row.Text("Konstruktion"));
                if (row.Text("UWert") is { Length: > 0 } wert)
                    Add(bauteil + "Werte", wert);
            }
        }

        return lists;

        void Add(string key, string text)
        {
            if (!lists.TryGetValue(key, out var list))
                lists.Add(key, list = []);
            list.Add(text);
        }
    }

    private static Typologie_Data ToKlasse(
        CatalogueRow row, RegionCode region, TypCode typ, Dictionary<string, List<string>> konstruktionen)
    {
        var klasse = $"{region} {typ} {row.Text("Kategorie")} ";
        return new(
            (EnumClasses.Tervana_Typologie)region,
            (EnumClasses.Typologie_GebaeudeTyp)typ,
            row.Text("Kategorie"),
            row.Text("Bezeichnung"),
            row.Text("Baualter"),
            row.Number<int>("BaujahrVon"),
            row.Number<int>("BaujahrBis"),
            row.Text("Geschosse"),
            List("DachTypen"),
            List("DachWerte"),
            List("OGDeckeTypen"),
            List("OGDeckeWerte"),
            List("AussenwandTypen"),
            List("AussenwandWerte"),
            List("InnenwandTypen") is { Count: > 0 } innenwaende ? innenwaende : Innenwaende,
            List("InnenwandWerte"),
            List("KellerdeckeTypen"),
            List("KellerdeckeWerte"));

        IReadOnlyList<string> List(string name) => konstruktionen.TryGetValue(klasse + name, out var list) ? list : [];
    }

    /// <summary>A construction-age class, with typical constructions of each component (Typen) and their U-values in W/(m²K) as texts
    /// (Werte), in the same order. A note or a part of a construction has no value, so there may be fewer values.</summary>
    public readonly record struct Typologie_Data(
        EnumClasses.Tervana_Typologie Typologie,
        EnumClasses.Typologie_GebaeudeTyp Gebaeudetyp,
        string Kategorie,
        string Bezeichnung,
        string Baualter,
        int BaujahrVon,
        int BaujahrBis,
        string Geschosse,
        IReadOnlyList<string> DachTypen,
        IReadOnlyList<string> DachWerte,
        IReadOnlyList<string> OGDeckeTypen,
        IReadOnlyList<string> OGDeckeWerte,
        IReadOnlyList<string> AussenwandTypen,
        IReadOnlyList<string> AussenwandWerte,
        IReadOnlyList<string> InnenwandTypen,
        IReadOnlyList<string> InnenwandWerte,
        IReadOnlyList<string> KellerdeckeTypen,
        IReadOnlyList<string> KellerdeckeWerte)
    {
        // 0 stands for an open beginning or end.
        public int BaujahrVon { get; } = BaujahrVon == 0 ? 1900 : BaujahrVon;

        public int BaujahrBis { get; } = BaujahrBis == 0 ? DateTime.Now.Year : BaujahrBis;

        /// <summary>How many years lie between the class and a year; 0 where it holds it.</summary>
        public int AbstandTo(int baujahr) => Math.Max(0, Math.Max(BaujahrVon - baujahr, baujahr - BaujahrBis));
    }
}
