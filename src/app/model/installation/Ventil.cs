/*
 * Presents the supply or the return valve of one heating through the same members: each property
 * reads and writes the supply or return column of the heating, so a valve holds no values of its
 * own. The lists build on one another: the kind of heating, the side and the insert give the
 * connections, these together with the size give the makers, and the maker gives the types.
 * Callers make a change through Anpassen, which then lets ChooseListed bring size, maker and type
 * back into their lists. The Find methods do the last lookup, each for one kind of valve.
 */
using Pelvora.Core;
using static Pelvora.Catalogues.TervanaDaten;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>One of the two valves of a heating surface. Its connection decides who makes it, and both decide its type.</summary>
public sealed class Ventil(Heizung heizung, bool isRuecklauf)
{
    /// <summary>
    /// FindTypen compares the stored maker with this text before it looks at anything else, so such
    /// a valve gets the general types whatever its side, size or kind of heating.
    /// </summary>
    private const string AndererHersteller = "Anderer Hersteller";

    /// <summary>The return valve, not the supply valve.</summary>
    public bool IsRuecklauf => isRuecklauf;

    /// <summary>It can be set, and only then the rest of it matters.</summary>
    public bool Voreinstellbar
    {
        get => isRuecklauf ? heizung.Ruecklaufventil_Voreinstellbar : heizung.Vorlaufventil_Voreinstellbar;
        set
        {
            // The side is fixed when the valve is constructed, so a write reaches only that side's
            // column and leaves the other valve of the heating as it was.
            if (isRuecklauf)
                heizung.Ruecklaufventil_Voreinstellbar = value;
            else
                heizung.Vorlaufventil_Voreinstellbar = value;
        }
    }

    /// <summary>
    /// An insert has a value of its own here, VentilGroesse.Ventileinsatz, while IsEinsatz comes
    /// from a separate property of the heating. The two can disagree until ChooseListed has run.
    /// </summary>
    public VentilGroesse Groesse
    {
        get => isRuecklauf ? heizung.Ruecklaufventil_Groesse : heizung.Vorlaufventil_Groesse;
        set
        {
            if (isRuecklauf)
                heizung.Ruecklaufventil_Groesse = value;
            else
                heizung.Vorlaufventil_Groesse = value;
        }
    }

    /// <summary>
    /// The Find methods compare this text literally. A maker spelled differently from their cases
    /// finds no types, and Typen is then empty.
    /// </summary>
    public string Hersteller
    {
        get => isRuecklauf ? heizung.Ruecklaufventil_Hersteller : heizung.Vorlaufventil_Hersteller;
        set
        {
            if (isRuecklauf)
                heizung.Ruecklaufventil_Hersteller = value;
            else
                heizung.Vorlaufventil_Hersteller = value;
        }
    }

    /// <summary>
    /// Last in the chain: no list here depends on it, so a new type needs no further correction,
    /// whereas a new size or maker can make the stored type invalid.
    /// </summary>
    public string Typ
    {
        get => isRuecklauf ? heizung.Ruecklaufventil_Typ : heizung.Vorlaufventil_Typ;
        set
        {
            if (isRuecklauf)
                heizung.Ruecklaufventil_Typ = value;
            else
                heizung.Vorlaufventil_Typ = value;
        }
    }

    /// <summary>
    /// Takes no part in the lists, and ChooseListed leaves it as it is.
    /// </summary>
    public VentilBauform Bauform
    {
        get => isRuecklauf ? heizung.Ruecklaufventil_Bauform : heizung.Vorlaufventil_Bauform;
        set
        {
            if (isRuecklauf)
                heizung.Ruecklaufventil_Bauform = value;
            else
                heizung.Vorlaufventil_Bauform = value;
        }
    }

    /// <summary>It sits in the radiator or manifold. Only a supply valve does.</summary>
    public bool IsEinsatz => !isRuecklauf && heizung.Ventileinsatz;

    /// <summary>
    /// IsEinsatz is false for a return valve, so the insert cases concern supply valves only. The
    /// return valve of a radiator thus falls through to the last case and shares its connections
    /// with a supply valve without insert.
    /// </summary>
    public IReadOnlyList<FieldProperty> Anschluesse => (heizung.IsFussbodenheizung, isRuecklauf, IsEinsatz) switch
    {
        (true, true, _) => Ventil_FBH_Ruecklauf_Anschluesse_DN,
        (true, _, true) => Ventil_FBH_Anschluesse_Ventileinsatz,
        (true, _, _) => Ventil_FBH_Vorlauf_Anschluesse_DN,
        (_, _, true) => Ventil_HK_Anschluesse_Ventileinsatz,
        _ => Ventil_HK_Anschluesse_DN,
    };

