using Pelvora.Catalogues;
using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// Radiators have the sizes of the catalogue, and their output follows from them.
public sealed partial class Heizung
{
    private const int Meter = 1000;

    private static readonly IReadOnlyList<FieldProperty> s_plattenlaengen =
        [.. ((int[])[400, 500, 600, 700, 800, 900, 1000, 1100, 1200, 1300, 1400, 1600, 1800, 2000, 2300, 2600, 3000]).Select(mm => Auswahllisten.Mass(mm, " mm"))];

    /// <summary>The heights of its kind. None: there is nothing to choose, and what is stored stays.</summary>
    public IReadOnlyList<FieldProperty> Hoehen => (RadiatorTyp, HKTyp) switch
    {
        (Radiatortyp.Guss, _) => TervanaDaten.Guss_Hoehen,
        (Radiatortyp.Stahl, _) => TervanaDaten.Stahl_Hoehen,
        (Radiatortyp.Roehrenradiator, _) => TervanaDaten.RoehrRadiator_Hoehen,
        (Radiatortyp.Platte, 10 or 11 or 22 or 33) => Masse(TervanaDaten.Platte_Hoehen, TervanaDaten.Platte_10_11_22_33_Indizes),
        (Radiatortyp.Platte, 12) => Masse(TervanaDaten.Platte_Hoehen, TervanaDaten.Platte_12_Indizes),
        (Radiatortyp.Platte, 21) => Masse(TervanaDaten.Platte_Hoehen, TervanaDaten.Platte_21_Indizes),
        _ => [],
    };

    /// <summary>The depths of its kind and height. Panel radiators have none.</summary>
    public IReadOnlyList<FieldProperty> Tiefen => (RadiatorTyp, Hoehe) switch
    {
        (Radiatortyp.Guss, 280) => Masse(TervanaDaten.Guss_Stahl_Tiefen, TervanaDaten.Guss_280_Indizes),
        (Radiatortyp.Guss, 430 or 580) => Masse(TervanaDaten.Guss_Stahl_Tiefen, TervanaDaten.Guss_430_580_Indizes),
        (Radiatortyp.Guss, 680 or 880) => Masse(TervanaDaten.Guss_Stahl_Tiefen, TervanaDaten.Guss_680_880_Indizes),
        (Radiatortyp.Guss, 980) => Masse(TervanaDaten.Guss_Stahl_Tiefen, TervanaDaten.Guss_980_Indizes),
        (Radiatortyp.Stahl, 300) => Masse(TervanaDaten.Guss_Stahl_Tiefen, TervanaDaten.Stahl_300_Indizes),
        (Radiatortyp.Stahl, 450) => Masse(TervanaDaten.Guss_Stahl_Tiefen, TervanaDaten.Stahl_450_Indizes),
        (Radiatortyp.Stahl, 600 or 1000) => Masse(TervanaDaten.Guss_Stahl_Tiefen, TervanaDaten.Stahl_600_1000_Indizes),
        (Radiatortyp.Roehrenradiator, 190) => Masse(TervanaDaten.Radiator_Tiefen, TervanaDaten.Radiator_190_Indizes),
        (Radiatortyp.Roehrenradiator, _) => Masse(TervanaDaten.Radiator_Tiefen, TervanaDaten.Radiator_Rest_Indizes),
        _ => [],
    };

    /// <summary>Only panel radiators have one of a list.</summary>
    public IReadOnlyList<FieldProperty> Laengen => RadiatorTyp == Radiatortyp.Platte ? s_plattenlaengen : [];

    /// <summary>Stores a change, if any, and what follows from it: a size that the catalogue lacks becomes the first it has, the output is
    /// that of the catalogue, and so it is with the valves that are set. Throws when that is refused; nothing has then changed.</summary>
    public void Anpassen(Action? change = null) => SetTogether(() =>
    {
        change?.Invoke();
        Hoehe = Choose(Hoehe, Hoehen);
        Tiefe = Choose(Tiefe, Tiefen);
        Laenge = Choose(Laenge, Laengen);
        Leistung = FindLeistung() ?? Leistung;
        foreach (var ventil in (Ventil[])[Vorlaufventil, Ruecklaufventil])
        {
            if (ventil.Voreinstellbar)
                ventil.ChooseListed();
        }
    });

    /// <summary>The value, or the first of a list that lacks it.</summary>
    internal static T Choose<T>(T value, IReadOnlyList<FieldProperty> list)
        where T : notnull => list.Count == 0 || list.Any(item => item.value.Equals(value)) ? value : (T)list[0].value;

    private static List<FieldProperty> Masse(IReadOnlyList<int> values, IReadOnlyList<int> indizes) =>
        TervanaDaten.ResolveArraysToList(values, indizes, " mm");

    // A panel is offered in lengths that the catalogue does not name: its output grows with its length.
    private double? FindLeistung() => RadiatorTyp == Radiatortyp.Platte
        ? TervanaDaten.FindPlatte(HKTyp, Hoehe, Meter)?.Leistung * Laenge / Meter
        : TervanaDaten.FindGlied(RadiatorTyp, Hoehe, Tiefe)?.Leistung * Gliederzahl;
}
