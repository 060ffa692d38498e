using Avalonia;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>
/// What the settings, help, login, address and imprint screens share: a bar with the way back, the program's sign and the
/// title, and a view on a grey ground, usually a <see cref="PageColumn"/>.
/// </summary>
public abstract class PageViewController : ViewController
{
    private static readonly Color s_background = Color.FromRgb(245, 245, 245);
    private static readonly Size s_signSize = new(36, 36);

    protected PageViewController(I18n_String title) => m_title = title;

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_visibleItems = NavigationBarItemType.BackButton | NavigationBarItemType.Custom;
        m_customItems =
        [
            new(NavigationItem.ItemPosition.Center, "img", SVGAssetManager.Instance.AppNavigationBarIcon, s_signSize, "test2")
            {
                SpokenName = new("Pelvora"),
            },
            new(NavigationItem.ItemPosition.Center, "text", m_title),
        ];
        m_backgroundColor = s_background;
        m_view = CreateView();
        m_view.Initialize(navigationController, m_view.GetType().Name);
    }

    /// <summary>The sign in the bar is a button without an effect.</summary>
    public override void OnCustomNavButtonClicked(NavButtonEventData eventData)
    {
    }

    protected abstract ContentView CreateView();

    protected void Open(Func<ViewController> createScreen) => ParentNavigationController?.Open(createScreen);
}
