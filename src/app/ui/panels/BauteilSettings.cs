/*
 * Joins a row of picture tabs with three pages handed in from outside, of which one is visible at
 * a time. The table m_pages feeds the tabs, the title and the switching alike. A click runs from
 * the ButtonPanel through Show to the event for the owner.
 */
using Avalonia.Controls;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Ui;

/// <summary>The elements of a room, a tab for each kind. Whoever shows it brings the pages.</summary>
public sealed class BauteilSettings : UserControl
{
    private readonly TextBlock m_title = new() { Name = "Title", Classes = { "head" } };
    private readonly IReadOnlyList<(Tervana_Bauteil Bauteil, string Sprite, string Title, Control Page)> m_pages;

    public BauteilSettings(Control tuer, Control fenster, Control heizung)
    {
        m_pages =
        [
            (Tervana_Bauteil.Tuer, "door", "Tür", tuer),
            (Tervana_Bauteil.Fenster, "fenster", "Fenster", fenster),
            (Tervana_Bauteil.Heizung, "heizung", "Heizung", heizung),
        ];
        var tabs = new ButtonPanel { Name = "BauteilPanel" };
        tabs.Initialize([.. m_pages.Select(page => new PanelButtonProperties(
            page.Title, SpriteManager.Instance.GetSprite(page.Sprite), null, page.Bauteil))]);
        // Marks the tab without raising an event, so the first page needs its own Show at the end.
        tabs.SetValue(Tervana_Bauteil.Tuer);
        tabs.OnActiveButtonChanged += bauteil =>
        {
            // The cast holds because each tab carries the Bauteil of its entry. Listeners hear of
            // it after the page has changed.
            Show((Tervana_Bauteil)bauteil);
            OnRaumelementClickedClicked?.Invoke((Tervana_Bauteil)bauteil);
        };
        var content = new StackPanel { Spacing = 8, Children = { m_title, tabs } };
        content.Children.AddRange(m_pages.Select(page => page.Page));
        Content = content;
        Show(Tervana_Bauteil.Tuer);
    }

    /// <summary>The user has chosen another kind.</summary>
    public event Action<Tervana_Bauteil>? OnRaumelementClickedClicked;

    private void Show(Tervana_Bauteil bauteil)
    {
        foreach (var page in m_pages)
        {
            page.Page.IsVisible = page.Bauteil == bauteil;
            if (page.Page.IsVisible)
                m_title.Text = page.Title;
        }
    }
}
