/*
 * Runs the geometry mode: it supplies the capture pages and lays the storey panel, the ground
 * slider and the compass over the picture. Bindings bring in the values of the house, and the
 * handlers keep some of them in fields, because the compass and the slider each depend on values
 * that arrive separately. ShowOverview notes whether a page is open, then ShowCompass and
 * ShowKeller decide what is visible. CheckObjectClick turns a tap on a part of the house into a
 * page or a direct change.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Type, ground plan, roof, storeys and windows of the house.</summary>
public sealed class GeometrieViewController : SceneBaseController
{
    private const double PageWidth = 320;

    // Where the slider of the ground stands: upright the page covers the lower part of the house.
    private const double MiddleInLandscape = 0.5;
    private const double MiddleInPortrait = 0.745;

    private readonly PanelBindings m_bindings = new();
    private readonly PanelEtage m_etagen = new();
    private readonly PanelCompass m_compass = new();
    private readonly SliderTerrain m_terrain = new();
    private Ausrichtung m_ausrichtung;
    private HouseTypes m_grundform;
    private bool m_hasKeller;
    /// <summary>
    /// True while the page for storeys and cellar is open and the house is shown. Set in
    /// ShowOverview and read in ShowKeller.
    /// </summary>
    private bool m_isGroundMeant;
    private bool m_isOverview;
    /// <summary>
    /// Sends a new orientation to the house. The binding hands it over, and until then OpenCompass
    /// does nothing.
    /// </summary>
    private Action<Ausrichtung>? m_sendAusrichtung;
    private PopUp? m_openCompass;

    public GeometrieViewController()
        : base(SceneMode.Geometrie, AppGlobal.AppState.Geometrie3D,
            new I18n_String("In den Geometrie-Modus gewechselt", "Changed to geometry-mode"), PageWidth)
    {
        m_guiObjects.Add(m_etagen);
        AddBelowPages(m_etagen, new Vector(0, 0.5), default);
        AddBelowPages(m_terrain, new Vector(0, MiddleInLandscape), new Vector(4, 0));
        AddBelowPages(m_compass, default, new Vector(5, 30));

        var hub = MessageHandler.Instance;
        m_bindings.Add(hub.setHausGeschosse, hub.SetHausGeschosse).Follow(ShowEtagen);
        m_bindings.Add(hub.setKellerAktiv, hub.SetKellerAktiv).Follow(ShowKeller);
        m_bindings.Add(hub.setKellerImErdreich, hub.SetKellerImErdreich).In(m_terrain.Slider);
        // The compass needs form and orientation together, but they come in separate messages.
        // Each handler therefore stores its own value within the call and adds the last known
        // other one; ShowAusrichtung is the counterpart.
        m_bindings.Add(hub.setHausForm, hub.SetHausForm).Follow(form => m_compass.Show(m_ausrichtung, m_grundform = form));
        m_bindings.Add(hub.setHausAusrichtung, hub.SetHausAusrichtung)
            .In(ShowAusrichtung, send => m_sendAusrichtung = send).Report(GrundformSettings.Turned);
        m_terrain.OnHeld += HoldErdreich;
        m_compass.Click += (_, _) => OpenCompass();
        CompassSettings.IsOpenChanged += OnCompassOpened;
        recognizeScaleByDrag.ArrowActivateScale += HideGUIObjectsTemp;
    }

    public override void SetActive(bool active)
    {
        PlaceTerrain();
        base.SetActive(active);
        // The general view is meant for a closed side panel. Pages such as the ground plan or the
        // windows choose their view in Activate.
        if (active && SidePanelClosed)
            CameraAnimation.Instance.StartGeometrieCam();
        if (active)
            return;
        // From here on the mode is being left: an open compass is cancelled, so that no half-made
        // turn is entered, and the view and the window selection are put back.
        CloseCompass();
        HouseManager.Shown?.ResetCamera();
        HouseManager.Shown?.DeselectFenster();
    }

    public override void ResetViewController()
    {
        m_bindings.SetBindings();
        base.ResetViewController();
    }

    public override void ChangeLayout()
    {
        // Both the height of the slider and the visibility of the compass depend on how the screen
        // is held, so they are worked out again. The camera is moved only when no page is open, as
        // the ground plan page selects its own view.
        PlaceTerrain();
        ShowCompass();
        base.ChangeLayout();
        if (ActivePage is null)
            CameraAnimation.Instance.StartGeometrieCam();
    }

    public void OpenCompass()
    {
        // With a page open it only shows.
        if (SidePanelClosed && m_sendAusrichtung is { } send)
            m_openCompass = CompassSettings.Show(m_ausrichtung, send);
    }

    /// <summary>Leaves the house as it stands. Nothing happens when the compass is closed already.</summary>
    public void CloseCompass() => m_openCompass?.CancelClicked();

    public override void ResetCamera() => CameraAnimation.Instance.StartGeometrieCam();

    public override void CheckObjectClick(HausTeil teil)
    {
        // The windows in one face of the roof glow until the next tap. They have no page.
        HouseManager.Shown?.SelectDachfenster(teil.Dachflaeche);
        switch (teil.Art)
        {
            // The side is set before the page opens, because the page's Activate shows the
            // remembered side. If the page is open already, Activate does not run again and
            // LookAtWall has to show the side at once. Another tap on a window therefore changes
            // the side and does not close the page.
            case HausTeilArt.Fenster:
                var fenster = Pages.OfType<FensterSettings>().First();
                fenster.LookAtWall(teil.Seite, isOpen: ActivePage == fenster);
                if (ActivePage != fenster)
                    ActivateSidePanel(ProgrammKontext.Fenster);
                break;
            // Only a wall that belongs to a storey reacts. Storey 0 is the cellar: a tap on it
            // where the house has none adds it first, and then the page is toggled.
            case HausTeilArt.Wand when teil.Geschoss is { } geschoss:
                if (geschoss == 0 && !m_hasKeller)
                    MessageHandler.Instance.SetKellerAktiv(Sender.GUI, true);
                TogglePage(ProgrammKontext.KorpusKeller);
                break;
            // Switches solar water heating to its opposite without opening a page. If no building
            // services are loaded the case does not match and the tap has no effect here.
            case HausTeilArt.PVModul when DataManager.Instance.Current_Anlagentechnik is { } anlagentechnik:
                MessageHandler.Instance.SetWarmwassererzeugungSolar(Sender.Object, !anlagentechnik.Warmwassererzeugung_ueber_Solar);
                break;
            case HausTeilArt.Dach or HausTeilArt.Schornstein:
                TogglePage(ProgrammKontext.Dach);
                break;
        }
    }

    /// <summary>
    /// CheckObjectClick looks up the window page among these with First, which throws if that page
    /// is missing.
    /// </summary>
    protected override IEnumerable<CapturePage> CreatePages()
    {
        yield return new GebaeudeartSettings();
        yield return new GrundformSettings();
        yield return new DachSettings();
        yield return new KorpusKellerSettings();
        yield return new FensterSettings();
    }

    protected override void ShowOverview(bool visible)
    {
        base.ShowOverview(visible);
        m_parentSceneController.HideResetButton(!visible);
        // Has to be set before ShowCompass, which reads it. In the same way m_isGroundMeant comes
        // before ShowKeller, which gets the unchanged cellar state only to settle the slider's
        // visibility anew.
        m_isOverview = visible;
        ShowCompass();
        m_isGroundMeant = !visible && MainManager.Instance.ShowsHouse && ActivePage is KorpusKellerSettings;
        ShowKeller(m_hasKeller);
    }

    /// <summary>Where the pages cover the controls, they lie above them.</summary>
    private void AddBelowPages(Control control, Vector corner, Vector position)
    {
        // Anchor and pivot share one vector, so a control is held by the same point of itself as
        // of the area: (0, 0.5) lays the middle of its left edge on the middle of the area's left
        // edge.
        AnchorPanel.SetAnchorMin(control, corner);
        AnchorPanel.SetAnchorMax(control, corner);
        AnchorPanel.SetPivot(control, corner);
        AnchorPanel.SetAnchoredPosition(control, position);
        // NaN is how Avalonia writes a size that is not fixed, which leaves it to the content.
        AnchorPanel.SetSizeDelta(control, new Vector(double.NaN, double.NaN));
        // Later children are drawn over earlier ones, so the first place puts the control beneath
        // everything already in the area.
        Area.Children.Insert(0, control);
    }

    /// <summary>While the finger moves the house only shows the share; where it is lifted, that is entered.</summary>
    private static void HoldErdreich(bool isHeld)
    {
        if (DataManager.Instance.Current_Haus is not { } haus)
            return;
        // Read before the flag changes, so that the value sent on release is the one the drag
        // ended with.
        var percent = haus.KellerImErdreich;
        haus.IstErdreichGezogen = isHeld;
        if (!isHeld)
            MessageHandler.Instance.SetKellerImErdreich(Sender.GUI, percent);
    }

    /// <summary>
    /// Moves only the anchors; pivot and offset stay as AddBelowPages has set them.
    /// </summary>
    private void PlaceTerrain()
    {
        var corner = new Vector(0, GUIController.IsLandscape ? MiddleInLandscape : MiddleInPortrait);
        AnchorPanel.SetAnchorMin(m_terrain, corner);
        AnchorPanel.SetAnchorMax(m_terrain, corner);
    }

    /// <summary>Nothing lies in the way of a handle that is held.</summary>
    private void HideGUIObjectsTemp(bool hide)
    {
        HideGUIObjects(hide);
        m_parentSceneController.HideProgramtypePanel(hide);
        // The reset button also stays hidden while a page is open. When the handle is released
        // then, hide is false but SidePanelClosed is false too, and the result is still true.
        m_parentSceneController.HideResetButton(hide || !SidePanelClosed);
        Statusbar.Instance.Hide(hide);
    }

    private void ShowEtagen(int count)
    {
        m_etagen.Show(count);
        // A house that opens is ridden to anyway.
        if (MainManager.Instance.InitPhase)
            return;
        // A different number of storeys changes the height of the house, so the camera follows,
        // and with an open page the picture is shifted again.
        CameraAnimation.Instance.AdjustCam2FloorNumber(count);
        if (ActivePage is not null)
            m_parentSceneController.ShiftPicture(m_SidePanel, animated: true);
    }

    private void ShowKeller(bool isThere)
    {
        m_hasKeller = isThere;
        // Needs both a cellar and its open page; either alone leaves the slider hidden.
        m_terrain.IsVisible = isThere && m_isGroundMeant;
    }

    /// <summary>Upright it would lie below the open page.</summary>
    private void ShowCompass() => m_compass.IsVisible = MainManager.Instance.ShowsHouse && (m_isOverview || GUIController.IsLandscape);

    private void ShowAusrichtung(Ausrichtung ausrichtung) => m_compass.Show(m_ausrichtung = ausrichtung, m_grundform);

    /// <summary>The compass shows the house from above, where the page with the ground plan has it already.</summary>
    private void OnCompassOpened(bool isOpen)
    {
        if (ActivePage is GrundformSettings)
            return;
        if (isOpen)
            HouseManager.Shown?.CameraTopDown();
        else
            HouseManager.Shown?.ResetCamera();
    }
}
