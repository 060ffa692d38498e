using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The page of the template of doors or windows.</summary>
public sealed class BauteilVorlageViewController(Oeffnung vorlage) : RecordViewController<Oeffnung>(vorlage)
{
    private bool IsTuer => Record is Tuer;

    public override I18n_String Title => IsTuer ? new("Vorlage (Tür)", "Template (Door)") : new("Vorlage (Fenster)", "Template (Window)");

    protected override Oeffnung? Find(Guid uuid) => IsTuer ? Haus?.TUER_VORLAGE : Haus?.FENSTER_VORLAGE;

    protected override ContentView CreateView()
    {
        var view = new BauteilVorlageView();
        Bindings.BindMasse(view.Breite, view.Hoehe, view.Flaeche);
        Bindings.Add(oeffnung => oeffnung.UWert, (oeffnung, uWert) => oeffnung.UWert = uWert).In(view.UWert);
        Bindings.Add(oeffnung => (oeffnung.Art, oeffnung.Breite, oeffnung.Hoehe)).Follow(view.Skizze.Show);
        view.Hinweis.i18n_text = IsTuer
            ? new("Neue Türen erhalten diese Maße. Gesetzte Türen bleiben, wie sie sind.", "New doors get these sizes. Placed doors stay as they are.")
            : new("Neue Fenster erhalten diese Maße. Gesetzte Fenster bleiben, wie sie sind.", "New windows get these sizes. Placed windows stay as they are.");
        return view;
    }
}
