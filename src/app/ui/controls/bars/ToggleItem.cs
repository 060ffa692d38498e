using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>One entry of a toggle bar or a drop-down.</summary>
public sealed class ToggleItem
{
    public string Text_de { get; set; } = "";

    public string Text_en { get; set; } = "";

    /// <summary>What a screen reader says where a sign stands alone.</summary>
    public I18n_String SpokenName { get; set; } = new("");

    /// <summary>The name of the sign, if there is one.</summary>
    public string? Icon { get; set; }

    public Color IconColor { get; set; } = StandardColor.StandardAppColor;

    public string Identifier { get; set; } = "";

    internal I18n_String Text => new(Text_de, Text_en != "" ? Text_en : Text_de);
}
