/*
 * Supplies the choices for heating surfaces and binds the properties of a Heizung to the controls
 * of a page. The fixed lists are built once, while sizes, circuits and manifolds are computed from
 * the record because they differ from one to the next. Each Bind method covers one group of
 * fields, so a page calls those that suit its kind. Changes that touch more than one property go
 * through methods of Heizung such as ChangeRadiatorTyp, Anpassen and SetHeizkreis.
 */
using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>What is recorded of a heating surface. Its owner leaves out the fields of other kinds.</summary>
internal static class HeizungFields
{
    private const string Frage =
        "Aus Berechnungsgründen dürfen sich Heizkörper und eine Fußbodenheizung nicht im selben Heizkreis befinden. Soll für {0} ein neuer Heizkreis angelegt werden?";

    private static readonly I18n_String s_title = new("Heizkreis anlegen?");
    private static readonly I18n_String s_none = new("keiner", "none");

    /// <summary>
    /// Must stay above Arten, which copies these entries when it is initialised. Static
    /// initialisers run in the order of the text, so further down this list would still be null at
    /// that moment.
    /// </summary>
    public static IReadOnlyList<FieldProperty> Heizkoerperarten { get; } =
    [
        new(Radiatortyp.Guss, new("Guss", "Cast")),
        new(Radiatortyp.Platte, new("Platte", "Panel")),
        new(Radiatortyp.Stahl, new("Stahl", "Steel")),
        new(Radiatortyp.Roehrenradiator, new("Röhrenradiator", "Pipe radiator")),
        new(Radiatortyp.Sonderbauform, new("Sonderbauform", "Special design")),
    ];

    /// <summary>Radiators and floor heatings.</summary>
    public static IReadOnlyList<FieldProperty> Arten { get; } =
        [.. Heizkoerperarten, new(Radiatortyp.Fussbodenheizung, new("Fußbodenheizung", "Floor heating"))];

    public static IReadOnlyList<FieldProperty> Normtemperaturen { get; } =
    [
        new(HeizkoerperNormtemperatur._75_65_20, new("75/65/20 °C")),
        new(HeizkoerperNormtemperatur._70_55_20, new("70/55/20 °C")),
        new(HeizkoerperNormtemperatur._55_45_20, new("55/45/20 °C")),
    ];

    public static IReadOnlyList<FieldProperty> Entfernungen { get; } =
    [
        new(HeizkoerperDistanceToPump.nah, new("nah", "close")),
        new(HeizkoerperDistanceToPump.mittel, new("mittel", "middle")),
        new(HeizkoerperDistanceToPump.weit, new("weit", "far")),
    ];

    public static IReadOnlyList<FieldProperty> Aufbauten { get; } =
    [
        new(Tervana_Fussbodenaufbau.nass, new("Nass", "Wet")),
        new(Tervana_Fussbodenaufbau.trocken, new("Trocken", "Dry")),
    ];

    /// <summary>
    /// Taken from the enum itself, so a new covering appears here without further work, named by
    /// its description.
    /// </summary>
    public static IReadOnlyList<FieldProperty> Bodenbelaege { get; } =
        [.. Enum.GetValues<Tervana_Bodenbelag>().Select(belag => new FieldProperty(belag, new(GetDescription(belag))))];

    /// <summary>
    /// Distances in centimetres. Whole and half numbers are exact as double, so a stored distance
    /// can be compared with these values for equality.
    /// </summary>
    public static IReadOnlyList<FieldProperty> Verlegeabstaende { get; } =
        [.. ((double[])[5, 7.5, 10, 12.5, 15, 20, 22.5, 25, 30, 35, 37.5, 40]).Select(cm => new FieldProperty(cm, NameAbstand(cm)))];

