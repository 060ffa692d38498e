using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// How much of each facade side is still free for windows, over all normal storeys, in m².
// Below 0 more windows are entered than fit; the capture step then turns critical.
public sealed partial class Haus
{
    private readonly double[] m_nutzbareFlaechen = new double[(int)WandTypen.H_Seite + 1];

    public double NutzbareAFlaeche => m_nutzbareFlaechen[(int)WandTypen.A_Seite];
    public double NutzbareBFlaeche => m_nutzbareFlaechen[(int)WandTypen.B_Seite];
    public double NutzbareCFlaeche => m_nutzbareFlaechen[(int)WandTypen.C_Seite];
    public double NutzbareDFlaeche => m_nutzbareFlaechen[(int)WandTypen.D_Seite];
    public double NutzbareEFlaeche => m_nutzbareFlaechen[(int)WandTypen.E_Seite];
    public double NutzbareFFlaeche => m_nutzbareFlaechen[(int)WandTypen.F_Seite];
    public double NutzbareGFlaeche => m_nutzbareFlaechen[(int)WandTypen.G_Seite];
    public double NutzbareHFlaeche => m_nutzbareFlaechen[(int)WandTypen.H_Seite];

    private IEnumerable<Wand> Fassade => Erdgeschoss.GeschossWaende.Where(wand => IsFassade(wand.Wandtyp));

    /// <summary>What would be left after that much more window; -1 for what is no facade side.</summary>
    public double GetFreeWindowArea(double addValue, WandTypen m_currentWall) =>
        IsFassade(m_currentWall) ? m_nutzbareFlaechen[(int)m_currentWall] - addValue : -1;

    public void AddNutzbareWandflaeche(double flaeche, WandTypen wandSeite)
    {
        if (IsFassade(wandSeite))
            m_nutzbareFlaechen[(int)wandSeite] += flaeche;
    }

    public void RemoveNutzbareWandflaeche(double flaeche, WandTypen wandSeite) => AddNutzbareWandflaeche(-flaeche, wandSeite);

    /// <summary>Counts afresh, from the walls and the windows entered.</summary>
    public void InitNutzbareFlaeche()
    {
        Array.Clear(m_nutzbareFlaechen);
        foreach (var wand in Fassade)
        {
            var seite = wand.Wandtyp;
            wand.Laenge = (decimal)GetWandlaenge(seite);
            m_nutzbareFlaechen[(int)seite] = GetWandlaenge(seite) * KorpusLichteRaumHoehe * m_geschosse.Count
                - wand.WandFenster.Sum(fenster => fenster.Flaeche);
        }
    }

    /// <summary>Tells how far the windows are recorded, unless there are too many.</summary>
    public void CheckFensterStatus()
    {
        if (Array.TrueForAll(m_nutzbareFlaechen, flaeche => flaeche >= 0))
        {
            var hasFenster = Erdgeschoss.GeschossWaende.Any(wand => wand.WandFenster.Count > 0);
            MessageHandler.Instance.SetFenster_Bearbeitet(Sender.Object, hasFenster ? Status.Vollständig : Status.Teilweise);
        }
    }

    private static bool IsFassade(WandTypen seite) => seite is >= WandTypen.A_Seite and <= WandTypen.H_Seite;

    private void AddFacade()
    {
        foreach (var wand in Fassade)
            AddNutzbareWandflaeche(GetWandlaenge(wand.Wandtyp) * KorpusLichteRaumHoehe, wand.Wandtyp);
    }

    private void ChangeNutzbareFlaecheByWandlaenge(double[] alteWandlaengen)
    {
        double Change(WandTypen seite) => GetWandlaenge(seite) - alteWandlaengen[(int)seite];
        ChangeNutzbareFlaeche(Fassade.Select(wand => wand.Wandtyp).Where(seite => Change(seite) != 0),
            seite => Change(seite) * KorpusLichteRaumHoehe * m_geschosse.Count);
    }

    private void ChangeNutzbareFlaecheByRaumhoehe(double alteRaumhoehe) =>
        ChangeNutzbareFlaeche(Fassade.Select(wand => wand.Wandtyp),
            seite => GetWandlaenge(seite) * (KorpusLichteRaumHoehe - alteRaumhoehe) * m_geschosse.Count);

    private void ChangeNutzbareFlaecheByRemoveFloor() =>
        ChangeNutzbareFlaeche(Fassade.Select(wand => wand.Wandtyp), seite => -GetWandlaenge(seite) * KorpusLichteRaumHoehe);

    private void ChangeNutzbareFlaeche(IEnumerable<WandTypen> seiten, Func<WandTypen, double> change)
    {
        var tooSmall = new List<string>();
        foreach (var seite in seiten)
        {
            AddNutzbareWandflaeche(change(seite), seite);
            if (GetFreeWindowArea(0, seite) < 0)
                tooSmall.Add(Buchstabe(seite) + "-");
        }

        if (tooSmall.Count == 0)
        {
            CheckFensterStatus();
            return;
        }

        MessageHandler.Instance.SetFenster_Bearbeitet(Sender.Object, Status.Kritisch);
        MessageHandler.Instance.ShowStatus(
            $"Mehr Fensterfläche auf der {string.Join(", ", tooSmall)}Seite eingetragen als vorhanden!", StatusType.Warning);
    }
}
