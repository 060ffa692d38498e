using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Capture;

/// <summary>How much of the cellar lies below ground, dragged beside the house.</summary>
internal sealed partial class SliderTerrain : UserControl
{
    // Of the track, and half of what the handle is higher than the label.
    private const double Way = 150;
    private const double LabelRise = 10;

    public SliderTerrain()
    {
        InitializeComponent();
        SpokenName.Set(Slider, new I18n_String("Im Erdreich", "Below ground"));
        Slider.ValueChanged += (_, _) => SetTerrainHeight(Slider.Value);
        SetTerrainHeight(Slider.Value);
        Slider.AddHandler(PointerPressedEvent, OnPressed, RoutingStrategies.Bubble, handledEventsToo: true);
    }

    /// <summary>The slider is held, or let go by whatever way.</summary>
    public event Action<bool>? OnHeld;

    private void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        if (e.Pointer.Captured is not InputElement held)
            return;
        held.PointerCaptureLost += Release;
        OnHeld?.Invoke(true);

        void Release(object? sender, PointerCaptureLostEventArgs e)
        {
            held.PointerCaptureLost -= Release;
            OnHeld?.Invoke(false);
        }
    }

    /// <summary>The decimals of a typed share are stored, and not shown here.</summary>
    private void SetTerrainHeight(double percent)
    {
        Text.Text = percent.DoubleToString("0") + "%";
        Label.Margin = new Thickness(0, 0, 0, LabelRise + Way * percent / 100);
    }
}
