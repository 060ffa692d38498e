/*
 * Create returns its controls without waiting for the house: it starts an async job that builds
 * the stage, opens the sample project, and then turns on input, shows the view and adds the
 * buttons. The buttons come last because their actions work on the house and scene that Open
 * loads. They reach both through the static managers, so nothing is handed from Open to
 * AddButtons.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Scene;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Bench.Gallery;

/// <summary>The house of the sample project in its garden, with a plain button for whatever changes it.</summary>
internal sealed class HausPage : IGalleryPage
{
    public string Title => "Haus";

    /// <summary>
    /// Looked up at each use and not stored, so a click acts on the house that is current at that
    /// moment.
    /// </summary>
    private static Haus Haus => DataManager.Instance.Current_Haus!;

    private static HausSzene Szene => HouseManager.Instance.Haus!;

    public Control Create()
    {
        // What the page showed last time.
        World.Main.Clear();
        var layer = new Panel();
        var stage = new SceneStage(layer);
        var buttons = new WrapPanel { ItemSpacing = 4, LineSpacing = 4, Margin = new Thickness(4) };
        DockPanel.SetDock(buttons, Dock.Top);
        GlobalMonobehaviour.Instance.Start("showing the house", async _ =>
        {
            await stage.Build();
            Open();
            SceneInput.Listen(stage.View);
            stage.View.IsVisible = true;
            AddButtons(buttons);
        });
        return new DockPanel { Children = { buttons, new Panel { Children = { layer, new Beschriftung() } } } };
    }

    private static void Open()
    {
        // Each opening gets a new folder, and it has to be set before the database is opened.
        AppFolders.Use(Directory.CreateTempSubdirectory("pelvora-gallery-").FullName);
        if (!Initializer.OpenDatabase())
            throw new InvalidOperationException("The sample project cannot be opened.");
        // LoadHaus takes no argument, so the project is made current first; the sample data must
        // hold at least one.
        DataManager.Instance.Current_Projekt = DataManager.Instance.Projekte[0];
        HouseManager.Instance.Open(MainManager.Instance.PelvoraApp!, DataManager.Instance.LoadHaus());
        CameraAnimation.Instance.StartGeometrieCam();
    }

    private static void AddButtons(WrapPanel buttons)
    {
        // The first letter of the enum name is the caption, so R_House gives a button "R".
        foreach (var form in (HouseTypes[])[HouseTypes.R_House, HouseTypes.T_House, HouseTypes.L_House, HouseTypes.U_House])
            Add(form.ToString()[..1], () => Haus.SetHouse(form));
        foreach (var dach in Enum.GetValues<Dachtypen>())
            Add(dach.ToString(), () => Haus.SetRoof(dach));
        Add("Etage +", () => ChangeStoreys(Haus.AddFloor));
        Add("Etage −", () => ChangeStoreys(Haus.RemoveLastFloor));
        // Caption and assigned year come from the same conversion, so a button sets exactly the
        // year it shows.
        foreach (var klasse in Enum.GetValues<HausTypologie>())
            Add(Bauteil.GetBaujahrFromTypologie(klasse).ToString(), () => DataManager.Instance.Current_Bauteile!.Baujahr = Bauteil.GetBaujahrFromTypologie(klasse));
        Add("Von oben", () => Szene.CameraTopDown());
        Add("Zurück", () => Szene.ResetCamera());
        Add("Keller 0 %", () => Haus.KellerImErdreich = 0);
        Add("Keller 60 %", () => Haus.KellerImErdreich = 60);
        Add("Keller 100 %", () => Haus.KellerImErdreich = 100);
        AddSwitch("Keller", isOn => Haus.KellerAktiv = isOn);
        AddSwitch("Beheizung", isOn =>
        {
            Szene.SetPanelGeschossKellerChanged(isOn, Geschosstyp.Normal);
            Szene.SetPanelGeschossKellerChanged(isOn, Geschosstyp.Keller);
        });
        AddSwitch("Auseinander", isOn => Szene.bExploded = isOn);
        Add("Teile zeigen", GlowManager.Instance.StartHighlightObjects);
        // The argument is turned round: switching "Dach offen" on makes the roof walls inactive.
        AddSwitch("Dach offen", isOn => Szene.SetDachWaendeActive(!isOn));

        void Add(string text, Action act)
        {
            var button = new Button { Content = text, Classes = { "quiet" }, Height = 36, MinHeight = 0, Padding = new Thickness(10, 0), FontSize = 15 };
            button.Click += (_, _) => act();
            buttons.Children.Add(button);
        }

        void AddSwitch(string text, Action<bool> act)
        {
            // The state belongs to the button and is not read from the house or scene: the first
            // click sends true, the second false, and so on.
            var isOn = false;
            Add(text, () => act(isOn = !isOn));
        }
    }

    private static void ChangeStoreys(Action change)
    {
        // The change runs first, so that the camera is adjusted to the new number of storeys and
        // not to the old one.
        change();
        CameraAnimation.Instance.AdjustCam2FloorNumber(Haus.Geschosse.Count);
    }
}