    /// <summary>Its kind. A floor heating that would leave radiators behind in its circuit, or a radiator floor heatings, gets a new one if the
    /// user agrees.</summary>
    public static void BindArt(this RecordBindings<Heizung> bindings, SelectionField art, IReadOnlyList<FieldProperty> arten)
    {
        art.SetList(arten);
        bindings.Add(heizung => heizung.RadiatorTyp, (heizung, typ) =>
        {
            // While the question is open the record keeps its old kind. The change then runs from
            // the callback, with a TryStore of its own so that a refusal by the database there
            // leads to a notice.
            if (heizung.LeavesHeizkreis(typ))
                MessageManager.Ask(s_title, QuestionFor(typ), () => Entry.TryStore(() => heizung.ChangeRadiatorTyp(typ)));
            else
                heizung.ChangeRadiatorTyp(typ);
        }).In(art);
    }

    /// <summary>Type, sizes and output of a radiator. Only a special design has an output of its own.</summary>
    public static void BindMasse(this RecordBindings<Heizung> bindings, SelectionField hkTyp, SelectionField hoehe, SelectionField tiefe,
        SelectionField laenge, CounterPanel glieder, CustomInput leistung)
    {
        hkTyp.SetList(TervanaDaten.Platte_Typen);
        // Type, sizes and number of sections are set inside heizung.Anpassen, so that the record
        // can react to the change as a whole. The output below is assigned directly.
        bindings.Add(heizung => heizung.HKTyp, (heizung, typ) => heizung.Anpassen(() => heizung.HKTyp = typ)).In(hkTyp);
        Add(hoehe, heizung => heizung.Hoehen, heizung => heizung.Hoehe, (heizung, mm) => heizung.Hoehe = mm);
        Add(tiefe, heizung => heizung.Tiefen, heizung => heizung.Tiefe, (heizung, mm) => heizung.Tiefe = mm);
        Add(laenge, heizung => heizung.Laengen, heizung => heizung.Laenge, (heizung, mm) => heizung.Laenge = mm);
        bindings.Add(heizung => heizung.Gliederzahl, (heizung, zahl) => heizung.Anpassen(() => heizung.Gliederzahl = zahl)).In(glieder);
        bindings.Add(heizung => heizung.Leistung, (heizung, watt) => heizung.Leistung = watt).In(leistung);
        // The output is shown for all kinds, but can be edited for a special design alone.
        bindings.Add(heizung => heizung.RadiatorTyp == Radiatortyp.Sonderbauform).Follow(leistung.SetInteractable);

        // Binds one size. The choices are read from the record, as the available sizes depend on
        // the radiator; a size for which the list has no name is shown as its number, for instance
        // "585 mm".
        void Add(SelectionField field, Func<Heizung, IReadOnlyList<FieldProperty>> list, Func<Heizung, int> get, Action<Heizung, int> set)
        {
            field.NameMissing = mm => new(mm + " mm");
            bindings.AddChoice(field, list, get, (heizung, mm) => heizung.Anpassen(() => set(heizung, mm)));
        }
    }

    /// <summary>
    /// The tuple only serves as the trigger: its value is ignored and the sketch reads the record
    /// itself. A record must therefore be present whenever Follow calls back.
    /// </summary>
    public static void BindSkizze(this RecordBindings<Heizung> bindings, HeizkoerperSkizze skizze) =>
        bindings.Add(heizung => (heizung.RadiatorTyp, heizung.HKTyp, heizung.Baulaenge, heizung.Hoehe, heizung.Tiefe, heizung.Heizkreis))
            .Follow(_ => skizze.Show(bindings.Record!));

    /// <summary>
    /// Names the same three properties that BodenSkizze.Show reads. One that the sketch comes to
    /// read later belongs in this tuple too.
    /// </summary>
    public static void BindSkizze(this RecordBindings<Heizung> bindings, BodenSkizze skizze) =>
        bindings.Add(heizung => (heizung.Bodenbelag, heizung.Estrichueberdeckung, heizung.Verlegeabstand)).Follow(_ => skizze.Show(bindings.Record!));

    public static void BindSonderbauform(this RecordBindings<Heizung> bindings, CustomInput exponent, SelectionField normtemperatur)
    {
        normtemperatur.SetList(Normtemperaturen);
        bindings.Add(heizung => heizung.Exponent, (heizung, neu) => heizung.Exponent = neu).In(exponent);
        bindings.Add(heizung => heizung.Normtemperatur, (heizung, neu) => heizung.Normtemperatur = neu).In(normtemperatur);
    }

