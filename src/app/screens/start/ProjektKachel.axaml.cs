using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Media.Immutable;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A project as a tile. A tap opens it, a long press begins to choose projects, and then a tap chooses.</summary>
public sealed partial class ProjektKachel : HoldButton
{
    public ProjektKachel()
    {
        InitializeComponent();
        Image.PropertyChanged += (_, e) =>
        {
            if (e.Property == Avalonia.Controls.Image.SourceProperty)
                Fit(e.NewValue as Bitmap);
        };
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

    /// <summary>A picture fills the tile. A plan is seen whole, on its paper.</summary>
    private void Fit(Bitmap? picture)
    {
        var ground = picture?.FindGround();
        Image.Stretch = ground is null ? Stretch.UniformToFill : Stretch.Uniform;
        Ground.Background = ground is { } colour ? new ImmutableSolidColorBrush(colour) : null;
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
