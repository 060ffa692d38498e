/*
 * Carries the values on heating, hot water and consumption between whoever changes them and
 * whoever listens. Each message is a pair: a public handler list that receivers add themselves to,
 * and a setter that passes sender, value and option on to that list's Call. Nothing is kept here,
 * so a receiver added later hears only the next message. Each list has its own queue, so the order
 * of delivery is kept within one message but not between two different ones.
 */
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Core;

// The messages on heating, hot water and consumption.
public sealed partial class MessageHandler
{
    /// <summary>
    /// These lists must stay public fields: RemoveAllHandlers finds them by reflection with
    /// GetFields, which sees public fields only. A list that is private or turned into a property
    /// would keep the receivers of the project before.
    /// </summary>
    public readonly HandlerList<eWaermeUebergabe> setWaermeUebergabe = new();
    public readonly HandlerList<eTemperaturRegelung> setTemperaturRegelung = new();
    public readonly HandlerList<eDaemmQualitaet> setDaemmQualitaet = new();
    public readonly HandlerList<eAuslegung> setAuslegung = new();
    public readonly HandlerList<eWaermeerzeuger> setWaermeErzeuger = new();
    public readonly HandlerList<DateTime> setWaermeErzeugerAlter = new();
    public readonly HandlerList<eBrennstoff> setBrennstoff = new();
    public readonly HandlerList<DateTime> setBaujahr = new();
    public readonly HandlerList<double> setLeistung = new();
    public readonly HandlerList<bool> setBeheizterBereich = new();
    public readonly HandlerList<Status> setHeizung_Bearbeitet = new();
    public readonly HandlerList<bool> setWarmwassererzeugungZirkulation = new();
    public readonly HandlerList<eWaermeerzeugerWarmwasser> setWarmwassererzeugung = new();
    public readonly HandlerList<bool> setWarmwassererzeugungSolar = new();
    public readonly HandlerList<double> setBereitschaftsvolumen = new();
    public readonly HandlerList<Status> setWarmwasser_Bearbeitet = new();
    public readonly HandlerList<Status> setVerbrauchswerte_Bearbeitet = new();

    /// <summary>
    /// Call takes the name of the calling method through CallerMemberName and writes it to the log
    /// when a receiver throws. Each setter therefore calls its list directly; through a shared
    /// helper the log would name the helper instead.
    /// </summary>
    public void SetWaermeUebergabe(Sender sender, eWaermeUebergabe value, int option = 1) => setWaermeUebergabe.Call(sender, value, option);
    public void SetTemperaturRegelung(Sender sender, eTemperaturRegelung value, int option = 1) => setTemperaturRegelung.Call(sender, value, option);
    public void SetDaemmQualitaet(Sender sender, eDaemmQualitaet value, int option = 1) => setDaemmQualitaet.Call(sender, value, option);
    public void SetAuslegung(Sender sender, eAuslegung value, int option = 1) => setAuslegung.Call(sender, value, option);
    public void SetWaermeErzeuger(Sender sender, eWaermeerzeuger value, int option = 1) => setWaermeErzeuger.Call(sender, value, option);
    public void SetWaermeErzeugerAlter(Sender sender, DateTime value, int option = 1) => setWaermeErzeugerAlter.Call(sender, value, option);
    public void SetBrennstoff(Sender sender, eBrennstoff value, int option = 1) => setBrennstoff.Call(sender, value, option);
    public void SetBaujahr(Sender sender, DateTime value, int option = 1) => setBaujahr.Call(sender, value, option);
    public void SetLeistung(Sender sender, double value, int option = 1) => setLeistung.Call(sender, value, option);
    public void SetBeheizterBereich(Sender sender, bool value, int option = 1) => setBeheizterBereich.Call(sender, value, option);
    public void SetHeizung_Bearbeitet(Sender sender, Status value, int option = 1) => setHeizung_Bearbeitet.Call(sender, value, option);
    public void SetWarmwassererzeugungZirkulation(Sender sender, bool value, int option = 1) => setWarmwassererzeugungZirkulation.Call(sender, value, option);
    public void SetWarmwassererzeugung(Sender sender, eWaermeerzeugerWarmwasser value, int option = 1) => setWarmwassererzeugung.Call(sender, value, option);

    /// <summary>
    /// Besides passing the value on, this setter tells the user about it, for true and for false
    /// alike, and whether or not the value differs from the one before.
    /// </summary>
    public void SetWarmwassererzeugungSolar(Sender sender, bool value, int option = 1)
    {
        // With no receiver, as after RemoveAllHandlers, no line is shown. The line appears at
        // once, even if a receiver of this same message sent the value and its delivery still has
        // to wait in the queue.
        if (!setWarmwassererzeugungSolar.IsEmpty)
            ShowStatus(value ? "Warmwasser mit Solaranlage" : "Warmwasser ohne Solaranlage", StatusType.Info);
        setWarmwassererzeugungSolar.Call(sender, value, option);
    }

    public void SetBereitschaftsvolumen(Sender sender, double value, int option = 1) => setBereitschaftsvolumen.Call(sender, value, option);
    public void SetWarmwasser_Bearbeitet(Sender sender, Status value, int option = 1) => setWarmwasser_Bearbeitet.Call(sender, value, option);
    public void SetVerbrauchswerte_Bearbeitet(Sender sender, Status value, int option = 1) => setVerbrauchswerte_Bearbeitet.Call(sender, value, option);
}
