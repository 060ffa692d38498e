/*
 * Ties the fields of a form to a manifold's record through extension methods on its bindings.
 * BindVerteiler takes the whole set of controls and passes the last two on to BindRohre, which can
 * also be called alone where only diameter and supply length are asked.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What is recorded of a manifold.</summary>
internal static class VerteilerFields
{
    public static IReadOnlyList<FieldProperty> Innendurchmesser { get; } =
        [.. ((int[])[15, 16, 17, 18, 19, 20, 22, 24, 25, 26, 27, 31, 33, 36, 39, 40, 42, 44, 52, 53, 56]).Select(ToItem)];

    public static void BindVerteiler(
        this RecordBindings<Verteiler> bindings, TextField bezeichnung, CustomInput anschluesse, SelectionField durchmesser, CustomInput zuleitung)
    {
        bindings.Add(verteiler => verteiler.Bezeichnung, (verteiler, name) => verteiler.Bezeichnung = name).In(bezeichnung);
        // No setter is passed: the number follows from the list of circuits.
        bindings.Add(verteiler => (double)verteiler.Heizungen.Count).In(anschluesse);
        bindings.BindRohre(durchmesser, zuleitung);
    }

    public static void BindRohre(this RecordBindings<Verteiler> bindings, SelectionField durchmesser, CustomInput zuleitung)
    {
        durchmesser.SetList(Innendurchmesser);
        // A stored diameter that the list lacks, such as 30, is named like the entries: "30 mm".
        durchmesser.NameMissing = mm => ToItem((int)mm).i18n_text;
        bindings.Add(verteiler => verteiler.Innendurchmesser, (verteiler, mm) => verteiler.Innendurchmesser = mm).In(durchmesser);
        bindings.Add(verteiler => (double)verteiler.Zuleitung, (verteiler, meter) => verteiler.Zuleitung = (int)meter).In(zuleitung);
    }

    private static FieldProperty ToItem(int mm) => new(mm, new(mm + " mm"));
}
