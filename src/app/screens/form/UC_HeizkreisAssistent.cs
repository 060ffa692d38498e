/*
 * Supplies the tile tab with heating circuits. The base class reads Records, calls Show for each
 * tile and Open on a tap. Add first asks for the kind through HeizkreisartPicker, whose answer
 * reaches CreateHeizkreis, which stores the circuit and opens its form.
 */
using Pelvora.Core;
using Pelvora.Model;

namespace Pelvora.Screens;

/// <summary>The heating circuits of the house.</summary>
public sealed class UC_HeizkreisAssistent : KachelTab
{
    public override I18n_String AddText => new("Heizkreis hinzufügen", "Add a circuit");

    protected override IEnumerable<Record> Records => Haus.Heizkreise.Values;

    public override void Add()
    {
        if (!Navigation.BlockNavigation)
            HeizkreisartPicker.Open(CreateHeizkreis);
    }

    /// <summary>
    /// The form gets Add as its AddNext, so a further circuit takes the same way through the
    /// picker.
    /// </summary>
    protected override void Open(Record record) =>
        Navigation.Open(() => new VC_HeizkreisAssistent((Heizkreis)record) { AddNext = Add });

    protected override void Show(AssistentButton tile, Record record)
    {
        var kreis = (Heizkreis)record;
        (tile.Title, tile.UpperRight) = (kreis.Bezeichnung, kreis.Laengster_Strang + " m");
        tile.LowerRight = kreis.Vorlauftemperatur_Gewuenscht ? kreis.Vorlauftemperatur + " °C" : "";
        tile.LowerLeftIcon = kreis.Pumpe_Vorhanden ? "bild_pumpe_tervana" : null;
        tile.SetUpperLeft(kreis.Fussbodenheizkreis ? Kachelzeichen.Fussbodenheizung : Kachelzeichen.Heizkoerper);
        tile.CenterIcon = "bild_heizkreis";
    }

    protected override (I18n_String Title, I18n_String Question) AskToDelete(int count) => count == 1
        ? (new("1 Heizkreis löschen?"), new("Wollen Sie den ausgewählten Heizkreis wirklich löschen?"))
        : (new(count + " Heizkreise löschen?"), new("Wollen Sie die ausgewählten Heizkreise wirklich löschen?"));

    /// <summary>
    /// A further question decides whether the heatings go too. Its answer arrives in a callback,
    /// possibly after the base class has refreshed the tiles, hence the UpdateUC here.
    /// </summary>
    protected override void Delete(Record record) => HeizkreisFrage.Ask((Heizkreis)record, mitHeizungen =>
    {
        Entry.TryDelete(() => ((Heizkreis)record).Delete(mitHeizungen));
        UpdateUC();
    });

    /// <summary>
    /// Checks BlockNavigation again, as it may have changed while the picker was open. The number
    /// counts circuits of both kinds: with two present, a new floor circuit becomes
    /// "Fußbodenheizkreis 3".
    /// </summary>
    private void CreateHeizkreis(bool fussbodenheizkreis)
    {
        if (Navigation.BlockNavigation)
            return;
        // German in both languages.
        var name = (fussbodenheizkreis ? "Fußbodenheizkreis " : "Heizkreis ") + (Haus.Heizkreise.Count + 1);
        Entry.TryStore(() => Open(Haus.AddHeizkreis(name, fussbodenheizkreis)));
    }
}
