/*
 * Shows the consumption periods of the current installation as rows, six at most, and lets the
 * user add and delete them. Adding and deleting change the stored periods first and then call
 * ShowRows, which appends the rows that are missing. This works because the rows match the first
 * stored periods in the same order; a reset therefore clears them all and builds them again. After
 * either action the status of the step follows the number of stored periods.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The page "Verbrauchswerte": a row for each period. A project may hold more periods than there are rows; they move up.</summary>
public sealed partial class VerbrauchSettings : AnlagenPage
{
    private const int MaxRows = 6;

    private static readonly I18n_String s_notDeleted = new("Die Periode konnte nicht gelöscht werden!", "The period could not be deleted!");

    private readonly QuickPresses m_quickPresses;

    public VerbrauchSettings()
        : base(TechnicTypes.GasCounter, ProgrammKontext.Verbauchswerte, AppGlobal.GUIState3D.Heat_Usage, Hub.setVerbrauchswerte_Bearbeitet, Hub.SetVerbrauchswerte_Bearbeitet)
    {
        InitializeComponent();
        m_quickPresses = new QuickPresses(this);
        SpokenName.Set(ButtonAdd, TextAdd.i18n_text);
        ButtonAdd.Click += (_, _) => AddVerbrauch();
    }

    /// <summary>
    /// Read anew with each use, so the page follows a change of the current installation.
    /// </summary>
    private static Anlagentechnik? Anlage => DataManager.Instance.Current_Anlagentechnik;

    public override void ResetPage()
    {
        base.ResetPage();
        // ShowRows skips as many periods as there are rows, so rows left from before would pass
        // for those of the current installation.
        Rows.Children.Clear();
        ShowRows();
    }

    /// <summary>The step is complete as soon as there is a period, and not before.</summary>
    public override void Complete()
    {
    }

    private void AddVerbrauch()
    {
        if (Anlage is not { } anlage)
            return;
        try
        {
            anlage.AddVerbrauch();
            Hub.WithdrawRefusal();
        }
        catch (SqliteException)
        {
            // The log has the reason.
            Hub.ShowRefusal(MessageBindings.Refused.Current);
            // Without a new period the code below would open whichever row is last, or fail where
            // there is none.
            return;
        }

        ShowRows();
        // ShowRows appends, so the row of the new period is the last one.
        var row = (VerbrauchSettingsRow)Rows.Children[^1];
        row.SetPanel(visible: true, collapsed: true);
        // The new row has no place yet; it has to be laid out before it can be scrolled into view.
        Rows.UpdateLayout();
        row.BringIntoView();
        SendStatus(anlage);
    }

    private void DeleteVerbrauch(VerbrauchSettingsRow row)
    {
        if (Anlage is not { } anlage)
            return;
        if (anlage.DeleteVerbrauch(row.Verbrauch))
        {
            // Only this row goes, and the others stay as they are, folded or open. ShowRows then
            // fills the free place from the periods that had none.
            Rows.Children.Remove(row);
            m_quickPresses.Drop(); // the next period moves up
            Hub.WithdrawRefusal();
        }
        else
        {
            Hub.ShowRefusal(s_notDeleted.Current);
        }

        ShowRows();
        SendStatus(anlage);
    }

    /// <summary>
    /// Counts the stored periods, not the rows.
    /// </summary>
    private static void SendStatus(Anlagentechnik anlage) =>
        Hub.SetVerbrauchswerte_Bearbeitet(Sender.GUI, anlage.Verbraeuche.Count > 0 ? Status.Vollständig : Status.Teilweise);

    /// <summary>Adds the rows that are missing, and numbers them all.</summary>
    private void ShowRows()
    {
        // Take comes before Skip, so the limit holds for all rows together: with 7 periods and 5
        // rows left, only the sixth period gets a row.
        foreach (var verbrauch in Anlage?.Verbraeuche.Take(MaxRows).Skip(Rows.Children.Count) ?? [])
        {
            var row = new VerbrauchSettingsRow(verbrauch);
            row.OnDeleteClicked += DeleteVerbrauch;
            Rows.Children.Add(row);
        }

        // A deletion shifts the rows behind it, so the old ones need new numbers, too.
        foreach (var (index, row) in Rows.Children.Cast<VerbrauchSettingsRow>().Index())
            row.SetTitle(index + 1);
        ButtonAdd.IsVisible = Rows.Children.Count < MaxRows;
    }
}
