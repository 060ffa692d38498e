using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A project as a row. While projects are being deleted, a button for that takes the place of the dates.</summary>
public sealed partial class ProjektListButton : Button
{
    public ProjektListButton()
    {
        InitializeComponent();
        SpokenName.Set(Delete, new I18n_String("Projekt löschen", "Delete project"));
        Delete.Click += (_, e) =>
        {
            e.Handled = true;
            if (Item is { } item)
                DeleteClicked?.Invoke(item.Projekt);
        };
    }

    public event Action<Projekt>? OnProjectButtonClicked;

    public event Action<Projekt>? DeleteClicked;

    protected override Type StyleKeyOverride => typeof(Button);

    private ProjektItem? Item => DataContext as ProjektItem;

    protected override void OnClick()
    {
        base.OnClick();
        if (Item is { SelectionMode: false } item)
            OnProjectButtonClicked?.Invoke(item.Projekt);
    }
}
