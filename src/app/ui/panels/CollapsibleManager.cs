using Avalonia;
using Avalonia.Controls;

namespace Pelvora.Ui;

/// <summary>Stacks collapsible panels. While one changes its height and others move with it, no title reacts.</summary>
public class CollapsibleManager : StackPanel
{
    public CollapsibleManager() => Children.CollectionChanged += (_, e) =>
    {
        foreach (var panel in e.OldItems?.OfType<CollapsiblePanel>() ?? [])
        {
            panel.OnChangeStarted -= PanelHeightChangeStarted;
            panel.OnChangeFinished -= PanelHeightChangeFinished;
        }

        foreach (var panel in e.NewItems?.OfType<CollapsiblePanel>() ?? [])
        {
            panel.OnChangeStarted += PanelHeightChangeStarted;
            panel.OnChangeFinished += PanelHeightChangeFinished;
        }
    };

    /// <summary>Room below the last panel.</summary>
    public double ExtraHeight
    {
        get => Margin.Bottom;
        set => Margin = new Thickness(Margin.Left, Margin.Top, Margin.Right, value);
    }

    protected override Type StyleKeyOverride => typeof(StackPanel);

    /// <summary>Panels that were shown, hidden or given another height slide to their new places, or stand there at once.</summary>
    public void ResetPositions(bool animated)
    {
        var panels = Children.OfType<CollapsiblePanel>().Where(panel => panel.IsVisible).ToList();
        var tops = panels.ConvertAll(panel => panel.ShownTop);
        UpdateLayout();
        for (var i = 0; i < panels.Count; i++)
            panels[i].SlideFrom(animated ? tops[i] : panels[i].Bounds.Top);
    }

    /// <summary>Moves a panel to the end of the stack and returns it; none for an index outside.</summary>
    public CollapsiblePanel? RemoveAtIndex(int index)
    {
        if (index < 0 || index >= Children.Count)
            return null;
        var panel = Children[index];
        Children.Move(index, Children.Count - 1);
        return panel as CollapsiblePanel;
    }

    private void PanelHeightChangeStarted(CollapsiblePanel changed, bool collapse) => Block(changed != Children[^1]);

    private void PanelHeightChangeFinished(CollapsiblePanel changed) => Block(false);

    private void Block(bool block)
    {
        foreach (var panel in Children.OfType<CollapsiblePanel>())
            panel.BlockAnimation = block;
    }
}
