/*
 * Shows and edits the windows of one glazing on one wall, by a check box, a typed total area or a
 * list of single sizes. Show sets the house and the wall on which the other methods work. The
 * areas are not kept here but summed from the wall's windows at each reading. All three inputs end
 * in Store, which writes to the wall, shows the stored values again and raises OnFlaecheChanged;
 * Rest tells beforehand whether an area still fits.
 */
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The windows of one glazing on a side of the house. Their area can be typed; the list holds each size.</summary>
internal sealed partial class FensterSettingsRow : UserControl
{
    /// <summary>
    /// What the wall gets when this glazing is switched on, provided that its area still fits.
    /// </summary>
    private static readonly FensterMass s_standard = new(1, 1, 1);
    private static readonly I18n_String s_noRoomTitle = new("Hinzufügen nicht möglich", "Cannot be added");
    private static readonly I18n_String s_noRoom = new(
        "Es steht nicht ausreichend Wandfläche für ein neues Fenster zur Verfügung!", "The wall has not enough room for a new window!");
    private static readonly I18n_String s_overwriteTitle = new("Fensterfläche überschreiben?", "Overwrite the window area?");
    private static readonly I18n_String s_overwrite = new(
        "Die einzeln erfassten Fenstermaße dieser Wand und dieses Typs gehen verloren. Wollen Sie die Fensterfläche wirklich überschreiben?",
        "The sizes of the single windows of this kind on this wall will be lost. Do you really want to overwrite the window area?");

    private readonly FensterTyp m_fensterTyp;
    private Haus? m_haus;
    private Wand? m_wand;

    // For the XAML preview.
    public FensterSettingsRow()
        : this(default, "", new I18n_String(""))
    {
    }

    public FensterSettingsRow(FensterTyp fensterTyp, string sign, I18n_String title)
    {
        InitializeComponent();
        m_fensterTyp = fensterTyp;
        Sign.Sprite = sign;
        Title.i18n_text = title;
        SpokenName.Set(chkEdit, title);
        SpokenName.Set(ButtonErweitert, new I18n_String("Einzelne Fenster", "Single windows"));
        chkEdit.Click += (_, _) => Switch(chkEdit.IsChecked == true);
        inputFlaeche.OnValueChanged += FlaecheValueChanged;
        ButtonErweitert.Click += (_, _) => ShowList();
    }

    /// <summary>The user has changed the windows.</summary>
    public event Action? OnFlaecheChanged;

    public double Flaeche => Gruppen.Sum(fenster => fenster.Flaeche);

    /// <summary>
    /// Empty until Show has set a wall, so that Flaeche is 0 and the row appears switched off.
    /// </summary>
    private IReadOnlyList<Fenster> Gruppen => m_wand?.GetFenster(m_fensterTyp) ?? [];

    public static string Quadratmeter(double flaeche) => flaeche.DoubleToString("0.00") + " m²";

    public void Show(Haus haus, Wand wand)
    {
        (m_haus, m_wand) = (haus, wand);
        ShowValues();
    }

    private void ShowValues()
    {
        // The check box has no state of its own: the glazing is on when the wall holds at least
        // one group of it.
        var isOn = Gruppen.Count > 0;
        chkEdit.IsChecked = PanelFlaeche.IsVisible = isOn;
        Title.FontWeight = isOn ? FontWeight.SemiBold : FontWeight.Medium;
        inputFlaeche.SetValue(Flaeche);
    }

    private void Switch(bool isOn)
    {
        // Switching off stores an empty list and so removes all windows of this glazing from the
        // wall.
        if (!isOn)
            Store([]);
        else if (Rest(s_standard.Flaeche) >= 0)
            Store([s_standard]);
        else
            MessageManager.ShowMessageBox(s_noRoomTitle, s_noRoom, MessageBox.Type.OK);
        // The click has already ticked the box. When the wall had no room nothing was stored, and
        // this call takes the tick away again.
        ShowValues();
    }

    private void FlaecheValueChanged(double flaeche)
    {
        // A typed area replaces all groups by a single one. With two or more groups recorded sizes
        // would be lost, so the user has to agree first; a lone group is replaced without a
        // question.
        if (Gruppen.Count > 1)
            MessageManager.Ask(s_overwriteTitle, s_overwrite, () => SetFlaeche(flaeche));
        else
            SetFlaeche(flaeche);
        // Whatever was not taken goes back.
        ShowValues();
    }

    private void SetFlaeche(double flaeche)
    {
        // Rest asks only for the difference, since the present windows already take their share:
        // with 4 m² recorded and 6 m² typed, 2 m² more are needed. A result of 0 still fits. A
        // negative one is bound to missing, and -2.5 is reported as 2.5 m² too large.
        if (Rest(flaeche) is < 0 and var missing)
        {
            MessageManager.ShowMessageBox(AdvancedWindowSettings.WrongEntry, new I18n_String(
                $"Die Fensterfläche ist um {-missing} m² größer als die maximal zur Verfügung stehende Wandfläche!",
                $"The window area is {-missing} m² larger than the wall area available!"), MessageBox.Type.OK);
            return;
        }

        Store([new FensterMass(1, 1, flaeche)]);
    }

    private void ShowList()
    {
        if (m_haus is not { } haus || m_wand is not { } wand)
            return;
        var list = new AdvancedWindowSettings(haus, wand.Wandtyp, Gruppen, flaeche => Rest(flaeche) >= 0);
        // Held as long as the panel exists. Without the Dispose in OnDestroyed the lock would
        // outlast the panel.
        var camera = MainManager.Instance.LockCamera();
        var popUp = PopUpManager.ShowCustomPanel(list, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel,
            PopUpManager.ButtonPosition.Bottom, Title.i18n_text);
        popUp.Caption = FensterSettings.NameOf(wand.Wandtyp);
        popUp.MayClose = list.CheckFlaeche;
        // The sizes reach the wall only here, so cancelling leaves the stored windows as they are.
        popUp.OnOkButtonClicked += () => Store(list.Masse);
        popUp.OnDestroyed += camera.Dispose;
    }

    /// <summary>What is left of the wall when the windows of this glazing have another area.</summary>
    private double Rest(double flaeche) => m_haus!.GetFreeWindowArea(flaeche - Flaeche, m_wand!.Wandtyp);

    /// <summary>
    /// Replaces all windows of this glazing on the wall. A refusal by the database is reported and
    /// not passed on to the caller, while a success withdraws an earlier report.
    /// </summary>
    private void Store(IReadOnlyList<FensterMass> masse)
    {
        try
        {
            m_wand?.SetFenster(m_fensterTyp, masse);
            MessageHandler.Instance.WithdrawRefusal();
        }
        catch (SqliteException)
        {
            // The log has the reason.
            MessageHandler.Instance.ShowRefusal(MessageBindings.Refused.Current);
        }

        // Runs after a refusal too, so that the row and the page's totals are read from the wall
        // again instead of keeping the input.
        ShowValues();
        OnFlaecheChanged?.Invoke();
    }
}
