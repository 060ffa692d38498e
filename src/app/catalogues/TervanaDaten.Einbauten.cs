using Pelvora.Core;

namespace Pelvora.Catalogues;

// Mixers and special fittings of heating circuits.
public static partial class TervanaDaten
{
    private static readonly Lazy<IReadOnlyList<Mischer_Data>> Mischer = new(() =>
        CatalogueFile.Read("mischer.txt").ConvertAll(row => new Mischer_Data(
            row.Enum<EnumClasses.Tervana_MischerTyp>("Typ"),
            row.Enum<EnumClasses.Tervana_Nennweite>("Nennweite"),
            row.Number<double>("Kvs"),
            row.Text("Beschreibung"))));

    private static readonly Lazy<IReadOnlyList<Sondereinbau_Data>> OhneWmz =
        new(() => ReadSondereinbauten(EnumClasses.Tervana_SondereinbauTyp.ohne_WMZ));

    private static readonly Lazy<IReadOnlyList<Sondereinbau_Data>> MitWmz =
        new(() => ReadSondereinbauten(EnumClasses.Tervana_SondereinbauTyp.mit_WMZ));

    public static IReadOnlyList<Mischer_Data> MISCHER_DATEN => Mischer.Value;

    /// <summary>Fittings without a heat meter.</summary>
    public static IReadOnlyList<Sondereinbau_Data> SONDEREINBAU_DATEN_OHNE_WMZ => OhneWmz.Value;

    /// <summary>Heat meters.</summary>
    public static IReadOnlyList<Sondereinbau_Data> SONDEREINBAU_DATEN_MIT_WMZ => MitWmz.Value;

    /// <summary>Reads the mixers ahead of their first use.</summary>
    public static void CreateMischerDaten() => _ = Mischer.Value;

    /// <summary>Reads the special fittings ahead of their first use.</summary>
    public static void CreateSondereinbauDaten() => _ = (OhneWmz.Value, MitWmz.Value);

    // Projects hold these Kvs values widened from single precision (8.38 as 8.380000114440918).
    private static List<Sondereinbau_Data> ReadSondereinbauten(EnumClasses.Tervana_SondereinbauTyp typ) =>
        CatalogueFile.Read("sondereinbauten.txt")
            .FindAll(row => row.Enum<EnumClasses.Tervana_SondereinbauTyp>("Typ") == typ)
            .ConvertAll(row => new Sondereinbau_Data(typ, row.Text("Beschreibung"), row.Number<float>("Kvs")));

    /// <summary>A mixer. Kvs is its flow coefficient in m³/h.</summary>
    public readonly record struct Mischer_Data(
        EnumClasses.Tervana_MischerTyp Typ, EnumClasses.Tervana_Nennweite Nennweite, double Kvs, string Beschreibung);

    /// <summary>A special fitting. Kvs is its flow coefficient in m³/h.</summary>
    public readonly record struct Sondereinbau_Data(EnumClasses.Tervana_SondereinbauTyp Typ, string Beschreibung, double Kvs);
}
