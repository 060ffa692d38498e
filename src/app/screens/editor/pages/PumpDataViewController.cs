using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The page of a circulation pump. Its data come from the catalogue.</summary>
public sealed class PumpDataViewController(Heizkreispumpe pumpe) : RecordViewController<Heizkreispumpe>(pumpe)
{
    public override I18n_String Title => new("Pumpe", "Pump");

    protected override Heizkreispumpe? Find(Guid uuid) => Haus is not { } haus ? null
        : haus.Heizkreise.Values.Select(kreis => kreis.Pumpe).Append(haus.Waermeerzeuger.Pumpe).FirstOrDefault(pumpe => pumpe?.UUID == uuid);

    protected override ContentView CreateView()
    {
        var view = new PumpDataView();
        Bindings.Add(pumpe => pumpe.Name).Follow(view.Bezeichnung.Show);
        Bindings.Add(pumpe => pumpe.Hersteller).Follow(view.Hersteller.Show);
        Bindings.Add(pumpe => GetDescription(pumpe.Typ)).Follow(view.Typ.Show);
        Bindings.Add(pumpe => GetDescription(pumpe.Nennweite)).Follow(view.Nennweite.Show);
        Bindings.Add(pumpe => GetDescription(pumpe.Energielabel)).Follow(view.Energielabel.Show);
        Bindings.Add(pumpe => pumpe.Austauschbar, (pumpe, isOn) => pumpe.Austauschbar = isOn).In(view.Austauschbar);
        view.Katalog.Click += (_, _) => PumpenFilter.Open(Record);
        return view;
    }
}
