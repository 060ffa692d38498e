/*
 * Edits the supply or return valve of a heating surface through one shared set of fields. Find
 * remembers which valve is chosen for the current heating, and almost all the bindings read
 * through it or through Shown, which falls back to the supply valve. Clicking one of the two valve
 * buttons changes only this choice, and the bindings then refresh the fields. Edits to a valve run
 * inside its Anpassen. Bind has to be called once the control exists, to connect it to the record.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The valves of a heating surface, one at a time. It begins with the one that can be set; while no valve is chosen, there is nothing
/// to enter.</summary>
public sealed partial class VentilBlock : UserControl
{
    private static readonly I18n_String s_title = new("Hinweis", "Warning");

    private static readonly I18n_String s_both = new(
        "Wenn sowohl Vorlauf- als auch Rücklaufventil voreinstellbar sind, wird das Vorlaufventil für die Berechnungen genutzt.",
        "If both the supply and the return valve are presettable, the supply valve is used for the calculations.");

    private static readonly FieldProperty[] s_bauformen =
    [
        new(VentilBauform.keine_Angaben, new("keine Angaben")),
        new(VentilBauform.Eck, new("Eck")),
        new(VentilBauform.Durchgang, new("Durchgang")),
        new(VentilBauform.Axial, new("Axial")),
        new(VentilBauform.Winkeleck_links, new("Winkeleck links")),
        new(VentilBauform.Winkeleck_rechts, new("Winkeleck rechts")),
    ];

    private Heizung? m_heizung;
    /// <summary>
    /// Null while no valve is chosen. Belongs to m_heizung and is reset together with it in Find.
    /// </summary>
    private Ventil? m_ventil;

    public VentilBlock() => InitializeComponent();

    /// <summary>Shows the valves of whatever these show.</summary>
    public void Bind(RecordBindings<Heizung> bindings)
    {
        Bauform.SetList(s_bauformen);
        bindings.Add(Find, (_, ventil) =>
        {
            // The choice lives in this control and not in the heating, so the record need not
            // report a change; that is why ShowChanges is called by hand below.
            m_ventil = ventil;
            Entry.Adjust(() => ventil!.Anpassen());
            bindings.ShowChanges();
        }).In(ventil =>
        {
            Vorlauf.IsChecked = ventil is { IsRuecklauf: false };
            Ruecklauf.IsChecked = ventil is { IsRuecklauf: true };
        }, send =>
        {
            // The valve is looked up at the click, so the button follows when another heating is
            // shown.
            Vorlauf.Click += (_, _) => send(bindings.Record?.Vorlaufventil);
            Ruecklauf.Click += (_, _) => send(bindings.Record?.Ruecklaufventil);
        });

        bindings.Add(heizung => Find(heizung)?.Voreinstellbar == true, SetVoreinstellbar).In(Voreinstellbar)
            .Follow(isOn => Felder.Show(isOn, Anschluss, Hersteller, Typ, Bauform));
        bindings.Add(heizung => Find(heizung) is not null).Follow(isChosen => Voreinstellbar.IsEnabled = isChosen);
        // Relies on a chosen valve: the binding below shows this switch only while a presettable
        // supply valve is chosen.
        bindings.Add(heizung => heizung.Ventileinsatz, (heizung, isOn) => m_ventil!.Anpassen(() => heizung.Ventileinsatz = isOn)).In(Ventileinsatz);
        bindings.Add(heizung => Find(heizung) is { Voreinstellbar: true, IsRuecklauf: false }).Follow(isOn => Felder.Show(Ventileinsatz, isOn));
        Add(Anschluss, ventil => ventil.Anschluesse, ventil => ventil.Groesse, (ventil, groesse) => ventil.Groesse = groesse);
        Add(Hersteller, ventil => ventil.HerstellerListe, ventil => ventil.Hersteller, (ventil, name) => ventil.Hersteller = name);
        Add(Typ, ventil => ventil.Typen, ventil => ventil.Typ, (ventil, name) => ventil.Typ = name);
        Add(Bauform, _ => s_bauformen, ventil => ventil.Bauform, (ventil, bauform) => ventil.Bauform = bauform);

        // Ties a list field to the valve on show. List and value are read through Shown, so they
        // stay defined even while no valve is chosen.
        void Add<T>(SelectionField field, Func<Ventil, IReadOnlyList<FieldProperty>> list, Func<Ventil, T> get, Action<Ventil, T> set)
            where T : notnull => bindings.AddChoice(field, heizung => list(Shown(heizung)), heizung => get(Shown(heizung)), (heizung, value) =>
            {
                var ventil = Shown(heizung);
                ventil.Anpassen(() => set(ventil, value));
            });
    }

    private Ventil? Find(Heizung heizung)
    {
        // Only another heating resets the choice, so switching off the presetting of the chosen
        // valve does not deselect it. The supply valve is tried first: if both are presettable it
        // wins, if only the return valve is, that one is taken, and if neither is, none is chosen.
        if (heizung != m_heizung)
        {
            m_heizung = heizung;
            m_ventil = heizung.Vorlaufventil.Voreinstellbar ? heizung.Vorlaufventil
                : heizung.Ruecklaufventil.Voreinstellbar ? heizung.Ruecklaufventil : null;
        }

        return m_ventil;
    }

    // Fields that are not seen hold the values of the supply valve.
    private Ventil Shown(Heizung heizung) => Find(heizung) ?? heizung.Vorlaufventil;

    private void SetVoreinstellbar(Heizung heizung, bool isOn)
    {
        // Fetched once, so that the change and the Anpassen around it concern the same valve.
        var ventil = Shown(heizung);
        ventil.Anpassen(() => ventil.Voreinstellbar = isOn);
        // Checked after the change, so the notice appears when switching on the second valve makes
        // both presettable. It informs only; the setting stays.
        if (heizung is { Vorlaufventil_Voreinstellbar: true, Ruecklaufventil_Voreinstellbar: true })
            MessageManager.ShowMessageBox(s_title, s_both, MessageBox.Type.OK);
    }
}
