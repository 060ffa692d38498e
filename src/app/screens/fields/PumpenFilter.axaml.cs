/*
 * Lets the user narrow the pump catalogue by four filters and pick a pump. Each filter change runs
 * RefreshPumpList, which queries the catalogue anew and marks the chosen pump if it is still among
 * the results. Open shows the panel in a popup and writes the choice to the heating circuit pump
 * only on OK.
 */
using Avalonia.Controls;
using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>Chooses a pump of the catalogue. Nobody looks through all of them: without a filter there are none.</summary>
public sealed partial class PumpenFilter : UserControl
{
    private static readonly I18n_String s_title = new("Pumpenkatalog", "Pumps");

    private static readonly string[] s_hersteller =
        ["Biral", "Brötje", "Buderus", "Grundfos", "Junkers", "KSB", "Laing", "Vaillant", "Weishaupt", "Wilo"];

    public PumpenFilter(Pump_Data pumpe)
    {
        InitializeComponent();
        // Must be set before the list is first filled, because RefreshPumpList looks for this pump
        // in the results.
        SelectedPump = pumpe;
        SetList(Hersteller, s_hersteller.Select(name => new FieldProperty(name)));
        SetList(Typ, ((Tervana_PumpenTyp[])[Tervana_PumpenTyp.einstellbar, Tervana_PumpenTyp.geregelt, Tervana_PumpenTyp.geregelt_einstellbar])
            .Select(typ => new FieldProperty(typ, new(GetDescription(typ)))));
        // None stays in the list as a choice of its own, pumps without a nominal width; it is not
        // the same as the entry for all.
        SetList(Nennweite, Enum.GetValues<Tervana_Nennweite>().Where(weite => weite != Tervana_Nennweite.DN20)
            .Select(weite => new FieldProperty(weite, weite == Tervana_Nennweite.None ? new("ohne", "none") : new(GetDescription(weite)))));
        SetList(Energielabel, Enum.GetValues<Energielabel>().Where(label => label is not (EnumClasses.Energielabel.A_PPP or EnumClasses.Energielabel.G))
            .Select(label => new FieldProperty(label, new(GetDescription(label)))));
        Pumpen.SelectionChanged += (_, _) =>
        {
            // When the list is refilled or the pump is filtered out, the selected item can be
            // null. That is ignored, so the last choice survives.
            if (Pumpen.SelectedItem is Pump_Data chosen)
                SelectedPump = chosen;
        };
        RefreshPumpList();
    }

    /// <summary>The one chosen last, also while the filters hide it.</summary>
    public Pump_Data SelectedPump { get; private set; }

    /// <summary>Lets the user replace a pump by one of the catalogue.</summary>
    public static void Open(Heizkreispumpe pumpe)
    {
        var filter = new PumpenFilter(pumpe.PumpData);
        PopUpManager.ShowCustomPanel(filter, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel,
            PopUpManager.ButtonPosition.Bottom, s_title).OnOkButtonClicked += () =>
        {
            // Confirming without another choice stores nothing.
            if (filter.SelectedPump != pumpe.PumpData)
                Entry.TryStore(() => pumpe.SetData(filter.SelectedPump));
        };
    }

    /// <summary>
    /// Gives null when nothing is selected or the value is not a T, which switches this filter off.
    /// </summary>
    private static T? Chosen<T>(SelectionField field)
        where T : struct => field.SelectedProperty?.value as T?;

    private void SetList(SelectionField field, IEnumerable<FieldProperty> items)
    {
        field.SetList([new FieldProperty(new I18n_String("(Alle)", "(All)")), .. items]);
        // Subscribed after the list is set, so filling a field in the constructor does not query
        // the catalogue while other fields are still empty.
        field.OnPropertyChanged += _ => RefreshPumpList();
    }

    private void RefreshPumpList()
    {
        // Remembered before the items are replaced, since that can raise SelectionChanged. If the
        // filters hide the pump, IndexOf gives -1 and no row is marked.
        var selected = SelectedPump;
        Pump_Data[] pumpen = [.. PumpenKatalog.Filter(Hersteller.SelectedProperty?.value as string, Chosen<Tervana_PumpenTyp>(Typ),
            Chosen<Tervana_Nennweite>(Nennweite), Chosen<Energielabel>(Energielabel))];
        Pumpen.ItemsSource = pumpen;
        Pumpen.SelectedIndex = Array.IndexOf(pumpen, selected);
        Pumpen.Scroll?.Offset = default;
        // Index 0 is the entry for all, so the sum is 0 while no filter is set; the hint text then
        // takes the place of the list.
        Pumpen.IsVisible = Hersteller.SelectedIndex + Typ.SelectedIndex + Nennweite.SelectedIndex + Energielabel.SelectedIndex > 0;
        FilterText.IsVisible = !Pumpen.IsVisible;
    }
}
