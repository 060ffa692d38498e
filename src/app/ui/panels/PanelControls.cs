using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Threading;

namespace Pelvora.Ui;

/// <summary>The controls in which a page can show a value.</summary>
public static class PanelControls
{
    public static PanelValue<double> In(this PanelValue<double> value, params ReadOnlySpan<CustomInput> inputs)
    {
        foreach (var input in inputs)
            value.In(input.SetValue, send => input.OnValueChanged += send);
        return value;
    }

    public static PanelValue<double> In(this PanelValue<double> value, RangeBase slider) =>
        value.In(number => slider.Value = number, send => slider.ValueChanged += (_, e) => send(e.NewValue));

    public static PanelValue<string> In(this PanelValue<string> value, TextField field)
    {
        var isTelling = false;
        return value.In(Show, send => field.PropertyChanged += (_, e) =>
        {
            if (e.Property != TextBox.TextProperty)
                return;
            isTelling = true;
            try
            {
                send(field.Text ?? "");
            }
            finally
            {
                isTelling = false;
            }
        });

        // While the field tells of a new text, what draws it hears of that last: another one must wait to be seen.
        void Show(string text)
        {
            var typed = field.Text;
            if (!isTelling)
            {
                field.Text = text;
            }
            else if (text != typed)
            {
                Dispatcher.UIThread.Post(() =>
                {
                    if (field.Text == typed)
                        field.Text = text;
                });
            }
        }
    }

    public static PanelValue<bool> In(this PanelValue<bool> value, ToggleButton toggle) =>
        value.In(isOn => toggle.IsChecked = isOn, send => toggle.IsCheckedChanged += (_, _) => send(toggle.IsChecked == true));

    public static PanelValue<int> In(this PanelValue<int> value, CounterPanel counter) =>
        value.In(counter.SetValue, send => counter.OnSelectedValueChanged += send);

    public static PanelValue<DateTime> In(this PanelValue<DateTime> value, DateField field) =>
        value.In(field.SetDateWithoutEvent, send => field.OnDateChanged += send);

    public static PanelValue<T> In<T>(this PanelValue<T> value, ButtonPanel pictures)
        where T : notnull =>
        value.In(choice => pictures.SetValue(choice), send => pictures.OnActiveButtonChanged += choice => send((T)choice));

    public static PanelValue<T> In<T>(this PanelValue<T> value, SelectionField field)
        where T : notnull =>
        value.In(choice => field.SetValue(choice), send => field.OnPropertyChanged += item => send((T)item.value));

    /// <summary>One option of several; the group leaves only one of them checked. It has done so when the choice is sent, or it would
    /// clear the old one that is shown again after a refusal.</summary>
    public static PanelValue<T> In<T>(this PanelValue<T> value, RadioButton option, T choice)
        where T : notnull =>
        value.In(chosen => option.IsChecked = chosen.Equals(choice), send => option.PropertyChanged += (_, e) =>
        {
            if (e.Property == ToggleButton.IsCheckedProperty && option.IsChecked == true)
                send(choice);
        });
}
