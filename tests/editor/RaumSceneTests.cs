using System.Numerics;
using Pelvora.Editor;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Tests.Model;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Editor;

public sealed class RaumSceneTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly Haus m_haus = DataManager.Instance.LoadTervanaHaus();
    private readonly Raum m_links;
    private readonly RaumScene m_scene;

    public RaumSceneTests()
    {
        m_links = m_haus.AddRaum(0, 0, 4, 3);
        m_haus.AddRaum(4, 0, 8, 3);
        RoomManager.Instance.Show(m_haus);
        m_scene = new RaumScene();
    }

    public void Dispose()
    {
        m_scene.Dispose();
        RoomManager.Instance.Show(null);
        m_projekt.Dispose();
    }

    [Fact]
    public void AWindowIsAHoleInTheWallsOfBothRooms()
    {
        var fenster = m_links.Wand(WandAusrichtung.rechts).AddFenster(1.5m);
        fenster.Breite = 1.2;
        NextFrame();
        Assert.Equal((0, 2), (WallsCrossed(1.5f), WallsCrossed(0.5f)));
        Assert.Equal(0, WallsCrossed(1));

        fenster.Breite = 0.8;
        NextFrame();
        Assert.Equal((0, 2), (WallsCrossed(1.5f), WallsCrossed(1)));
    }

    [Fact]
    public void StoreysStandOnEachOtherAndOnlyTheUppermostIsCutOpen()
    {
        m_haus.Erdgeschoss.CopyRaeume(m_haus.AddFloorTervana(2));
        NextFrame();
        Assert.Equal((280 + 115, 260), (Top(2), Top(1)));
        RoomManager.Instance.KomplettesHausSichtbar3D = false;
        NextFrame();
        Assert.Equal((null, 115), (Top(2), Top(1)));

        // The next house is seen whole.
        RoomManager.Instance.Show(m_haus);
        NextFrame();
        Assert.Equal((280 + 115, 260), (Top(2), Top(1)));
    }

    [Fact]
    public void NoWallOfASmallerStoreyShowsInTheFloorAbove()
    {
        m_haus.AddFloorTervana(0);
        m_haus.AddRaum(1, 1, 3, 2, geschoss: 0);
        NextFrame();
        Assert.True(HeightOf("Boden " + m_links.UUID) > HeightOf("Geschoss 0"));

        float HeightOf(string name) => m_scene.World.Find(name)!.GetAllInChildren<MeshRenderer>().Max(part => part.Bounds.Max.Y);
    }

    [Fact]
    public void OnlyTheUppermostStoreyHasDarkEdges()
    {
        m_haus.Erdgeschoss.CopyRaeume(m_haus.AddFloorTervana(2));
        NextFrame();
        Assert.Equal((2, 1), (Colours(2), Colours(1)));

        int Colours(int etage) => m_haus.Geschosse[etage].Raeume.Values
            .SelectMany(raum => m_scene.World.Find("Waende " + raum.UUID)!.Get<MeshRenderer>()!.Mesh!.Colours).DistinctBy(colour => colour.AsVector3()).Count();
    }

    [Theory]
    [InlineData(1, -30)]
    [InlineData(2, -30)]
    [InlineData(2, 250, 2)]
    [InlineData(0, -30, null, 0.5f)]
    [InlineData(0, -310, 0)]
    [InlineData(-1, -30, null, 0.5f)]
    [InlineData(-1, -590, -1)]
    public void TheGroundHidesNoCellar(int weiteres, int hoehe, int? allein = null, float deckkraft = 1)
    {
        for (var etage = Math.Min(weiteres, 1); etage <= weiteres || etage < 1; etage++)
        {
            if (etage != 1)
                m_haus.Erdgeschoss.CopyRaeume(m_haus.AddFloorTervana(etage));
        }

        if (allein is { } gewaehlt)
            (RoomManager.Instance.AktuellesGeschoss, RoomManager.Instance.KomplettesHausSichtbar3D) = (gewaehlt, false);
        NextFrame();
        var grund = m_scene.World.Find("Untergrund")!.Get<MeshRenderer>()!;
        Assert.Equal((hoehe, deckkraft), ((int)MathF.Round(100 * grund.Bounds.Max.Y), grund.Colour.W));
    }

    [Theory]
    [InlineData(2.9f, 10, true)]
    [InlineData(0.1f, 10, false)] // before the house the way is free
    [InlineData(2.9f, 2.8f, false)]
    [InlineData(2.9f, 1.3f, false)] // level with the place
    [InlineData(2.9f, -5, false)]
    [InlineData(2.9f, 10, false, false)]
    public void AFloorHidesWhatLiesBelowIt(float z, float kamera, bool isUnterBoden, bool isOberesSichtbar = true)
    {
        m_haus.Erdgeschoss.CopyRaeume(m_haus.AddFloorTervana(2));
        RoomManager.Instance.KomplettesHausSichtbar3D = isOberesSichtbar;
        m_scene.Camera.Object.Position = new(4, kamera, -10);
        Assert.Equal(isUnterBoden, m_scene.IsUnterBoden(new Vector3(4, 1.3f, z)));
        Assert.False(m_scene.IsUnterBoden(new Vector3(4, 2.8f + 1.3f, z)));
    }

    [Theory]
    [InlineData(1280, 760, 0, 0)]
    [InlineData(1280, 760, 0, 260)]
    [InlineData(1280, 760, 320, 260)]
    [InlineData(800, 1200, 320, 0)]
    [InlineData(1280, 760, 320, 260, 2)]
    public void TheCameraShowsTheWholeHouseBesideWhatLiesOverTheView(int width, int height, int left, int right, int pixelsPerUnit = 1)
    {
        m_scene.Camera.ScreenSize = new Vector2(width, height) * pixelsPerUnit;
        m_scene.ViewWidth = width;
        (m_scene.Covered, m_scene.CoveredCorner) = (new(left, 0, 0, 0), right);
        m_scene.ResetCam();
        var seen = new[] { (0f, 0f), (8f, 0f), (8f, 3f), (0f, 3f) }
            .Select(corner => m_scene.Camera.WorldToScreen(new Vector3(corner.Item1, 0, corner.Item2)).X / pixelsPerUnit).ToList();
        Assert.InRange(seen.Min(), left, width);
        Assert.InRange(seen.Max(), left, width - right);
        Assert.InRange(seen.Max() - seen.Min(), 0.55f * (width - left), 0.67f * (width - left));
    }

    [Fact]
    public void ThePictureShowsTheHouseInItsMiddleWhateverLiesOverTheView()
    {
        var camera = m_scene.Camera;
        camera.ScreenSize = new(800, 1240);
        m_scene.Covered = new(0, 102, 0, 640);
        m_scene.ResetCam();
        var seen = camera.Pose;
        var pose = m_scene.FindPicturePose(780, 520);
        Assert.Equal(seen, camera.Pose);

        (camera.Object.Position, camera.Object.Rotation, camera.ScreenSize) = (pose.Position, pose.Rotation, new(780, 520));
        var middle = camera.WorldToScreen(new Vector3(4, 0, 1.5f));
        Assert.InRange(middle.X, 340, 440);
        Assert.InRange(middle.Y, 200, 300);
        Assert.InRange(camera.WorldToScreen(new Vector3(8, 0, 0)).X - camera.WorldToScreen(new Vector3(0, 0, 3)).X, 300, 540);

        // Who has turned it finds it so.
        Assert.Equal(camera.Pose, m_scene.FindPicturePose(780, 520));
    }

    [Fact]
    public void InALowWindowTheHouseIsSeenDownToItsPlate()
    {
        m_scene.Camera.ScreenSize = new(1280, 400);
        m_scene.Covered = new(0, 62, 0, 0);
        m_scene.ResetCam();
        Assert.InRange(m_scene.Camera.WorldToScreen(new Vector3(0, -0.3f, 0)).Y, 0, 200);
    }

    [Fact]
    public void AHighHouseStaysBelowWhatLiesAtTheUpperEdge()
    {
        for (var etage = 2; etage <= 5; etage++)
            m_haus.Erdgeschoss.CopyRaeume(m_haus.AddFloorTervana(etage));
        NextFrame();
        m_scene.Camera.ScreenSize = new(1280, 740);
        m_scene.Covered = new(0, 62, 0, 0);
        m_scene.ResetCam();
        Assert.InRange(m_scene.Camera.WorldToScreen(new Vector3(8, 4 * 2.8f + 1.15f, 3)).Y, 370, 740 - 62);
        Assert.InRange(m_scene.Camera.WorldToScreen(Vector3.Zero).Y, 0, 370);
    }

    [Fact]
    public void WallsBehindASmallerUpperStoreyStayBelowWhatLiesAtTheUpperEdge()
    {
        m_haus.AddRaum(0, 3, 8, 11);
        m_haus.AddFloorTervana(2);
        m_haus.AddRaum(0, 0, 2, 2, geschoss: 2);
        NextFrame();
        m_scene.Camera.ScreenSize = new(1280, 740);
        m_scene.Covered = new(0, 62, 0, 0);
        m_scene.ResetCam();
        Assert.InRange(m_scene.Camera.WorldToScreen(new Vector3(8, 2.8f, 11)).Y, 370, 740 - 62);
    }

    [Fact]
    public void HeatingStandsInItsRoom()
    {
        var heizung = m_links.Wand(WandAusrichtung.unten).AddHeizung(2);
        Assert.Equal(74, Height("Element ", heizung.UUID));
        heizung.RadiatorTyp = Radiatortyp.Fussbodenheizung;
        Assert.Equal(1, Height("Element ", heizung.UUID));
        heizung.RadiatorTyp = Radiatortyp.Platte;
        Assert.Equal(74, Height("Element ", heizung.UUID));
        m_links.Beheizt = false;
        Assert.Null(Height("Element ", heizung.UUID));

        Assert.Null(Height("Waermeerzeuger ", m_haus.Waermeerzeuger.UUID));
        m_haus.Waermeerzeuger.SetAufstellraum(m_links);
        Assert.Equal(120, Height("Waermeerzeuger ", m_haus.Waermeerzeuger.UUID));

        int? Height(string name, Guid uuid)
        {
            NextFrame();
            return m_scene.World.Find(name + uuid)?.Get<MeshRenderer>() is { } mesh ? (int)MathF.Round(100 * mesh.Bounds.Max.Y) : null;
        }
    }

    [Fact]
    public void PipesFollowTheRecordsAndComeToRest()
    {
        var manager = RoomManager.Instance;
        var heizung = m_links.Wand(WandAusrichtung.unten).AddHeizung(2);
        Assert.Null(Weg());
        m_haus.Waermeerzeuger.SetAufstellraum(m_links);
        Assert.Equal(6.26m, Weg());
        m_haus.Apply(m_haus.Erdgeschoss.Plan.RaumVerlaengernVerkuerzen(m_links.Wand(WandAusrichtung.unten).UUID, 5, WandAusrichtung.links));
        Assert.Equal(7.91m, Weg());

        Assert.Null(m_scene.World.Find("Leitungen"));
        manager.AktiviereLeitungen(true);
        m_scene.World.AddView();
        NextFrame();
        Assert.NotNull(m_scene.World.Find("Leitungen"));
        FrameClock.Main.Advance(2.9);
        Assert.True(FrameClock.Main.IsBusy);
        FrameClock.Main.Advance(0.2);
        Assert.False(FrameClock.Main.IsBusy);

        Assert.True(heizung.Delete());
        Assert.Null(Weg());
        Assert.Null(m_scene.World.Find("Leitungen")?.Get<MeshRenderer>());
        manager.AktiviereLeitungen(false);

        decimal? Weg()
        {
            NextFrame();
            return m_scene.Leitungen?.DistanzZumKessel.TryGetValue(heizung.UUID, out var weg) is true ? weg : null;
        }
    }

    [Theory]
    [InlineData(12.3456, "12,34 m")]
    [InlineData(7.999, "7,99 m")]
    [InlineData(19.1, "19,1 m")]
    [InlineData(0.004, "0 m")]
    public void MetresAreCutNotRounded(double meter, string text) => Assert.Equal(text, RaumSchilder.Weg((decimal)meter));

    [Fact]
    public void APointTellsWhichRoomLiesThere()
    {
        m_scene.Camera.Object.Position = new(2, 20, 1.5f);
        m_scene.Camera.Object.Rotation = Turns.FromEuler(90, 0, 0);
        Assert.Equal(new PlanHit(m_links), m_scene.Find(m_scene.Camera.ScreenSize / 2));
        Assert.Equal(default, m_scene.Find(Vector2.Zero));

        // Not yet drawn anew.
        m_links.Delete();
        Assert.Equal(default, m_scene.Find(m_scene.Camera.ScreenSize / 2));
    }

    private static void NextFrame() => FrameClock.Main.Advance(0.01);

    /// <summary>On the way from the middle of one room to the other, above the window sill.</summary>
    private int WallsCrossed(float z) => Picking.All(m_scene.World, new Ray(new(2, 1, z), Vector3.UnitX), 4)
        .Concat(Picking.All(m_scene.World, new Ray(new(6, 1, z), -Vector3.UnitX), 4))
        .Where(hit => hit.Object.Name.StartsWith("Waende")).DistinctBy(hit => hit.Object).Count();

    /// <summary>The upper edge of a storey's walls in centimetres; none while it is not shown.</summary>
    private int? Top(int etage)
    {
        var waende = m_haus.Geschosse[etage].Raeume.Values.Select(raum => m_scene.World.Find("Waende " + raum.UUID)).OfType<SceneObject>().ToList();
        return waende.Count == 0 ? null : (int)MathF.Round(100 * waende.Max(wand => wand.Get<MeshRenderer>()!.Bounds.Max.Y));
    }
}
