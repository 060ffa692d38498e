using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A project as a tile. A tap opens it, a long press begins to choose projects, and then a tap chooses.</summary>
public sealed partial class ProjektKachel : HoldButton
{
    public ProjektKachel()
    {
        InitializeComponent();
        Click += (_, _) => Choose();
    }

    public event Action<Projekt>? OnProjectButtonClicked;

    /// <summary>A long press has marked this tile.</summary>
    public event Action? OnSelectionActivated;

    private ProjektItem? Item => DataContext as ProjektItem;

    protected override bool Hold()
    {
        if (Item is not { SelectionMode: false } item)
            return false;
        item.SelectionMode = true;
        item.Selected = true;
        OnSelectionActivated?.Invoke();
        return true;
    }

    private void Choose()
    {
        if (Item is not { } item)
            return;
        if (item.SelectionMode)
            item.Selected = !item.Selected;
        else
            OnProjectButtonClicked?.Invoke(item.Projekt);
    }
}
