/*
 * Registers the properties of heating circuits, and the pump of any PumpenRecord, with the
 * controls that show and edit them. Each binding pairs a getter with a setter and is then attached
 * to its control; the pump's name has no setter and is merely shown. The larger methods build on
 * the smaller ones, so a page can take a whole group or a part of it. HasKvs stands apart and
 * answers a question about a circuit.
 */
using Avalonia.Controls.Primitives;
using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>Mixer and pump of heating circuits.</summary>
internal static class HeizkreisFields
{
    /// <summary>
    /// Adds the Kvs value to what the shorter overload binds.
    /// </summary>
    public static void BindMischer(this RecordBindings<Heizkreis> bindings, ToggleButton ueberMischer, SelectionField mischer, CustomInput kvs)
    {
        bindings.BindMischer(ueberMischer, mischer);
        bindings.Add(kreis => kreis.Mischer_Kvs, (kreis, neu) => kreis.Mischer_Kvs = neu).In(kvs);
    }

    public static void BindMischer(this RecordBindings<Heizkreis> bindings, ToggleButton ueberMischer, SelectionField mischer)
    {
        // The row itself is the value of a choice, so what the user picks goes to kreis.Mischer
        // without a lookup.
        mischer.SetList([.. TervanaDaten.MISCHER_DATEN.Select(row => new FieldProperty(row, new(row.Beschreibung)))]);
        bindings.Add(kreis => kreis.Temperatur_ueber_Mischer, (kreis, isOn) => kreis.Temperatur_ueber_Mischer = isOn).In(ueberMischer);
        bindings.Add(kreis => kreis.Mischer, (kreis, neu) => kreis.Mischer = neu).In(mischer);
    }

    /// <summary>Whether a circuit or the heat generator has a pump.</summary>
    public static PanelValue<bool> AddPumpe<T>(this RecordBindings<T> bindings)
        where T : PumpenRecord => bindings.Add(besitzer => besitzer.Pumpe_Vorhanden, (besitzer, isOn) => besitzer.Pumpe_Vorhanden = isOn);

    /// <summary>The same, and which pump.</summary>
    public static void BindPumpe<T>(this RecordBindings<T> bindings, ToggleButton vorhanden, ValueField pumpe)
        where T : PumpenRecord
    {
        bindings.AddPumpe().In(vorhanden);
        // An owner without a pump yields an empty text.
        bindings.Add(besitzer => besitzer.Pumpe?.Name ?? "").Follow(pumpe.Show);
    }

    /// <summary>Its name, its longest branch and the supply temperature that it wants.</summary>
    /// <param name="changeGewuenscht">Stores whether it wants one.</param>
    public static void BindKreis(this RecordBindings<Heizkreis> bindings, TextField bezeichnung, CustomInput strang, ToggleButton vorlaufGewuenscht,
        CustomInput vorlauf, Action<Heizkreis, bool> changeGewuenscht)
    {
        bindings.Add(kreis => kreis.Bezeichnung, (kreis, name) => kreis.Bezeichnung = name).In(bezeichnung);
        bindings.BindVorlauf(strang, vorlaufGewuenscht, vorlauf, changeGewuenscht);
    }

    public static void BindVorlauf(this RecordBindings<Heizkreis> bindings, CustomInput strang, ToggleButton vorlaufGewuenscht,
        CustomInput vorlauf, Action<Heizkreis, bool> changeGewuenscht)
    {
        // The input works with double and the record with whole numbers. The cast back cuts off
        // the fraction, so 12.7 is stored as 12; the temperature below is treated alike.
        bindings.Add(kreis => (double)kreis.Laengster_Strang, (kreis, meter) => kreis.Laengster_Strang = (int)meter).In(strang);
        // The caller's action replaces a plain assignment, so the page decides how this switch is
        // stored.
        bindings.Add(kreis => kreis.Vorlauftemperatur_Gewuenscht, changeGewuenscht).In(vorlaufGewuenscht);
        bindings.Add(kreis => (double)kreis.Vorlauftemperatur, (kreis, grad) => kreis.Vorlauftemperatur = (int)grad).In(vorlauf);
    }

    /// <summary>
    /// Both conditions must hold: the temperature runs over a mixer and that mixer is user-defined.
    /// A null circuit gives false.
    /// </summary>
    public static bool HasKvs(Heizkreis kreis) => kreis is { Temperatur_ueber_Mischer: true, Mischer_Typ: Tervana_MischerTyp.Benutzerdefiniert };
}
