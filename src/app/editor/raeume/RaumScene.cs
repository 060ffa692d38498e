using System.Numerics;
using Avalonia;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Plan;

namespace Pelvora.Editor;

/// <summary>The rooms of the drawn house in 3D, in a world of their own. It follows <see cref="RoomManager"/>, once a frame.</summary>
public sealed class RaumScene : IDisposable
{
    private const float FieldOfView = 22;
    private const float Neigung = 47;
    private const float Drehung = 24;

    // Of the free width that the house fills.
    private const float Anteil = 2 / 3f;

    private readonly RoomManager m_manager = RoomManager.Instance;
    private readonly RaumModell m_modell;
    private readonly Leitungsplaner m_planer = new();
    private readonly Sky m_sky;
    private readonly SceneObject m_untergrund;
    private readonly SceneObject m_tiefe;
    private bool m_isStale;

    // Where the camera was put last: whoever has moved it since wants it so.
    private (CameraPose Pose, float FieldOfView) m_ausgangslage;

    public RaumScene()
    {
        var root = new SceneObject("Raeume", World);
        m_modell = new RaumModell(root);
        m_sky = new SceneObject("Himmel", root).Add<Sky>();
        // A bright room without a landscape.
        (m_sky.Skylight, m_sky.Groundlight, m_sky.Haze) = (new(0.60f, 0.61f, 0.64f), new(0.50f, 0.48f, 0.45f), 0);
        AddLicht(root);
        m_untergrund = AddFlaeche(root, "Untergrund", RaumMaterial.Grund);
        m_tiefe = AddFlaeche(root, "Tiefe", RaumMaterial.Tiefe);
        Camera = new SceneObject("Cam2", World).Add<Camera>();
        Camera.FieldOfView = FieldOfView;
        m_manager.Changed += OnChanged;
        Update();
    }

    public World World { get; } = new();

    public Camera Camera { get; }

    /// <summary>The pipes of the house, shown or not; none without a room for the heat generator.</summary>
    internal Leitungsnetz? Leitungen { get; private set; }

    /// <summary>The storeys on show, from below to above.</summary>
    internal IReadOnlyList<Geschoss> Geschosse => [.. m_manager.Haus?.Geschosse.Values.Where(
        geschoss => geschoss.Raeume.Count > 0 && (m_manager.KomplettesHausSichtbar3D || geschoss.SortNum == m_manager.AktuellesGeschoss)) ?? []];

    private float PixelsPerUnit => ViewWidth > 0 ? Camera.ScreenSize.X / (float)ViewWidth : 1;

    /// <summary>What lies under a point of the camera's screen.</summary>
    public PlanHit Find(Vector2 point)
    {
        if (Picking.Nearest(World, Camera.ScreenPointToRay(point)) is not { } hit || m_manager.Haus is not { } haus)
            return default;

        var uuid = Guid.Parse(hit.Object.Name.Split(' ')[^1]);
        if (haus.AlleRaeume.TryGetValue(uuid, out var raum))
            return new PlanHit(raum, hit.Object.Name.StartsWith(RaumModell.Waende) ? FindWand(raum, hit.Point) : null);

        if (uuid == haus.Waermeerzeuger.UUID)
            return new PlanHit(haus.Waermeerzeuger.Aufstellraum, Waermeerzeuger: haus.Waermeerzeuger);

        // What was deleted since the last frame still stands in the world.
        var element = haus.AlleRaeume.Values.SelectMany(raum => raum.Elemente).FirstOrDefault(element => element.UUID == uuid);
        return element is null ? default : new PlanHit(element.Waende[0].ParentRaum, element.Waende[0], element);
    }

    /// <summary>Whether the floor of a storey above lies between a place and the camera.</summary>
    internal bool IsUnterBoden(Vector3 ort)
    {
        var camera = Camera.Object.Position;
        return Geschosse.Any(geschoss =>
        {
            var boden = RaumModell.FussbodenVon(geschoss);
            if (boden < ort.Y || boden >= camera.Y)
                return false;
            var place = Vector3.Lerp(ort, camera, (boden - ort.Y) / (camera.Y - ort.Y));
            return Rings.Contains([.. geschoss.Grundriss.Ringe.Select(Rings.Of)], place.X, place.Z);
        });
    }

