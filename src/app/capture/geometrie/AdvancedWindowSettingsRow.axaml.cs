/*
 * One line of the window list, with inputs for count, width and height, the resulting area and a
 * button to remove it. Confirmed entries go through Take into Mass, and ShowValues writes Mass
 * back to the inputs; digits still being typed change the shown area alone. Sizes beyond the wall
 * are refused with a message and the last valid ones return. The owner hears of changes through
 * OnFlaecheChanged and removes the line itself on OnRemoveClicked.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Capture;

/// <summary>Count, width and height of equal windows.</summary>
internal sealed partial class AdvancedWindowSettingsRow : UserControl
{
    private const int MaxAnzahl = 20;
    private const double WidthOfOneLine = 600;

    private readonly double m_maxBreite;
    private readonly double m_maxLaenge;

    // For the XAML preview.
    public AdvancedWindowSettingsRow()
        : this(default, 0, 0)
    {
    }

    /// <param name="maxBreite">The length of the wall.</param>
    /// <param name="maxLaenge">Its height.</param>
    public AdvancedWindowSettingsRow(FensterMass mass, double maxBreite, double maxLaenge)
    {
        InitializeComponent();
        (Mass, m_maxBreite, m_maxLaenge) = (mass, maxBreite, maxLaenge);
        // The list of counts, 1 to 20, is filled before ShowValues selects one of them.
        InputAnzahl.SetList([.. Enumerable.Range(1, MaxAnzahl).Select(anzahl => new FieldProperty(anzahl))]);
        InputAnzahl.OnPropertyChanged += item => Take(Mass with { Anzahl = (int)item.value });
        InputBreite.OnValueChanged += BreiteValueChanged;
        InputLaenge.OnValueChanged += LaengeValueChanged;
        // Typing computes with a copy. Mass keeps the last accepted width until the input reports
        // a final value, so Flaeche can run ahead of it.
        InputBreite.OnTyping += breite => ShowFlaeche(Mass with { Breite = breite });
        InputLaenge.OnTyping += laenge => ShowFlaeche(Mass with { Laenge = laenge });
        ButtonEdit.Click += (_, _) => OnRemoveClicked?.Invoke();
        ShowValues();
    }

    public event Action? OnFlaecheChanged;

    public event Action? OnRemoveClicked;

    public FensterMass Mass { get; private set; }

    /// <summary>As it is shown, which follows every digit.</summary>
    public double Flaeche { get; private set; }

    /// <summary>The first line stays: a glazing without windows is switched off on its page.</summary>
    public void SetNumber(int number)
    {
        // Number 1 hides the button, so when the first of several lines changes place, this must
        // be called again for the rest.
        ButtonEdit.IsVisible = number > 1;
        SpokenName.Set(ButtonEdit, new I18n_String($"Fenster {number} entfernen", $"Remove window {number}"));
    }

    /// <summary>In a narrow window the area stands below the fields.</summary>
    protected override Size MeasureOverride(Size availableSize)
    {
        // Below 600 the area and the button move to a second row under the fields. This has to
        // happen before the base call, which measures with the columns and cells set here.
        var isNarrow = availableSize.Width < WidthOfOneLine;
        Fields.ColumnDefinitions = new ColumnDefinitions(isNarrow ? "104,*,*" : "104,150,150,*,54");
        Grid.SetRow(TextFlaeche, isNarrow ? 1 : 0);
        Grid.SetColumn(TextFlaeche, isNarrow ? 1 : 3);
        Grid.SetRow(ButtonEdit, isNarrow ? 1 : 0);
        Grid.SetColumn(ButtonEdit, isNarrow ? 2 : 4);
        ButtonEdit.HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Right;
        return base.MeasureOverride(availableSize);
    }

    private void BreiteValueChanged(double breite)
    {
        // Rounded to centimetres, so an excess under half a centimetre passes: 2.004 m on a 2 m
        // wall gives 0 and is taken as entered, while 2.5 m gives 0.5 and is refused.
        var tooMuch = Math.Round(breite - m_maxBreite, 2);
        // On a refusal the old Mass is taken again, which puts the previous width back into the
        // field before the message appears.
        Take(tooMuch > 0 ? Mass : Mass with { Breite = breite });
        if (tooMuch > 0)
        {
            Refuse(new I18n_String($"Die Fensterbreite ist um {tooMuch:0.##} m größer als Wandbreite!",
                $"The window is {tooMuch:0.##} m wider than the wall!"));
        }
    }

    private void LaengeValueChanged(double laenge)
    {
        // The same rule as for the width, measured against the height of the wall.
        var tooMuch = Math.Round(laenge - m_maxLaenge, 2);
        Take(tooMuch > 0 ? Mass : Mass with { Laenge = laenge });
        if (tooMuch > 0)
        {
            Refuse(new I18n_String($"Die Fensterlänge ist um {tooMuch:0.##} m größer als Wandhöhe!",
                $"The window is {tooMuch:0.##} m higher than the wall!"));
        }
    }

    private static void Refuse(I18n_String reason) =>
        MessageManager.ShowMessageBox(AdvancedWindowSettings.WrongEntry, reason, MessageBox.Type.OK);

    private void Take(FensterMass mass)
    {
        Mass = mass;
        ShowValues();
    }

    private void ShowValues()
    {
        InputAnzahl.SetValue(Mass.Anzahl);
        InputBreite.SetValue(Mass.Breite);
        InputLaenge.SetValue(Mass.Laenge);
        ShowFlaeche(Mass);
    }

    private void ShowFlaeche(FensterMass mass)
    {
        // Set before the event, because the listener sums up Flaeche of the lines.
        Flaeche = mass.Flaeche;
        TextFlaeche.Text = FensterSettingsRow.Quadratmeter(Flaeche);
        OnFlaecheChanged?.Invoke();
    }
}
