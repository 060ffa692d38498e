using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>Covers the screen and asks the user to turn the device. No screen needs it yet.</summary>
public static class ForceRotationScreen
{
    private const double Pause = 1;

    private static Border? s_screen;
    private static IDisposable? s_sceneLock;
    private static TaskRun? s_animation;

    public static bool IsActive => s_screen is not null;

    public static void ShowScreen()
    {
        if (IsActive)
            return;

        var arrow = new SpriteIcon { Name = "Arrow", Sprite = "turn_right", Width = 72, Height = 72 };
        var turn = new RotateTransform();
        var handy = new SpriteIcon { Name = "Handy", Sprite = "cellphone", Width = 160, Height = 160, RenderTransform = turn };
        var request = new I18nText(new I18n_String("Bitte drehen Sie das Gerät.", "Please turn the device.")) { FontSize = 20 };
        s_screen = new Border
        {
            Name = "InnerPanel",
            Background = Brushes.White,
            Child = new StackPanel
            {
                Spacing = 16,
                HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Center,
                VerticalAlignment = Avalonia.Layout.VerticalAlignment.Center,
                Children = { arrow, handy, request },
            },
        };
        s_sceneLock = MainManager.Instance.LockScene();
        GUIController.AddGUIComponent(s_screen);
        s_animation = GlobalMonobehaviour.Instance.Start("asking to turn the device", cancel => Animate(arrow, turn, cancel));
    }

    public static void HideScreen()
    {
        if (s_screen is null)
            return;

        s_sceneLock?.Dispose();
        s_animation?.Stop();
        (s_screen.Parent as Panel)?.Children.Remove(s_screen);
        s_screen = null;
    }

    private static async Task Animate(SpriteIcon arrow, RotateTransform turn, CancellationToken cancel)
    {
        while (true)
        {
            (turn.Angle, arrow.Opacity) = (0, 0);
            await FrameClock.Main.Delay(Pause, cancel);
            arrow.Opacity = 1;
            await FrameClock.Main.Delay(Pause, cancel);
            (turn.Angle, arrow.Opacity) = (90, 0);
            await FrameClock.Main.Delay(Pause, cancel);
        }
    }
}
