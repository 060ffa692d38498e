/*
 * Offers the construction classes on a wheel and reports a choice as the class and its index.
 * Turning the wheel, tapping the selected entry and pressing Enter all end in Choose. Show goes
 * the other way: it turns the wheel to the class of a given year without an event, so a year that
 * arrives is not taken for a choice.
 */
using Avalonia.Controls;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The wheel of construction classes, from the newest to the oldest.</summary>
internal sealed partial class PanelJahr : UserControl
{
    /// <summary>
    /// Newest first holds because the enum values rise with the years. The index handed out is the
    /// place in this list, and the U-values are chosen by it, so another order here would pick
    /// those of another class.
    /// </summary>
    private static readonly IReadOnlyList<FieldProperty> s_klassen =
        [.. Enum.GetValues<HausTypologie>().OrderDescending().Select(typologie => new FieldProperty(typologie, TextOf(typologie)))];

    public PanelJahr()
    {
        InitializeComponent();
        SelectorBaujahr.RefillPanel(s_klassen);
        SelectorBaujahr.title = Title.i18n_text;
        SelectorBaujahr.OnIndexChanged += Choose;
        // The index does not change when the same entry is tapped, so this lets the user apply its
        // class once more.
        SelectorBaujahr.OnSelectedTapped += () => Choose(SelectorBaujahr.Selectedindex);
        SelectorBaujahr.KeyDown += (_, e) =>
        {
            if (e.Key == Key.Enter)
                Choose(SelectorBaujahr.Selectedindex);
        };
    }

    /// <summary>The user has chosen a class, or the same one again; the newest one has the index 0.</summary>
    public event Action<HausTypologie, int>? OnKlasseChosen;

    public void Show(int baujahr)
    {
        var typologie = Bauteil.GetTypologieFromBaujahr(baujahr);
        // The values are boxed, so they are compared with Equals; == would compare references.
        SelectorBaujahr.SetPropertyWithoutEvent(s_klassen.First(klasse => klasse.value.Equals(typologie)));
    }

    private void Choose(int index) => OnKlasseChosen?.Invoke((HausTypologie)s_klassen[index].value, index);

    /// <summary>
    /// A class ends the year before the next one begins: if the next begins in 1969, this one ends
    /// in 1968. The newest has no next one and stays open.
    /// </summary>
    private static I18n_String TextOf(HausTypologie typologie)
    {
        var first = Bauteil.GetBaujahrFromTypologie(typologie);
        return typologie switch
        {
            HausTypologie.b1995 => new($"ab {first}", $"from {first}"),
            HausTypologie.b1900 => new("bis 1918", "up to 1918"),
            _ => new($"{first} - {Bauteil.GetBaujahrFromTypologie(typologie + 1) - 1}"),
        };
    }
}
