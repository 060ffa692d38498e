/*
 * Draws a ring that advances at each fixed tick of the main frame clock while the layer is in the
 * visual tree; LoadingScreen creates it, shows it and passes later messages to ShowMessage.
 */
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>The turning ring with the message of a long operation.</summary>
internal sealed partial class LoadingIndicator : ModalLayer
{
    private const double DegreesPerStep = 5;

    public LoadingIndicator(string message, string title, bool isSlim)
    {
        InitializeComponent();
        ZIndex = TopLayer.Loading;
        Card.Classes.Set("slim", isSlim);
        TitleText.Text = title;
        TitleText.IsVisible = title.Length > 0;
        ShowMessage(message);
    }

    protected override Control Resting => Card;

    public void ShowMessage(string message)
    {
        StatusText.SetText(message);
        StatusText.IsVisible = message.Length > 0;
        AutomationProperties.SetName(Card, message);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        FrameClock.Main.FixedTick += Turn;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        // Without this the shared clock would go on turning, and holding, a layer that was taken
        // away.
        FrameClock.Main.FixedTick -= Turn;
        base.OnDetachedFromVisualTree(e);
    }

    private void Turn()
    {
        var turn = (RotateTransform)Ring.RenderTransform!;
        // The remainder keeps the angle below 360: 355 + 5 becomes 0, and a full turn takes 72
        // steps.
        turn.Angle = (turn.Angle + DegreesPerStep) % 360;
    }
}
