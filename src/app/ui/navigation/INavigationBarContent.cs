using Avalonia;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>What the navigation bar shows for a screen: a <see cref="ViewController"/> or an overlay of the 3D scene.</summary>
public interface INavigationBarContent
{
    I18n_String Title { get; }

    IImage? LeftImage { get; }

    Size LeftImageSize { get; }

    /// <summary>Beside the back button; the spoken name of the left button.</summary>
    I18n_String LeftCaption { get; }

    IImage? RightImage { get; }

    Size RightImageSize { get; }

    /// <summary>Beside the next button; the spoken name of the right button.</summary>
    I18n_String RightCaption { get; }

    NavigationBarItemType VisibleItems { get; }

    IReadOnlyList<NavigationItem_Data> CustomItems => [];

    Color NavigationBarColor { get; }

    bool ViewIsFullscreen => false;

    bool ViewHasNavigationBar => true;

    bool NavigationBarHasShadow => true;
}
