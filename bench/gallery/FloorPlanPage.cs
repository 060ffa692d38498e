/*
 * Shows one house as a flat plan and as a 3D scene in the same place, with a row of buttons that
 * change it through RoomManager. Create loads the house first, then builds both views, the room
 * labels and the data pages, which follow the manager's selection. Most buttons set a tool or call
 * the manager; those that work on a room go through Chosen, and some open a record in the data
 * pages.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;

namespace Pelvora.Bench.Gallery;

/// <summary>The drawn house as a plan and as rooms, with a button for whatever can be changed while it shows.</summary>
internal sealed class FloorPlanPage : IGalleryPage
{
    public string Title => "Floor plan";

    private static RoomManager Manager => RoomManager.Instance;

    /// <summary>
    /// Create shows a house before it makes the buttons, hence no null check here.
    /// </summary>
    private static Haus Haus => Manager.Haus!;

    public Control Create()
    {
        Manager.Show(SampleRooms.Open(GalleryCommand.DataFolder));
        var pages = new DataPages();
        Manager.Selected += pages.Open;
        var plan = new GrundrissView();
        var scene = new RaumScene();
        var view = new SceneView { World = scene.World, Camera = scene.Camera, IsVisible = false };
        var names = new RaumSchilder(scene) { IsVisible = false };
        var rooms = new Panel { Children = { plan, view, names } };
        // The camera needs the size of the area it draws to, so each change of size is passed on
        // before the camera is reset.
        rooms.SizeChanged += (_, e) =>
        {
            scene.Camera.ScreenSize = new((float)e.NewSize.Width, (float)e.NewSize.Height);
            scene.ResetCam();
        };
        _ = new RaumGestures(view, scene);

        var buttons = new WrapPanel { Orientation = Orientation.Horizontal, Margin = new Thickness(4), ItemSpacing = 4, LineSpacing = 4 };
        void Add(string text, Action action)
        {
            var button = new Button { Content = text, Classes = { "quiet" }, Height = 36, MinHeight = 0, Padding = new Thickness(10, 0), FontSize = 15 };
            button.Click += (_, _) => action();
            buttons.Children.Add(button);
        }

        Add("2D | 3D", () =>
        {
            if (plan.IsVisible)
                Manager.Aktiviere3DModus();
            else
                Manager.Aktiviere2DModus();
            // The scene and its labels take over the old visibility of the plan, and the plan gets
            // the opposite: a visible plan goes and the other two come. The mode is switched
            // above, while the old state can still be read.
            plan.IsVisible = !(view.IsVisible = names.IsVisible = plan.IsVisible);
            scene.ResetCam();
        });
        Add("Auswählen", () => Manager.Werkzeug = Werkzeug.None);
        Add("Zeichnen", () => Manager.Werkzeug = Werkzeug.Zeichnen);
        Add("Tür", () => (Manager.Werkzeug, Manager.AssetModus) = (Werkzeug.Bauteile, EnumClasses.Tervana_Bauteil.Tuer));
        Add("Fenster", () => (Manager.Werkzeug, Manager.AssetModus) = (Werkzeug.Bauteile, EnumClasses.Tervana_Bauteil.Fenster));
        Add("Heizung", () => (Manager.Werkzeug, Manager.AssetModus) = (Werkzeug.Bauteile, EnumClasses.Tervana_Bauteil.Heizung));
        Add("Löschen", () => Manager.Werkzeug = Werkzeug.Loeschen);
        Add("Rückgängig", () => UndoManager.Instance.Undo(Manager.AktuellesGeschoss));
        Add("Automatik", () => Chosen(Manager.AutomatischeElementlogikFuerRaum));
        Add("Heizung automatisch", () => Chosen(Manager.AutomatischeHeizkoerperLogik));
        Add("Etage +", () => Manager.SetEtage(Manager.AktuellesGeschoss + 1));
        Add("Etage −", () => Manager.SetEtage(Manager.AktuellesGeschoss - 1));
        // Passes true if the storey above exists and has rooms, false if it is missing or empty.
        // From storey 0 it looks at storey 1.
        Add("Etage kopieren", () => Manager.KopiereRaumHelper(Haus.getGeschoss(Manager.AktuellesGeschoss + 1) is { Raeume.Count: > 0 }));
        Add("Etage leeren", Manager.DeleteFloor);
        Add("Zurücksetzen", Manager.ResetScene);
        Add("Decken", () => Manager.AktiviereDecken(!Manager.FilterDeckenActive));
        Add("Transparenz", () => Manager.AktiviereTransparenz(!Manager.FilterTransparenzActive));
        Add("Leitungen", () => Manager.AktiviereLeitungen(!Manager.FilterLeitungenActive));
        Add("Beschriftung", () => Manager.AktiviereBeschriftung(!Manager.BeschriftungActive));
        Add("Heizlast", () =>
        {
            // One visible stamp is enough to count as shown, and the click then hides them. The
            // loads are sample figures of 60 per unit of area, so an area of 20 gives 1200.
            var isShown = Haus.AlleRaeume.Values.Any(raum => raum.HeizlastStamp);
            foreach (var raum in Haus.AlleRaeume.Values)
                raum.RaumHeizlast = (double)raum.Raumflaeche * 60;
            CalcManager.ShowRoomStamps(!isShown);
        });
        Add("Raum in die Mitte", KameraMovement.cam2DfocusSelectedRoom);
        // Steps through the values 0 to 8 and from 8 back to 0.
        Add("Nutzung", () => Chosen(raum => raum.Nutzungsart = (EnumClasses.RaumNutzungsArt)(((int)raum.Nutzungsart + 1) % 9)));
        Add("Name", () => Chosen(raum => raum.Name += "+"));
        // Switches between two widths: 1.2 becomes 0.8, and 0.8 or anything else up to 0.9 becomes
        // 1.2.
        Add("Breite", () => Chosen(raum =>
        {
            foreach (var oeffnung in raum.Elemente.OfType<Oeffnung>())
                oeffnung.Breite = oeffnung.Breite > 0.9 ? 0.8 : 1.2;
        }));
        // Without a selected room the first one is taken, and it stays selected afterwards.
        Add("Raum", () => pages.Open(Manager.SelektierterRaum ??= Haus.AlleRaeume.Values.First()));
        Add("Wand", () => Chosen(raum => pages.Open(raum.RaumWaende.Values.First())));
        Add("Gebäude", () => pages.Open(Haus));
        Add("Wärmeerzeuger", () => pages.Open(Haus.Waermeerzeuger));
        // A house without circuits gives null, on which the data pages hide.
        Add("Heizkreis", () => pages.Open(Haus.Heizkreise.Values.FirstOrDefault()));
        Add("Verteiler", () => pages.Open(FindVerteiler()));
        // The order decides the layout: the data pages take their side first, the buttons the top
        // of what is left, and the rooms, as the last child, fill the rest.
        return new DockPanel { Children = { pages, Docked(buttons), rooms } };
    }

    /// <summary>
    /// Prefers a floor heating circuit and its first manifold, and creates what is missing, so
    /// opening this page can change the house.
    /// </summary>
    private static Verteiler FindVerteiler()
    {
        var kreis = Haus.Heizkreise.Values.FirstOrDefault(kreis => kreis.Fussbodenheizkreis) ?? Haus.AddHeizkreis(true);
        return kreis.Verteiler.FirstOrDefault() ?? kreis.CreateVerteiler();
    }

    private static Control Docked(Control control)
    {
        DockPanel.SetDock(control, Dock.Top);
        return control;
    }

    /// <summary>
    /// Does nothing while no room is selected.
    /// </summary>
    private static void Chosen(Action<Raum> change)
    {
        if (Manager.SelektierterRaum is { } raum)
            change(raum);
    }
}
