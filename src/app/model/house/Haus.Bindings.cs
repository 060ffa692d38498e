using Pelvora.Core;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// What the panels and the 3D scene send is entered here, and an opened house tells them all that it holds.
public sealed partial class Haus
{
    private readonly MessageBindings[] m_bindings;
    private double? m_gezogen;

    /// <summary>How much of the cellar lies below ground, in percent.</summary>
    [Column]
    public double KellerImErdreich
    {
        get => m_gezogen ?? field;
        set
        {
            if (!IstErdreichGezogen || IsLoading)
            {
                Set(ref field, value);
            }
            else if (value != KellerImErdreich)
            {
                m_gezogen = value;
                RaiseChanged();
            }
        }
    }

    /// <summary>Somebody drags the share below ground: it is only shown until he lets go, and then the stored one again.</summary>
    public bool IstErdreichGezogen
    {
        get;
        set
        {
            (field, m_gezogen) = (value, null);
            RaiseChanged(nameof(KellerImErdreich));
        }
    }

    /// <summary>From now on the house stores what the others send. Calling it twice binds once.</summary>
    public void SetBindings()
    {
        ResetBindings();
        Array.ForEach(m_bindings, group => group.SetBindings());
        MessageHandler.Instance.setWarmwassererzeugungSolar.Add(SetSolar);
        MessageHandler.Instance.setHausBaujahr.Add(SetBaujahrChanged);
    }

    /// <summary>The house is left: it hears no more messages.</summary>
    public void ResetBindings()
    {
        Array.ForEach(m_bindings, group => group.ResetBindings());
        MessageHandler.Instance.setWarmwassererzeugungSolar.Remove(SetSolar);
        MessageHandler.Instance.setHausBaujahr.Remove(SetBaujahrChanged);
    }

    /// <summary>Sends every value, one group a frame, so that the window stays alive while the panels take them over.</summary>
    public async Task SetValues(CancellationToken cancel = default)
    {
        foreach (var group in m_bindings)
        {
            group.SetValues();
            await FrameClock.Main.NextFrame(cancel);
        }
    }

    private static void ShowStatus(string de, string en) =>
        MessageHandler.Instance.ShowStatus(new I18n_String(de, en).Current, StatusType.Info);

    // Also from the record of the installation, which alone stores it.
    private void SetSolar(Sender sender, bool value, int option)
    {
        DataManager.Instance.WarPVAktiv = value;
        m_daecher.ForEach(dach => dach.IsPVActive = value);
    }

    private void SetBaujahrChanged(Sender sender, int value, int option) => DataManager.Instance.LetztesBaujahr = value;

    private void SetKellerAktiv(bool value)
    {
        KellerAktiv = value;
        if (value)
            ShowStatus("Keller wurde aktiviert", "Cellar activated");
        else
            ShowStatus("Keller wurde deaktiviert", "Cellar deactivated");
    }

    private void SetKellerBeheizt(bool value)
    {
        KellerBeheizt = value;
        if (value)
            ShowStatus("Keller ist beheizt", "Cellar is heated");
        else
            ShowStatus("Keller ist nicht beheizt", "Cellar is not heated");
    }

    private MessageBindings[] CreateBindings()
    {
        var hub = MessageHandler.Instance;

        var lageUndKeller = new MessageBindings();
        lageUndKeller.Add(hub.setHausForm, hub.SetHausForm, () => Haustyp, value => SetHouse(value));
        lageUndKeller.Add(hub.setHausAusrichtung, hub.SetHausAusrichtung, () => HausAusrichtung, value => HausAusrichtung = value);
        lageUndKeller.Add(hub.setKellerAktiv, hub.SetKellerAktiv, () => KellerAktiv, SetKellerAktiv);
        lageUndKeller.Add(hub.setKellerBeheizt, hub.SetKellerBeheizt, () => KellerBeheizt, SetKellerBeheizt);
        lageUndKeller.Add(hub.setKellerLichteRaum, hub.SetKellerLichteRaum,
            () => KellerLichteRaumHoehe, value => KellerLichteRaumHoehe = value);
        lageUndKeller.Add(hub.setKellerImErdreich, hub.SetKellerImErdreich, () => KellerImErdreich, value => KellerImErdreich = value);

        var korpus = new MessageBindings();
        korpus.Add(hub.setKorpusLichteRaum, hub.SetKorpusLichteRaum, () => KorpusLichteRaumHoehe, value => KorpusLichteRaumHoehe = value);
        korpus.Add(hub.setFachwerk, hub.SetFachwerk, () => Fachwerk, value => Fachwerk = value);

        var dach = new MessageBindings();
        dach.Add(hub.setDachform, hub.SetDachform, () => DachForm, SetRoof);
        dach.Add(hub.setDachBeheiztKomplett, hub.SetDachBeheiztKomplett, () => !Dach.Teilbeheizt,
            value => ForDaecher(form => form.Teilbeheizt = !value));
        dach.Add(hub.setDachBeheizt, hub.SetDachBeheizt, () => Dach.Beheizt, value => ForDaecher(form => form.Beheizt = value));

        var dachmasse = new MessageBindings();
        dachmasse.Add(hub.setDachneigung, hub.SetDachneigung, () => Dachneigung, value => Dachneigung = value);
        dachmasse.Add(hub.setDachDrempelHoehe, hub.SetDachDrempelHoehe, () => DachDrempelHoehe, value => DachDrempelHoehe = value);
        dachmasse.Add(hub.setDachGiebel, hub.SetDachGiebel, () => DachGiebel, value => DachGiebel = value);
        dachmasse.Add(hub.setDachH1, hub.SetDachH1, () => DachH1, value => DachH1 = value);
        dachmasse.Add(hub.setDachH2, hub.SetDachH2, () => DachH2, value => DachH2 = value);
        dachmasse.Add(hub.setDachS1, hub.SetDachS1, () => DachS1, value => DachS1 = value);

        var nutzung = new MessageBindings();
        nutzung.Add(hub.setHausNutzung, hub.SetHausNutzung, () => HausNutzung, value => HausNutzung = value);
        nutzung.Add(hub.setHausLage, hub.SetHausLage, () => HausLage, value => HausLage = value);

        var (nachbarn, waende) = (new MessageBindings(), new MessageBindings());
        for (var i = WandTypen.A_Seite; i <= WandTypen.J_Seite; i++)
        {
            var seite = i;
            var laenge = hub.Wandlaenge(seite);
            waende.Add(laenge.Handlers, laenge.Send, () => GetWandlaenge(seite), value => SetWandlaenge(seite, value));
            if (!IsFassade(seite))
                continue;

            var (flaeche, isBeruehrt) = (hub.Beruehrungsflaeche(seite), hub.Beruehrungsflaeche_Checked(seite));
            nachbarn.Add(flaeche.Handlers, flaeche.Send, () => GetBeruehrungsflaeche(seite), value => SetBeruehrungsflaeche(seite, value));
            nachbarn.Add(isBeruehrt.Handlers, isBeruehrt.Send, () => IsBeruehrt(seite), value => SetBeruehrt(seite, value));
        }

        return [lageUndKeller, korpus, dach, dachmasse, nutzung, nachbarn, waende];
    }
}
