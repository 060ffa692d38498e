/*
 * Builds the bar once and refills it for whichever screen is given. The constructor sets up four
 * standing buttons, a title and three panels, and turns presses into events; NavigationController
 * subscribes to these and hands them to the visible screen. SetNavigationItems takes over a
 * screen's flags, captions, pictures and colour, and lets SetCustomItems replace the previous
 * screen's own items. Those items run their own Click instead of raising an event, so they ask
 * IsReady first, which the controller sets to refuse while a push or pop runs.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;
using static Pelvora.Ui.NavigationItem;

namespace Pelvora.Ui;

/// <summary>
/// The coloured strip above the screens of a container, or above an overlay of the 3D scene. It is filled anew from the
/// properties of each screen and reports what is pressed, the back key included.
/// </summary>
public sealed class NavigationBar : Panel
{
    /// <summary>
    /// Only the starting height: NavigationController sets Height again from its container.
    /// </summary>
    public const double StandardHeight = 50;

    private const int AboveAllViews = 1;

    private static readonly Size s_arrowSize = new(36, 36);

    private readonly Border m_barImage = new();
    private readonly Border m_shadowBar = new();
    private readonly NavigationText m_title = new() { Name = "txtTitle" };
    private readonly NavigationButton m_backButton = new(ItemPosition.Left, "btnBack", NavigationButton.NavigationButtonType.ImageWithCaption);
    private readonly NavigationButton m_nextButton = new(ItemPosition.Right, "btnNext", NavigationButton.NavigationButtonType.ImageWithCaption);
    private readonly NavigationButton m_leftButton = new(ItemPosition.Left, "btnLeft", NavigationButton.NavigationButtonType.ImageOnly);
    private readonly NavigationButton m_rightButton = new(ItemPosition.Right, "btnRight", NavigationButton.NavigationButtonType.ImageOnly);
    private readonly DockPanel m_leftPanel = new() { Name = "LeftPanel" };
    private readonly DockPanel m_centerPanel = new() { Name = "CenterPanel" };
    private readonly StackPanel m_rightPanel = new() { Name = "RightPanel", Orientation = Orientation.Horizontal };
    /// <summary>
    /// The controls made for the present screen's own items, kept so that they alone can be taken
    /// out of the panels again.
    /// </summary>
    private readonly List<Control> m_customItems = [];
    private readonly QuickPresses m_quickPresses;

    public NavigationBar()
        : this(BackKeyLevel.Screen)
    {
    }

    /// <param name="level">That of an overlay for a bar that lies above open panels: it hears the back key before them.</param>
    public NavigationBar(BackKeyLevel level)
    {
        Name = "NavigationBar";
        Height = StandardHeight;
        VerticalAlignment = VerticalAlignment.Top;
        ZIndex = AboveAllViews;
        m_quickPresses = new QuickPresses(this);
        KeyboardNavigation.SetTabIndex(this, 0); // before the screen, as it is read
        KeyboardNavigation.SetTabNavigation(this, KeyboardNavigationMode.Local);
        // Anchored from 0 to 1 across and at 1 upright, the bar spans the full width along the top
        // edge.
        AnchorPanel.SetAnchorMin(this, new Vector(0, 1));
        AnchorPanel.SetAnchorMax(this, new Vector(1, 1));
        AnchorPanel.SetPivot(this, new Vector(0.5, 1));
        AnchorPanel.SetSizeDelta(this, new Vector(0, double.NaN));

        m_shadowBar.Classes.Add("barShadow");
        m_backButton.SetContent(SpriteManager.Instance.GetSprite("back"), s_arrowSize);
        m_nextButton.SetContent(SpriteManager.Instance.GetSprite("next"), s_arrowSize);
        m_leftPanel.Children.AddRange([m_backButton, m_leftButton]);
        m_rightPanel.Children.AddRange([m_nextButton, m_rightButton]);
        m_centerPanel.Children.Add(m_title);
        // Later children are drawn over earlier ones: the shadow lies lowest, then the coloured
        // strip, then the buttons and texts.
        Children.AddRange([m_shadowBar, m_barImage, new BarLayout { Children = { m_leftPanel, m_centerPanel, m_rightPanel } }]);

        // Wired once, here, because the standing buttons outlive each refill. The lambdas read the
        // events at the press, so subscribers may come later.
        m_backButton.OnNavigationButtonClicked += () => OnBackButtonClicked?.Invoke();
        m_nextButton.OnNavigationButtonClicked += () => OnNextButtonClicked?.Invoke();
        m_leftButton.OnNavigationButtonClicked += () => OnLeftButtonClicked?.Invoke();
        m_rightButton.OnNavigationButtonClicked += () => OnRightButtonClicked?.Invoke();
        new HardwareButton(this, level).OnHardwareBackButtonClicked += () => OnBackButtonClicked?.Invoke();
    }

    /// <summary>Asked before an item of a screen's own acts: not while screens change.</summary>
    public Func<bool> IsReady { get; set; } = () => true;

    /// <summary>Also raised by the back key, whether the back button is shown or not.</summary>
    public event Action? OnBackButtonClicked;

    public event Action? OnNextButtonClicked;

    public event Action? OnLeftButtonClicked;

    public event Action? OnRightButtonClicked;

    public void SetNavigationItems(INavigationBarContent view)
    {
        var items = view.VisibleItems;
        // Example: VisibleItems of BackButton and Custom is 0x21, so this button and the custom
        // items show, while the other three buttons and the title stay hidden.
        Show(m_backButton, NavigationBarItemType.BackButton, view.LeftCaption);
        Show(m_nextButton, NavigationBarItemType.NextButton, view.RightCaption);
        m_leftButton.SetContent(view.LeftImage, view.LeftImageSize);
        // This button is made as ImageOnly, so its caption is never seen and serves only as the
        // spoken name.
        Show(m_leftButton, NavigationBarItemType.LeftButton, view.LeftCaption);
        m_rightButton.SetContent(view.RightImage, view.RightImageSize);
        Show(m_rightButton, NavigationBarItemType.RightButton, view.RightCaption);
        m_title.IsVisible = items.HasFlag(NavigationBarItemType.Title);
        m_title.i18n_text = view.Title;
        SetCustomItems(items.HasFlag(NavigationBarItemType.Custom) ? view.CustomItems : [], view.NavigationBarColor);

        // A bar is missing only if the screen is fullscreen and does not ask for one. The strip
        // then has no brush at all, so it neither paints nor catches presses; the buttons keep
        // following their flags.
        var hasBar = !view.ViewIsFullscreen || view.ViewHasNavigationBar;
        m_barImage.Background = hasBar ? new ImmutableSolidColorBrush(view.NavigationBarColor) : null;
        m_shadowBar.IsVisible = hasBar && view.NavigationBarHasShadow;

        void Show(NavigationButton button, NavigationBarItemType item, I18n_String caption)
        {
            button.IsVisible = items.HasFlag(item);
            button.SetContent(caption);
            button.SetSpokenName(caption);
            button.SetBackgroundColor(view.NavigationBarColor);
        }
    }

    /// <summary>
    /// Lasts until the next SetNavigationItems, which sets the title from the screen again. It does
    /// not reach a title that a screen shows as a custom text.
    /// </summary>
    public void SetNativigationTitle(I18n_String title) => m_title.i18n_text = title;

    /// <summary>
    /// Custom items go behind the standing children of their panel. In the centre the last child
    /// fills what is left, so a sign followed by a text gives the text the remaining width.
    /// </summary>
    private void SetCustomItems(IReadOnlyList<NavigationItem_Data> items, Color color)
    {
        // The items are spread over three panels, so each is removed through its own parent.
        // Without this the old screen's items would stay beside the new ones.
        foreach (var item in m_customItems)
            (item.Parent as Panel)?.Children.Remove(item);
        m_customItems.Clear();

        foreach (var item in items)
        {
            // Text wins even if a Click is set. Anything else is a button only with a Click;
            // ProgramSign has none and becomes a plain icon, drawn from SVGImage alone.
            Control control = item.Type == ItemType.Text ? new NavigationText { Name = item.Name, i18n_text = item.Text }
                : item.Click is { } click ? CreateButton(item, click, color)
                : new PathIcon { Name = item.Name, Data = item.SVGImage, Width = item.ImageSize.Width, Height = item.ImageSize.Height, Classes = { "barPicture" } };
            Panel panel = item.Position switch
            {
                ItemPosition.Left => m_leftPanel,
                ItemPosition.Right => m_rightPanel,
                _ => m_centerPanel,
            };
            m_customItems.Add(control);
            panel.Children.Add(control);
        }
    }

    private NavigationButton CreateButton(NavigationItem_Data item, Action click, Color color)
    {
        // The type is settled here because the button builds its content just once. No picture
        // gives CaptionOnly, even with an empty text; a picture gives ImageOnly only if both
        // languages are empty, so a text in one of them is enough for ImageWithCaption.
        var type = item.Image is null && item.SVGImage is null ? NavigationButton.NavigationButtonType.CaptionOnly
            : string.IsNullOrEmpty(item.Text.de) && string.IsNullOrEmpty(item.Text.en) ? NavigationButton.NavigationButtonType.ImageOnly
            : NavigationButton.NavigationButtonType.ImageWithCaption;
        var button = new NavigationButton(item.Position, item.Name, type);
        button.SetContent(item.Image, item.ImageSize);
        // An icon replaces the image set just before. The test is needed, as passing a null icon
        // would clear that image.
        if (item.SVGImage is { } icon)
            button.SetContent(icon, item.ImageSize);
        button.SetContent(item.Text);
        button.SetSpokenName(item.SpokenName);
        button.SetBackgroundColor(color);
        // IsReady is asked at the press, not when the button is made, since the screens may have
        // begun to change in between.
        button.OnNavigationButtonClicked += () =>
        {
            if (!IsReady())
                return;
            m_quickPresses.Drop(); // the bar may hold another button there now
            click();
        };
        return button;
    }
}
