/*
 * Edits one consumption record in a panel that folds. Each change in a field goes through Store,
 * which sets the property of the record, shows or withdraws the refusal, and then fills the fields
 * again from the record. Folding changes only what is visible and how the title looks. The row
 * does not delete anything itself: it raises OnDeleteClicked, and the page removes record and row.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>A period of consumption: folded its dates and amount, unfolded the fields for them. They write the record at once.</summary>
internal sealed partial class VerbrauchSettingsRow : CollapsiblePanel
{
    private const double NarrowWidth = 320;

    // Only what is bought by measure.
    private static readonly IReadOnlyList<FieldProperty> s_brennstoffe = HeizungTexte.Items(
        Enum.GetValues<eBrennstoff>().Where(brennstoff => GetEinheit(brennstoff).Length > 0), HeizungTexte.TextOf);

    public VerbrauchSettingsRow(Verbrauch verbrauch)
    {
        InitializeComponent();
        Verbrauch = verbrauch;
        cboBrennstoff.SetList(s_brennstoffe);
        // The list leaves out fuels without a unit, but a record may hold one; its name then comes
        // from here.
        cboBrennstoff.NameMissing = brennstoff => new I18n_String(HeizungTexte.TextOf((eBrennstoff)brennstoff));
        cboBrennstoff.OnPropertyChanged += item => Store(() => verbrauch.Brennstoff = (eBrennstoff)item.value);
        dtVerbrauchVon.OnDateChanged += date => Store(() => verbrauch.Periode_Von = date);
        dtVerbrauchBis.OnDateChanged += date => Store(() => verbrauch.Periode_Bis = date);
        InputVerbrauch.OnValueChanged += value => Store(() => verbrauch.Verbrauchswert = value);
        // ButtonEdit is the button for deleting. The row only reports itself, since the page can
        // be refused the deletion and then keeps the row.
        ButtonEdit.Click += (_, _) => OnDeleteClicked?.Invoke(this);
        ShowValues();
        SetPanel(visible: true, collapsed: false);
    }

    public event Action<VerbrauchSettingsRow>? OnDeleteClicked;

    public Verbrauch Verbrauch { get; }

    protected override Type StyleKeyOverride => typeof(CollapsiblePanel);

    /// <summary>
    /// Called again whenever the rows are counted anew. The number is part of the spoken name, so
    /// that the delete buttons of several rows can be told apart by ear.
    /// </summary>
    public void SetTitle(int number)
    {
        Title.i18n_text = new I18n_String("Verbrauchsperiode " + number);
        SpokenName.Set(ButtonEdit, new I18n_String($"Periode {number} löschen", $"Delete period {number}"));
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        // IsExpanded can change while the base class or the XAML is being set up, before the
        // constructor has stored the record; folding has to wait until then.
        if (change.Property == IsExpandedProperty && Verbrauch is not null)
            ShowFolding();
    }

    /// <summary>Number and dates are seen whole on a phone, too.</summary>
    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        // A width of 319 gives size 16, 320 gives 18.
        Title.FontSize = dtVerbrauchVon.FontSize = dtVerbrauchBis.FontSize = e.NewSize.Width < NarrowWidth ? 16 : 18;
    }

    private void Store(Action set)
    {
        // Only a failure of the database is turned into a refusal; other exceptions pass through.
        try
        {
            set();
            MessageHandler.Instance.WithdrawRefusal();
        }
        catch (SqliteException)
        {
            // The log has the reason, and the fields go back to what is stored.
            MessageHandler.Instance.ShowRefusal(MessageBindings.Refused.Current);
        }

        // Needed after a success as well: another fuel can bring another unit, and the folded
        // texts come from the record.
        ShowValues();
    }

    private void ShowValues()
    {
        cboBrennstoff.SetValue(Verbrauch.Brennstoff);
        // The handlers of the date fields call Store, and Store comes back here, so the dates are
        // set without an event.
        dtVerbrauchVon.SetDateWithoutEvent(Verbrauch.Periode_Von);
        dtVerbrauchBis.SetDateWithoutEvent(Verbrauch.Periode_Bis);
        InputVerbrauch.Einheit = GetEinheit(Verbrauch.Brennstoff);
        InputVerbrauch.SetValue(Verbrauch.Verbrauchswert);
        (TextPeriode.Text, TextVerbrauch.Text) = (Verbrauch.Periode, Verbrauch.Menge);
    }

    /// <summary>Folded, the period keeps its values in sight; only an opened one can be deleted.</summary>
    private void ShowFolding()
    {
        // The texts of the folded row and the delete button take turns: one is seen exactly when
        // the other is not.
        TextPeriode.IsVisible = TextVerbrauch.IsVisible = !IsExpanded;
        ButtonEdit.IsVisible = IsExpanded;
        Title.FontWeight = IsExpanded ? FontWeight.SemiBold : FontWeight.Medium;
    }
}
