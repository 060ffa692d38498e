/*
 * Fills the controls declared in the markup with five roof shapes and fixed starting values,
 * without reading or storing project data.
 */
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>A data-entry area as the capture screens have them.</summary>
public sealed partial class RoofArea : StackPanel
{
    public RoofArea()
    {
        InitializeComponent();
        Roofs.Initialize(
        [
            Roof("satteldach", "Satteldach", "Gable roof"),
            Roof("walmdach", "Walmdach", "Hip roof"),
            Roof("krueppelwalmdach", "Krüppelwalmdach", "Half-hip roof"),
            Roof("pultdach", "Pultdach", "Shed roof"),
            Roof("flachdach", "Flachdach", "Flat roof"),
        ]);
        // The value is one of the names passed to Initialize, so the buttons have to be set up
        // first.
        Roofs.SetValue("satteldach");
        Pitch.SetValue(42);
        KneeWall.SetValue(0.5);
    }

    /// <summary>
    /// The name picks the sprite and also serves as the button's value; the two texts become its
    /// spoken name.
    /// </summary>
    private static PanelButtonProperties Roof(string name, string de, string en) =>
        new(name, SpriteManager.Instance.GetSprite(name), Colors.White, name) { SpokenName = new I18n_String(de, en) };
}
