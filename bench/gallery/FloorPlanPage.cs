using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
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

    private static Haus Haus => Manager.Haus!;

    public Control Create()
    {
        Manager.Show(SampleRooms.Open(GalleryCommand.DataFolder));
        var pages = new DataPages();
        var plan = new GrundrissView();
        MoveByHand(plan, Choose);
        var scene = new RaumScene();
        var view = new SceneView { World = scene.World, Camera = scene.Camera, IsVisible = false };
        var names = new RaumSchilder(scene) { IsVisible = false };
        var rooms = new Panel { Children = { plan, view, names } };
        rooms.SizeChanged += (_, e) =>
        {
            scene.Camera.ScreenSize = new((float)e.NewSize.Width, (float)e.NewSize.Height);
            scene.ResetCam();
        };
        view.PointerPressed += (_, e) => Choose(scene.Find(view.ToScreen(e.GetPosition(view))));

        var buttons = new WrapPanel { Orientation = Orientation.Horizontal, Margin = new Thickness(8), ItemSpacing = 8, LineSpacing = 8 };
        void Add(string text, Action action)
        {
            var button = new Button { Content = text, Classes = { "quiet" }, Padding = new Thickness(12, 8) };
            button.Click += (_, _) => action();
            buttons.Children.Add(button);
        }

        Add("2D | 3D", () =>
        {
            plan.IsVisible = !(view.IsVisible = names.IsVisible = plan.IsVisible);
            scene.ResetCam();
        });
        Add("Zeichnen", () => Manager.Werkzeug = Manager.Werkzeug == Werkzeug.None ? Werkzeug.Zeichnen : Werkzeug.None);
        Add("Etage +", () => ChangeStorey(1));
        Add("Etage −", () => ChangeStorey(-1));
        Add("Kopieren", () => Manager.Geschoss?.CopyRaeume(Haus.AddFloorTervana(Manager.AktuellesGeschoss + 1)));
        Add("Decken", () => Manager.AktiviereDecken(!Manager.FilterDeckenActive));
        Add("Transparenz", () => Manager.AktiviereTransparenz(!Manager.FilterTransparenzActive));
        Add("Nutzung", () => Chosen(raum => raum.Nutzungsart = (EnumClasses.RaumNutzungsArt)(((int)raum.Nutzungsart + 1) % 9)));
        Add("Name", () => Chosen(raum => raum.Name += "+"));
        Add("Breite", () => Chosen(raum =>
        {
            foreach (var oeffnung in raum.Elemente.OfType<Oeffnung>())
                oeffnung.Breite = oeffnung.Breite > 0.9 ? 0.8 : 1.2;
        }));
        Add("Löschen", () => Chosen(raum => raum.Delete()));
        return new DockPanel { Children = { pages, Docked(buttons), rooms } };

        void Choose(Treffer treffer)
        {
            (Manager.SelektierterRaum, Manager.SelektiertesBauteil) = (treffer.Raum, treffer.Element);
            pages.Open(treffer.Element is null ? treffer.Raum : treffer.Element);
        }
    }

    private static Control Docked(Control control)
    {
        DockPanel.SetDock(control, Dock.Top);
        return control;
    }

    private static void ChangeStorey(int by)
    {
        if (Haus.Geschosse.ContainsKey(Manager.AktuellesGeschoss + by))
            Manager.AktuellesGeschoss += by;
    }

    private static void Chosen(Action<Raum> change)
    {
        if (Manager.SelektierterRaum is { } raum)
            change(raum);
    }

    private static void MoveByHand(GrundrissView plan, Action<Treffer> choose)
    {
        var last = default(Point);
        var isDragged = false;
        plan.PointerPressed += (_, e) => (last, isDragged) = (e.GetPosition(plan), false);
        plan.PointerMoved += (_, e) =>
        {
            var point = e.GetPosition(plan);
            if (!e.GetCurrentPoint(plan).Properties.IsLeftButtonPressed || (!isDragged && Math.Abs(point.X - last.X) + Math.Abs(point.Y - last.Y) < 8))
                return;
            isDragged = true;
            var metres = 2 * Manager.Cam2D.OrthographicSize / (float)plan.Bounds.Height;
            Manager.Cam2D.Object.Position -= new Vector3((float)(point.X - last.X), 0, (float)(last.Y - point.Y)) * metres;
            last = point;
        };
        plan.PointerReleased += (_, e) =>
        {
            if (!isDragged)
                choose(plan.Find(e.GetPosition(plan)));
        };
        plan.PointerWheelChanged += (_, e) => Manager.Cam2D.OrthographicSize *= MathF.Pow(0.9f, (float)e.Delta.Y);
    }
}
