/*
 * Shows one pump's data and lets the user reach the catalogue, for any record type that can own a
 * pump. The block keeps no record itself: Bind registers its controls on bindings that the caller
 * owns, and those bindings call Show with the pump's catalogue data.
 */
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Catalogues;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The pump of a heating circuit or of the heat generator, with the way to the catalogue.</summary>
public sealed partial class PumpenBlock : StackPanel
{
    public PumpenBlock() => InitializeComponent();

    protected override Type StyleKeyOverride => typeof(StackPanel);

    public void Bind<T>(RecordBindings<T> bindings)
        where T : PumpenRecord
    {
        bindings.AddPumpe().In(Vorhanden).Follow(isOn => Daten.IsVisible = isOn);
        bindings.Add(besitzer => besitzer.Pumpe?.PumpData).Follow(Show);
        bindings.Add(besitzer => besitzer.Pumpe?.Austauschbar == true, (besitzer, isOn) => besitzer.Pumpe?.Austauschbar = isOn).In(Austauschbar);
        Katalog.Click += (_, _) =>
        {
            // Looked up at the click, so the catalogue gets the pump the record has then; with no
            // record or no pump nothing opens.
            if (bindings.Record?.Pumpe is { } pumpe)
                PumpenFilter.Open(pumpe);
        };
    }

    private void Show(Pump_Data? pumpe)
    {
        if (pumpe is not { } data)
            return;
        (Bezeichnung.Text, Hersteller.Text) = (data.Name, data.Hersteller);
        (Typ.Text, Nennweite.Text, Energielabel.Text) = (GetDescription(data.Typ), GetDescription(data.Nennweite), GetDescription(data.Energielabel));
        // Compares by the numeric order of the enum: A and the labels with lower values get
        // "Full", those with higher values "Part".
        Label.Background = this.FindResource(data.Energielabel <= Core.EnumClasses.Energielabel.A ? "Full" : "Part") as IBrush;
    }
}
