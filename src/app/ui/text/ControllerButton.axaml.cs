using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A row with a caption in two languages and perhaps a picture; a click reports the value it stands for.</summary>
public sealed partial class ControllerButton : Button
{
    public ControllerButton()
        : this(null, "", null, null)
    {
    }

    public ControllerButton(Panel? parent, string name, IImage? icon, object? value)
    {
        InitializeComponent();
        Name = "Button" + name;
        Value = value;
        Icon.Source = icon;
        Icon.IsVisible = icon is not null;
        this[!AutomationProperties.NameProperty] = Title[!TextBlock.TextProperty];
        Click += (_, _) => OnControllerButtonClicked?.Invoke(Value);
        parent?.Children.Add(this);
    }

    public event Action<object?>? OnControllerButtonClicked;

    public static double ButtonHeight => 50;

    public object? Value { get; }

    public I18n_String I18n_text
    {
        set => Title.i18n_text = value;
    }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>Shows the text, in both languages, unless it is shown already.</summary>
    public void CheckText(string text)
    {
        if (Title.Text != text)
            I18n_text = new I18n_String(text);
    }

    public void SetPosition(Vector position) => ControlRect.SetPosition(this, position);

    public void Destroy() => (Parent as Panel)?.Children.Remove(this);
}
