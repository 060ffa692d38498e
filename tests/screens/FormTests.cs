using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Storage;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class FormTests : IDisposable
{
    private readonly FormWindow m_form = new();
    private readonly AssistentRaum m_raum;

    public FormTests() => m_raum = m_form.Haus.Erdgeschoss.AddRaum("Küche");

    public void Dispose() => m_form.Dispose();

    [AvaloniaFact]
    public void OpeningFormsStoresNothing()
    {
        var forms = CreateForms();
        var before = TestDatabase.Dump();
        foreach (var form in forms)
        {
            m_form.Push(form);
            m_form.Back();
        }

        Assert.Equal(before, TestDatabase.Dump());
    }

    [AvaloniaTheory]
    [InlineData(0)]
    [InlineData(1)]
    public void OnAPhoneEveryWordOfAFormIsWhole(int language)
    {
        I18n.Language = language;
        m_form.Window.Resize(400, 700);
        foreach (var form in CreateForms())
        {
            m_form.Push(form);
            Assert.Empty(m_form.Window.CutTexts(m_form.Window.All<FormView>().Single()));
            m_form.Back();
        }
    }

    [AvaloniaFact]
    public void TheUseOfARoomDecidesWhatIsFree()
    {
        Open(m_raum);
        m_form.Pick("Nutzung", RaumNutzungsArt.Kueche);
        Assert.Equal((1.0, false), (Number("Luftwechsel"), m_form.Find<CustomInput>("Luftwechsel").IsEnabled));
        m_form.Pick("Nutzung", RaumNutzungsArt.benutzerdefiniert);
        Assert.Equal((20.0, 0.5, true), (Number("Temperatur"), Number("Luftwechsel"), m_form.Find<CustomInput>("Luftwechsel").IsEnabled));

        m_form.Enter("Hoehe", 2.5);
        m_form.Enter("Flaeche", 20);
        Assert.Equal(50, Number("Volumen"));
        m_form.Find<TextField>("Bezeichnung").Text = "Diele";
        Assert.Equal("Diele", m_form.Title);
    }

    [AvaloniaFact]
    public void AComponentFollowsItsType()
    {
        m_raum.Raumhoehe = 2.5;
        Open(m_raum);
        m_form.Click("Bauteil");
        Assert.Equal(("AW - Außenwand", 0.0, 2.5), (m_form.Title, Number("UWert"), Number("Hoehe")));
        m_form.Pick("Bauteiltyp", Bauteil_Typ.Innenwand);
        m_form.Enter("Breite", 2.5);
        m_form.Enter("Hoehe", 1.2);
        Assert.Equal(("IW - Innenwand", 3.0), (m_form.Title, Number("Flaeche")));

        m_form.Click("Weiteres Bauteil");
        m_form.Click("Übernehmen");
        Assert.Equal(
            ["IW - Innenwand: IW | Beheizt | U-Wert: 2,40 W/m²K | 2,50 m x 1,20 m", "AW - Außenwand: AW | Außenluft | U-Wert: 0,00 W/m²K | 0,00 m x 2,50 m"],
            m_form.Rows);
        m_form.Click(m_form.Window.All<Button>().First(button => button.Name == "Delete"));
        m_form.Click("Ja");
        Assert.Equal(Assert.Single(m_raum.Bauteile).Beschreibung, m_form.Rows.Single()[..14]);
    }

    [AvaloniaTheory]
    [InlineData(Bauteil_Typ.Fussboden, Bauteil_Angrenzart.unbeheizt, Bauteil_Typ.Decke, Bauteil_Angrenzart.unbeheizt, 0.22f)]
    [InlineData(Bauteil_Typ.Fussboden, Bauteil_Angrenzart.unbeheizt, Bauteil_Typ.Dach, Bauteil_Angrenzart.Aussenluft, 0.22f)]
    [InlineData(Bauteil_Typ.Innenfenster, Bauteil_Angrenzart.beheizt, Bauteil_Typ.Aussentuer, Bauteil_Angrenzart.Aussenluft, 2.9f)]
    public void WhatLiesBehindAComponentFitsItsType(
        Bauteil_Typ from, Bauteil_Angrenzart art, Bauteil_Typ to, Bauteil_Angrenzart expected, float uWert)
    {
        var bauteil = m_raum.CreateBauteil();
        bauteil.ChangeTyp(from);
        bauteil.Angrenzart = art;
        bauteil.ChangeTyp(to);
        Assert.Equal((expected, (double)uWert), (bauteil.Angrenzart, bauteil.UWert));
    }

    [AvaloniaFact]
    public void ACircuitTakesItsMixerFromTheCatalogue()
    {
        var kreis = m_form.Heizkreis;
        Open(kreis);
        m_form.Click(m_form.Find<BoolSelectionField>("UeberMischer"));
        m_form.Pick("Mischer", TervanaDaten.MISCHER_DATEN.Single(row => row.Beschreibung == "Drei-Wege-Mischer, DN 25, Kvs=6,3"));
        Assert.Equal("1 3 6.3", TestDatabase.Rows("SELECT Mischer_Typ, Mischer_Nennweite, Mischer_Kvs FROM Heizkreis"));
        Assert.False(m_form.Find<CustomInput>("Kvs").IsEnabled);
        m_form.Pick("Mischer", TervanaDaten.MISCHER_DATEN[^1]);
        m_form.Enter("Kvs", 3.7);
        m_form.Pick("Mischer", TervanaDaten.MISCHER_DATEN[^1]);
        Assert.Equal(3.7, kreis.Mischer_Kvs);

        m_form.Click(m_form.Find<BoolSelectionField>("VorlaufGewuenscht"));
        m_form.Enter("Vorlauftemperatur", 55.9);
        Assert.Equal(55, kreis.Vorlauftemperatur);
        m_form.Click(m_form.Find<BoolSelectionField>("VorlaufGewuenscht"));
        Assert.Equal(0, kreis.Vorlauftemperatur);
    }

    [AvaloniaFact]
    public void AFittingIsOneOfTheCatalogue()
    {
        Open(m_form.Heizkreis);
        m_form.Click("Einbau");
        Assert.Equal((5.0, false), (Number("Kvs"), m_form.Find<CustomInput>("Kvs").IsEnabled));
        m_form.Click(m_form.Find<RadioButton>("WMZ"));
        m_form.Click("Übernehmen");
        Assert.Equal(["Ultraschall-WMZ Qp 0,6: WMZ | Kvs: 1,36"], m_form.Rows);

        m_form.Click("Einbau");
        m_form.Pick("Einbau", TervanaDaten.SONDEREINBAU_DATEN_OHNE_WMZ[^1]);
        m_form.Enter("Kvs", 2.35);
        m_form.Click("Übernehmen");
        Assert.Equal("Benutzerdefiniert: Ohne WMZ | Kvs: 2,35", m_form.Rows.Last());
    }

    [AvaloniaFact]
    public void TheLastManifoldOfACircuitStays()
    {
        Open(m_form.Haus.AddHeizkreis("Fußbodenheizkreis 2", true));
        Assert.DoesNotContain(m_form.Window.All<Button>(), button => button.Name == "Delete");
        m_form.Click(m_form.Window.All<Button>().Last(button => button.Name == "Add"));
        m_form.Click("Übernehmen");
        m_form.Click(m_form.Window.All<Button>().First(button => button.Name == "Delete"));
        m_form.Click("Ja");
        Assert.Equal(["Verteiler 2: Anschl.: 0 | Zuleitung: 0 m | Innendurchmesser: 20 mm"], m_form.Rows);
        Assert.DoesNotContain(m_form.Window.All<Button>(), button => button.Name == "Delete");
    }

    [AvaloniaFact]
    public void AManifoldThatWasNotDeletedCanBeChangedAndDeletedLater()
    {
        var kreis = m_form.Haus.AddHeizkreis("Fußbodenheizkreis 2", true);
        kreis.CreateVerteiler();
        Open(kreis);
        TestDatabase.Execute("CREATE TRIGGER fest BEFORE DELETE ON Verteiler BEGIN SELECT RAISE(ABORT, 'fest'); END");
        DeleteFirst();
        TestDatabase.Execute("DROP TRIGGER fest");

        m_form.Click(m_form.Window.All<AssistentTableButton>().First());
        m_form.Enter("Zuleitung", 7);
        m_form.Click("Übernehmen");
        Assert.Equal("Verteiler 1: Anschl.: 0 | Zuleitung: 7 m | Innendurchmesser: 20 mm", m_form.Rows.First());
        DeleteFirst();
        Assert.Equal("Verteiler 2", Assert.Single(kreis.Verteiler).Bezeichnung);

        void DeleteFirst()
        {
            m_form.Click(m_form.Window.All<Button>().First(button => button.Name == "Delete"));
            m_form.Click("Ja");
        }
    }

    private ViewController[] CreateForms()
    {
        var kreis = m_form.Haus.AddHeizkreis("Fußbodenheizkreis 2", true);
        kreis.Pumpe_Vorhanden = true;
        var platte = m_raum.AddHeizung(false);
        platte.ChangeRadiatorTyp(Radiatortyp.Platte);
        return
        [
            new VC_RaumAssistent(m_raum) { AddNext = () => { } },
            new VC_BauteilAssistent(m_raum.CreateBauteil()) { AddNext = () => { } },
            new VC_HeizkreisAssistent(kreis) { AddNext = () => { } },
            new VC_SondereinbauAssistent(kreis.CreateSondereinbau()) { AddNext = () => { } },
            new VC_VerteilerAssistent(kreis.Verteiler[0]) { AddNext = () => { } },
            new VC_HeizkoerperAssistent(platte) { AddNext = () => { } },
            new VC_FussbodenheizungAssistent(m_raum.AddHeizung(true)) { AddNext = () => { } },
        ];
    }

    private void Open(AssistentRaum raum) => m_form.Push(new VC_RaumAssistent(raum) { AddNext = () => { } });

    private void Open(Heizkreis kreis) => m_form.Push(new VC_HeizkreisAssistent(kreis) { AddNext = () => { } });

    private double Number(string field) => m_form.Find<CustomInput>(field).Value;
}