    public static void BindFussboden(this RecordBindings<Heizung> bindings, SelectionField belag, CustomInput estrich, CustomInput durchmesser,
        SelectionField abstand, CustomInput flaeche)
    {
        belag.SetList(Bodenbelaege);
        abstand.SetList(Verlegeabstaende);
        // Names a distance that is not among the choices in the same way as those in the list.
        abstand.NameMissing = cm => NameAbstand((double)cm);
        bindings.Add(heizung => heizung.Bodenbelag, (heizung, neu) => heizung.Bodenbelag = neu).In(belag);
        // Whole millimetres are stored: the cast cuts off the fraction, so 45.9 becomes 45.
        bindings.Add(heizung => (double)heizung.Estrichueberdeckung, (heizung, mm) => heizung.Estrichueberdeckung = (int)mm).In(estrich);
        bindings.Add(heizung => heizung.Innendurchmesser, (heizung, mm) => heizung.Innendurchmesser = mm).In(durchmesser);
        bindings.Add(heizung => heizung.Verlegeabstand, (heizung, cm) => heizung.Verlegeabstand = cm).In(abstand);
        bindings.Add(heizung => heizung.Flaeche, (heizung, neu) => heizung.Flaeche = neu).In(flaeche);
    }

    /// <summary>The circuit it belongs to, among those that supply its room and have its kind.</summary>
    public static void BindHeizkreis(this RecordBindings<Heizung> bindings, SelectionField heizkreis)
    {
        // The current circuit may be absent from the choices and still appears under its own name.
        // Any other unknown value, or a heating surface without a circuit, reads as none.
        heizkreis.NameMissing = uuid => bindings.Record?.Heizkreis is { } kreis && kreis.UUID.Equals(uuid) ? new(kreis.Bezeichnung) : s_none;
        // The field carries the UUID, and the setter finds the circuit in the same GetHeizkreise
        // that supplied the choices. Single demands exactly one match and throws otherwise.
        bindings.AddChoice(heizkreis, heizung => [.. heizung.GetHeizkreise().Select(ToItem)], heizung => heizung.Heizkreis_UUID,
            (heizung, uuid) => heizung.SetHeizkreis(heizung.GetHeizkreise().Single(kreis => kreis.UUID == uuid)));

        static FieldProperty ToItem(Heizkreis kreis) => new(kreis.UUID, new(kreis.Bezeichnung)) { Farbe = HeizkreisFarben.Of(kreis) };
    }

    /// <summary>The manifold at which a floor heating begins.</summary>
    public static void BindVerteiler(this RecordBindings<Heizung> bindings, SelectionField verteiler)
    {
        verteiler.NameMissing = _ => s_none;
        // As with the circuits, the chosen UUID is looked up in the list that offered it. That
        // list belongs to the current circuit; without a circuit it is empty and there is nothing
        // to choose.
        bindings.AddChoice(verteiler, heizung => [.. VerteilerOf(heizung).Select(item => new FieldProperty(item.UUID, new(item.Bezeichnung)))],
            heizung => heizung.Verteiler_UUID, (heizung, uuid) => heizung.SetVerteiler(VerteilerOf(heizung).Single(item => item.UUID == uuid)));

        static IReadOnlyList<Verteiler> VerteilerOf(Heizung heizung) => heizung.Heizkreis?.Verteiler ?? [];
    }

    /// <summary>
    /// Up to two decimals and no trailing zeros: 10 becomes "10 cm".
    /// </summary>
    private static I18n_String NameAbstand(double cm) => new(cm.DoubleToString("0.##") + " cm");

    /// <summary>
    /// The inserted words carry their article, since the German sentence needs a different one for
    /// each kind.
    /// </summary>
    private static I18n_String QuestionFor(Radiatortyp typ) =>
        new(string.Format(Frage, typ == Radiatortyp.Fussbodenheizung ? "die Fußbodenheizung" : "den Heizkörper"));
}
