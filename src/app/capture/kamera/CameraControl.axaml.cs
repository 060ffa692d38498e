using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Scene.CameraAnimation;

namespace Pelvora.Capture;

/// <summary>The buttons of the free ride. Each moves or turns the camera as long as it is held.</summary>
public sealed partial class CameraControl : UserControl
{
    /// <summary>Metres of the scene, or degrees, in each fixed step.</summary>
    private const float Speed = 0.8f;

    /// <summary>On a narrower window the two groups stand one above the other.</summary>
    private const double WidthOfBothGroups = 440;

    private const double GroupHeight = 120;

    public CameraControl()
    {
        InitializeComponent();
        Connect(Forward, MoveDirection.Forward, new("Vorwärts", "Forwards"));
        Connect(Backward, MoveDirection.Backward, new("Rückwärts", "Backwards"));
        Connect(StrafeLeft, MoveDirection.StrafeLeft, new("Nach links", "To the left"));
        Connect(StrafeRight, MoveDirection.StrafeRight, new("Nach rechts", "To the right"));
        Connect(Up, MoveDirection.Up, new("Aufwärts", "Upwards"));
        Connect(Down, MoveDirection.Down, new("Abwärts", "Downwards"));
        Connect(RotateUp, MoveDirection.RotateUp, new("Nach oben drehen", "Turn up"));
        Connect(RotateDown, MoveDirection.RotateDown, new("Nach unten drehen", "Turn down"));
        Connect(RotateLeft, MoveDirection.RotateLeft, new("Links drehen", "Turn left"));
        Connect(RotateRight, MoveDirection.RotateRight, new("Rechts drehen", "Turn right"));
    }

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        Turning.Margin = new Thickness(0, 0, 0, e.NewSize.Width < WidthOfBothGroups ? GroupHeight : 0);
    }

    private static void Connect(Button button, MoveDirection direction, I18n_String name)
    {
        SpokenName.Set(button, name);
        _ = new HeldButton(button, () =>
        {
            // A ride under way would pull the camera back.
            Instance.StopAnimation();
            Instance.Move(direction, Speed);
        });
    }
}
