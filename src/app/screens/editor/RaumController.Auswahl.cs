using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

// Whatever is chosen, in the plan, the tree or on a page: its page opens, tree and plan mark it.
public sealed partial class RaumController
{
    private RoomListViewController? m_RoomListViewController;
    private RoomGridViewController? m_RoomGridViewController;

    // What the page shows lies on one storey.
    private bool m_isPageOfRaum;

    public void SelectRaum(Raum raum) => Select(raum, raum);

    public void SelectWand(RaumWand wand) => Select(wand, wand.ParentRaum);

    /// <param name="raum">One of the two that a door between rooms belongs to.</param>
    public void SelectTuer(Tuer tuer, Raum? raum = null) => Select(tuer, raum ?? ParentOf(tuer));

    /// <param name="raum">One of the two that a window between rooms belongs to.</param>
    public void SelectFenster(RaumFenster fenster, Raum? raum = null) => Select(fenster, raum ?? ParentOf(fenster));

    public void SelectHeizung(Heizung heizung) => Select(heizung, ParentOf(heizung));

    public void SelectHeizkreis(Heizkreis heizkreis) => Select(heizkreis, null);

    public void SelectPumpe(Heizkreispumpe pumpe) => Select(pumpe, null);

    public void SelectVerteiler(Verteiler verteiler) => Select(verteiler, null);

    public void SelectGebaeude()
    {
        Manager.KomplettesHausSichtbar3D = true;
        Select(Manager.Haus!, null);
    }

    /// <summary>Goes to a storey, with its first room. In 3D the others vanish.</summary>
    public void SelectGeschoss(Geschoss geschoss)
    {
        var is3D = Manager.AktuellerSceneModus == SceneMode_TGA_Apps.Raum3D;
        Manager.KomplettesHausSichtbar3D &= !is3D;
        Manager.SetEtage(geschoss.SortNum, pForce: is3D);
        if (geschoss.Raeume.Values.FirstOrDefault() is { } raum)
            SelectRaum(raum);
    }

    public void SelectWaermeerzeuger() => Select(Manager.Haus!.Waermeerzeuger, null);

    /// <summary>Chooses whatever has a row in the tree or a page.</summary>
    public void Select(Record record)
    {
        switch (record)
        {
            case Haus:
                SelectGebaeude();
                break;
            case Raum raum:
                SelectRaum(raum);
                break;
            case RaumWand wand:
                SelectWand(wand);
                break;
            case Geschoss geschoss:
                SelectGeschoss(geschoss);
                break;
            case Element element:
                Select(element, ParentOf(element));
                break;
            default:
                Select(record, null);
                break;
        }
    }

    /// <summary>The keys go back from the page to where it was opened: in the tree to its row, which may stand elsewhere by now.</summary>
    public void ClosePropertyContainer()
    {
        if (m_view.Pages is { IsKeyboardFocusWithin: true, Opener: Control opener })
        {
            var row = m_view.RoomlistContainer.IsVisualAncestorOf(opener) ? m_RoomListViewController?.ChosenButton : null;
            KeyboardFocus.Give(row ?? (opener.IsEffectivelyVisible ? opener : m_view.PullerButton));
        }

        m_view.Pages.Close();
    }

    /// <summary>The tree goes back by one stop.</summary>
    public void CloseRoomlistContainer() => m_view.CloseRoomlistContainer();

