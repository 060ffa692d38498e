using Avalonia.Automation.Peers;
using Avalonia.Controls;
using Avalonia.LogicalTree;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>The title row of a <see cref="CollapsiblePanel"/>. Buttons in it have their own effect and name.</summary>
public sealed class SectionTitle : Button
{
    private static readonly I18n_String s_unfolded = new("aufgeklappt", "unfolded");
    private static readonly I18n_String s_folded = new("zugeklappt", "folded");

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>What the title shows now, and whether its section is open.</summary>
    private string SpokenText => TemplatedParent is CollapsiblePanel section
        ? string.Join(", ", [.. TextsOf(section.Header), (section.IsExpanded ? s_unfolded : s_folded).Current])
        : "";

    protected override AutomationPeer OnCreateAutomationPeer() => new Peer(this);

    private static IEnumerable<string> TextsOf(object? header) => header switch
    {
        TextBlock { IsVisible: true, Text.Length: > 0 } text => [text.Text],
        Button or Control { IsVisible: false } or null => [],
        Control control => control.GetLogicalChildren().SelectMany(TextsOf),
        _ => [header.ToString()!],
    };

    private sealed class Peer(SectionTitle title) : ButtonAutomationPeer(title)
    {
        protected override string GetNameCore() => title.SpokenText;
    }
}
