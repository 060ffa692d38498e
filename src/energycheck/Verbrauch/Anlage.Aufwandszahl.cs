namespace Kvaro.Verbrauch;

// The expenditure factor of a boiler: fuel energy for each kWh of useful heat.
public partial class Anlage
{
    public enum EKesseltyp
    {
        /// <summary>A standard boiler with a forced-draught burner.</summary>
        ktStdGeblaesekessel = 1,
        ktNiedertemp = 2,
        ktBrennwert = 3,
    }

    /// <summary>For a nominal power Q_N in kW and a usable area A_N in m²; modBrenner is a burner that adapts its power.</summary>
    public static double Aufwandszahl(EKesseltyp kesseltyp, int baujahr, bool modBrenner, double Q_N, double A_N)
    {
        if (!Enum.IsDefined(kesseltyp))
            throw new ArgumentOutOfRangeException(nameof(kesseltyp), kesseltyp, null);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(Q_N);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(A_N);

        var brennwert = kesseltyp == EKesseltyp.ktBrennwert;
        var temperatur = theta_km(kesseltyp);
        var bereitschaft = q_B_Jkm(q_B_70(kesseltyp, baujahr, Q_N, A_N), temperatur);
        var auslastung = phi_H(Q_GB(Q_N, A_N), Q_N);
        var wirkungsgrad = eta_k(
            brennwert, eta_30(kesseltyp, modBrenner, baujahr, Q_N), bereitschaft, auslastung, f_c(brennwert, baujahr, bereitschaft));
        return e_H_g(brennwert, f_phi(bereitschaft, auslastung), wirkungsgrad, temperatur);
    }

    /// <summary>Efficiency at 30 % load.</summary>
    private static double eta_30(EKesseltyp kesseltyp, bool modBrenner, int baujahr, double Q_N)
    {
        var L = Math.Log10(Q_N);
        return kesseltyp switch
        {
            EKesseltyp.ktStdGeblaesekessel => (3 * L + baujahr switch
            {
                <= 1977 => modBrenner ? 78 : 75,
                <= 1986 => modBrenner ? 80 : 77.5,
                <= 1994 => 80,
                _ => 81.5,
            }) / 100,
            EKesseltyp.ktNiedertemp => (1.5 * L + baujahr switch
            {
                <= 1986 => modBrenner ? 85 : 82,
                <= 1994 => 86,
                _ => 89,
            }) / 100,
            _ => (L + baujahr switch
            {
                <= 1986 => 95,
                <= 1994 => 97.5,
                _ => 103,
            }) / 105,
        };
    }

    /// <summary>Standby loss at 70 °C. For boilers from 1995 the usable area decides, not the power.</summary>
    private static double q_B_70(EKesseltyp kesseltyp, int baujahr, double Q_N, double A_N) => kesseltyp switch
    {
        EKesseltyp.ktStdGeblaesekessel => baujahr switch
        {
            <= 1977 => 9 * Math.Pow(Q_N, -0.28) / 100,
            <= 1994 => 7.5 * Math.Pow(Q_N, -0.31) / 100,
            _ => 12 * Math.Pow(A_N, -0.28) / 100,
        },
        _ => baujahr <= 1994 ? 7 * Math.Pow(Q_N, -0.37) / 100 : 6 * Math.Pow(A_N, -0.28) / 100,
    };

    /// <summary>Heating load of the building in kW, as far as the boiler can meet it.</summary>
    private static double Q_GB(double Q_N, double A_N) => Math.Min(A_N * 80 / 1000, Q_N);

    /// <summary>Mean temperature of the boiler in °C.</summary>
    private static double theta_km(EKesseltyp kesseltyp) => kesseltyp switch
    {
        EKesseltyp.ktBrennwert => 41,
        EKesseltyp.ktNiedertemp => 46,
        _ => 70,
    };

    /// <summary>Standby loss at the mean temperature of the boiler.</summary>
    private static double q_B_Jkm(double q_B_70, double theta_km) => (theta_km - 20) * q_B_70 / 50;

    /// <summary>Mean load of the boiler.</summary>
    private static double phi_H(double Q_GB, double Q_N) => Q_GB / Q_N * 0.3;

    private static double f_c(bool brennwert, int baujahr, double q_B_Jkm) => brennwert && baujahr > 1994 ? 25 * q_B_Jkm : 1;

    private static double eta_k(bool brennwert, double eta_30, double q_B_Jkm, double phi_H, double f_c) =>
        (brennwert ? 1.05 : 1) * eta_30 + q_B_Jkm * (1 - f_c) / phi_H;

    /// <summary>Correction for the part load.</summary>
    private static double f_phi(double q_B_Jkm, double phi_H) =>
        (q_B_Jkm * (7.0 / 3) + 1) / ((1 / phi_H - 1) * q_B_Jkm + 1);

    private static double e_H_g(bool brennwert, double f_phi, double eta_k, double theta_km) =>
        1 / (f_phi * (brennwert ? (30 - theta_km) * 0.003 + eta_k : eta_k));
}
