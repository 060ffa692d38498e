/*
 * Holds a picture panel and a caption, and arranges them once, in the constructor, according to
 * type and position. The setters change only what these two contain, so NavigationBar can reuse a
 * button for screen after screen. Both picture overloads end in SetPicture, and a press ends in
 * OnNavigationButtonClicked.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A button in the navigation bar: a picture, a caption, or both with the picture at the outer side.</summary>
public sealed class NavigationButton : Button
{
    private const double CaptionSize = 16;
    private const double CaptionOnlySize = 18;

    /// <summary>
    /// Hidden until a picture is set, so that it takes no room beside a caption.
    /// </summary>
    private readonly Panel m_picture = new() { IsVisible = false, VerticalAlignment = VerticalAlignment.Center };
    private readonly I18nText m_caption = new();

    public NavigationButton(NavigationItem.ItemPosition position, string name, NavigationButtonType type)
    {
        Name = name;
        Classes.AddRange(["bar", "navigation"]);
        // Position plays no part here, and the caption never enters the content: setting it later
        // has no visible effect.
        if (type == NavigationButtonType.ImageOnly)
        {
            Content = m_picture;
            return;
        }

        Classes.Add("captioned");
        Classes.Set("captionOnly", type == NavigationButtonType.CaptionOnly);
        m_caption.FontSize = type == NavigationButtonType.CaptionOnly ? CaptionOnlySize : CaptionSize;
        var isRight = position == NavigationItem.ItemPosition.Right;
        HorizontalContentAlignment = isRight ? HorizontalAlignment.Right : HorizontalAlignment.Left;
        // The picture is docked first and the caption, as the last child, fills the rest; the
        // other way round the caption would not get the remaining width.
        DockPanel.SetDock(m_picture, isRight ? Dock.Right : Dock.Left);
        Content = new DockPanel { Children = { m_picture, m_caption } };
    }

    public enum NavigationButtonType
    {
        ImageOnly = 0,
        ImageWithCaption = 1,
        CaptionOnly = 2,
    }

    /// <summary>
    /// Styles are looked up by this type. Without it those written for Button, its template
    /// included, would not apply to the subclass.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);

    public event Action? OnNavigationButtonClicked;

    /// <summary>A sign of one colour is drawn in that of the bar's text.</summary>
    public void SetContent(IImage? image, Size size) =>
        SetPicture(image is null ? null : new Image { Source = image is Sprite sign ? sign.In(Brushes.White) : image }, size);

    /// <summary>
    /// The size goes to the icon as well as to the panel around it, which SetPicture sizes.
    /// </summary>
    public void SetContent(Geometry? icon, Size size) =>
        SetPicture(icon is null ? null : new PathIcon { Data = icon, Width = size.Width, Height = size.Height }, size);

    public void SetContent(I18n_String caption) => m_caption.i18n_text = caption;

    /// <summary>What a screen reader says where no caption is shown.</summary>
    public void SetSpokenName(I18n_String name) => SpokenName.Set(this, name);

    public void SetBackgroundColor(Color color) => Background = new ImmutableSolidColorBrush(color);

    /// <summary>
    /// The event comes last, after the button's own click handling, because its subscribers may
    /// refill the bar and change this very button.
    /// </summary>
    protected override void OnClick()
    {
        MainManager.Instance.Vibrate();
        base.OnClick();
        OnNavigationButtonClicked?.Invoke();
    }

    /// <summary>
    /// Replaces whatever picture was there. Null leaves the panel empty and hidden, so the button
    /// then shows its caption or nothing.
    /// </summary>
    private void SetPicture(Control? picture, Size size)
    {
        m_picture.Children.Clear();
        m_picture.IsVisible = picture is not null;
        (m_picture.Width, m_picture.Height) = (size.Width, size.Height);
        if (picture is not null)
            m_picture.Children.Add(picture);
    }
}
