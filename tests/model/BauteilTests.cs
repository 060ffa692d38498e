using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

public sealed class BauteilTests : IDisposable
{
    private readonly TestProjekt m_test = new();

    private static DataManager Data => DataManager.Instance;

    private static MessageHandler Hub => MessageHandler.Instance;

    public void Dispose() => m_test.Dispose();

    [Theory]
    [InlineData(0, HausTypologie.b1900)]
    [InlineData(1918, HausTypologie.b1900)]
    [InlineData(1919, HausTypologie.b1919)]
    [InlineData(1957, HausTypologie.b1949)]
    [InlineData(1968, HausTypologie.b1958)]
    [InlineData(1978, HausTypologie.b1969)]
    [InlineData(1983, HausTypologie.b1979)]
    [InlineData(1994, HausTypologie.b1984)]
    [InlineData(2100, HausTypologie.b1995)]
    public void EveryYearHasItsClass(int baujahr, HausTypologie typologie) =>
        Assert.Equal(typologie, Bauteil.GetTypologieFromBaujahr(baujahr));

    [Fact]
    public void WhatPanelsSendIsStored()
    {
        Data.LoadHaus();
        Hub.SetUWert_Dach(Sender.GUI, 0.355);
        Hub.SetDaemmung_KellerDecke_Checked(Sender.GUI, true);
        Hub.SetHausBaujahr(Sender.Object, 1962);
        Hub.SetUWert_AussenWand(Sender.Model, 9);
        m_test.Restart();
        Data.LoadHaus();

        var bauteile = Data.Current_Bauteile!;
        Assert.Equal((0.355, 0.24, true, 1962, HausTypologie.b1958),
            (bauteile.UWert_Dach, bauteile.UWert_AussenWand, bauteile.isDaemmung_KellerDecke, bauteile.Baujahr, bauteile.Typologie));
    }

    [Fact]
    public void AClassStoredInPlaceOfAYearIsReadAsItsYear()
    {
        Data.LoadHaus();
        TestDatabase.Execute("UPDATE Bauteil SET Baujahr = 3");
        Data.LoadHaus();
        Assert.Equal(1958, Data.Current_Bauteile!.Baujahr);
        Assert.Equal(3, TestDatabase.Count("SELECT Baujahr FROM Bauteil"));
    }

    [Fact]
    public void AnEntryMadeWhileTheStoredValuesAreShownIsWritten()
    {
        Data.LoadHaus();
        // A panel answers to the year with the U-value of that time.
        Hub.setHausBaujahr.Add((_, _, _) => Hub.SetUWert_Fenster_Doppel(Sender.GUI, 3.1));
        Data.Current_Bauteile!.SetValues();
        m_test.Restart();
        Data.LoadHaus();
        Assert.Equal(3.1, Data.Current_Bauteile!.UWert_Fenster_Doppel);
    }

    [Fact]
    public void AHouseWithoutRowsNeverGetsThoseOfTheProjectOpenedBefore()
    {
        Data.LoadHaus();
        Hub.SetUWert_Dach(Sender.GUI, 1.4);
        Hub.SetLeistung(Sender.GUI, 18);
        Data.Current_Projekt = new Projekt();
        Hub.SetUWert_Dach(Sender.GUI, 7);
        Assert.Null(Data.Current_Bauteile);
        Assert.Null(Data.Current_Anlagentechnik);

        Data.LoadHaus();
        Assert.Equal((0.24, 62), (Data.Current_Bauteile!.UWert_Dach, Data.Current_Anlagentechnik!.Leistung_Ist));
        Hub.SetUWert_Dach(Sender.GUI, 0.9);
        Assert.Equal(2, TestDatabase.Count("SELECT COUNT(*) FROM Bauteil WHERE UWert_Dach IN (1.4, 0.9)"));
    }
}
