using Avalonia;
using Avalonia.Controls;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Chooses among the four addresses of a project; where their names have no room, by signs.</summary>
internal sealed class AdressTypBar : Decorator
{
    private const double WidthOfNames = 580;

    // It answers at once: what is typed right after the tap belongs to the new address.
    private readonly ToggleBarController m_bar = new() { AnimatedTransition = false, CornerRadius = default };
    private bool? m_hasNames;

    public AdressTypBar()
    {
        ShowItems(hasNames: true);
        Child = m_bar;
        m_bar.ActiveToggleChanged += identifier => ActiveToggleChanged?.Invoke(identifier);
    }

    public event Action<string>? ActiveToggleChanged;

    public CornerRadius CornerRadius
    {
        set => m_bar.CornerRadius = value;
    }

    /// <summary>Shows the choice without reporting it.</summary>
    public void SetIdentifier(string identifier) => m_bar.SetIdentifier(identifier, false);

    protected override Size MeasureOverride(Size availableSize)
    {
        ShowItems(availableSize.Width >= WidthOfNames);
        return base.MeasureOverride(availableSize);
    }

    private void ShowItems(bool hasNames)
    {
        if (hasNames == m_hasNames)
            return;

        m_hasNames = hasNames;
        var selected = m_bar.SelectedIdentifier;
        m_bar.ToggleItems = [.. AdressRolle.All.Select(rolle => new ToggleItem
        {
            Identifier = rolle.Identifier,
            Text_de = hasNames ? rolle.Text.de : "",
            Text_en = hasNames ? rolle.Text.en : "",
            SpokenName = rolle.Text,
            Icon = hasNames ? null : rolle.Icon,
        })];
        m_bar.SetIdentifier(selected, false);
    }
}
