using Avalonia.Media;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>The floor of a room tells its use: pale in the plan, stronger in 3D.</summary>
internal static class RaumFarben
{
    private static readonly (Color Plan, uint Raum) s_wohnen = (Color.Parse("#FBF4E3"), 0xEFD9A9);
    private static readonly (Color Plan, uint Raum) s_schlafen = (Color.Parse("#EFEFF8"), 0xC9CCE8);
    private static readonly (Color Plan, uint Raum) s_kueche = (Color.Parse("#FCEDE0"), 0xF2C7A4);
    private static readonly (Color Plan, uint Raum) s_bad = (Color.Parse("#E3F1F3"), 0xA9D5DC);
    private static readonly (Color Plan, uint Raum) s_neben = (Color.Parse("#F1F3EC"), 0xD6DDC8);
    private static readonly (Color Plan, uint Raum) s_unbeheizt = (Color.Parse("#E9EBEE"), 0xC6CBD2);

    public static Color ImPlan(Raum raum) => Of(raum).Plan;

    public static uint ImRaum(Raum raum) => Of(raum).Raum;

    /// <summary>Living and sleeping rooms have boards, the others tiles.</summary>
    public static bool HatDielen(Raum raum) => raum.Nutzungsart is RaumNutzungsArt.Wohnraum or RaumNutzungsArt.Schlafraum;

    private static (Color Plan, uint Raum) Of(Raum raum) => raum switch
    {
        { Beheizt: false } => s_unbeheizt,
        { Nutzungsart: RaumNutzungsArt.Wohnraum } => s_wohnen,
        { Nutzungsart: RaumNutzungsArt.Schlafraum } => s_schlafen,
        { Nutzungsart: RaumNutzungsArt.Kueche } => s_kueche,
        { Nutzungsart: RaumNutzungsArt.Bad_Dusche_Umkleide or RaumNutzungsArt.WC } => s_bad,
        _ => s_neben,
    };
}
