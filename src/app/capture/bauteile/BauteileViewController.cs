using Avalonia;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>U-values and insulation, beside a house that shows its layers.</summary>
public sealed class BauteileViewController : SceneBaseController
{
    private const double PageWidth = 300;

    private readonly PanelBindings m_bindings = new();
    private readonly PanelJahr m_panelJahr = new();
    private IDisposable? m_cameraLock;

    public BauteileViewController()
        : base(SceneMode.Bauteile, AppGlobal.AppState.Bauteile3D,
            new I18n_String("In den Bauteile-Modus gewechselt", "Changed to components-mode"), PageWidth)
    {
        m_guiObjects.Add(m_panelJahr);
        AnchorPanel.SetPivot(m_panelJahr, default);
        AnchorPanel.SetSizeDelta(m_panelJahr, new Vector(double.NaN, double.NaN));
        Area.Children.Insert(0, m_panelJahr);
        PlacePanelJahr();

        var hub = MessageHandler.Instance;
        m_bindings.Add(hub.setHausBaujahr, hub.SetHausBaujahr).In(m_panelJahr.Show, send =>
            m_panelJahr.OnKlasseChosen += (klasse, index) => TakeOver(klasse, index, send));
    }

    private SchichtenAufbauSettings? Page => Pages.OfType<SchichtenAufbauSettings>().FirstOrDefault();

    public override void SetActive(bool active)
    {
        base.SetActive(active);
        HouseManager.Shown?.ShowNebenGebaeude(!active);
        m_cameraLock?.Dispose();
        m_cameraLock = active ? MainManager.Instance.LockCamera() : null;
        if (!active)
            return;
        CameraAnimation.Instance.StartBauteilCam();
        // A guided tour opens it itself.
        if (MainManager.Instance.TutorialActive)
            return;
        ActivateSidePanel(ProgrammKontext.Bauteile);
        Page?.Complete();
    }

    public override void ResetViewController()
    {
        m_bindings.SetBindings();
        base.ResetViewController();
    }

    public override void ChangeLayout()
    {
        PlacePanelJahr();
        base.ChangeLayout();
        CameraAnimation.Instance.StartBauteilCam();
    }

    /// <summary>The house has one view only.</summary>
    public override void ResetCamera()
    {
    }

    public override void CheckObjectClick(HausTeil teil)
    {
    }

    protected override IEnumerable<CapturePage> CreatePages()
    {
        yield return new SchichtenAufbauSettings();
    }

    /// <summary>The wheel stays while the page is open.</summary>
    protected override void ShowOverview(bool visible) => base.ShowOverview(true);

    /// <summary>All U-values become those of the class, and the house gets its first year unless its own lies there.</summary>
    private void TakeOver(HausTypologie klasse, int index, Action<int> sendBaujahr)
    {
        if (DataManager.Instance.Current_Bauteile is not { } bauteile)
            return;
        bauteile.ReceiveTogether(() =>
        {
            // Before the year, so that the page marks what it changes.
            Page?.SetUWertByJahrIndex(index);
            if (bauteile.Typologie != klasse)
                sendBaujahr(Bauteil.GetBaujahrFromTypologie(klasse));
        });
    }

    /// <summary>In a corner of the house; upright the page covers the lower part.</summary>
    private void PlacePanelJahr()
    {
        var corner = new Vector(0, GUIController.IsLandscape ? 0 : SidePanel.PortraitShare);
        AnchorPanel.SetAnchorMin(m_panelJahr, corner);
        AnchorPanel.SetAnchorMax(m_panelJahr, corner);
        AnchorPanel.SetAnchoredPosition(m_panelJahr, new Vector(12, GUIController.IsLandscape ? 42 : 12));
    }
}
