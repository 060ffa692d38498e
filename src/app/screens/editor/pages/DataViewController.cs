using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A page beside the plan: its title, the button that closes it, and what it asks of the editor.</summary>
public abstract class DataViewController : ViewController
{
    private const double CloseSize = 28;

    protected DataViewController()
    {
        m_visibleItems = NavigationBarItemType.Custom;
        m_NavigationBarHasShadow = false;
    }

    public override IReadOnlyList<NavigationItem_Data> CustomItems =>
    [
        new(NavigationItem.ItemPosition.Left, "Title", Title),
        new(NavigationItem.ItemPosition.Right, "Close", "ic_clear_white_48px", CloseSize, new("Schließen", "Close"), Close),
    ];

    /// <summary>The page is to go: the user closes it, or what it shows is gone.</summary>
    public event Action? OnClosed;

    /// <summary>What the page showed until it was gone is there again.</summary>
    public event Action? OnReturned;

    /// <summary>Something else is to be chosen, with its page. None: the user has been through the whole room.</summary>
    public event Action<Record?>? OnSelected;

    public override void OnBackNavButtonClicked() => Close();

    protected void Close() => OnClosed?.Invoke();

    protected void Return() => OnReturned?.Invoke();

    protected void Select(Record? record) => OnSelected?.Invoke(record);
}
