using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The page of a drawn room.</summary>
public sealed class RoomDataViewController(Raum raum) : RecordViewController<Raum>(raum)
{
    private static readonly I18n_String s_none = new("keine", "none");

    public override I18n_String Title => new(Record.Name);

    protected override Raum? Find(Guid uuid) => Haus?.AlleRaeume.GetValueOrDefault(uuid);

    protected override ContentView CreateView()
    {
        var view = new RoomDataView();
        Bindings.Add(raum => raum.Name, (raum, name) => raum.Name = name).In(view.Bezeichnung);
        Bindings.BindNutzung(view.Nutzung, view.Temperatur, view.Luftwechsel, view.Beheizt, Raumschritte.Unheat);
        // The longest use is read whole, too.
        Bindings.Add(raum => raum.Nutzungsart == RaumNutzungsArt.Bad_Dusche_Umkleide).Follow(isLong => view.Nutzung.Classes.Set("tall", isLong));
        Bindings.Add(raum => raum.HatEigeneWerte).Follow(isFree => view.Felder.Show(view.Hinweis, !isFree));
        Bindings.Add(raum => raum.Raumhoehe, (raum, hoehe) => raum.Raumhoehe = hoehe).In(view.Raumhoehe);
        Bindings.Add(raum => (double)raum.Raumflaeche).In(view.Flaeche);
        Bindings.Add(raum => (double)raum.Raumflaeche * raum.Raumhoehe).In(view.Volumen);
        Bindings.Add(raum => raum.Aufstellraum, (raum, _) => Raumschritte.SetAufstellraum(raum)).In(view.Aufstellraum)
            .Follow(isOn => view.Aufstellraum.IsEnabled = !isOn);
        Bindings.Add(raum => string.Join(", ", raum.Heizkoerper.Values.Select(heizung => heizung.Bezeichnung).DefaultIfEmpty(s_none.Current)))
            .Follow(view.Heizflaechen.Show);
        view.Heizflaechen.Click += (_, _) => ShowHeizflaechen();
        view.Heizkreise.Store = Raumschritte.Run;
        Bindings.Add(raum => string.Join('\n', raum.Heizkreise.Select(kreis => kreis.Bezeichnung))).Follow(_ => ShowHeizkreise(view));
        return view;
    }

    private void ShowHeizflaechen()
    {
        if (ParentNavigationController is not { BlockNavigation: false } navigation)
            return;

        var list = new HeatingCollectionViewController(Record);
        list.OnClosed += Close;
        list.OnSelected += Select;
        list.Initialize(navigation);
        navigation.Push(list, NavigationController.NavAnimation.RightToLeft);
    }

    private void ShowHeizkreise(RoomDataView view)
    {
        view.Heizkreise.Show(Record);
        view.Kreisliste.Children.Clear();
        foreach (var kreis in Record.Heizkreise)
            new CustomListButton(view.Kreisliste, kreis.UUID, new(kreis.Bezeichnung)).OnButtonClicked += _ => Select(kreis);
    }
}
