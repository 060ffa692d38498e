using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The heating circuits of the house.</summary>
public sealed class UC_HeizkreisAssistent : KachelTab
{
    private static readonly I18n_String s_removeTitle = new("Heizkreis entfernen", "Delete heater circuit");

    private static readonly I18n_String s_removeQuestion = new(
        "Die Heizungen dieses Heizkreises können keinem anderen Heizkreis zugeordnet werden. Wenn Sie diesen Heizkreis entfernen, " +
        "werden die zugehörigen Heizungen auch entfernt. Möchten Sie fortfahren?");

    public override I18n_String AddText => new("Heizkreis hinzufügen", "Add a circuit");

    protected override IEnumerable<Record> Records => Haus.Heizkreise.Values;

    public override void Add()
    {
        if (!Navigation.BlockNavigation)
            HeizkreisartPicker.Open(CreateHeizkreis);
    }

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

    /// <summary>The heating surfaces of the last circuit of a kind have nowhere to go.</summary>
    protected override void Delete(Record record)
    {
        var kreis = (Heizkreis)record;
        if (kreis.Heizungen.Count > 0 && Haus.Heizkreise.Values.Count(other => other.Fussbodenheizkreis == kreis.Fussbodenheizkreis) == 1)
            MessageManager.Ask(s_removeTitle, s_removeQuestion, () => DeleteHeizkreis(kreis, removeHeizungen: true));
        else
            DeleteHeizkreis(kreis, removeHeizungen: false);
    }

    private void DeleteHeizkreis(Heizkreis kreis, bool removeHeizungen)
    {
        Entry.TryDelete(() => kreis.Delete(removeHeizungen));
        UpdateUC();
    }

    private void CreateHeizkreis(bool fussbodenheizkreis)
    {
        if (Navigation.BlockNavigation)
            return;
        // German in both languages.
        var name = (fussbodenheizkreis ? "Fußbodenheizkreis " : "Heizkreis ") + (Haus.Heizkreise.Count + 1);
        Entry.TryStore(() => Open(Haus.AddHeizkreis(name, fussbodenheizkreis)));
    }
}
