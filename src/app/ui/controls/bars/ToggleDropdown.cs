/*
 * Shows a button that unfolds a panel of check boxes or radio buttons in two stages: first away
 * from the button, then along its side. Closing runs the stages backwards. OpenClosePanel drives
 * this through m_state, and each stage starts the next from its finish callback. Collapse is the
 * end of closing and also gives the constructor its starting state. The place of the panel is
 * worked out at each opening, whereas the toggles are built when ToggleItems is set.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Pelvora.Core;
using Path = Avalonia.Controls.Shapes.Path;

namespace Pelvora.Ui;

/// <summary>
/// A button that unfolds a panel of toggles beside itself. Give it the size of the button; the panel lies over what is around.
/// </summary>
public sealed class ToggleDropdown : AnchorPanel
{
    private const double TipHeight = 10;
    private const double Padding = 10;
    private const double Spacing = 5;

    private readonly Button m_button = new() { Classes = { "dropdown" } };
    private readonly SpriteIcon m_icon = new();
    private readonly ToggleColorSwitcher m_colors;
    /// <summary>
    /// The points span 20 by 10, which is 2 * TipHeight by TipHeight, so a new TipHeight needs new
    /// points as well.
    /// </summary>
    private readonly Path m_tip = new()
    {
        Classes = { "dropdownTip" },
        Data = Geometry.Parse("M0,10 L10,0 20,10 Z"),
        Width = 2 * TipHeight,
        Height = TipHeight,
    };

    private readonly StackPanel m_contentPanel = new() { Margin = new(Padding), Spacing = Spacing };
    private readonly Border m_togglePanel = new() { Classes = { "dropdownPanel" } };
    /// <summary>
    /// Unique to each drop-down, so that the radio buttons of two drop-downs do not switch each
    /// other off.
    /// </summary>
    private readonly string m_group = Guid.NewGuid().ToString();
    private IReadOnlyList<ToggleItem> m_toggleItems = [];
    /// <summary>
    /// The stage started last, kept so that Collapse can remove it; null until the first opening.
    /// </summary>
    private ControlAnimation? m_change;
    private State m_state;

    public ToggleDropdown()
    {
        // Panel and tip lie outside the button's bounds and would be cut off otherwise.
        ClipToBounds = false;
        m_colors = new ToggleColorSwitcher(m_icon);
        m_button.Content = m_icon;
        m_button.Click += (_, _) => OpenClosePanel();
        // The inner panel clips the entries while the unfolding panel is still smaller than they
        // are.
        m_togglePanel.Child = new Panel { ClipToBounds = true, Children = { m_contentPanel } };
        Fill(m_button);
        SetSizeDelta(m_tip, new Vector(double.NaN, double.NaN));
        Children.AddRange([m_button, m_togglePanel, m_tip]);
        Collapse();
    }

    /// <summary>
    /// Left and Right apply when the panel opens above or below the button, Top and Bottom when it
    /// opens beside it.
    /// </summary>
    public enum Anchor
    {
        Left = 0,
        Right = 1,
        Center = 2,
        Top = 3,
        Bottom = 4,
    }

    public enum Position
    {
        Left = 0,
        Top = 1,
        Right = 2,
        Bottom = 3,
    }

    /// <summary>
    /// Runs in a circle in this order. Only Closed and Open answer a tap, so two runs of stages
    /// cannot overlap.
    /// </summary>
    private enum State
    {
        Closed,
        Opening,
        Open,
        Closing,
    }

    /// <summary>The side of the button on which the panel unfolds.</summary>
    public Position TipPosition { get; set; } = Position.Bottom;

    /// <summary>How the panel is aligned along that side; what does not fit it is centred.</summary>
    public Anchor TogglePanelAnchor { get; set; } = Anchor.Center;

    public double ItemWidth { get; set; } = 200;

    /// <summary>
    /// Given to the toggles when ToggleItems is set but read by OpenSize at each opening, so set it
    /// before the items to keep the two equal.
    /// </summary>
    public double ItemHeight { get; set; } = 60;

    /// <summary>The share of the way in one fixed step.</summary>
    public double AnimationSpeed { get; set; } = 0.12;

    /// <summary>Only one entry can be on; the first one is at the start. Set it before the items.</summary>
    public bool UseToggleGroup { get; set; }

    /// <summary>The sign on the button, by its name.</summary>
    public string? Icon
    {
        get => m_icon.Sprite;
        set => m_icon.Sprite = value;
    }

    /// <summary>What a screen reader calls the button.</summary>
    public I18n_String title
    {
        set => SpokenName.Set(m_button, value);
    }

    public IReadOnlyList<ToggleItem> ToggleItems
    {
        get => m_toggleItems;
        set
        {
            m_toggleItems = value;
            // Built into a list at once, so that the toggles put into the panel are the same
            // objects that ToggleButtons hands out.
            ToggleButtons = [.. value.Select(item => new ToggleDropdownButton(item, UseToggleGroup ? m_group : null, ItemHeight))];
            m_contentPanel.Children.Clear();
            m_contentPanel.Children.AddRange(ToggleButtons.Select(button => button.Toggle));
            if (UseToggleGroup && ToggleButtons.Count > 0)
                ToggleButtons[0].Toggle.IsChecked = true;
        }
    }

    /// <summary>The entries in the order of the items; owners follow their toggles.</summary>
    public IReadOnlyList<ToggleDropdownButton> ToggleButtons { get; private set; } = [];

    private bool IsVertical => TipPosition is Position.Top or Position.Bottom;

    /// <summary>
    /// Three entries of 60 give 2 * 10 + 3 * 65 - 5 = 210; one Spacing comes off because gaps lie
    /// only between entries. Without entries the button's own height is used.
    /// </summary>
    private Size OpenSize => new(
        ItemWidth + 2 * Padding,
        m_toggleItems.Count == 0 ? Bounds.Height : 2 * Padding + m_toggleItems.Count * (ItemHeight + Spacing) - Spacing);

    /// <summary>What a tap on the button does. While the panel is moving nothing happens.</summary>
    public void OpenClosePanel()
    {
        if (m_state == State.Closed)
        {
            m_state = State.Opening;
            // Must come before the first stage, which grows from the closed size set here.
            SetPositionsAndSizes();
            ShowPanel(true);
            // Below a button of 80 by 40, with three entries and the default sizes, the panel
            // grows from 80 by 0 to 80 by 210, then to 220 by 210. The entries become visible only
            // after that.
            Change(!IsVertical, OpenSize, () => Change(IsVertical, OpenSize, () =>
            {
                m_contentPanel.Opacity = 1;
                m_state = State.Open;
            }));
        }
        else if (m_state == State.Open)
        {
            m_state = State.Closing;
            m_contentPanel.Opacity = 0;
            var closed = ClosedSize();
            Change(IsVertical, closed, () => Change(!IsVertical, closed, Collapse));
        }
    }

    /// <summary>
    /// Without animation this also cuts short a closing that is under way; with animation such a
    /// closing just runs on.
    /// </summary>
    public void ForceClose(bool pAnimated)
    {
        if (m_state is State.Closed or State.Opening)
            return;
        if (pAnimated)
            OpenClosePanel();
        else
            Collapse();
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Key != Key.Escape || m_state != State.Open)
            return;
        OpenClosePanel();
        // The focus may be on a toggle that is about to be hidden, so the button takes it.
        m_button.Focus();
        e.Handled = true;
    }

    private Size ClosedSize() => IsVertical ? new Size(Bounds.Width, 0) : new Size(0, Bounds.Height);

    private void Collapse()
    {
        m_change?.Remove();
        m_state = State.Closed;
        m_contentPanel.Opacity = 0;
        ShowPanel(false);
    }

    private void ShowPanel(bool visible)
    {
        m_tip.IsVisible = m_togglePanel.IsVisible = visible;
        // Raises the whole control above its siblings, since the open panel lies over them.
        ZIndex = visible ? 1 : 0;
        m_button.Classes.Set("open", visible);
        m_colors.SetColor(visible);
    }

    private void Change(bool isWidth, Size target, Action next)
    {
        if (isWidth)
        {
            var change = new WidthChange(m_togglePanel);
            m_change = change;
            // Subscribed before Initialize, so that the next stage follows even if this one
            // finishes at once.
            change.OnChangeFinished += next;
            change.Initialize(target.Width, AnimationSpeed);
        }
        else
        {
            var change = new HeightChange(m_togglePanel);
            m_change = change;
            change.OnChangeFinished += next;
            change.Initialize(target.Height, AnimationSpeed);
        }
    }

    private void SetPositionsAndSizes()
    {
        SetSizeDelta(m_togglePanel, new Vector(ClosedSize().Width, ClosedSize().Height));
        // The distance covers the button and the tip: a button 40 high gives 40 + 10 = 50 for a
        // panel above or below.
        var (along, away) = (Alignment(), (IsVertical ? Bounds.Height : Bounds.Width) + TipHeight);
        // Vertical values count upwards. For Bottom, the panel's top edge is tied to the button's
        // top edge and moved down by the distance, which leaves just the tip's height between
        // them. The tip's shape points up, so each turn makes it point at the button.
        var (tip, turn, pivot, offset) = TipPosition switch
        {
            Position.Left => (new Vector(0, 0.5), 90, new Vector(1, along), new Vector(-away, 0)),
            Position.Top => (new Vector(0.5, 1), 180, new Vector(along, 0), new Vector(0, away)),
            Position.Right => (new Vector(1, 0.5), 270, new Vector(0, along), new Vector(away, 0)),
            _ => (new Vector(0.5, 0), 0, new Vector(along, 1), new Vector(0, -away)),
        };
        // Sign gives -1, 0 or 1, which moves the tip's centre outwards by half its height, so that
        // its base meets the panel. For Bottom that is (0, -5).
        SetAnchors(m_tip, tip, new Vector(0.5, 0.5), new Vector(Math.Sign(tip.X - 0.5), Math.Sign(tip.Y - 0.5)) * (TipHeight / 2));
        m_tip.RenderTransform = new RotateTransform(turn);
        SetAnchors(m_togglePanel, pivot, pivot, offset);
    }

    private double Alignment()
    {
        // An anchor that does not fit the side is overwritten in the property itself, so it stays
        // Center even if TipPosition changes later.
        var (low, high) = IsVertical ? (Anchor.Left, Anchor.Right) : (Anchor.Bottom, Anchor.Top);
        if (TogglePanelAnchor != low && TogglePanelAnchor != high)
            TogglePanelAnchor = Anchor.Center;
        return TogglePanelAnchor == low ? 0 : TogglePanelAnchor == high ? 1 : 0.5;
    }

    private static void SetAnchors(Control control, Vector anchor, Vector pivot, Vector position)
    {
        SetAnchorMin(control, anchor);
        SetAnchorMax(control, anchor);
        SetPivot(control, pivot);
        SetAnchoredPosition(control, position);
    }
}
