/*
 * Projects points of the 3D house into the window and lays controls over them. A change of the
 * world or the house posts one Refresh, which works out the sides, neighbours and storeys to
 * label, lets Match keep or rebuild the three lists of controls, and asks for a new arrangement.
 * ArrangeOverride then places them with the current camera; handles come first, because the length
 * labels must evade the space these take. While m_haus is null, the lists are empty.
 */
using System.Numerics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Threading;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>What is written on the house, as a layer over the 3D view: side lengths while it is seen from above, the stretches where
/// neighbours touch it, and which storeys are heated. It follows the house, the camera and the window.</summary>
public sealed class Beschriftung : Panel
{
    /// <summary>Between labels that would cover each other.</summary>
    private const double Gap = 6;

    private readonly List<Textfeld> m_felder = [];
    private readonly List<recognizeScaleByDrag> m_griffe = [];
    private readonly List<Geschossschild> m_schilder = [];
    private HausSzene? m_haus;
    private bool m_isPending;

    /// <summary>How much of the right side lies under an open page.</summary>
    public double CoveredWidth
    {
        get;
        set
        {
            field = value;
            InvalidateArrange();
        }
    }

    private static bool IsTopDown => CameraAnimation.Instance is { ActivCamTopDownMode: true, bStartCamRide: false };

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        World.Main.Changed += RefreshSoon;
        HouseManager.Instance.HausChanged += RefreshSoon;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        World.Main.Changed -= RefreshSoon;
        HouseManager.Instance.HausChanged -= RefreshSoon;
        base.OnDetachedFromVisualTree(e);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        // Each handle covers the whole panel, so its own coordinates equal those that ToCanvas
        // returns.
        foreach (var griff in m_griffe)
            griff.Arrange(new Rect(finalSize));
        if (m_haus is not { } haus || Camera.Main is not { } camera)
            return finalSize;

        // The camera counts Y upwards in its own pixels, the panel downwards in its units: (200,
        // 150) on a screen of 800 by 600 lands at (100, 225) in a panel of 400 by 300.
        Point ToCanvas(Vector3 place)
        {
            var screen = camera.WorldToScreen(place);
            return new Point(screen.X / camera.ScreenSize.X * finalSize.Width, (1 - screen.Y / camera.ScreenSize.Y) * finalSize.Height);
        }

        foreach (var griff in m_griffe)
        {
            var (from, to) = haus.GetNachbarlinie(griff.GebaeudeTyp);
            griff.Show(ToCanvas(from), ToCanvas(to), haus.GetBeruehrung(griff.GebaeudeTyp));
        }

        foreach (var schild in m_schilder)
        {
            var place = ToCanvas(haus.GetGeschossplatz(schild.Geschoss));
            // Keeps the sign clear of an open page: in a panel 1000 wide with 300 covered, a sign
            // 90 wide starts at 604 at the latest.
            var left = Math.Min(place.X, finalSize.Width - CoveredWidth - Gap - schild.DesiredSize.Width);
            schild.Arrange(new Rect(new Point(Math.Round(left), Math.Round(place.Y - schild.Height / 2)), schild.DesiredSize));
        }

