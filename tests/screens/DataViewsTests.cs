using Avalonia.Headless.XUnit;
using Pelvora.Catalogues;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class DataViewsTests : IDisposable
{
    private readonly PageWindow m_page = new();
    private readonly Raum m_raum;

    public DataViewsTests() => m_raum = m_page.Haus.AddRaum(0, 0, 4.2m, 4.2m);

    public void Dispose() => m_page.Dispose();

    [AvaloniaFact]
    public void OpeningAPageStoresNothing()
    {
        var kreis = m_page.Haus.AddHeizkreis(true);
        kreis.Pumpe_Vorhanden = true;
        Pelvora.Model.Record[] records =
        [
            m_page.Haus, m_page.Haus.Waermeerzeuger, kreis, kreis.Pumpe!, kreis.CreateVerteiler(), m_raum.Wand(WandAusrichtung.unten),
            m_raum.Wand(WandAusrichtung.unten).AddTuer(2.1m), m_raum.Wand(WandAusrichtung.oben).AddFenster(2.1m),
        ];
        var before = TestDatabase.Dump();
        foreach (var record in records)
            m_page.Open(record);
        Assert.Equal(before, TestDatabase.Dump());
    }

    [AvaloniaFact]
    public void EveryNumberComesBackInTheFieldWhereItWasTyped()
    {
        Haus.FUSSBODEN_VORLAGE_ACTIVE = true;
        var (heizung, erzeuger) = (m_raum.Wand(WandAusrichtung.oben).AddHeizung(2), m_page.Haus.Waermeerzeuger);
        m_raum.Nutzungsart = RaumNutzungsArt.benutzerdefiniert;
        heizung.Heizkreis!.Vorlauftemperatur_Gewuenscht = true;
        (erzeuger.Waermequelle, erzeuger.MindestvorlaufGefordert) = (Waermequelle.Nah_Fernwaerme, true);
        foreach (var record in (Pelvora.Model.Record[])[m_raum, heizung, heizung.Heizkreis, erzeuger])
        {
            m_page.Open(record);
            foreach (var (index, input) in Inputs().Index())
                input.ChangeValue(index + 1);
            m_page.Open(record);
            Assert.Equal(Inputs().Select((input, index) => (input.Name, index + 1.0)), Inputs().Select(input => (input.Name, input.Value)));
        }

        List<CustomInput> Inputs() => [.. m_page.Window.All<CustomInput>().Where(input => input.IsEnabled)];
    }

    [AvaloniaFact]
    public void ADoorFitsItsWallAndWhatLiesBehindFollowsItsType()
    {
        var tuer = m_raum.Wand(WandAusrichtung.unten).AddTuer(2.1m);
        m_page.Open(tuer);
        m_page.Enter("Breite", 2.35);
        m_page.Enter("Breite", 2.36);
        Assert.True(m_page.Shows("Die Türlänge überschreitet die Wand ab 2,35 m und wurde daher auf den alten Wert zurückgesetzt!"));
        m_page.Answer("OK");
        Assert.Equal((2.35, 2.35), (tuer.Breite, m_page.Find<CustomInput>("Breite").Value));

        m_page.Pick("Typ", Bauteil_Angrenztyp.Innen);
        Assert.Equal((Bauteil_Angrenzart.beheizt, 2.0), (tuer.Angrenzart, tuer.UWert));
    }

    [AvaloniaTheory]
    [InlineData(1.07, 1.12, 1.12)]
    [InlineData(1.07, 1.13, null)]
    [InlineData(0.9, 0.95, 0.95)] // they overlap already
    [InlineData(0.9, 1.01, null)]
    public void AWindowGrowsUpToTheDoorBesideIt(double abstand, double typed, double? taken)
    {
        var nachbar = m_page.Haus.AddRaum(0, 4.2m, 4.2m, 8.4m);
        var fenster = m_raum.Wand(WandAusrichtung.oben).AddFenster(1.2m);
        nachbar.Wand(WandAusrichtung.unten).AddTuer(1.2m + (decimal)abstand);
        m_page.Open(fenster);
        m_page.Enter("Breite", typed);
        Assert.Equal((taken ?? 1, taken is null), (fenster.Breite, m_page.Shows("Fehlerhafte Eingabe")));
    }

    [AvaloniaFact]
    public void TheWidthThatTheNoticeNamesIsTaken()
    {
        var fenster = m_raum.Wand(WandAusrichtung.oben).AddFenster(1.9m);
        m_page.Open(fenster);
        m_page.Enter("Breite", 5);
        Assert.True(m_page.Shows("Fehlerhafte Eingabe"));
        var named = double.Parse(fenster.MaxBreite.ToString("0.00"));
        m_page.Enter("Breite", named);
        Assert.Equal(named, fenster.Breite);
    }

    [AvaloniaTheory]
    [InlineData(1.3)]
    [InlineData(2)] // as an inner wall has it
    public void TheUValueTypedForAnOuterWallOutlastsARoomBehindIt(double typed)
    {
        var wand = m_raum.Wand(WandAusrichtung.rechts).UUID;
        m_page.Open(m_raum.RaumWaende[wand]);
        m_page.Enter("UWert", typed);

        var nachbar = m_page.Haus.AddRaum(4.2m, 0, 8.4m, 4.2m).UUID;
        Assert.Equal($"1 {StoredValue.Format(typed)}", Stored());
        DataManager.Instance.LoadTervanaHaus().Erdgeschoss.DeleteRaeume([nachbar]); // read anew
        Assert.Equal($"0 {StoredValue.Format(typed)}", Stored());

        string Stored() => TestDatabase.Rows($"SELECT Angrenztyp, printf('%.4g', U_Wert) FROM Wand WHERE UUID = '{wand}'");
    }

    [AvaloniaFact]
    public void PumpsMoveWithTheSystemTypeIfTheUserAgrees()
    {
        var kreis = m_page.Haus.Heizkreise.Values.First();
        kreis.Pumpe_Vorhanden = true;
        m_page.Open(m_page.Haus.Waermeerzeuger);
        m_page.Pick("Anlagentyp", Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang);
        m_page.Answer("Nein");
        Assert.True(kreis.Pumpe_Vorhanden);

        m_page.Pick("Anlagentyp", Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang);
        m_page.Answer("Ja");
        Assert.Equal((false, true), (kreis.Pumpe_Vorhanden, m_page.Haus.Waermeerzeuger.Pumpe_Vorhanden));
    }

    [AvaloniaFact]
    public void TheYearStaysWithinTheClass()
    {
        m_page.Haus.Baujahr = 1985;
        m_page.Open(m_page.Haus);
        m_page.Haus.ChangeTypologie(TervanaDaten.TYPO_DEU_EFH.Single(klasse => klasse.Kategorie == "EFH_H"));
        Assert.Equal((1994, 1985), (m_page.Find<SelectionField>("Baujahr").Properties![0].value, m_page.Haus.Baujahr));
        m_page.Haus.ChangeTypologie(TervanaDaten.TYPO_DEU_EFH[^1]);
        Assert.Equal(1995, m_page.Find<SelectionField>("Baujahr").SelectedProperty!.value);
    }

    [AvaloniaFact]
    public void TheWindowOfClassesOffersThatOfTheYearWhichThenStays()
    {
        (m_page.Haus.Current_Typologie, m_page.Haus.Baujahr) = (TervanaDaten.TYPO_DEU_EFH[4], 1964);
        m_page.Open(m_page.Haus);
        m_page.Window.Click(m_page.Find<ValueField>("Gebaeudetyp"));
        m_page.Window.Run();
        m_page.Pick("Typ", Typologie_GebaeudeTyp.kleines_Mehrfamilienhaus);
        Assert.True(m_page.Shows("Kategorie: MFH_E"));
        m_page.Answer("OK");
        Assert.Equal(("MFH_E", 1964), (m_page.Haus.Typologie_Kategorie, m_page.Haus.Baujahr));

        // A class chosen there counts before it is stored.
        m_page.Window.Click(m_page.Find<ValueField>("Gebaeudetyp"));
        m_page.Window.Run();
        m_page.Pick("Baualter", TervanaDaten.TYPO_DEU_MFH[7]);
        m_page.Pick("Region", Tervana_Typologie.Bayern);
        m_page.Answer("OK");
        Assert.Equal("M7-HB", m_page.Haus.Typologie_Kategorie);

        // One that only lies nearest to the year leaves it.
        m_page.Haus.Baujahr = 1990;
        m_page.Window.Click(m_page.Find<ValueField>("Gebaeudetyp"));
        m_page.Window.Run();
        m_page.Pick("Region", Tervana_Typologie.Deutschland);
        m_page.Pick("Typ", Typologie_GebaeudeTyp.grosses_Mehrfamilienhaus);
        m_page.Pick("Baualter", TervanaDaten.TYPO_DEU_GMH.Single(klasse => klasse.Kategorie == "GMH_F"));
        m_page.Pick("Typ", Typologie_GebaeudeTyp.Einfamilienhaus_Freistehend);
        m_page.Answer("OK");
        Assert.Equal(("EFH_H", 1990), (m_page.Haus.Typologie_Kategorie, m_page.Haus.Baujahr));
    }
}
