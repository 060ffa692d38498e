/*
 * Places a bubble in the adorner layer of a field, which lets it lie outside the field without
 * moving the layout. One bubble is visible at a time: a new message hides the one before, and each
 * is taken off the layer by its own delayed task.
 */
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Ui;

/// <summary>A short word under a field, or above it at the foot of the window, about what it did not take.</summary>
internal static class FieldMessage
{
    private const double Seconds = 1.5;
    private const double Gap = 4;
    private const double Room = 60;

    /// <summary>
    /// The latest bubble. It is not reset when that bubble leaves the layer.
    /// </summary>
    private static Border? s_shown;

    public static void Show(Control field, I18n_String message)
    {
        if (AdornerLayer.GetAdornerLayer(field) is not { } layer)
            return;

        // Only hidden here; the task started with it still removes it.
        s_shown?.SetCurrentValue(Visual.IsVisibleProperty, false);
        var label = new TextBlock { Text = message.Current.Trim(), TextWrapping = TextWrapping.Wrap };
        AutomationProperties.SetLiveSetting(label, AutomationLiveSetting.Assertive);
        // A field 40 high needs 100 units from its top to the layer's foot, otherwise the bubble
        // goes above. If the point cannot be translated, the comparison is false and it goes
        // below.
        var isAbove = field.TranslatePoint(new(0, field.Bounds.Height + Room), layer)?.Y > layer.Bounds.Height;
        var distance = field.Bounds.Height + Gap;
        // The adorner gets the field's own area, where a margin of 44 in a height of 40 would
        // leave no room. The -100 on the other side extends it to 96.
        var bubble = s_shown = new Border
        {
            Classes = { "fieldMessage" },
            Child = label,
            VerticalAlignment = isAbove ? VerticalAlignment.Bottom : VerticalAlignment.Top,
            HorizontalAlignment = HorizontalAlignment.Left,
            Margin = isAbove ? new(0, -100, 0, distance) : new(0, distance, 0, -100),
        };
        AdornerLayer.SetAdornedElement(bubble, field);
        AdornerLayer.SetIsClipEnabled(bubble, false);
        layer.Children.Add(bubble);
        GlobalMonobehaviour.Instance.Start(
            "showing a message at a field",
            async cancel => await FrameClock.Main.Delay(Seconds, cancel),
            () => layer.Children.Remove(bubble));
    }
}