    /// <summary>Who makes such a valve with this connection.</summary>
    public IReadOnlyList<FieldProperty> HerstellerListe => ResolveArraysToList(
        heizung.IsFussbodenheizung ? Ventil_FBH_Hersteller : Ventil_HK_Hersteller,
        (heizung.IsFussbodenheizung, isRuecklauf, IsEinsatz, Groesse) switch
        {
            (true, true, _, _) => Ventil_FBH_Ruecklauf_Hersteller_Indizes,
            (true, _, true, _) => Ventil_FBH_Einsatz_Vorlauf_Hersteller_Indizes,
            (true, _, _, VentilGroesse.DN_15_1_2) => Ventil_FBH_DN15_Vorlauf_Hersteller_Indizes,
            (true, _, _, VentilGroesse.DN_20_3_4) => Ventil_FBH_DN20_Vorlauf_Hersteller_Indizes,
            (false, true, _, VentilGroesse.DN_10_3_8) => Ventil_HK_DN10_Ruecklauf_Hersteller_Indizes,
            (false, true, _, VentilGroesse.DN_15_1_2 or VentilGroesse.DN_20_3_4) => Ventil_HK_DN15_20_Ruecklauf_Hersteller_Indizes,
            (false, false, true, _) => Ventil_HK_Einsatz_Vorlauf_Hersteller_Indizes,
            (false, false, _, _) => Ventil_HK_DN_Vorlauf_Hersteller_Indizes,
            _ => [],
        });

    /// <summary>What this maker has for this connection. None: it makes no such valves.</summary>
    public IReadOnlyList<FieldProperty> Typen => FindTypen() is var (typen, indizes) ? ResolveArraysToList(typen, indizes) : [];

    /// <summary>Stores a change, if any, and what follows from it: what the lists lack becomes the first they have. Throws when that is
    /// refused; nothing has then changed.</summary>
    public void Anpassen(Action? change = null) => heizung.Anpassen(() =>
    {
        // Must run before the correction, because the lists are computed from the current values
        // each time they are read. Without a change only the correction takes place.
        change?.Invoke();
        ChooseListed();
    });

    /// <summary>
    /// The order matters, since each list is read after the value it depends on has been settled.
    /// Example: a floor supply valve of Uponor goes from DN_15_1_2 to DN_20_3_4. The makers are now
    /// those for DN 20; if Uponor is not among them, the first one replaces it, and the type is
    /// then chosen from that maker's types.
    /// </summary>
    internal void ChooseListed()
    {
        Groesse = Heizung.Choose(Groesse, Anschluesse);
        Hersteller = Heizung.Choose(Hersteller, HerstellerListe);
        Typ = Heizung.Choose(Typ, Typen);
    }

    /// <summary>
    /// Returns a table of type names with the indices that apply to this valve, or null when the
    /// maker has none for it. The case for other makers has to stay first, as the later ones would
    /// also match its valves. Example: for the return valve of a radiator, Oventrop with DN_15_1_2
    /// finds types, but with DN_10_3_8 gets null.
    /// </summary>
    private (IReadOnlyList<string> Typen, IReadOnlyList<int> Indizes)? FindTypen() => (heizung.IsFussbodenheizung, isRuecklauf) switch
    {
        _ when Hersteller == AndererHersteller => (Ventil_Typen_Andere, Andere_Indizes),
        (false, false) => IsEinsatz ? FindEinsatz() : FindVorlauf(),
        (true, false) => FindFussbodenVorlauf(),
        (false, true) => (Hersteller, Groesse) switch
        {
            ("Heimeier", _) => (Ventil_HK_Typen_Heimeier, Heimeier_HK_DN10_15_20_Ruecklauf_Indizes),
            ("Oventrop", VentilGroesse.DN_15_1_2 or VentilGroesse.DN_20_3_4) => (Ventil_HK_Typen_Oventrop, Oventrop_HK_DN15_20_Ruecklauf_Indizes),
            _ => null,
        },
        (true, true) => Hersteller == "Heimeier" ? (Ventil_FBH_Typen_Heimeier, Heimeier_FBH_Ruecklauf_DN20_Indizes) : null,
    };

