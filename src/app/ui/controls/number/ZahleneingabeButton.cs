using Avalonia.Automation;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A key of a number pad. It reports its key text: 0 to 9 , C CE Back + - x ÷ =</summary>
public sealed class ZahleneingabeButton : Button
{
    private const double SignSize = 30;

    private static readonly Dictionary<string, I18n_String> Names = new()
    {
        [","] = new("Komma", "Decimal comma"),
        ["C"] = new("Alles löschen", "Clear all"),
        ["CE"] = new("Eingabe löschen", "Clear entry"),
        ["Back"] = new("Letzte Ziffer löschen", "Delete last digit"),
        ["+"] = new("plus"),
        ["-"] = new("minus"),
        ["x"] = new("mal", "times"),
        ["÷"] = new("geteilt durch", "divided by"),
        ["="] = new("ist gleich", "equals"),
    };

    public ZahleneingabeButton(string value)
    {
        Value = value;
        Content = value == "Back"
            ? new PathIcon { Data = SpriteManager.Instance.GetIcon("backspace-outline"), Width = SignSize, Height = SignSize }
            : value switch { "-" => "−", "x" => "×", _ => value };
        // A key that kept the focus would take the Enter that is meant for OK.
        Focusable = false;
        Classes.Add("key");
        AutomationProperties.SetName(this, Names.TryGetValue(value, out var name) ? name.Current : value);
    }

    public event Action<string>? OnButtonClicked;

    public string Value { get; }

    protected override Type StyleKeyOverride => typeof(Button);

    protected override void OnClick()
    {
        base.OnClick();
        OnButtonClicked?.Invoke(Value);
    }
}
