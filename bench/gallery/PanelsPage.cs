/*
 * Lays out two groups side by side: a scrolling column of collapsible sections and single controls
 * on the left, and a coloured scene with three animated panels in the remaining space. The panels
 * receive the scene in their constructor, so Create does not add them to it. Roofs supplies the
 * same four choices to both button panels in the scene and to the one in the column. Two of the
 * scene's panels are opened when the scene enters the visual tree, the third is left as
 * constructed.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

internal sealed class PanelsPage : IGalleryPage
{
    public string Title => "Panels";

    public Control Create()
    {
        // Clipping keeps whatever moves past the edge of the scene from being drawn over the
        // column beside it.
        var scene = new AnchorPanel { Background = new SolidColorBrush(Color.Parse("#A9BE8A")), ClipToBounds = true };
        // The three panels are set 130 apart, at -20, -150 and -280, so a new one needs an offset
        // of its own.
        var closed = CreateButtons(scene, -20, "Kamera", new I18n_String("Kamera", "Camera"), true);
        closed.SetStatus(EnumClasses.Status.Teilweise);
        var open = CreateButtons(scene, -150, "Extras", new I18n_String("Extras"), false);
        open.SetValue("walmdach");
        open.SetStatus(EnumClasses.Status.Vollständig);
        // The size is set on a Decorator around the area, so RoofArea itself stays free of it and
        // can fill the width of a section further down.
        var roof = new Decorator { Width = 364, Height = 400, Child = new RoofArea() };
        var content = new AnimatedContentPanel(scene, EnumClasses.ProgrammKontext.Dach, roof, new Vector(0, -280),
            SpriteManager.Instance.GetSprite("satteldach"), "Dach", new I18n_String("Dach", "Roof"), true);
        // Opening waits for this event because during Create the scene is not yet part of a
        // window. The handler runs again whenever the same scene is attached anew.
        scene.AttachedToVisualTree += (_, _) =>
        {
            open.ShowPanel(false);
            content.ShowPanel(false);
        };

        var sections = new ScrollViewer { Content = CreateSections(), Width = 380 };
        DockPanel.SetDock(sections, Dock.Left);
        return new DockPanel { Children = { sections, scene } };
    }

    private static AnimatedButtonPanel CreateButtons(AnchorPanel scene, double y, string name, I18n_String title, bool withNoteAndPhoto) =>
        new(scene, EnumClasses.ProgrammKontext.Zusammenfassung, Roofs(), new Vector(0, y), name, title, withNoteAndPhoto);

    /// <summary>
    /// Builds a new array at each call, so the panels do not share their button properties. The
    /// string that picks the sprite is also passed as first and last argument, and it is what the
    /// SetValue calls on this page use.
    /// </summary>
    private static PanelButtonProperties[] Roofs() =>
        [.. new[] { "satteldach", "walmdach", "pultdach", "flachdach" }
            .Select(name => new PanelButtonProperties(name, SpriteManager.Instance.GetSprite(name), null, name))];

    private static StackPanel CreateSections()
    {
        var roofs = new ButtonPanel { Margin = new Thickness(12) };
        roofs.Initialize(Roofs());
        roofs.SetValue("pultdach");

        var progress = new TextAutoProgress { Margin = new Thickness(14), FontSize = 18 };
        progress.SetText("Lade Projektdaten");

        var hold = new CircleLoadButton { Sprite = "camera", HorizontalAlignment = HorizontalAlignment.Left, Margin = new Thickness(14) };
        // The button shows a sprite and no text, so its meaning and the need to hold it are given
        // as a spoken name.
        SpokenName.Set(hold, new I18n_String("Bild aufnehmen (halten)", "Take a picture (hold)"));

        // Of the two controller buttons at the end, one has a sprite and the other null, so both
        // forms can be compared.
        return new StackPanel
        {
            Children =
            {
                new CollapsibleManager
                {
                    // A control can have one parent at a time, so the section gets its own
                    // RoofArea and does not reuse the one in the scene. The last section is the
                    // one set to start collapsed.
                    Children =
                    {
                        new CollapsiblePanel { Header = "Dachform", CollapsedHeight = double.NaN, Content = roofs },
                        new CollapsiblePanel { Header = "Maße", CollapsedHeight = double.NaN, Content = new RoofArea() },
                        new CollapsiblePanel
                        {
                            Header = "Bemerkung",
                            IsExpanded = false,
                            Content = new TextBlock { Text = "Keine", FontSize = 18, Margin = new Thickness(14) },
                        },
                    },
                },
                progress,
                hold,
                new ControllerButton(null, "Heizung", SpriteManager.Instance.GetSprite("heizung"), 1)
                {
                    I18n_text = new I18n_String("Heizkreis 1", "Heating circuit 1"),
                    Margin = new Thickness(12, 6),
                },
                new ControllerButton(null, "Notiz", null, 2)
                {
                    I18n_text = new I18n_String("Notiz ohne Bild", "Note without picture"),
                    Margin = new Thickness(12, 6),
                },
            },
        };
    }
}
