using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The page of a wall. Its length is changed in the plan.</summary>
public sealed class WallDataViewController(RaumWand wand) : RecordViewController<RaumWand>(wand)
{
    public override I18n_String Title => new("Wand", "Wall");

    protected override RaumWand? Find(Guid uuid) =>
        Raeume.Select(raum => raum.RaumWaende.GetValueOrDefault(uuid)).FirstOrDefault(wand => wand is not null);

    protected override void Adjust(RaumWand record) => record.CorrectAngrenzart();

    protected override ContentView CreateView()
    {
        var view = new WallDataView();
        Bindings.BindAngrenzung(view.Typ, AngrenzungFields.Wandtypen, view.Angrenzung);
        Bindings.Add(wand => (double)wand.LichteLaenge).In(view.Laenge);
        Bindings.Add(wand => wand.ParentRaum.Raumhoehe).In(view.Hoehe);
        Bindings.Add(wand => (double)wand.Flaeche).In(view.Flaeche);
        Bindings.Add(wand => wand.UWert, (wand, uWert) => wand.UWert = uWert).In(view.UWert);
        return view;
    }
}
