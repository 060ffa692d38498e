/*
 * Moves a screen's view between its resting place and a point just outside the container. In and
 * Out choose the two ends from the animation and return null where nothing can slide, upon which
 * NavigationController changes the screens at once. Otherwise the constructor places the view,
 * freezes the screens into pictures and begins; Step then moves the view along an easing curve,
 * Arrive sets the exact end and Stopped lifts the freeze.
 */
using Avalonia;
using Avalonia.Animation.Easings;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;

namespace Pelvora.Ui;

/// <summary>The slide of a screen that is pushed or popped.</summary>
public sealed class ViewSlide : ControlAnimation
{
    private const double SidewaysSeconds = 0.5;
    private const double UprightSeconds = 0.3;

    private static readonly Easing s_easing = new CubicEaseOut();

    private readonly Vector m_from;
    private readonly Vector m_to;
    /// <summary>
    /// The duration counted in fixed steps: if a step were 0.02 s, 0.5 s would give 25.
    /// </summary>
    private readonly int m_steps;
    private int m_step;

    private ViewSlide(Control view, Vector from, Vector to, double seconds)
        : base(view)
    {
        (m_from, m_to, m_steps) = (from, to, (int)Math.Round(seconds / FrameClock.FixedStep));
        // The view goes to its start before anything runs, or a pushed screen could flash up at
        // its resting place.
        ControlRect.SetPosition(view, from);
        KeepPictures(true);
        Begin();
    }

    /// <summary>Raised once: when the view has arrived, or when its way ended early because it was hidden or taken away.</summary>
    public event Action? OnFinished
    {
        add => Arrived += value;
        remove => Arrived -= value;
    }

    /// <summary>
    /// A pushed view always ends at the zero position, so only its start differs. It needs a view
    /// and a visible container, whose size is the distance.
    /// </summary>
    internal static ViewSlide? In(ViewController screen, NavigationController.NavAnimation animation)
    {
        if (screen.View is not { } view || Room(screen) is not { } room)
            return null;

        switch (animation)
        {
            case NavigationController.NavAnimation.RightToLeft:
                return new ViewSlide(view, new Vector(room.Width, 0), default, SidewaysSeconds);
            case NavigationController.NavAnimation.LeftToRight:
                return new ViewSlide(view, new Vector(-room.Width, 0), default, SidewaysSeconds);
            case NavigationController.NavAnimation.BottomToTop:
                // Upright positions count upwards: minus the height lies below the container.
                return new ViewSlide(view, new Vector(0, -room.Height), default, UprightSeconds);
            case NavigationController.NavAnimation.TopToBottom:
                Logger.Instance.Log_Error("TopToBottom bei FadeIn wurde nicht implementiert! :)");
                return null;
            default:
                return null;
        }
    }

    internal static ViewSlide? Out(ViewController screen, NavigationController.NavAnimation animation)
    {
        if (screen.View is not { } view || Room(screen) is not { } room)
            return null;

        // The mirror of In: the view starts at zero and leaves by the side the animation names,
        // here to the left with a negative width.
        switch (animation)
        {
            case NavigationController.NavAnimation.RightToLeft:
                return new ViewSlide(view, default, new Vector(-room.Width, 0), SidewaysSeconds);
            case NavigationController.NavAnimation.LeftToRight:
                return new ViewSlide(view, default, new Vector(room.Width, 0), SidewaysSeconds);
            case NavigationController.NavAnimation.TopToBottom:
                return new ViewSlide(view, default, new Vector(0, -room.Height), UprightSeconds);
            case NavigationController.NavAnimation.BottomToTop:
                Logger.Instance.Log_Error("BottomToTop bei FadeOut wurde nicht implementiert! :)");
                return null;
            default:
                return null;
        }
    }

    protected override bool Step()
    {
        // The last step does not move the view, as Arrive sets the end without rounding. A count
        // of 0 or 1 therefore ends at the first step.
        if (++m_step >= m_steps)
            return false;
        // The cast keeps the division from being one of integers, which would give 0 all the way.
        // Example: from 400 to 0, halfway through the steps the cubic curve is at 0.875, so the
        // view already stands at 50.
        var way = m_from + (m_to - m_from) * s_easing.Ease((double)m_step / m_steps);
        ControlRect.SetPosition(Control, new Vector(Math.Round(way.X), Math.Round(way.Y)));
        return true;
    }

    protected override void Stopped() => KeepPictures(false);

    protected override void Arrive() => ControlRect.SetPosition(Control, m_to);

    // Nothing changes on the screens while they slide: each is drawn once, and only its picture moves.
    private void KeepPictures(bool keep)
    {
        // Covers the siblings too, since the screen beneath is seen during the slide. A view
        // without a parent panel gives an empty list.
        foreach (var view in (Control.Parent as Panel)?.Children ?? [])
        {
            // Hidden views get no picture; with keep false each one loses its own and is drawn
            // normally again.
            view.CacheMode = keep && view.IsVisible ? new BitmapCache { RenderAtScale = DpCanvasScaler.ScaleFactor } : null;
            view.InvalidateVisual(); // or the window goes on showing the picture
        }
    }

    // The place a screen slides through: none while its container is hidden, and then there is nothing to see.
    private static Size? Room(ViewController screen) =>
        screen.ParentNavigationController?.ParentContainerController is { IsEffectivelyVisible: true } container ? container.Bounds.Size : null;
}
