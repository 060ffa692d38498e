using System.Globalization;
using System.Text.Json;
using System.Xml.Linq;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Chooses the control for each kind of input.</summary>
internal static class WebFields
{
    private const double LinesHeight = 132;
    private const int MostDigits = 12;

    private static readonly I18n_String s_notChosen = new("Keine Angabe", "Not specified");

    /// <param name="inputs">The field, or all inputs of one name: a choice, or several to tick.</param>
    /// <param name="captionOf">The text of an input's label.</param>
    public static WebField Create(IReadOnlyList<XElement> inputs, I18n_String title, Func<XElement, string> captionOf)
    {
        var input = inputs[0];
        var type = input.Tag() == "input" ? input.Get("type") : input.Tag();
        if (type is "select" or "radio" || type == "checkbox" && inputs.Count > 1)
        {
            var options = type == "select" ? input.Descendants().Where(element => element.Tag() == "option") : inputs;
            var items = options.Select(option => new Item(option, type == "select" ? option.Text() : captionOf(option))).ToList();
            return type == "checkbox" || input.Has("multiple") ? CreateList(input, title, items) : CreateChoice(input, title, items);
        }

        return type switch
        {
            "hidden" => new WebField(input, null, () => input.Get("value")),
            "checkbox" => CreateSwitch(input, title),
            "number" => CreateNumber(input, title),
            "date" => CreateDate(input, title),
            _ => CreateText(input, title),
        };
    }

    private static WebField CreateText(XElement input, I18n_String title)
    {
        var box = new TextField { title = title, Text = input.Get("value") };
        if (input.Tag() == "textarea")
        {
            (box.Text, box.Height, box.MinHeight) = (input.Value.Trim(), double.NaN, LinesHeight);
            (box.AcceptsReturn, box.TextWrapping) = (true, TextWrapping.Wrap);
            box.Classes.Add("lines");
        }

        if (input.Get("type") == "password")
            box.PasswordChar = '•';
        if (int.TryParse(input.Get("maxlength"), out var length))
            box.MaxLength = length;
        var field = new WebField(input, box, () => box.Text ?? "");
        box.OnEndEdit += _ => field.Report();
        return field;
    }

    private static WebField CreateNumber(XElement input, I18n_String title)
    {
        var isWhole = !input.Get("step").Contains('.') && input.Get("step") != "any";
        var number = new CustomInput
        {
            title = title,
            InputType = isWhole ? Zahleneingabe.InputType.Integer : Zahleneingabe.InputType.Float,
            MaxDigits = MostDigits,
            AllowNegative = !double.TryParse(input.Get("min"), CultureInfo.InvariantCulture, out var least) || least < 0,
            Value = double.TryParse(input.Get("value"), CultureInfo.InvariantCulture, out var value) ? value : 0,
        };
        var field = new WebField(input, number, () => number.Value.DoubleToString("0.##"));
        number.OnValueChanged += _ => field.Report();
        return field;
    }

    private static WebField CreateDate(XElement input, I18n_String title)
    {
        var date = new DateField { title = title, IsOptional = !input.Has("required") };
        if (DateTime.TryParse(input.Get("value"), CultureInfo.InvariantCulture, out var value))
            date.SetDateWithoutEvent(value);
        else
            date.ClearWithoutEvent();
        var field = new WebField(input, date, () => date.IsEmpty ? "" : date.SelectedDate.ToString("dd.MM.yyyy"));
        date.OnDateChanged += _ => field.Report();
        return field;
    }

    private static WebField CreateSwitch(XElement input, I18n_String title)
    {
        var box = new BoolSelectionField { title = title, Height = double.NaN };
        box.SetValueWithoutEvent(input.Has("checked"));
        var field = new WebField(input, box, () => box.Value.ToString(), bool.FalseString);
        box.OnPropertyChanged += _ => field.Report();
        return field;
    }

    private static WebField CreateChoice(XElement input, I18n_String title, List<Item> items)
    {
        // A selection shows its first item from the start, but of round buttons none may be pressed.
        if (input.Tag() == "input" && !items.Exists(item => item.IsChosen))
            items.Insert(0, new Item(new FieldProperty("", s_notChosen), true));
        var selection = new SelectionField { title = title };
        selection.SetList([.. items.Select(item => item.Property)]);
        if (items.Find(item => item.IsChosen) is { } chosen)
            selection.SetPropertyWithoutEvent(chosen.Property);
        var field = new WebField(input, selection, () => selection.SelectedProperty?.value as string ?? "");
        selection.OnPropertyChanged += _ => field.Report();
        return field;
    }

    private static WebField CreateList(XElement input, I18n_String title, List<Item> items)
    {
        var list = new MultiSelectionField { title = title, Properties = [.. items.Select(item => item.Property)] };
        list.SetPropertiesWithoutEvent([.. items.Where(item => item.IsChosen).Select(item => item.Property)]);
        var field = new WebField(input, list, () => JsonSerializer.Serialize(list.SelectedProperties.Select(item => item.value)), "[]");
        list.OnSelectionChanged += field.Report;
        return field;
    }

    private sealed record Item(FieldProperty Property, bool IsChosen)
    {
        public Item(XElement option, string text)
            : this(new FieldProperty(option.Attribute("value")?.Value ?? text, new I18n_String(text)), option.Has("selected") || option.Has("checked"))
        {
        }
    }
}
