using Avalonia.Automation;
using Avalonia.Controls.Shapes;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>A photo over the whole window, with the sign of its capture step and its place among the others.</summary>
public sealed partial class FotoView : ContentView
{
    // More of them say nothing, and have no room on a phone.
    private const int MostDots = 20;

    public FotoView()
    {
        InitializeComponent();
        AutomationProperties.SetLiveSetting(Mask, AutomationLiveSetting.Polite);
    }

    internal void Show(int index, int count, KontextZeichen? zeichen)
    {
        Kontext.Sprite = zeichen?.Icon;
        KontextName.i18n_text = zeichen?.Name ?? new I18n_String("");
        var name = new I18n_String($"Foto {index + 1} von {count}", $"Picture {index + 1} of {count}").Current;
        AutomationProperties.SetName(Mask, zeichen is null ? name : $"{name}, {zeichen.Name}");

        Place.IsVisible = count is > 1 and <= MostDots;
        while (Place.IsVisible && Dots.Children.Count < count)
            Dots.Children.Add(new Ellipse());
        for (var i = 0; i < Dots.Children.Count; i++)
            Dots.Children[i].Classes.Set("now", i == index);
    }
}
