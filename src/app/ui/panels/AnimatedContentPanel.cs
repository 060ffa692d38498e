using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>An animated panel around a content of a fixed size.</summary>
public sealed class AnimatedContentPanel : AnimatedPanel
{
    private const double TitleHeight = 50;

    /// <param name="content">Its width and height are set.</param>
    /// <param name="position">Only its y counts: the panel stands at the right edge.</param>
    public AnimatedContentPanel(AnchorPanel parent, EnumClasses.ProgrammKontext programmKontext, Control content, Vector position,
        Sprite? icon, string name, I18n_String title, bool withNoteAndPhoto)
        : base(parent, programmKontext)
    {
        Panel.Image.Sprite = icon?.Name;
        Panel.Area.Children.Add(content);
        var size = new Size(content.Width + TabWidth, content.Height + TitleHeight);
        Build(name, title, size, position.Y, withNoteAndPhoto);
    }

    public override double PanelHeight
    {
        get => ControlRect.GetHeight(Panel);
        set => ControlRect.SetHeight(Panel, value);
    }
}
