/*
 * Narrows the central heat generators by two rows of radio buttons, kind and age, and offers those
 * that are left on a wheel. The constructor looks up the given generator, checks the buttons of
 * its kind and age, fills the wheel and turns it to that generator. From then on a button that
 * becomes checked writes its value into one of the two fields, and the wheel is refilled from
 * both. No event reports the result; the owner reads SelectedWaermeerzeuger when it needs it.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Avalonia.Layout;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Capture.HeizungSelection;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Chooses a central heat generator: its kind, its age, and one of those that are left on the wheel.</summary>
public sealed partial class HeizungSelectionView : UserControl
{
    private const double WidthOfFourColumns = 600;

    /// <summary>
    /// IconOf uses the number of the kind as the index, so the entries have to stand in the order
    /// of Typ, counted from 0.
    /// </summary>
    private static readonly (Typ Typ, string Icon, string Text)[] s_typen =
    [
        (Typ.Brennwert, "kessel", "Brennwert"),
        (Typ.Niedertemperatur, "kessel", "Niedertemperatur"),
        (Typ.Standard, "kessel", "Standard"),
        (Typ.Waermepumpe, "waermepumpe", "Wärmepumpe"),
        (Typ.Fernwaerme, "fernwaerme", "Fernwärme"),
        (Typ.Biomasse, "biomasse", "Biomasse"),
        (Typ.Elektro, "elektro", "Elektro"),
    ];

    private static readonly (Alter Alter, string Text)[] s_alter =
        [(Alter.EnEV, "EnEV"), (Alter.alt, "alt"), (Alter.ganz_alt, "ganz alt"), (Alter.Museum, "Museum")];

    private Typ m_currentTyp;
    private Alter m_currentAlter;

    // For the XAML preview.
    public HeizungSelectionView()
        : this(default)
    {
    }

    public HeizungSelectionView(eWaermeerzeuger erzeuger)
    {
        InitializeComponent();
        // A generator that is not in the table of central ones gives null, and the choice then
        // begins with Standard and EnEV.
        var current = GetWaermeerzeugerByErzeuger(erzeuger);
        (m_currentTyp, m_currentAlter) = current is null ? (Typ.Standard, Alter.EnEV) : (current.Typ, current.Alter);
        foreach (var (typ, icon, text) in s_typen)
            AddButton(ButtonPanelTyp, text, icon, typ == m_currentTyp, () => m_currentTyp = typ);
        foreach (var (alter, text) in s_alter)
            AddButton(ButtonPanelAlter, text, null, alter == m_currentAlter, () => m_currentAlter = alter);

        SelectorErzeuger.title = new I18n_String("Wärmeerzeuger", "Heat generator");
        // The wheel has to be filled before the search below, which goes through its Properties.
        // With current null no item matches, and the wheel stays where the refill left it.
        UpdateErzeuger();
        if (SelectorErzeuger.Properties.FirstOrDefault(item => Equals(item.value, current)) is { } item)
            SelectorErzeuger.SetPropertyWithoutEvent(item);
    }

    /// <summary>None while the wheel is empty.</summary>
    public WaermeErzeuger? SelectedWaermeerzeuger =>
        SelectorErzeuger.Properties.ElementAtOrDefault(SelectorErzeuger.Selectedindex)?.value as WaermeErzeuger;

    internal static string IconOf(Typ typ) => s_typen[(int)typ].Icon;

    protected override Size MeasureOverride(Size availableSize)
    {
        // Set before the base call, so that the grids are measured with the new number in the same
        // pass: a width of 599 gives 2 columns, 600 gives 4.
        ButtonPanelTyp.Columns = ButtonPanelAlter.Columns = availableSize.Width < WidthOfFourColumns ? 2 : 4;
        return base.MeasureOverride(availableSize);
    }

    private void AddButton(UniformGrid row, string text, string? icon, bool isChecked, Action choose)
    {
        var label = new TextBlock { Text = text, FontSize = icon is null ? 18 : 16, HorizontalAlignment = HorizontalAlignment.Center };
        // The name of the grid is the group, so kind and age each keep a checked button of their
        // own.
        var button = new ChoiceButton
        {
            GroupName = row.Name,
            IsChecked = isChecked,
            Content = icon is null
                ? label
                : new StackPanel { Spacing = 4, Children = { new SpriteIcon { Sprite = icon, Width = 34, Height = 34 }, label } },
        };
        SpokenName.Set(button, new I18n_String(text));
        // Attached after IsChecked was set, so building a checked button does not refill the
        // wheel.
        button.IsCheckedChanged += (_, _) =>
        {
            // A change within the group raises the event for the button that goes off, too; only
            // the one that goes on counts.
            if (button.IsChecked != true)
                return;
            choose();
            UpdateErzeuger();
        };
        row.Children.Add(button);
    }

    /// <summary>
    /// Each item carries its table row as value, which SelectedWaermeerzeuger casts back. A kind
    /// and age without a generator leave the wheel empty.
    /// </summary>
    private void UpdateErzeuger() =>
        SelectorErzeuger.RefillPanel(HeizungTexte.Items(GetWaermeerzeuger(m_currentTyp, m_currentAlter), row => GetDescription(row.Erzeuger)));

    /// <summary>The chosen one leaves Enter to the OK of the pop-up.</summary>
    private sealed class ChoiceButton : RadioButton
    {
        protected override Type StyleKeyOverride => typeof(RadioButton);

        protected override void OnKeyDown(KeyEventArgs e)
        {
            // The base class would take Enter as a click and mark it handled, and it would not
            // reach the pop-up. On a button that is not chosen yet, Enter still chooses it.
            if (e.Key != Key.Enter || IsChecked != true)
                base.OnKeyDown(e);
        }
    }
}
