using System.Diagnostics;
using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Editor;

public sealed class GrundrissViewTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly Raum m_links;
    private readonly Raum m_rechts;

    public GrundrissViewTests()
    {
        var haus = DataManager.Instance.LoadTervanaHaus();
        (m_links, m_rechts) = (haus.AddRaum(0, 0, 4, 3), haus.AddRaum(4, 0, 8, 3));
        RoomManager.Instance.Show(haus);
    }

    public void Dispose()
    {
        RoomManager.Instance.Show(null);
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void APointTellsWhatLiesThere()
    {
        var tuer = m_links.Wand(WandAusrichtung.rechts).AddTuer(1);
        var (window, view) = Show();

        Assert.Equal(new PlanHit(m_rechts), view.Find(At(view, 6, 1.5)));
        Assert.Equal(new PlanHit(m_links, m_links.Wand(WandAusrichtung.unten)), view.Find(At(view, 1, 0.1)));
        Assert.Equal(tuer, view.Find(At(view, 4, 1)).Element);
        Assert.Equal(default, view.Find(At(view, 2, 5)));

        // The chosen room's own wall goes first.
        RoomManager.Instance.SelektierterRaum = m_rechts;
        Assert.Equal(m_rechts.Wand(WandAusrichtung.links), view.Find(At(view, 4, 2.2)).Wand);
        window.Close();
    }

    [AvaloniaFact]
    public void HeatingIsFoundWhereItIsDrawn()
    {
        var heizung = m_links.Wand(WandAusrichtung.unten).AddHeizung(2);
        var (window, view) = Show();
        RoomManager.Instance.Cam2D.OrthographicSize /= 2;
        var vorDerWand = At(view, 2, 0) - new Point(0, 17);
        Assert.Equal(new PlanHit(m_links, heizung.Waende[0], heizung), view.Find(vorDerWand));
        Assert.Null(view.Find(At(view, 2, 0)).Element);

        // Its pipes cover the floor as soon as it is a floor heating.
        Assert.False(HasPipes());
        heizung.RadiatorTyp = Radiatortyp.Fussbodenheizung;
        Assert.True(HasPipes());
        Assert.Equal(heizung, view.Find(vorDerWand).Element);
        heizung.RadiatorTyp = Radiatortyp.Platte;
        Assert.False(HasPipes());

        m_links.Beheizt = false;
        Assert.Null(view.Find(vorDerWand).Element);

        var erzeuger = m_links.Haus!.Waermeerzeuger;
        erzeuger.SetAufstellraum(m_rechts);
        // Below the name of its room.
        Assert.Equal(new PlanHit(m_rechts, Waermeerzeuger: erzeuger), view.Find(At(view, 6, 1.5) + new Point(0, 24)));
        window.Close();

        bool HasPipes() => Enumerable.Range(0, 20).Select(i => ColourAt(window, view, 0.8, 0.9 + i * 0.03)).Distinct().Count() > 1;
    }

    [AvaloniaFact]
    public void ThePlanFollowsRecordsAndCamera()
    {
        var (window, view) = Show();
        Assert.Equal(Color.Parse("#FBF4E3"), ColourAt(window, view, 0.5, 0.5));
        m_links.Nutzungsart = RaumNutzungsArt.Kueche;
        Assert.Equal(Color.Parse("#FCEDE0"), ColourAt(window, view, 0.5, 0.5));

        var camera = RoomManager.Instance.Cam2D;
        camera.Object.Position += new System.Numerics.Vector3(3, 0, 0);
        camera.OrthographicSize *= 1.5f;
        Assert.Equal(Color.Parse("#FCEDE0"), ColourAt(window, view, 0.5, 0.5));

        m_links.Delete();
        Assert.Equal(Colors.White, ColourAt(window, view, 0.5, 0.5));
        window.Close();
    }

    [AvaloniaFact]
    public void AWindowIsDrawnAlongItsWall()
    {
        m_links.Wand(WandAusrichtung.unten).AddFenster(2);
        m_links.Wand(WandAusrichtung.links).AddFenster(2);
        var (window, view) = Show();
        Assert.NotEqual(ColourAt(window, view, 1, 0), ColourAt(window, view, 1.6, 0));
        Assert.NotEqual(ColourAt(window, view, 0, 1), ColourAt(window, view, 0, 1.6));
        window.Close();
    }

    [AvaloniaFact]
    public void ThePlanKeepsItsScaleWhenTheWindowIsTurned()
    {
        var (window, view) = Show();
        var metre = At(view, 1, 0).X - At(view, 0, 0).X;
        (window.Width, window.Height) = (600, 900);
        Dispatcher.UIThread.RunJobs();
        Assert.Equal(metre, At(view, 1, 0).X - At(view, 0, 0).X, 3);
        window.Close();
    }

    [AvaloniaTheory]
    [InlineData(1.25)]
    [InlineData(1.5)]
    [InlineData(2.5)]
    public void WhatIsPressedIsWhatIsSeenAtEveryScaling(double scaling)
    {
        m_rechts.Nutzungsart = RaumNutzungsArt.Kueche;
        var (window, view) = Show(scaling);
        foreach (var (x, z, raum, farbe) in (ReadOnlySpan<(double, double, Raum?, string)>)
            [(3.6, 0.5, m_links, "#FBF4E3"), (4.4, 0.5, m_rechts, "#FCEDE0"), (7.6, 2.6, m_rechts, "#FCEDE0"), (6, 5, null, "#FFFFFF")])
        {
            Assert.Equal(raum, view.Find(At(view, x, z)).Raum);
            Assert.Equal(Color.Parse(farbe), ColourAt(window, view, x, z));
        }

        window.Close();
    }

    [AvaloniaTheory]
    [InlineData(1, 1.25)]
    [InlineData(1.5, 1.25)]
    [InlineData(1.25, 2, 0.9)]
    [InlineData(1, 1.5, 1.4)]
    public async Task WallsAreSharpOnEveryDisplay(double scaling, double another, double displaySize = 1)
    {
        var view = new GrundrissView { Margin = new Thickness(108, 40, 0, 0) };
        var window = Show(new LayoutTransformControl { Child = view, LayoutTransform = new ScaleTransform(displaySize, displaySize) }, scaling);
        Assert.InRange(Mixed(), 0, 2);

        // The window is moved there.
        window.SetRenderScaling(another);
        for (var since = Stopwatch.StartNew(); Mixed() > 2 && since.Elapsed < TestWindow.Patience;)
            await Task.Delay(50);
        Assert.InRange(Mixed(), 0, 2);
        window.Close();

        // Pixels across an outer wall that are neither paper nor wall nor floor: one at each of its edges.
        int Mixed()
        {
            Dispatcher.UIThread.RunJobs();
            var place = view.TranslatePoint(At(view, 0, 2.2), window)!.Value;
            using var frame = window.CaptureRenderedFrame()!;
            return Enumerable.Range(-15, 30).Select(x => ColourOf(frame, PixelPoint.FromPoint(place, window.RenderScaling) + new PixelVector(x, 0)))
                .Count(colour => colour != Colors.White && colour != Color.Parse("#1E241A") && colour != Color.Parse("#FBF4E3"));
        }
    }

    [AvaloniaFact]
    public void TheInvitationToAnEmptyStoreyLeavesItsTileFree()
    {
        RoomManager.Instance.SetEtage(2);
        RoomManager.Instance.Werkzeug = Werkzeug.Zeichnen;
        var (window, view) = Show();
        var card = view.GetVisualDescendants().OfType<Border>().Single(border => border.Classes.Contains("float"));
        var camera = RoomManager.Instance.Cam2D.Object;
        for (var z = -9; z <= 9; z++)
        {
            camera.Position = camera.Position with { Z = z };
            // The tree is pulled out and pushed back.
            view.TreeWidth = z % 2 == 0 ? 0 : 300;
            Dispatcher.UIThread.RunJobs();
            var place = new Rect(card.Bounds.Size).TransformToAABB(card.TransformToVisual(view)!.Value);
            Assert.True(card.IsEffectivelyVisible && new Rect(view.Bounds.Size).Deflate(new Thickness(view.TreeWidth, 0, 0, 0)).Contains(place));
            Assert.False(place.Intersects(new Rect(At(view, -1, 1), At(view, 1, -1))), $"Hidden with the camera at {z}");
            Assert.Equal(view.ErsteKachel, view.GetVisualDescendants().OfType<TileHand>().Single().Bounds);
        }

        window.Close();
    }

    [AvaloniaFact]
    public void TheHouseShinesThroughTheStoreysBesideIt()
    {
        var (window, view) = Show();
        foreach (var etage in (int[])[0, 2])
        {
            RoomManager.Instance.SetEtage(etage);
            var wall = ColourAt(window, view, 8, 1.5);
            Assert.True(wall != Colors.White && wall.R > 200, $"{wall} on storey {etage}");
        }

        window.Close();
    }

    [AvaloniaFact]
    public void ThePreviewOfAnElementDoesNotStayBehindWhenThePlanMoves()
    {
        var (window, view) = Show();
        (RoomManager.Instance.Werkzeug, RoomManager.Instance.AssetModus) = (Werkzeug.Bauteile, Tervana_Bauteil.Fenster);
        Dispatcher.UIThread.RunJobs();
        window.MouseMove(At(view, 2, 3));
        Assert.NotEqual(ColourAt(window, view, 1, 3), ColourAt(window, view, 2, 3));

        RoomManager.Instance.Cam2D.Object.Position -= System.Numerics.Vector3.UnitX;
        Assert.Equal(ColourAt(window, view, 3, 3), ColourAt(window, view, 1, 3));
        window.Close();
    }

    private static (Window Window, GrundrissView View) Show(double scaling = 1)
    {
        var view = new GrundrissView();
        return (Show(view, scaling), view);
    }

    private static Window Show(Control content, double scaling)
    {
        var window = new Window { Width = 900, Height = 600, Content = content };
        window.SetRenderScaling(scaling);
        window.Show();
        Dispatcher.UIThread.RunJobs();
        return window;
    }

    private static Point At(GrundrissView view, double x, double z)
    {
        var screen = RoomManager.Instance.Cam2D.WorldToScreen(new((float)x, 0, (float)z));
        return new Point(screen.X, view.Bounds.Height - screen.Y);
    }

    private static Color ColourAt(Window window, GrundrissView view, double x, double z)
    {
        using var frame = window.CaptureRenderedFrame()!;
        return ColourOf(frame, PixelPoint.FromPoint(At(view, x, z), window.RenderScaling));
    }

    private static Color ColourOf(Bitmap frame, PixelPoint point)
    {
        var pixel = new byte[4];
        var pin = GCHandle.Alloc(pixel, GCHandleType.Pinned);
        frame.CopyPixels(new PixelRect(point, new PixelSize(1, 1)), pin.AddrOfPinnedObject(), 4, 4);
        pin.Free();
        return frame.Format == PixelFormats.Rgba8888 ? Color.FromRgb(pixel[0], pixel[1], pixel[2]) : Color.FromRgb(pixel[2], pixel[1], pixel[0]);
    }
}
