/*
 * Joins two Raumwahl panels, room types and components, so that at most one toggle is on across
 * both. A toggle makes its panel raise OnChanged; the handler from Bind then updates the title,
 * clears the other panel and passes the value on as a typed event.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A toolbox of room types and of what can be placed in a room. Whoever opens it follows its events.</summary>
public sealed class ToolboxViewController : ViewController
{
    private static readonly Wahl[] s_bauteile =
    [
        new("tuer", new("Tür", "door"), Tervana_Bauteil.Tuer),
        new("window", new("Fenster", "window"), Tervana_Bauteil.Fenster),
        new("heizkoerper", new("Heizfläche", "heating surface"), Tervana_Bauteil.Heizung),
    ];

    private readonly Raumwahl m_raumtypen = new(RaumtypSettings.Raumtypen);
    private readonly Raumwahl m_bauteile = new(s_bauteile);

    public ToolboxViewController()
    {
        m_title = new("Toolbox");
        m_visibleItems = NavigationBarItemType.Title | NavigationBarItemType.LeftButton;
        m_leftImage = SpriteManager.Instance.GetSprite("next");
        // The cast unboxes Wert, so an entry holding a value of another enum would throw here.
        Bind(m_raumtypen, m_bauteile, new("Raumtyp: ", "Room type: "), raum => OnNutzungsartChanged?.Invoke((RaumNutzungsArt)raum));
        Bind(m_bauteile, m_raumtypen, new("Bauteil: ", "Component: "), bauteil => OnBauteilChanged?.Invoke((Tervana_Bauteil)bauteil));
    }

    public event Action<RaumNutzungsArt>? OnNutzungsartChanged;

    public event Action<Tervana_Bauteil>? OnBauteilChanged;

    /// <summary>Nothing is chosen any more.</summary>
    public void ResetView()
    {
        // Toggles that go off end in a null report, which sets the title to "-" but raises none of
        // the public events.
        m_raumtypen.Reset();
        m_bauteile.Reset();
    }

    // It only shows where the toolbox is.
    public override void OnLeftNavButtonClicked()
    {
    }

    protected override ContentView CreateView() => new ToolboxView
    {
        Content = new StackPanel { Margin = new(12), Spacing = 24, Children = { m_raumtypen, m_bauteile } },
    };

    private static void Bind(Raumwahl panel, Raumwahl other, I18n_String title, Action<Enum> choose)
    {
        // Gives the title its first text, such as "Raumtyp: -".
        Show(null);
        panel.OnChanged += wahl =>
        {
            Show(wahl);
            if (wahl is null)
                return;
            // This has to stay behind the null check. Clearing the other panel makes that one
            // report null, and without the check its handler would in turn clear the toggle just
            // switched on here.
            other.Reset();
            choose(wahl.Wert);
        };

        void Show(Wahl? wahl) => panel.Title.i18n_text = new(title.de + (wahl?.Name.de ?? "-"), title.en + (wahl?.Name.en ?? "-"));
    }
}

/// <summary>The view of the toolbox.</summary>
public sealed class ToolboxView : ContentView;
