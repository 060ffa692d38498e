using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Model;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

/// <summary>What new doors, windows and heating surfaces begin with.</summary>
public sealed class VorlageViewTests : IDisposable
{
    private readonly PageWindow m_page = new();

    private Haus Haus => m_page.Haus;

    public void Dispose() => m_page.Dispose();

    [AvaloniaTheory]
    [InlineData(true, 1.4, 1.4, null)]
    [InlineData(true, 1.39, 2, "Die Vorlage der Türhöhe wurde zurückgesetzt, sie muss mindestens 1,4 m betragen!")]
    [InlineData(false, 0.5, 0.5, null)]
    [InlineData(false, 2.61, 1, "Die Bauteilhöhe überschreitet die Wandhöhe und wurde daher auf den alten Wert zurückgesetzt!")]
    public void ATemplateFitsEveryWall(bool isTuer, double hoehe, double expected, string? message)
    {
        Oeffnung vorlage = isTuer ? Haus.TUER_VORLAGE : Haus.FENSTER_VORLAGE;
        m_page.Open(vorlage);
        m_page.Enter("Hoehe", hoehe);
        Assert.Equal(message is not null, m_page.Shows(message ?? "Problematische Eingabe"));
        if (message is not null)
            m_page.Answer("OK");
        m_page.Enter("Breite", 7);
        Assert.Equal((expected, expected, 7 * expected), (vorlage.Hoehe, m_page.Find<CustomInput>("Hoehe").Value, m_page.Find<CustomInput>("Flaeche").Value));
    }

    [AvaloniaFact]
    public void NewHeatingSurfacesFollowTheTemplateOnShow()
    {
        var raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        m_page.Open(Haus.HEIZKOERPER_VORLAGE);
        Assert.Equal((280, 250), (Haus.HEIZKOERPER_VORLAGE.Hoehe, Haus.HEIZKOERPER_VORLAGE.Tiefe));
        m_page.Pick("Art", Radiatortyp.Platte);
        m_page.Pick("HKTyp", 22);
        m_page.Pick("Hoehe", 600);
        m_page.Pick("Laenge", 1000);

        m_page.Window.Click(m_page.Find<RadioButton>("VorlageFussboden"));
        m_page.Enter("Estrich", 55.9);
        var before = TestDatabase.Dump();
        m_page.Open(Haus.FUSSBODENHEIZUNG_VORLAGE);
        Assert.Equal(before, TestDatabase.Dump());
        Assert.Equal(55, raum.Wand(WandAusrichtung.oben).AddHeizung(1).Estrichueberdeckung);

        m_page.Window.Click(m_page.Find<RadioButton>("VorlageHeizkoerper"));
        Assert.Equal(1694, raum.Wand(WandAusrichtung.unten).AddHeizung(1).Leistung);
    }

    [AvaloniaFact]
    public void TheHeatingSurfacesOfARoomAreListed()
    {
        var raum = Haus.AddRaum(0, 0, 5.1m, 2.6m);
        m_page.Open(raum);
        m_page.Window.Click(m_page.Find<Button>("Heizflaechen"));
        TestClock.Steps(300);
        var heizung = raum.Wand(WandAusrichtung.unten).AddHeizung(1);
        heizung.Bezeichnung = "";
        m_page.Window.Settle();
        m_page.Window.Click(m_page.Window.Button("Heizung"));
        Assert.Same(heizung, m_page.Selected);
    }
}
