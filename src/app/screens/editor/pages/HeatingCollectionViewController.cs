using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The list of the heating surfaces of a room, over its page. A tap on a row opens that of the surface.</summary>
public sealed class HeatingCollectionViewController : RecordViewController<Raum>
{
    public HeatingCollectionViewController(Raum raum)
        : base(raum) => m_visibleItems |= NavigationBarItemType.BackButton;

    public override I18n_String Title => new("Heizflächen");

    public override void OnBackNavButtonClicked() => ParentNavigationController?.Pop(NavigationController.NavAnimation.LeftToRight);

    protected override I18n_String? NextText => null;

    protected override Raum? Find(Guid uuid) => Haus?.AlleRaeume.GetValueOrDefault(uuid);

    protected override ContentView CreateView()
    {
        var view = new HeatingCollectionView();
        Bindings.Add(raum => string.Join('\n', raum.Heizkoerper.Select(heizung => heizung.Key + heizung.Value.Bezeichnung))).Follow(_ =>
        {
            view.Hinweis.IsVisible = Record.Heizkoerper.Count == 0;
            view.Heizflaechen.Children.Clear();
            foreach (var heizung in Record.Heizkoerper.Values)
            {
                var name = heizung.Bezeichnung.Length > 0 ? heizung.Bezeichnung : "Heizung";
                new CustomListButton(view.Heizflaechen, heizung.UUID, new(name)).OnButtonClicked += _ => Select(heizung);
            }
        });
        return view;
    }
}