    /// <summary>The width of the view in canvas units, of which <see cref="Camera"/> sees several pixels each; 0 when they are the same.</summary>
    public double ViewWidth { get; set; }

    /// <summary>What lies over the view, all along its edges.</summary>
    public Thickness Covered { get; set; }

    /// <summary>How wide something lies over the upper right corner of what is left.</summary>
    public double CoveredCorner { get; set; }

    /// <summary>Another part of the view is free: the house stands in it as before. A view that the user has turned or zoomed is only moved.</summary>
    /// <param name="way">How far the middle of the free part has moved, y up.</param>
    public void GiveWay(Vector2 way)
    {
        if ((Camera.Pose, Camera.FieldOfView) == m_ausgangslage)
            ResetCam();
        else if (Corners().ToList() is { Count: > 0 } corners)
            Shift(way * PixelsPerUnit, Vector3.Dot(MiddleOf(corners) - Camera.Object.Position, Camera.Object.Forward));
    }

    /// <summary>The whole house from the front right, as large as the free part of the view allows.</summary>
    public void ResetCam()
    {
        var corners = Corners().ToList();
        if (corners.Count == 0)
            return;

        var middle = MiddleOf(corners);
        Camera.FieldOfView = FieldOfView;
        Camera.Object.Rotation = Turns.FromEuler(Neigung, Drehung, 0);
        var (screen, covered) = (Camera.ScreenSize, Covered * PixelsPerUnit);
        var (left, right, bottom, top) = ((float)covered.Left, screen.X - (float)covered.Right, (float)covered.Bottom, screen.Y - (float)covered.Top);
        var (width, height) = (Anteil * (right - left), MathF.Min((Anteil + 0.15f) * (screen.Y - bottom), top - bottom));
        var (near, far) = (1f, 1000f);
        while (far - near > 0.1f)
        {
            var distance = (near + far) / 2;
            Camera.Object.Position = middle - Camera.Object.Forward * distance;
            var (min, max) = Seen();
            var fits = min.Z > 0 && max.X - min.X <= width && max.Y - min.Y <= height;
            (near, far) = fits ? (near, distance) : (distance, far);
        }

        // A step aside moves near corners farther than distant ones: the second one hits.
        for (var step = 0; step < 2; step++)
        {
            var (min, max) = Seen();
            var half = (max.X - min.X) / 2;
            var place = MathF.Max(left + half, MathF.Min((left + right) / 2, right - (float)CoveredCorner * PixelsPerUnit - half));
            Shift(new Vector2(place, (bottom + top) / 2) - new Vector2(min.X + max.X, min.Y + max.Y) / 2, far);
        }

        m_ausgangslage = (Camera.Pose, Camera.FieldOfView);

        (Vector3 Min, Vector3 Max) Seen() => ExtentOf(corners.ConvertAll(Camera.WorldToScreen));
    }

    /// <summary>From where a picture is taken: as the user sees the rooms, or the whole house in its middle while he has not moved it.</summary>
    public CameraPose FindPicturePose(int width, int height)
    {
        if ((Camera.Pose, Camera.FieldOfView) != m_ausgangslage)
            return Camera.Pose;

        // Tiles cut off what is above and below the middle.
        var cut = height / 8;
        var before = (Camera.ScreenSize, ViewWidth, Covered, CoveredCorner);
        (Camera.ScreenSize, ViewWidth, Covered, CoveredCorner) = (new(width, height), width, new(0, cut, 0, cut), 0);
        ResetCam();
        var pose = Camera.Pose;
        (Camera.ScreenSize, ViewWidth, Covered, CoveredCorner) = before;
        ResetCam();
        return pose;
    }

    /// <summary>Rides round the middle of the rooms.</summary>
    public void Turn(float degrees)
    {
        var corners = Corners().ToList();
        if (corners.Count > 0)
            Camera.Object.TurnAround(MiddleOf(corners), Vector3.UnitY, degrees);
    }

    public void Dispose()
    {
        m_manager.Changed -= OnChanged;
        FrameClock.Main.Frame -= OnFrame;
        // All scenes share their materials, which would keep this one alive.
        World.Clear();
    }

