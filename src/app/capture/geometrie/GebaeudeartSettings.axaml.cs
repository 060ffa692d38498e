/*
 * Records the use, the situation and the year of construction of the house. The constructor binds
 * each control to its message, and Follow keeps the texts in step with the values that arrive. The
 * construction class is not an entry of its own: ShowTypologie derives it from the year, and
 * StepTypologie goes the other way by sending the first year of the neighbouring class. Both rely
 * on the order of the values in HausTypologie.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Use, situation and year of construction.</summary>
public sealed partial class GebaeudeartSettings : CapturePage
{
    private const int OldestBaujahr = 1850;

    /// <summary>
    /// The upper end for StepTypologie, and the class whose text names only a first year.
    /// </summary>
    private const HausTypologie NewestClass = HausTypologie.b1995;

    /// <summary>
    /// The year last received, from which StepTypologie starts. Only ShowTypologie sets it.
    /// </summary>
    private int m_baujahr;

    public GebaeudeartSettings()
        : base(ProgrammKontext.GebaeudeArt, AppGlobal.GUIState3D.Geo_Situation,
            Hub.setGebaeudeart_Bearbeitet, Hub.SetGebaeudeart_Bearbeitet)
    {
        InitializeComponent();
        GebaeudeartPanel.Initialize(
        [
            Picture("picto_einfamilien", HouseUse.Einfamilien, GetDescription(HouseUse.Einfamilien)),
            Picture("picto_zweifamilien", HouseUse.Zweifamilien, GetDescription(HouseUse.Zweifamilien)),
            Picture("picto_mehrfamilien", HouseUse.Mehrfamilien, GetDescription(HouseUse.Mehrfamilien)),
        ]);
        HaussituationPanel.Initialize(
        [
            Picture("picto_freistehend", HouseSituation.Freistehend, GetDescription(HouseSituation.Freistehend)),
            Picture("picto_eckhaus", HouseSituation.Eckhaus, GetDescription(HouseSituation.Eckhaus)),
            Picture("picto_reihen", HouseSituation.Reihenhaus, GetDescription(HouseSituation.Reihenhaus)),
        ]);
        // Range takes a count, so the 1 brings in the current year: in 2024 there are 2024 - 1850
        // + 1 = 175 entries, from 1850 to 2024. Reversed, the newest stands on top.
        var years = Enumerable.Range(OldestBaujahr, DateTime.Today.Year - OldestBaujahr + 1).Reverse();
        cboBaujahr.SetList([.. years.Select(year => new FieldProperty(year))]);
        ButtonRemove.Click += (_, _) => StepTypologie(-1);
        ButtonAdd.Click += (_, _) => StepTypologie(1);
        SpokenName.Set(ButtonRemove, new I18n_String("Ältere Baualtersklasse", "Older construction class"));
        SpokenName.Set(ButtonAdd, new I18n_String("Jüngere Baualtersklasse", "Younger construction class"));
        // One bar for each class, in the order of the enum. ShowTypologie finds the chosen one by
        // comparing the index of the bar with the number of the class, so the values have to count
        // up from 0 without gaps.
        foreach (var _ in Enum.GetValues<HausTypologie>())
            Klassen.Children.Add(new Border { Classes = { "construction" } });

        Bindings.Add(Hub.setHausNutzung, Hub.SetHausNutzung).In(GebaeudeartPanel).Report(Chosen)
            .Follow(nutzung => TextGebaeudeart.Text = GetDescription(nutzung));
        Bindings.Add(Hub.setHausLage, Hub.SetHausLage).In(HaussituationPanel).Report(Chosen)
            .Follow(lage => TextHaussituation.Text = GetDescription(lage));
        // The list and the step buttons share this message, so the class display has a single way
        // in.
        Bindings.Add(Hub.setHausBaujahr, Hub.SetHausBaujahr).In(cboBaujahr).Follow(ShowTypologie);
        Bindings.Add(Hub.setFachwerk, Hub.SetFachwerk).In(chkFachwerk);
    }

    public override void Activate()
    {
        CameraAnimation.Instance.StartGeometrieCam();
        // Open places for neighbours are on offer only while this page is active; Deactivate
        // withdraws them with null.
        HouseManager.Shown?.OfferFreiePlaetze(HausTeilArt.Nachbar);
        HouseManager.Shown?.Glow(2, HausTeilArt.Briefkasten, HausTeilArt.Nachbar);
    }

    public override void Deactivate() => HouseManager.Shown?.OfferFreiePlaetze(null);

    public override void ChangeLayout() => CameraAnimation.Instance.StartGeometrieCam();

    /// <summary>
    /// The last arm takes every value not named above. A further use would be announced as
    /// multiple-family until it gets its own arm; the same holds for the situations below.
    /// </summary>
    private static I18n_String Chosen(HouseUse nutzung) => nutzung switch
    {
        HouseUse.Einfamilien => new("Einfamilienhaus ausgewählt", "Single-family selected"),
        HouseUse.Zweifamilien => new("Zweifamilienhaus ausgewählt", "Double-family selected"),
        _ => new("Mehrfamilien ausgewählt", "Multiple-family selected"),
    };

    private static I18n_String Chosen(HouseSituation lage) => lage switch
    {
        HouseSituation.Freistehend => new("Freistehend ausgewählt", "Detached house selected"),
        HouseSituation.Eckhaus => new("Eckhaus ausgewählt", "Corner-house selected"),
        _ => new("Reihenhaus ausgewählt", "Middle-house selected"),
    };

    /// <summary>To the first year of the next older or younger construction class.</summary>
    private void StepTypologie(int step)
    {
        // Counts from the class and not from the year, so a step from any year within a class
        // leads to the first year of the next one. Beyond b1900 or NewestClass nothing is sent and
        // the year stays.
        var typologie = Bauteil.GetTypologieFromBaujahr(m_baujahr) + step;
        if (typologie is >= HausTypologie.b1900 and <= NewestClass)
            Hub.SetHausBaujahr(Sender.GUI, Bauteil.GetBaujahrFromTypologie(typologie));
    }

    private void ShowTypologie(int baujahr)
    {
        m_baujahr = baujahr;
        var typologie = Bauteil.GetTypologieFromBaujahr(baujahr);
        // Sets or clears the mark on every bar, which also takes it from the class chosen before.
        foreach (var (index, bar) in Klassen.Children.Index())
            bar.Classes.Set("chosen", index == (int)typologie);

        var first = Bauteil.GetBaujahrFromTypologie(typologie);
        // A class ends one year before the next begins: if the next began in 1958, this would be
        // 1957. The text of the newest class does without it.
        var last = Bauteil.GetBaujahrFromTypologie(typologie + 1) - 1;
        TextKlasse.i18n_text = typologie switch
        {
            HausTypologie.b1900 => new($"Baualtersklasse bis {last}", $"Construction class up to {last}"),
            NewestClass => new($"Baualtersklasse ab {first}", $"Construction class from {first}"),
            _ => new($"Baualtersklasse {first} – {last}", $"Construction class {first} – {last}"),
        };
    }
}