    /// <summary>Back from a page the keys come to its row, also when the plan has chosen it, and not to the row used last.</summary>
    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e is not { Handled: false, Key: Key.Tab, KeyModifiers: KeyModifiers.Shift } || e.Source != m_view.Pages.FirstField
            || m_RoomListViewController?.ChosenButton is not { } row)
            return;
        row.Focus(NavigationMethod.Tab);
        e.Handled = true;
    }

    private static Raum? ParentOf(Element element) => element.Waende.FirstOrDefault()?.ParentRaum;

    private void Select(Record record, Raum? raum)
    {
        if (raum is not null)
        {
            if (raum.GeschossNr != Manager.AktuellesGeschoss)
                Manager.SetEtage(raum.GeschossNr, pForce: !Manager.KomplettesHausSichtbar3D);
            Manager.SelektierterRaum = raum;
        }

        (Manager.SelektiertesBauteil, Manager.SelektierteWand) = (record as Element, record as RaumWand);
        Show(record);
    }

    private void OnChosenInTree(Record record)
    {
        if (record is Element element)
            Select(element, m_RoomListViewController!.ChosenRaum);
        else
            Select(record);
    }

    /// <summary>The plan has chosen something itself.</summary>
    private void OnSelected(Record? record)
    {
        if (record is null)
        {
            m_RoomListViewController?.Select(null);
            ClosePropertyContainer();
            // There is nothing left to be seen in 3D.
            if (m_view.Is3D && Manager.Haus is { AlleRaeume.Count: 0 })
                SetSceneMode(SceneMode_TGA_Apps.RaumGrundriss2D);
        }
        else
        {
            Show(record);
        }
    }

    private void Show(Record record)
    {
        m_RoomListViewController?.Select(record);
        m_view.Plan.Enter();
        // A page would lie behind the table.
        if (!m_view.IsGridOpen)
            OpenPage(record);
    }

    private void OpenPage(Record record)
    {
        if (DataViews.Create(record) is not { } page)
        {
            ClosePropertyContainer();
            return;
        }

        page.OnClosed += ClosePropertyContainer;
        page.OnReturned += m_view.Pages.Reopen;
        page.OnSelected += next => GoOn(record, next);
        m_isPageOfRaum = record is Raum or RaumWand or Element { IsVorlage: false };
        m_view.Pages.Open(page);
    }

    /// <summary>The page leads to something else; from the last element of a room to nothing, and then only the room stays chosen.</summary>
    private void GoOn(Record from, Record? next)
    {
        // What comes next shall be seen on the plan.
        if (from is Element)
            CloseRoomlistContainer();
        if (next is not null)
        {
            Select(next);
            return;
        }

        Manager.SelektiertesBauteil = null;
        OnSelected(null);
    }

    /// <summary>The tree of the house is made when it is first pulled out.</summary>
    private void ShowRoomlist()
    {
        if (m_RoomListViewController is not null || Manager.Haus is not { } haus)
            return;
        m_RoomListViewController = new RoomListViewController(haus);
        m_RoomListViewController.Chosen += OnChosenInTree;
        m_RoomListViewController.OnCloseClicked += CloseRoomlistContainer;
        m_RoomListViewController.Select(Manager.SelektiertesBauteil is { } bauteil ? bauteil : Manager.SelektierterRaum);
        m_view.RoomlistContainer.Child = m_RoomListViewController.View;
        m_RoomGridViewController = new RoomGridViewController(haus, m_RoomListViewController);
        m_RoomGridViewController.OnCloseClicked += CloseRoomlistContainer;
        m_RoomGridViewController.OnStartClicked += m_view.CloseFullscreenGrid;
        m_view.GridContainer.Child = m_RoomGridViewController.View;
    }

    /// <summary>A house without rooms begins with its class and year.</summary>
    private void ShowStartGrid()
    {
        m_view.ShowStartGrid();
        m_RoomGridViewController?.ActivateStartMode(true);
    }

    private void OnGridShown(bool isShown)
    {
        if (isShown)
            ClosePropertyContainer();
        else
            m_RoomGridViewController?.ActivateStartMode(false);
        m_RoomGridViewController?.IsOpen = isShown;
        m_RoomListViewController?.ShowCloseSymbol(!isShown);
    }

    /// <summary>Another house is shown, whose tree and pages are others.</summary>
    private void ResetContainers()
    {
        m_view.Pages.Clear();
        m_RoomGridViewController?.Dispose();
        m_RoomListViewController?.Dispose();
        (m_RoomListViewController, m_RoomGridViewController) = (null, null);
        if (!m_view.RoomlistContainer.IsVisible)
            return;
        ShowRoomlist();
        if (m_view.GridContainer.IsVisible)
            OnGridShown(isShown: true);
    }
}
