using Pelvora.Core;
using static Pelvora.Catalogues.Auswahllisten;

namespace Pelvora.Catalogues;

// Makers and types of valves for radiators (HK) and floor heating (FBH). The lists named Indizes hold the positions that are offered for a
// supply valve (Vorlauf), a return valve (Ruecklauf) or an insert (Einsatz) of a size.
public static partial class TervanaDaten
{
    public static IReadOnlyList<string> Ventil_HK_Hersteller => Texte();
    public static IReadOnlyList<string> Ventil_FBH_Hersteller => Texte();

    public static IReadOnlyList<int> Ventil_HK_DN_Vorlauf_Hersteller_Indizes => Zahlen();
    public static IReadOnlyList<int> Ventil_HK_Einsatz_Vorlauf_Hersteller_Indizes => Zahlen();
    public static IReadOnlyList<int> Ventil_HK_DN10_Ruecklauf_Hersteller_Indizes => Zahlen();
    public static IReadOnlyList<int> Ventil_HK_DN15_20_Ruecklauf_Hersteller_Indizes => Zahlen();
    public static IReadOnlyList<int> Ventil_FBH_DN15_Vorlauf_Hersteller_Indizes => Zahlen();
    public static IReadOnlyList<int> Ventil_FBH_DN20_Vorlauf_Hersteller_Indizes => Zahlen();
    public static IReadOnlyList<int> Ventil_FBH_Einsatz_Vorlauf_Hersteller_Indizes => Zahlen();
    public static IReadOnlyList<int> Ventil_FBH_Ruecklauf_Hersteller_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_HK_Typen_Brötje => Texte();
    public static IReadOnlyList<int> Broetje_HK_Ventileinsatz_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_HK_Typen_Danfoss => Texte();
    public static IReadOnlyList<int> Danfoss_HK_DN10_15_Vorlauf_Indizes => Zahlen();
    public static IReadOnlyList<int> Danfoss_HK_DN20_Vorlauf_Indizes => Zahlen();
    public static IReadOnlyList<int> Danfoss_HK_Ventileinsatz_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_HK_Typen_Heimeier => Texte();
    public static IReadOnlyList<int> Heimeier_HK_DN10_Vorlauf_Indizes => Zahlen();
    public static IReadOnlyList<int> Heimeier_HK_DN15_Vorlauf_Indizes => Zahlen();
    public static IReadOnlyList<int> Heimeier_HK_DN20_Vorlauf_Indizes => Zahlen();
    public static IReadOnlyList<int> Heimeier_HK_Ventileinsatz_Indizes => Zahlen();
    public static IReadOnlyList<int> Heimeier_HK_DN10_15_20_Ruecklauf_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_HK_Typen_Honeywell => Texte();
    public static IReadOnlyList<int> Honeywell_HK_DN10_15_20_Vorlauf_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_HK_Typen_Kermi => Texte();
    public static IReadOnlyList<int> Kermi_HK_Ventileinsatz_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_HK_Typen_Oventrop => Texte();
    public static IReadOnlyList<int> Oventrop_HK_DN10_15_20_Vorlauf_Indizes => Zahlen();
    public static IReadOnlyList<int> Oventrop_HK_Ventileinsatz_Indizes => Zahlen();
    public static IReadOnlyList<int> Oventrop_HK_DN15_20_Ruecklauf_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Athe => Texte();
    public static IReadOnlyList<int> Athe_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Buderus => Texte();
    public static IReadOnlyList<int> Buderus_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_CuproTherm => Texte();
    public static IReadOnlyList<int> CuproTherm_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Fraenkische => Texte();
    public static IReadOnlyList<int> Fraenkische_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Heimeier => Texte();
    public static IReadOnlyList<int> Heimeier_FBH_Vorlauf_DN20_Indizes => Zahlen();
    public static IReadOnlyList<int> Heimeier_FBH_Ruecklauf_DN20_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Joco => Texte();
    public static IReadOnlyList<int> Joco_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_KanTherm => Texte();
    public static IReadOnlyList<int> KanTherm_FBH_DN20_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Kermi => Texte();
    public static IReadOnlyList<int> Kermi_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Oventrop => Texte();
    public static IReadOnlyList<int> Oventrop_FBH_DN15_Indizes => Zahlen();
    public static IReadOnlyList<int> Oventrop_FBH_Einsatz_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Pedotherm => Texte();
    public static IReadOnlyList<int> Pedotherm_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Purmo => Texte();
    public static IReadOnlyList<int> Purmo_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Rehau => Texte();
    public static IReadOnlyList<int> Rehau_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Roth => Texte();
    public static IReadOnlyList<int> Roth_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Schluetter => Texte();
    public static IReadOnlyList<int> Schluetter_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_Uponor => Texte();
    public static IReadOnlyList<int> Uponor_FBH_DN15_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_FBH_Typen_ZewoTherm => Texte();
    public static IReadOnlyList<int> ZewoTherm_FBH_DN20_Indizes => Zahlen();

    public static IReadOnlyList<string> Ventil_Typen_Andere => Texte();
    public static IReadOnlyList<int> Andere_Indizes => Zahlen();

    public static IReadOnlyList<FieldProperty> Ventil_HK_Anschluesse_DN => Anschluesse();
    public static IReadOnlyList<FieldProperty> Ventil_HK_Anschluesse_Ventileinsatz => Anschluesse();
    public static IReadOnlyList<FieldProperty> Ventil_FBH_Vorlauf_Anschluesse_DN => Anschluesse();
    public static IReadOnlyList<FieldProperty> Ventil_FBH_Ruecklauf_Anschluesse_DN => Anschluesse();
    public static IReadOnlyList<FieldProperty> Ventil_FBH_Anschluesse_Ventileinsatz => Anschluesse();
}
