using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The class of a house in the building typology, and its year of construction.</summary>
internal static class TypologieFields
{
    private static readonly I18n_String s_ohneKlasse = new("Nicht gewählt", "Not chosen");

    public static IReadOnlyList<FieldProperty> Regionen { get; } = [.. Enum.GetValues<Tervana_Typologie>().Select(region =>
        new FieldProperty(region, region == Tervana_Typologie.Deutschland ? new("Deutschland", "Germany") : new(GetDescription(region))))];

    /// <summary>In the language of the moment.</summary>
    public static IReadOnlyList<FieldProperty> Gebaeudetypen =>
        [.. Enum.GetValues<Typologie_GebaeudeTyp>().Select(typ => new FieldProperty(typ, new(GetDescription(typ))))];

    /// <summary>The newest first.</summary>
    public static IReadOnlyList<FieldProperty> ToItems(IReadOnlyList<TervanaDaten.Typologie_Data> klassen) =>
        [.. klassen.Reverse().Select(klasse => new FieldProperty(klasse, new(NameOf(klasse))))];

    /// <summary>Fields that let the user choose in one window.</summary>
    public static void BindTypologie(
        this RecordBindings<Haus> bindings, ValueField region, ValueField typ, ValueField klasse, SelectionField baujahr)
    {
        foreach (var field in (ValueField[])[region, typ, klasse])
        {
            field.Click += (_, _) =>
            {
                if (bindings.Record is { } haus)
                    TypologieFilter.Open(KlasseOf(haus), haus.Baujahr, neu => Entry.TryStore(() => haus.ChangeTypologie(neu)));
            };
        }

        bindings.Add(KlasseOf).Follow(neu =>
        {
            region.Show(GetDescription(neu.Typologie));
            typ.Show(GetDescription(neu.Gebaeudetyp));
            klasse.Value = neu.Kategorie is null ? s_ohneKlasse : new(NameOf(neu));
        });
        bindings.BindBaujahr(baujahr);
    }

    /// <summary>A list for each. In another region or type of building the house gets the class of its year.</summary>
    public static void BindTypologie(
        this RecordBindings<Haus> bindings, SelectionField region, SelectionField typ, SelectionField klasse, SelectionField baujahr)
    {
        region.SetList(Regionen);
        typ.SetList(Gebaeudetypen);
        klasse.NameMissing = _ => s_ohneKlasse;
        bindings.Add(haus => haus.Typologie, (haus, neu) => Change(haus, neu, haus.Typologie_GebaeudeTyp)).In(region);
        bindings.Add(haus => haus.Typologie_GebaeudeTyp, (haus, neu) => Change(haus, haus.Typologie, neu)).In(typ);
        bindings.AddChoice(klasse, haus => ToItems(TervanaDaten.GetTypologieArray(haus.Typologie, haus.Typologie_GebaeudeTyp)),
            haus => haus.Current_Typologie, (haus, neu) => haus.ChangeTypologie(neu));
        bindings.BindBaujahr(baujahr);

        static void Change(Haus haus, Tervana_Typologie region, Typologie_GebaeudeTyp typ) =>
            haus.ChangeTypologie(TervanaDaten.GetTypologie_Data(region, typ, haus.Baujahr));
    }

    /// <summary>Without a class there are still its region and type of building.</summary>
    private static TervanaDaten.Typologie_Data KlasseOf(Haus haus) =>
        haus.Current_Typologie with { Typologie = haus.Typologie, Gebaeudetyp = haus.Typologie_GebaeudeTyp };

    private static string NameOf(TervanaDaten.Typologie_Data klasse) => $"{klasse.Baualter} ({klasse.Kategorie})";

    /// <summary>Without a class there is only the year that is stored.</summary>
    private static void BindBaujahr(this RecordBindings<Haus> bindings, SelectionField baujahr)
    {
        bindings.AddChoice(baujahr, haus => haus.Current_Typologie is { Kategorie: not null } klasse
            ? Jahre.Between(klasse.BaujahrVon, klasse.BaujahrBis) : [], haus => haus.Baujahr, (haus, jahr) => haus.Baujahr = jahr);
        bindings.Add(haus => haus.Current_Typologie.Kategorie is not null).Follow(baujahr.SetInteractable);
    }
}
