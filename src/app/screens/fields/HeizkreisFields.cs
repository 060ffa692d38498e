using Avalonia.Controls.Primitives;
using Pelvora.Capture;
using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>Mixer and pump of heating circuits.</summary>
internal static class HeizkreisFields
{
    public static void BindMischer(this RecordBindings<Heizkreis> bindings, ToggleButton ueberMischer, SelectionField mischer, CustomInput kvs)
    {
        mischer.SetList([.. TervanaDaten.MISCHER_DATEN.Select(row => new FieldProperty(row, new(row.Beschreibung)))]);
        bindings.Add(kreis => kreis.Temperatur_ueber_Mischer, (kreis, isOn) => kreis.Temperatur_ueber_Mischer = isOn).In(ueberMischer);
        bindings.Add(kreis => kreis.Mischer, (kreis, neu) => kreis.Mischer = neu).In(mischer);
        bindings.Add(kreis => kreis.Mischer_Kvs, (kreis, neu) => kreis.Mischer_Kvs = neu).In(kvs);
    }

    /// <summary>The pump of a circuit or of the heat generator: whether there is one, and which.</summary>
    public static void BindPumpe<T>(this RecordBindings<T> bindings, ToggleButton vorhanden, ValueField pumpe)
        where T : PumpenRecord
    {
        bindings.Add(besitzer => besitzer.Pumpe_Vorhanden, (besitzer, isOn) => besitzer.Pumpe_Vorhanden = isOn).In(vorhanden);
        bindings.Add(besitzer => besitzer.Pumpe?.Name ?? "").Follow(pumpe.Show);
    }

    public static bool HasKvs(Heizkreis kreis) => kreis is { Temperatur_ueber_Mischer: true, Mischer_Typ: Tervana_MischerTyp.Benutzerdefiniert };
}