        var places = m_felder.ConvertAll(feld =>
        {
            var (from, to) = haus.GetWandlinie(feld.Seite);
            return ToCanvas((from + to) / 2);
        });
        MoveApart(places);
        foreach (var (feld, place) in m_felder.Zip(places))
            feld.Arrange(new Rect(Math.Round(place.X - feld.Width / 2), Math.Round(place.Y - feld.Height / 2), feld.Width, feld.Height));
        return finalSize;
    }

    /// <summary>Narrow courtyards have more sides than room for their labels.</summary>
    private void MoveApart(List<Point> places)
    {
        // Parting one pair may press a label against another, so the pass repeats, once per label;
        // in a crowd some may still overlap at the end.
        for (var round = 0; round < places.Count; round++)
        {
            for (var i = 0; i < places.Count; i++)
            {
                places[i] = BesideHandles(places[i], m_felder[i]);
                for (var k = i + 1; k < places.Count; k++)
                {
                    var way = places[k] - places[i];
                    var (aside, above) = (m_felder[i].Width + Gap - Math.Abs(way.X), m_felder[i].Height + Gap - Math.Abs(way.Y));
                    if (aside <= 0 || above <= 0)
                        continue;
                    // Parts the pair along the axis that needs the shorter way, half each. Labels
                    // of 80 by 30 with centres 50 and 10 apart lack 36 sideways and 26 in height,
                    // so each moves 13 up or down.
                    var push = aside < above ? new Avalonia.Vector(way.X < 0 ? -aside : aside, 0) : new Avalonia.Vector(0, way.Y < 0 ? -above : above);
                    places[i] -= push / 2;
                    places[k] += push / 2;
                }
            }
        }
    }

    /// <summary>A label slides along its wall to leave a handle to the finger.</summary>
    private Point BesideHandles(Point place, Textfeld feld)
    {
        foreach (var taken in m_griffe.Select(griff => griff.Taken))
        {
            // A label 30 high at Y 110 and a handle area 40 high around 100 give 35 + 6 - 10 = 31;
            // the label moves to 141, just the gap below.
            var above = (taken.Height + feld.Height) / 2 + Gap - Math.Abs(place.Y - taken.Center.Y);
            if (above > 0 && Math.Abs(place.X - taken.Center.X) < (taken.Width + feld.Width) / 2)
                place = place.WithY(place.Y + (place.Y < taken.Center.Y ? -above : above));
        }

        return place;
    }

    /// <summary>The world may change a thousand times before the next picture.</summary>
    private void RefreshSoon()
    {
        if (m_isPending)
            return;
        m_isPending = true;
        Dispatcher.UIThread.Post(Refresh, DispatcherPriority.Render);
    }

    private void Refresh()
    {
        // Cleared first, so that a change during the refresh can ask for another one.
        m_isPending = false;
        var (szene, haus) = (HouseManager.Instance.Haus, DataManager.Instance.Current_Haus);
        if (szene is null || haus is null)
        {
            Clear();
            return;
        }

        // Handles hold the scene house they were made for, and Match compares keys alone, so
        // another house must begin with empty lists.
        if (szene != m_haus)
            Clear();
        m_haus = szene;
        WandTypen[] seiten = IsTopDown && GUIController.IsLandscape ? [.. Grundform.Laengenseiten(haus.Haustyp)] : [];
        Match(m_felder, seiten, feld => feld.Seite,
            seite => new Textfeld(seite, Grundform.Summanden(haus.Haustyp, seite).Count == 0));
        // Match may have kept the fields, so their values are written on every refresh.
        foreach (var feld in m_felder)
            feld.Input.SetValue(haus.GetWandlaenge(feld.Seite));

        var isShown = IsTopDown || AppGlobal.ApplicationState.Instance.GUIState3D == AppGlobal.GUIState3D.Geo_Base;
        NebengebaeudeTyp[] nachbarn = isShown ? [.. Enum.GetValues<NebengebaeudeTyp>().Where(haus.HasNachbar)] : [];
        Match(m_griffe, nachbarn, griff => griff.GebaeudeTyp, typ => new recognizeScaleByDrag(szene, typ) { ZIndex = -1 });
        // On a ride they would run ahead of the picture.
        (int, bool)[] beheizung = CameraAnimation.Instance.bStartCamRide ? [] : [.. szene.GetBeheizung()];
        Match(m_schilder, beheizung, schild => (schild.Geschoss, schild.IsBeheizt), state => new Geschossschild(state.Item1, state.Item2));
        // Needed even when no list changed, since the camera may have moved.
        InvalidateArrange();
    }

    private void Clear()
    {
        Children.Clear();
        m_felder.Clear();
        m_griffe.Clear();
        m_schilder.Clear();
        m_haus = null;
    }

    private void Match<TControl, TKey>(List<TControl> shown, TKey[] wanted, Func<TControl, TKey> key, Func<TKey, TControl> create)
        where TControl : Control
    {
        // The same keys in the same order keep the controls, so a handle in use survives a
        // refresh; any difference rebuilds the whole list.
        if (shown.Select(key).SequenceEqual(wanted))
            return;
        Children.RemoveAll(shown);
        shown.Clear();
        shown.AddRange(wanted.Select(create));
        Children.AddRange(shown);
    }
}
