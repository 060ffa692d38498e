using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>One side of the ground plan: its length, and how much of it touches a neighbouring building.</summary>
internal sealed partial class SeitenZeile : UserControl
{
    private static readonly I18n_String s_tooLong =
        new("Werte größer als die Wandlänge sind nicht erlaubt!", "Values larger than the wall length are not allowed!");

    private readonly WandTypen m_seite;

    public SeitenZeile(WandTypen seite, PanelBindings bindings)
    {
        InitializeComponent();
        m_seite = seite;
        var hub = MessageHandler.Instance;
        bindings.Add(hub.Wandlaenge(seite)).In(Laenge);
        // J is a depth and no facade side.
        Nachbar.IsVisible = seite != WandTypen.J_Seite;
        if (!Nachbar.IsVisible)
            return;

        bindings.Add(hub.Beruehrungsflaeche_Checked(seite)).In(Nachbar).Follow(isThere => Beruehrt.IsVisible = isThere);
        bindings.Add(hub.Beruehrungsflaeche(seite)).In(Beruehrungsflaeche).Check(Cut);
        SpokenName.Set(Nachbar, new I18n_String($"Nachbar an Seite {Letter(seite)}", $"Neighbour at side {Letter(seite)}"));
    }

    /// <summary>A side that follows from others is locked, and its caption says from which.</summary>
    public void Show(HouseTypes form)
    {
        IsVisible = Grundform.Laengenseiten(form).Contains(m_seite);
        var summanden = Grundform.Summanden(form, m_seite);
        Laenge.SetInteractable(summanden.Count == 0);
        var letter = Letter(m_seite);
        var formula = string.Join(summanden.Count > 2 ? "+" : " + ", summanden.Select(Letter));
        // A long sum needs the room of the word.
        Laenge.title = summanden.Count > 1 ? new I18n_String($"{letter} = {formula}")
            : new I18n_String("Seite " + letter, "Side " + letter) is var side && formula == "" ? side
            : new I18n_String($"{side.de} = {formula}", $"{side.en} = {formula}");
    }

    private static char Letter(WandTypen seite) => seite.ToString()[0];

    private double Cut(double value)
    {
        var longest = DataManager.Instance.Current_Haus?.GetWandlaenge(m_seite) ?? value;
        if (value <= longest)
        {
            Statusbar.Instance.Withdraw(s_tooLong.Current);
            return value;
        }

        Statusbar.Instance.Log(s_tooLong.Current, StatusType.Warning);
        FieldMessage.Show(Beruehrungsflaeche, s_tooLong);
        return longest;
    }
}
