/*
 * Checks that the heating data and the consumption periods of a house survive a restart. Changes
 * are made through MessageHandler, as panels do, or on Anlagentechnik directly; Reopen then loads
 * everything again, so the assertions see what was stored and not what was left in memory.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Tests.Storage;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Model;

public sealed class AnlagentechnikTests : IDisposable
{
    private readonly TestProjekt m_test = new();

    /// <summary>
    /// m_test is created before this body runs, so there is a project whose house can be loaded.
    /// </summary>
    public AnlagentechnikTests() => DataManager.Instance.LoadHaus();

    /// <summary>
    /// Asked for at each use, because Reopen loads the data again and a kept reference could show
    /// the old state.
    /// </summary>
    private static Anlagentechnik Anlage => DataManager.Instance.Current_Anlagentechnik!;

    public void Dispose() => m_test.Dispose();

    [Fact]
    public void WhatPanelsSendIsStored()
    {
        var hub = MessageHandler.Instance;
        hub.SetTemperaturRegelung(Sender.GUI, eTemperaturRegelung.Einzelraumregelung);
        hub.SetDaemmQualitaet(Sender.GUI, eDaemmQualitaet.Rohrdurchmesser);
        hub.SetBaujahr(Sender.GUI, new DateTime(2004, 1, 1));
        hub.SetBeheizterBereich(Sender.GUI, false);
        // Sent as the model and not as the GUI, so it must not be stored: the fuel below is still
        // Erdgas_E.
        hub.SetBrennstoff(Sender.Model, eBrennstoff.Koks);
        Reopen();

        Assert.Equal(
            (eTemperaturRegelung.Einzelraumregelung, eDaemmQualitaet.Rohrdurchmesser, eBrennstoff.Erdgas_E),
            (Anlage.TemperaturAuslegung, Anlage.DaemmQualitaet, Anlage.Brennstoff));
        // The date was sent as midnight and comes back as noon of the same day.
        Assert.Equal((new DateTime(2004, 1, 1, 12, 0, 0), false), (Anlage.WaermeErzeuger_Alter, Anlage.BeheizterBereich));
    }

    [Fact]
    public void PeriodsFollowOneAnother()
    {
        var first = Anlage.AddVerbrauch();
        first.Brennstoff = eBrennstoff.HolzPellets;
        first.Verbrauchswert = 3200.5;
        first.Periode_Bis = new DateTime(2024, 12, 31);
        Anlage.AddVerbrauch();
        Reopen();

        Assert.Equal(2, Anlage.Verbraeuche.Count);
        var second = Anlage.Verbraeuche[1];
        // The second period takes over fuel and amount from the first. It begins on the day after
        // 31 December 2024 and ends one day later, both at noon.
        Assert.Equal((eBrennstoff.HolzPellets, 3200.5, new DateTime(2025, 1, 1, 12, 0, 0), new DateTime(2025, 1, 2, 12, 0, 0)),
            (second.Brennstoff, second.Verbrauchswert, second.Periode_Von, second.Periode_Bis));
    }

    [Fact]
    public void ARefusedDeleteKeepsThePeriod()
    {
        var verbrauch = Anlage.AddVerbrauch();
        // Makes the database refuse, so that the first delete returns false and the period must
        // stay in the list.
        TestDatabase.Execute("CREATE TRIGGER nein BEFORE DELETE ON Verbrauch BEGIN SELECT RAISE(ABORT, 'nein'); END");
        Assert.False(Anlage.DeleteVerbrauch(verbrauch));
        Assert.Equal([verbrauch], Anlage.Verbraeuche);

        TestDatabase.Execute("DROP TRIGGER nein");
        Assert.True(Anlage.DeleteVerbrauch(verbrauch));
        // Shows that the delete reached the database, since a period removed only from memory
        // would be back now.
        Reopen();
        Assert.Empty(Anlage.Verbraeuche);
    }

    /// <summary>
    /// The house has to be loaded again after the restart, just as in the constructor, before
    /// Anlage is used.
    /// </summary>
    private void Reopen()
    {
        m_test.Restart();
        DataManager.Instance.LoadHaus();
    }
}
