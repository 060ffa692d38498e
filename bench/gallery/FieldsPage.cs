/*
 * Shows the input fields of the user interface in four columns: open, locked, in the "line" style,
 * and counters with switches. Fields makes the sample set for the first three, and Lines adds the
 * style class to it. Number and Selection build single fields with their title, settings and
 * value. The language switch at the end acts on the whole running program.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>Number, selection and date fields, counters and switches: at rest, locked, and on one line as in the side panel.</summary>
internal sealed class FieldsPage : IGalleryPage
{
    private const double ColumnWidth = 300;

    private static readonly string[] Fuels = ["Erdgas E", "Heizöl EL", "Flüssiggas", "Holzpellets", "Scheitholz", "Strom", "Fernwärme"];

    public string Title => "Felder";

    public Control Create() => new ScrollViewer
    {
        Content = new WrapPanel
        {
            ItemSpacing = 24,
            LineSpacing = 24,
            Margin = new(24),
            Children = { Column(Fields(true)), Column(Fields(false)), Column(Lines()), Column(Counters()) },
        },
    };

    private static StackPanel Column(IEnumerable<Control> controls)
    {
        var column = new StackPanel { Width = ColumnWidth, Spacing = 12 };
        column.Children.AddRange(controls);
        return column;
    }

    /// <summary>
    /// Makes new controls at each call, as a control can have just one parent and three columns
    /// show the same set.
    /// </summary>
    private static IEnumerable<FieldButton> Fields(bool open)
    {
        // The second argument of Range is a count, so the years run from 1900 to 2399 and the list
        // has 500 entries.
        FieldButton[] fields =
        [
            Number("Wandlänge A", "Wall length A", "m", 10.5),
            Number("Wirkungsgrad", "Efficiency", "%", 92, Zahleneingabe.InputType.Percent),
            Number("Dachneigung", "Roof pitch", "°", 42, Zahleneingabe.InputType.Degree),
            Number("Verbrauch", "Consumption", "l", 2400, Zahleneingabe.InputType.Integer, 6),
            Selection("Brennstoff", "Fuel", Fuels.Select(fuel => new FieldProperty(fuel))),
            Selection("Baujahr", "Year of construction", Enumerable.Range(1900, 500).Select(year => new FieldProperty(year))),
            Selection("Hausform", "House shape",
                [new("R", new I18n_String("Rechteck", "Rectangle"), "rhaus"), new("L", new I18n_String("L-Form", "L shape"), "lhaus")]),
            new DateField { title = new I18n_String("Von", "From") },
        ];
        // Locking comes last, when the fields already have their values and lists.
        foreach (var field in fields)
            field.SetInteractable(open);
        return fields;
    }

    /// <summary>
    /// Runs lazily: each field gets its class just before AddRange takes it into the column.
    /// </summary>
    private static IEnumerable<Control> Lines()
    {
        foreach (var field in Fields(true))
        {
            field.Classes.Add("line");
            yield return field;
        }
    }

    private static IEnumerable<Control> Counters()
    {
        yield return new CounterPanel { title = new I18n_String("Geschosse", "Storeys"), StartValue = 3 };
        yield return new CounterPanel { title = new I18n_String("Glieder", "Sections"), MaxValue = 200, StartValue = 20 };
        // One switch that is on and one that is off.
        foreach (var state in new[] { true, false })
        {
            var field = new BoolSelectionField { title = new I18n_String("Dachgeschoss beheizt", "Attic heated") };
            field.SetValueWithoutEvent(state);
            yield return field;
        }

        yield return new BoolSelectionField { title = new I18n_String("Gesperrt", "Locked"), IsEnabled = false };
        var language = new BoolSelectionField { title = new I18n_String("English", "English") };
        // Language 1 is English. The present state is set without an event and before the handler
        // is attached, so showing the page does not change the language.
        language.SetValueWithoutEvent(I18n.Language == 1);
        language.OnPropertyChanged += english => I18n.Language = english ? 1 : 0;
        yield return language;
    }

    /// <summary>
    /// Three digits are the default; 2400 has four, so the consumption field passes 6.
    /// </summary>
    private static CustomInput Number(string de, string en, string unit, double value,
        Zahleneingabe.InputType type = Zahleneingabe.InputType.Float, int digits = 3)
    {
        var field = new CustomInput { title = new I18n_String(de, en), Einheit = unit, InputType = type, MaxDigits = digits };
        // Set after the initializer, so that input type and digit limit are in place when the
        // value arrives.
        field.SetValue(value);
        return field;
    }

    private static SelectionField Selection(string de, string en, IEnumerable<FieldProperty> items)
    {
        var field = new SelectionField { title = new I18n_String(de, en) };
        // Copies the sequence into a collection, which runs a lazy query once and makes each entry
        // once.
        field.SetList([.. items]);
        return field;
    }
}
