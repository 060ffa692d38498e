using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The page of the templates of heating surfaces. The one it shows is the one that new surfaces follow.</summary>
public sealed class HeizungVorlageViewController(Heizung vorlage) : HeatingDataViewController(vorlage)
{
    public override I18n_String Title => new("Vorlage (Heizung)", "Template (Heating)");

    protected override Heizung? Find(Guid uuid) => (Heizung?)RoomManager.Instance.FindVorlage(EnumClasses.Tervana_Bauteil.Heizung);

    protected override ContentView CreateView()
    {
        var view = new HeizungVorlageView();
        Bind(view);
        Bindings.BindArt(view.Art, HeizungFields.Heizkoerperarten);
        Bindings.Add(vorlage => vorlage.IsFussbodenheizung, (_, isFussboden) =>
        {
            Model.Haus.FUSSBODEN_VORLAGE_ACTIVE = isFussboden;
            Show(Find(default)!);
        }).In(view.VorlageFussboden, true).In(view.VorlageHeizkoerper, false).Follow(isFussboden => view.Felder.Show(view.Art, !isFussboden));
        return view;
    }
}
