using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The list of projects.</summary>
public sealed class StartViewController : ViewController
{
    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_title = new I18n_String("Projekte", "Projects");
        m_visibleItems = NavigationBarItemType.Title;
        m_view = new ContentView();
        m_view.Initialize(navigationController, "Start");
    }
}
