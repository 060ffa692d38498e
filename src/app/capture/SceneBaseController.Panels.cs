using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Capture;

// The small panels that slide in from the right edge, one below the other.
public abstract partial class SceneBaseController
{
    private const double FirstPanelY = -10;
    private const double PanelSpacing = 60;

    /// <summary>Below an open panel the next one follows this much nearer.</summary>
    private const double GapBelowOpened = 55;

    private readonly List<AnimatedPanel> m_sidePanels = [];

    /// <summary>Slides the panel in.</summary>
    public void ActivatePanel(int index)
    {
        if (index >= 0 && index < m_sidePanels.Count)
            m_sidePanels[index].ShowPanel(true);
    }

    public void CloseAllPanels()
    {
        foreach (var panel in m_sidePanels.Where(panel => panel.Opened))
            panel.HidePanel();
    }

    /// <summary>Moves what lies over the house out of view, or back.</summary>
    public virtual void HideGUIObjects(bool hide)
    {
        foreach (var panel in m_sidePanels)
        {
            if (hide)
                panel.ActivateMinimal();
            else
                panel.DeactivateMinimal();
        }
    }

    /// <summary>Adds a panel below the others. Only one of them stays open.</summary>
    protected void AddPanel(AnimatedPanel panel)
    {
        panel.OnPanelActivated += PanelActivated;
        panel.OnPanelDeactivated += PanelDeactivated;
        m_sidePanels.Add(panel);
    }

    private void PanelActivated(AnimatedPanel panel)
    {
        // It counts as open only when it has arrived.
        Arrange(panel, panel.PanelHeight);
        CloseAllPanels();
    }

    private void PanelDeactivated(AnimatedPanel panel)
    {
        Arrange(panel, null);
        AppGlobal.ApplicationState.Instance.GUIState3D = AppGlobal.GUIState3D.None;
    }

    private void Arrange(AnimatedPanel changed, double? openHeight)
    {
        if (m_sidePanels.Count < 2)
            return;

        var index = m_sidePanels.IndexOf(changed);
        foreach (var (row, panel) in m_sidePanels.Index())
        {
            if (row > index && openHeight is { } height)
                panel.MovePanel(FirstPanelY + GapBelowOpened - height - PanelSpacing * row);
            else if (row > index || openHeight is not null)
                panel.MovePanel(FirstPanelY - PanelSpacing * row);
        }
    }

    private void ResetPanelsNoteAndImage()
    {
        var records = PanelRecords.Project;
        foreach (var panel in m_sidePanels)
            panel.ResetNoteAndImage(records?.FindNotiz(panel.ProgrammKontext), records?.FindFoto(panel.ProgrammKontext));
    }
}
