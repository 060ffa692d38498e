/*
 * Edits a list of window sizes for one wall side and compares their total area with the room on
 * the wall. AddRow builds a line from a FensterMass and listens to it; a changed area or a removal
 * leads to ShowRows, which renews numbers, total and warning. The lines themselves hold the data:
 * the owner reads Masse and can call CheckFlaeche to have an excess reported.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The windows of one glazing on a side, a line for each size. Nothing is stored here.</summary>
internal sealed partial class AdvancedWindowSettings : UserControl
{
    public static readonly I18n_String WrongEntry = new("Fehlerhafte Eingabe", "Wrong entry");

    private const int MaxRows = 6;

    private static readonly I18n_String s_tooLarge = new(
        "Die Fensterfläche ist größer als die zur Verfügung stehende Wandfläche!", "The window area is larger than the wall area available!");

    private readonly Haus m_haus;
    private readonly WandTypen m_seite;
    private readonly Predicate<double> m_fits;
    private readonly QuickPresses m_quickPresses;

    /// <param name="fits">Whether the wall has room for that much of this glazing.</param>
    public AdvancedWindowSettings(Haus haus, WandTypen seite, IReadOnlyList<Fenster> gruppen, Predicate<double> fits)
    {
        InitializeComponent();
        (m_haus, m_seite, m_fits) = (haus, seite, fits);
        m_quickPresses = new QuickPresses(this);
        SpokenName.Set(ButtonAdd, TextAdd.i18n_text);
        ButtonAdd.Click += (_, _) =>
        {
            AddRow(new FensterMass(1, 1, 1));
            PanelRows.Children[^1].BringIntoView();
        };
        // Comes after the fields are set, because AddRow reads the house and the side, and
        // ShowRows asks m_fits.
        foreach (var fenster in gruppen)
            AddRow(fenster.Mass);
    }

    /// <summary>As they are entered now, in their order.</summary>
    public IReadOnlyList<FensterMass> Masse => [.. Rows.Select(row => row.Mass)];

    private IEnumerable<AdvancedWindowSettingsRow> Rows => PanelRows.Children.Cast<AdvancedWindowSettingsRow>();

    private double GesamtFlaeche => Rows.Sum(row => row.Flaeche);

    /// <summary>Says so when the windows are larger than the wall.</summary>
    public bool CheckFlaeche()
    {
        // Uses the areas as shown, which during typing can differ from those in Masse.
        if (m_fits(GesamtFlaeche))
            return true;
        MessageManager.ShowMessageBox(WrongEntry, s_tooLarge, MessageBox.Type.OK);
        return false;
    }

    private void AddRow(FensterMass mass)
    {
        var row = new AdvancedWindowSettingsRow(mass, m_haus.GetWandlaenge(m_seite), m_haus.Fassadenhoehe);
        // The row has already shown its area in its constructor, before anyone listened, hence the
        // explicit ShowRows at the end of this method.
        row.OnFlaecheChanged += ShowRows;
        row.OnRemoveClicked += () =>
        {
            PanelRows.Children.Remove(row);
            m_quickPresses.Drop(); // the next window moves up
            ShowRows();
            // Must follow ShowRows: with six lines the button was hidden, and a hidden control
            // cannot take the focus.
            ButtonAdd.Focus();
        };
        PanelRows.Children.Add(row);
        ShowRows();
    }

    private void ShowRows()
    {
        foreach (var (index, row) in Rows.Index())
            row.SetNumber(index + 1);
        ButtonAdd.IsVisible = PanelRows.Children.Count < MaxRows;
        TextResult.Text = FensterSettingsRow.Quadratmeter(GesamtFlaeche);
        SignTooLarge.IsVisible = !m_fits(GesamtFlaeche);
        TextResult.Classes.Set("tooLarge", SignTooLarge.IsVisible);
    }
}
