using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The red ring that shows where a user would touch. It grows and fades within a second, and only shows the touch.</summary>
internal sealed class TouchSimulation : Image
{
    /// <summary>From the first sight of the ring until what it touches happens.</summary>
    public const double SecondsToTouch = 40 * FrameClock.FixedStep;

    private const int Steps = 50;
    private const double FirstSize = 21;

    private static readonly IBrush s_color = new SolidColorBrush(Color.FromRgb(230, 75, 75)).ToImmutable();

    private int m_step;

    public TouchSimulation()
    {
        Source = SpriteManager.Instance.GetSprite("ring_dick")?.In(s_color);
        IsVisible = false;
    }

    /// <summary>In its canvas.</summary>
    public Point Centre
    {
        get;
        set
        {
            field = value;
            Place();
        }
    }

    /// <summary>Begins anew, also while the last ring still fades.</summary>
    public void Simulate()
    {
        m_step = 0;
        IsVisible = true;
        FrameClock.Main.FixedTick -= Grow;
        FrameClock.Main.FixedTick += Grow;
        Place();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        Stop();
        base.OnDetachedFromVisualTree(e);
    }

    private void Grow()
    {
        if (++m_step > Steps)
            Stop();
        else
            Place();
    }

    private void Stop()
    {
        FrameClock.Main.FixedTick -= Grow;
        IsVisible = false;
    }

    private void Place()
    {
        Width = Height = FirstSize + m_step;
        Opacity = 1 - (double)m_step / Steps;
        Canvas.SetLeft(this, Centre.X - Width / 2);
        Canvas.SetTop(this, Centre.Y - Height / 2);
    }
}
