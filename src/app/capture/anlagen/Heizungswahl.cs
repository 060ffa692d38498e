using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The choices for a heating that hang together. A change of one gives the others new values where they no longer fit.</summary>
public readonly record struct Heizungswahl(
    eWaermeUebergabe WaermeUebergabe, eTemperaturRegelung TemperaturRegelung, eWaermeerzeuger WaermeErzeuger, eBrennstoff Brennstoff)
{
    private bool IsZentral => HeizungSelection.GetWaermeerzeugerByErzeuger(WaermeErzeuger) is not null;

    /// <summary>Another heat transfer begins with its first control, and with a generator of its own where the old one does not fit.</summary>
    public Heizungswahl Change(eWaermeUebergabe uebergabe)
    {
        if (uebergabe == WaermeUebergabe)
            return this;
        if (uebergabe == eWaermeUebergabe.Dezentral)
            return (this with { WaermeUebergabe = uebergabe }).Change(IsZentral ? eWaermeerzeuger.Elektro_Direktheizung : WaermeErzeuger);

        var regelung = HeizungSelection.GetTemperaturRegelungen(uebergabe)[0];
        return (this with { WaermeUebergabe = uebergabe, TemperaturRegelung = regelung })
            .Change(IsZentral ? WaermeErzeuger : eWaermeerzeuger.Standard_Kessel);
    }

    /// <summary>The fuel stays as long as the generator burns it.</summary>
    public Heizungswahl Change(eWaermeerzeuger erzeuger)
    {
        if (erzeuger == WaermeErzeuger)
            return this;
        var brennstoffe = HeizungSelection.GetBrennstoffe(erzeuger);
        return this with
        {
            WaermeErzeuger = erzeuger,
            Brennstoff = brennstoffe.Count == 0 || brennstoffe.Contains(Brennstoff) ? Brennstoff : brennstoffe[0],
        };
    }
}
