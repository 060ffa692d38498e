using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Capture;

/// <summary>A subject of the summary: its sign and name, and a row for each value.</summary>
public sealed partial class SummaryBlock : StackPanel
{
    public SummaryBlock() => InitializeComponent();

    public string? Sprite
    {
        get => Icon.Sprite;
        set => Icon.Sprite = value;
    }

    public string de
    {
        get => Title.de;
        set => Title.de = value;
    }

    public string en
    {
        get => Title.en;
        set => Title.en = value;
    }

    /// <summary>Shows these captions with their values in place of what was there.</summary>
    public void Show(IEnumerable<(I18n_String Caption, string Value)> rows)
    {
        Rows.Children.Clear();
        foreach (var (caption, value) in rows)
            Rows.Children.Add(new SummaryRow(caption, value));
    }
}
