using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The page of a door or window in a wall.</summary>
public abstract class OeffnungDataViewController<TOeffnung>(TOeffnung oeffnung) : RecordViewController<TOeffnung>(oeffnung)
    where TOeffnung : Oeffnung
{
    /// <summary>What an inner and an outer one are called.</summary>
    protected abstract IReadOnlyList<FieldProperty> Typen { get; }

    protected override TOeffnung? Find(Guid uuid) =>
        Raeume.SelectMany(raum => raum.Elemente).OfType<TOeffnung>().FirstOrDefault(oeffnung => oeffnung.UUID == uuid);

    protected override void Adjust(TOeffnung record) => record.CorrectAngrenzart();

    protected abstract OeffnungDataView CreateFields();

    protected override ContentView CreateView()
    {
        var view = CreateFields();
        view.Felder.Show(view.Hinweis, false);
        Bindings.BindAngrenzung(view.Typ, Typen, view.Angrenzung);
        Bindings.BindMasse(view.Breite, view.Hoehe, view.Flaeche);
        Bindings.Add(oeffnung => oeffnung.UWert, (oeffnung, uWert) => oeffnung.UWert = uWert).In(view.UWert);
        Bindings.Add(oeffnung => (oeffnung.Art, oeffnung.Breite, oeffnung.Hoehe)).Follow(view.Skizze.Show);
        return view;
    }
}

/// <summary>The page of a window.</summary>
public sealed class WindowDataViewController(RaumFenster fenster) : OeffnungDataViewController<RaumFenster>(fenster)
{
    public override I18n_String Title => new("Fenster", "Window");

    protected override IReadOnlyList<FieldProperty> Typen => AngrenzungFields.Fenstertypen;

    protected override OeffnungDataView CreateFields() => new WindowDataView();
}

/// <summary>The page of a door.</summary>
public sealed class DoorDataViewController(Tuer tuer) : OeffnungDataViewController<Tuer>(tuer)
{
    public override I18n_String Title => new("Tür", "Door");

    protected override IReadOnlyList<FieldProperty> Typen => AngrenzungFields.Tuertypen;

    protected override OeffnungDataView CreateFields() => new DoorDataView();
}
