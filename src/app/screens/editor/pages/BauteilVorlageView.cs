namespace Pelvora.Screens;

/// <summary>The view of the template of doors or windows: what new ones begin with.</summary>
public sealed class BauteilVorlageView : OeffnungDataView
{
    public BauteilVorlageView()
    {
        Felder.Narrow = "Skizze | Hoehe | Breite | Flaeche | UWert | Hinweis";
        Felder.Wide = "Skizze | Hoehe Breite | Flaeche UWert | Hinweis";
    }
}
