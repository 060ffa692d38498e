/*
 * Builds a navigation stack of sample screens that can grow without end: each screen opens another
 * one with a depth one higher. The depth decides which bar items are visible, which custom items
 * exist and how many rows the page has. A screen must be initialized with the navigation
 * controller before it is pushed, both for the first one in Create and for those that Open adds.
 * The bar's next button and the button on the page both lead to Open.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Ui.NavigationItem;

namespace Pelvora.Bench.Gallery;

/// <summary>A stack of screens with every kind of bar.</summary>
internal sealed class ScreensPage : IGalleryPage
{
    public string Title => "Bildschirme";

    public Control Create()
    {
        var container = new ContainerController { UseMask = true };
        container.Initialize();
        var start = new SampleScreen(new I18n_String("Projekte", "Projects"), 0);
        start.Initialize(container.NavigationController);
        // The first screen has nothing to slide over and is pushed without animation, unlike those
        // that follow.
        container.NavigationController.Push(start, NavigationController.NavAnimation.None);
        return container;
    }

    private sealed class SampleScreen : ViewController
    {
        private readonly int m_depth;

        public SampleScreen(I18n_String title, int depth)
        {
            (m_title, m_depth) = (title, depth);
            m_backgroundColor = Color.FromRgb(245, 245, 245);
            m_rightCaption = new I18n_String("Weiter", "Next");
            m_ScrollIndicatorUpBool = m_ScrollIndicatorDownBool = true;
            // Depth 0 has custom items alone, depth 1 adds the back button, depth 2 has back,
            // title and next. From depth 3 on the right button takes the place of next, so the
            // button on the page is then the way forward.
            m_visibleItems = depth switch
            {
                0 => NavigationBarItemType.Custom,
                1 => NavigationBarItemType.BackButton | NavigationBarItemType.Custom,
                2 => NavigationBarItemType.BackButton | NavigationBarItemType.Title | NavigationBarItemType.NextButton,
                _ => NavigationBarItemType.BackButton | NavigationBarItemType.Title | NavigationBarItemType.RightButton,
            };
        }

        public override void Initialize(NavigationController navigationController)
        {
            // The base class gets the controller first, then the images and items of this screen
            // are added.
            base.Initialize(navigationController);
            m_rightImage = SpriteManager.Instance.GetSprite("trash");
            // The settings item, like the edit item below, belongs to the first screen. The
            // program sign and the title are added at every depth, though Custom is among the
            // visible items just at depths 0 and 1.
            if (m_depth == 0)
                m_customItems.Add(new NavigationItem_Data(ItemPosition.Left, "btnSettings", "ic_settings_white_48px", 32, new("Einstellungen", "Settings"), () => Toast.Show("Einstellungen")));
            m_customItems.Add(NavigationItem_Data.ProgramSign);
            m_customItems.Add(new NavigationItem_Data(ItemPosition.Center, "txtTitle", m_title));
            if (m_depth == 0)
                m_customItems.Add(new NavigationItem_Data(ItemPosition.Right, "btnEdit", new I18n_String("Bearbeiten", "Edit"), () => Toast.Show("Bearbeiten")));
        }

        public override void OnNextNavButtonClicked() => Open();

        public override void OnRightNavButtonClicked() => Toast.Show("Löschen");

        protected override ContentView CreateView() => new() { Content = CreateContent() };

        private StackPanel CreateContent()
        {
            var open = new Button
            {
                Content = "Nächster Bildschirm",
                Classes = { "primary" },
                HorizontalAlignment = HorizontalAlignment.Left,
            };
            open.Click += (_, _) => Open();
            var page = new StackPanel { Margin = new Thickness(16), Spacing = 12, Children = { open } };
            // Gives 6 rows at depth 0, 16 at depth 1 and 26 at depth 2, so deeper screens have
            // more to scroll.
            for (var i = 0; i < 6 + m_depth * 10; i++)
            {
                var name = new TextBox { PlaceholderText = "Bezeichnung", Text = "Wohnhaus " + (i + 1) };
                page.Children.Add(new Border { Classes = { "card" }, Padding = new Thickness(14), Child = name });
            }

            return page;
        }

        private void Open()
        {
            // The German title is short for the screen opened from depth 0 and long for those
            // after it, which shows the title bar with both. The number in it is the depth of the
            // opening screen, not of the new one.
            var title = m_depth == 0 ? "Projekt" : "Einfamilienhaus der Familie Brandt " + m_depth;
            var next = new SampleScreen(new I18n_String(title, "House " + m_depth), m_depth + 1);
            // Hands on the controller of this screen, so Open may run only after this screen has
            // received its own.
            next.Initialize(ParentNavigationController!);
            ParentNavigationController!.Push(next, NavigationController.NavAnimation.RightToLeft);
        }
    }
}
