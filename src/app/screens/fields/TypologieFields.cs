using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The class of a house in the building typology, and its year of construction.</summary>
internal static class TypologieFields
{
    public static void BindTypologie(
        this RecordBindings<Haus> bindings, ValueField region, ValueField typ, ValueField klasse, SelectionField baujahr)
    {
        foreach (var field in (ValueField[])[region, typ, klasse])
        {
            field.Click += (_, _) =>
            {
                if (bindings.Record is { } haus)
                    TypologieFilter.Open(haus.Current_Typologie, neu => Entry.TryStore(() => haus.ChangeTypologie(neu)));
            };
        }

        bindings.Add(haus => haus.Current_Typologie).Follow(neu =>
        {
            var hatKlasse = neu.Kategorie is not null;
            region.Show(hatKlasse ? EnumClasses.GetDescription(neu.Typologie) : "");
            typ.Show(hatKlasse ? EnumClasses.GetDescription(neu.Gebaeudetyp) : "");
            klasse.Show(hatKlasse ? $"{neu.Baualter} ({neu.Kategorie})" : "");

            // Without a class there is only the year that is stored.
            var jahr = bindings.Record!.Baujahr;
            baujahr.SetList(hatKlasse ? Jahre.Between(neu.BaujahrVon, neu.BaujahrBis) : Jahre.Between(jahr, jahr));
            baujahr.SetValue(jahr);
            baujahr.SetInteractable(hatKlasse);
        });
        bindings.Add(haus => haus.Baujahr, (haus, jahr) => haus.Baujahr = jahr).In(baujahr);
    }
}
