using Kvaro.Data.Gebauede;
using Pelvora.Engine;
using Pelvora.Model;

namespace Pelvora.Energy;

// Takes the house of the open project from its records, which belong to the window's thread.
public sealed partial class KvaroCalc
{
    /// <summary>Starts a run for the open house; none while no house is open.</summary>
    public static TaskRun? Start() => CreateInput(DataManager.Instance) is { } input ? Start(input) : null;

    internal static EnergyCheckInput? CreateInput(DataManager data)
    {
        if (data.Current_Projekt is not { } projekt
            || data is not { Current_Haus: { } haus, Current_Bauteile: { } bauteile, Current_Anlagentechnik: { } anlage })
        {
            return null;
        }

        var adresse = projekt.Projektadresse;
        return new EnergyCheckInput
        {
            Owner = new CDataOwner
            {
                FirstName = adresse.Vorname ?? "",
                LastName = adresse.Nachname ?? "",
                StreetName = adresse.Strasse ?? "",
                StreetNumber = adresse.Hausnr ?? "",
                PostCode = adresse.Plz ?? "",
                City = adresse.Ort ?? "",
                Phone = adresse.Telefon ?? "",
                Fax = adresse.Fax ?? "",
                Email = adresse.Email ?? "",
            },
            Grundflaeche = haus.GetGrundflaeche(),
            AnzahlEtagen = data.AktuelleAnzEtagen,
            Baujahr = bauteile.Baujahr,
            HausNutzung = haus.HausNutzung,
            HausLage = haus.HausLage,
            KellerAktiv = haus.KellerAktiv,
            KellerBeheizt = haus.KellerBeheizt,
            DachActive = haus.Dach.Active,
            DachBeheizt = haus.Dach.Beheizt,
            Brennstoff = anlage.Brennstoff,
            WaermeErzeuger_Alter = anlage.WaermeErzeuger_Alter,
            Leistung_Ist = anlage.Leistung_Ist,
            WaermeUebergabe = anlage.WaermeUebergabe,
            WaermeErzeugerWasser = anlage.WaermeErzeugerWasser,
            Warmwassererzeugung_mit_Zirkulation = anlage.Warmwassererzeugung_mit_Zirkulation,
            Warmwassererzeugung_ueber_Solar = anlage.Warmwassererzeugung_ueber_Solar,
            Verbraeuche =
            [
                .. anlage.Verbraeuche.Select(verbrauch => new EnergyCheckInput.Verbrauchsperiode(
                    verbrauch.Verbrauchswert, verbrauch.Periode_Von, verbrauch.Periode_Bis)),
            ],
        };
    }
}