    /// <summary>
    /// The size is not consulted. Makers that also occur in FindVorlauf use the same name table
    /// there with other indices; Brötje and Kermi occur only here, so without the insert they find
    /// no types on a radiator.
    /// </summary>
    private (IReadOnlyList<string> Typen, IReadOnlyList<int> Indizes)? FindEinsatz() => Hersteller switch
    {
        "Brötje" => (Ventil_HK_Typen_Brötje, Broetje_HK_Ventileinsatz_Indizes),
        "Danfoss" => (Ventil_HK_Typen_Danfoss, Danfoss_HK_Ventileinsatz_Indizes),
        "Heimeier" => (Ventil_HK_Typen_Heimeier, Heimeier_HK_Ventileinsatz_Indizes),
        "Kermi" => (Ventil_HK_Typen_Kermi, Kermi_HK_Ventileinsatz_Indizes),
        "Oventrop" => (Ventil_HK_Typen_Oventrop, Oventrop_HK_Ventileinsatz_Indizes),
        _ => null,
    };

    /// <summary>
    /// The first case must stay on top: a size left over from an insert would otherwise match the
    /// open cases, such as the one for Honeywell / MNG. Likewise DN_20_3_4 has to precede the open
    /// Danfoss case, which serves the smaller sizes.
    /// </summary>
    private (IReadOnlyList<string> Typen, IReadOnlyList<int> Indizes)? FindVorlauf() => (Hersteller, Groesse) switch
    {
        (_, VentilGroesse.Ventileinsatz) => null,
        ("Danfoss", VentilGroesse.DN_20_3_4) => (Ventil_HK_Typen_Danfoss, Danfoss_HK_DN20_Vorlauf_Indizes),
        ("Danfoss", _) => (Ventil_HK_Typen_Danfoss, Danfoss_HK_DN10_15_Vorlauf_Indizes),
        ("Heimeier", VentilGroesse.DN_10_3_8) => (Ventil_HK_Typen_Heimeier, Heimeier_HK_DN10_Vorlauf_Indizes),
        ("Heimeier", VentilGroesse.DN_15_1_2) => (Ventil_HK_Typen_Heimeier, Heimeier_HK_DN15_Vorlauf_Indizes),
        ("Heimeier", _) => (Ventil_HK_Typen_Heimeier, Heimeier_HK_DN20_Vorlauf_Indizes),
        ("Honeywell / MNG", _) => (Ventil_HK_Typen_Honeywell, Honeywell_HK_DN10_15_20_Vorlauf_Indizes),
        ("Oventrop", _) => (Ventil_HK_Typen_Oventrop, Oventrop_HK_DN10_15_20_Vorlauf_Indizes),
        _ => null,
    };

    /// <summary>
    /// The insert case of Oventrop comes first so that an insert never gets the DN 15 types. The
    /// other cases ignore IsEinsatz but demand one exact size: Kermi with DN_15_1_2 finds its
    /// types, with DN_20_3_4 it gets null.
    /// </summary>
    private (IReadOnlyList<string> Typen, IReadOnlyList<int> Indizes)? FindFussbodenVorlauf() => (Hersteller, IsEinsatz, Groesse) switch
    {
        ("Oventrop", true, _) => (Ventil_FBH_Typen_Oventrop, Oventrop_FBH_Einsatz_Indizes),
        ("Athe", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Athe, Athe_FBH_DN15_Indizes),
        ("Buderus", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Buderus, Buderus_FBH_DN15_Indizes),
        ("CuproTherm", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_CuproTherm, CuproTherm_FBH_DN15_Indizes),
        ("Fränkische", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Fraenkische, Fraenkische_FBH_DN15_Indizes),
        ("Heimeier", _, VentilGroesse.DN_20_3_4) => (Ventil_FBH_Typen_Heimeier, Heimeier_FBH_Vorlauf_DN20_Indizes),
        ("Joco", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Joco, Joco_FBH_DN15_Indizes),
        ("KanTherm", _, VentilGroesse.DN_20_3_4) => (Ventil_FBH_Typen_KanTherm, KanTherm_FBH_DN20_Indizes),
        ("Kermi", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Kermi, Kermi_FBH_DN15_Indizes),
        ("Oventrop", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Oventrop, Oventrop_FBH_DN15_Indizes),
        ("Pedotherm", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Pedotherm, Pedotherm_FBH_DN15_Indizes),
        ("Purmo", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Purmo, Purmo_FBH_DN15_Indizes),
        ("Rehau", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Rehau, Rehau_FBH_DN15_Indizes),
        ("Roth", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Roth, Roth_FBH_DN15_Indizes),
        ("Schlütter", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Schluetter, Schluetter_FBH_DN15_Indizes),
        ("Uponor", _, VentilGroesse.DN_15_1_2) => (Ventil_FBH_Typen_Uponor, Uponor_FBH_DN15_Indizes),
        ("ZewoTherm", _, VentilGroesse.DN_20_3_4) => (Ventil_FBH_Typen_ZewoTherm, ZewoTherm_FBH_DN20_Indizes),
        _ => null,
    };
}
