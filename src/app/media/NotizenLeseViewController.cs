using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>All notes of the open project, only to read.</summary>
public sealed class NotizenLeseViewController : ViewController
{
    private readonly NotizenLeseView m_notizen = new();

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        m_title = new I18n_String("Notizen", "Notes");
        m_visibleItems = NavigationBarItemType.BackButton | NavigationBarItemType.Title;
        m_backgroundColor = Color.FromRgb(240, 240, 175);
        m_viewIsFixed = true;
    }

    public override void SetActive(bool active)
    {
        if (active)
            m_notizen.Blocks.ItemsSource = DataManager.Instance.Current_Projekt?.Notizen.ToList();
        base.SetActive(active);
    }

    protected override ContentView CreateView() => m_notizen;
}
