using Avalonia.Controls;
using Avalonia.Input;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A project as a tile. A tap opens it, a long press begins to choose projects, and then a tap chooses.</summary>
public sealed partial class ProjektKachel : Button
{
    private const double HoldSeconds = 0.7;

    private bool m_ignoreNextClick;

    public ProjektKachel()
    {
        InitializeComponent();
        new TouchHoldDetection(this) { PressTime = HoldSeconds }.OnHoldDetected += _ => HoldDetected();
    }

    public event Action<Projekt>? OnProjectButtonClicked;

    /// <summary>A long press has marked this tile.</summary>
    public event Action? OnSelectionActivated;

    protected override Type StyleKeyOverride => typeof(Button);

    private ProjektItem? Item => DataContext as ProjektItem;

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        m_ignoreNextClick = false;
        base.OnPointerPressed(e);
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (m_ignoreNextClick || Item is not { } item)
            m_ignoreNextClick = false;
        else if (item.SelectionMode)
            item.Selected = !item.Selected;
        else
            OnProjectButtonClicked?.Invoke(item.Projekt);
    }

    private void HoldDetected()
    {
        if (Item is not { SelectionMode: false } item)
            return;
        m_ignoreNextClick = true; // the press ends on the tile it has marked
        item.SelectionMode = true;
        item.Selected = true;
        OnSelectionActivated?.Invoke();
    }
}