    // The wall whose box is nearest: what is shown of it may lie a little beside.
    private static RaumWand? FindWand(Raum raum, Vector3 point) => raum.RaumWaende.Values.MinBy(wand =>
    {
        var place = new Vector2(point.X, point.Z);
        var (min, max) = (wand.Box.Min.ToVector2(), wand.Box.Max.ToVector2());
        return Vector2.DistanceSquared(place, Vector2.Clamp(place, min, max));
    });

    private static (Vector3 Min, Vector3 Max) ExtentOf(List<Vector3> points) => (points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));

    private static Vector3 MiddleOf(List<Vector3> points)
    {
        var (min, max) = ExtentOf(points);
        return (min + max) / 2;
    }

    /// <summary>Moves the picture. What lies that far away moves just so many units.</summary>
    private void Shift(Vector2 way, float distance)
    {
        var metres = 2 * distance * MathF.Tan(Camera.FieldOfView * MathF.PI / 360) / Camera.ScreenSize.Y;
        Camera.Object.Position -= (Camera.Object.Right * way.X + Camera.Object.Up * way.Y) * metres;
    }

    private static void AddLicht(SceneObject root)
    {
        var sun = new SceneObject("RaumerfassungLicht", root);
        sun.LookAt(new Vector3(0.52f, -0.95f, 0.38f));
        var light = sun.Add<Light>();
        // With the light of the sky it makes white ground just white.
        light.Colour = new Vector3(0.54f, 0.61f, 0.74f);
    }

    private static SceneObject AddFlaeche(SceneObject root, string name, Material material)
    {
        const float Weite = 300;
        const float Hoehe = -0.3f;
        var builder = new MeshBuilder().In(material);
        builder.Polygon(new(-Weite, Hoehe, -Weite), new(-Weite, Hoehe, Weite), new(Weite, Hoehe, Weite), new(Weite, Hoehe, -Weite));
        var flaeche = new SceneObject(name, root);
        builder.ShowOn(flaeche).CastsShadow = false;
        return flaeche;
    }

    /// <summary>The corners of all storeys on show, at the foot of their plate and at the upper edge of their walls.</summary>
    private IEnumerable<Vector3> Corners() =>
        from geschoss in Geschosse
        let isOffen = geschoss.SortNum == Geschosse[^1].SortNum && !m_manager.FilterDeckenActive
        from ring in geschoss.Grundriss.Umriss
        from corner in ring
        from height in (float[])[-RaumModell.Platte, isOffen ? Schnitt.Offen.Hoehe : RaumModell.Geschosshoehe]
        select new Vector3((float)corner.x, RaumModell.FussbodenVon(geschoss) + height, (float)corner.z);

    private void OnChanged()
    {
        if (m_isStale)
            return;
        m_isStale = true;
        FrameClock.Main.Frame += OnFrame;
    }

    private void OnFrame(double seconds)
    {
        FrameClock.Main.Frame -= OnFrame;
        m_isStale = false;
        Update();
    }

    private void Update()
    {
        Leitungen = m_planer.Verlege(m_manager.Haus);
        m_modell.Build(Geschosse, m_manager, Leitungen);
        // Shadows reach just round the house: so they are sharp.
        const float Schattenwurf = 6;
        var corners = Corners().ToList();
        if (corners.Count == 0)
            return;
        var grund = PlaceUntergrund();
        var (min, max) = ExtentOf(corners);
        m_sky.Object.Position = ((min + max) / 2) with { Y = grund };
        m_sky.ShadowMetres = MathF.Max(max.X - min.X, max.Z - min.Z) + Schattenwurf;
    }

    /// <summary>The ground lies under the lowest storey. A house over its cellar stands on it, and the cellar shines through.</summary>
    /// <returns>The height of the floor that it carries.</returns>
    private float PlaceUntergrund()
    {
        const float Deckkraft = 0.5f;
        var tiefe = RaumModell.FussbodenVon(Geschosse[0]);
        var isUnterkellert = Geschosse is [{ SortNum: < 1 }, .., { SortNum: > 0 }];
        var hoehe = isUnterkellert ? 0 : tiefe;
        m_untergrund.LocalPosition = new Vector3(0, hoehe, 0);
        m_untergrund.Get<MeshRenderer>()?.Colour = new Vector4(1, 1, 1, isUnterkellert ? Deckkraft : 1);
        m_tiefe.LocalPosition = new Vector3(0, tiefe, 0);
        m_tiefe.IsActive = isUnterkellert;
        return hoehe;
    }
}
