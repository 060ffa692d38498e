using Pelvora.Core;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// How much of each facade side is still free for windows, over all normal storeys, in m².
// Below 0 more windows are entered than fit; the capture step then turns critical.
public sealed partial class Haus
{
    private string m_zuVieleFenster = "";

    public double NutzbareAFlaeche => GetFreeWindowArea(0, WandTypen.A_Seite);
    public double NutzbareBFlaeche => GetFreeWindowArea(0, WandTypen.B_Seite);
    public double NutzbareCFlaeche => GetFreeWindowArea(0, WandTypen.C_Seite);
    public double NutzbareDFlaeche => GetFreeWindowArea(0, WandTypen.D_Seite);
    public double NutzbareEFlaeche => GetFreeWindowArea(0, WandTypen.E_Seite);
    public double NutzbareFFlaeche => GetFreeWindowArea(0, WandTypen.F_Seite);
    public double NutzbareGFlaeche => GetFreeWindowArea(0, WandTypen.G_Seite);
    public double NutzbareHFlaeche => GetFreeWindowArea(0, WandTypen.H_Seite);

    /// <summary>The highest window that a side can have, in metres.</summary>
    public double Fassadenhoehe => KorpusLichteRaumHoehe * m_geschosse.Count;

    private IEnumerable<Wand> Fassade => Erdgeschoss.GeschossWaende.Where(wand => IsFassade(wand.Wandtyp));

    /// <summary>What would be left after that much more window, to the hundredth; -1 for what is no facade side.</summary>
    public double GetFreeWindowArea(double addValue, WandTypen m_currentWall) => IsFassade(m_currentWall)
        ? Math.Round(GetWandlaenge(m_currentWall) * Fassadenhoehe - GetFensterflaeche(m_currentWall) - addValue, 2)
        : -1;

    /// <summary>Tells how far the windows are recorded, unless there are too many.</summary>
    public void CheckFensterStatus()
    {
        if (Fassade.All(HasRoom))
        {
            MessageHandler.Instance.WithdrawStatus(m_zuVieleFenster);
            var hasFenster = Erdgeschoss.GeschossWaende.Any(wand => wand.WandFenster.Count > 0);
            MessageHandler.Instance.SetFenster_Bearbeitet(Sender.Object, hasFenster ? Status.Vollständig : Status.Teilweise);
        }
    }

    private static bool IsFassade(WandTypen seite) => seite is >= WandTypen.A_Seite and <= WandTypen.H_Seite;

    private bool HasRoom(Wand wand) => GetFreeWindowArea(0, wand.Wandtyp) >= 0;

    private double GetFensterflaeche(WandTypen seite) =>
        Erdgeschoss.GeschossWaende.Where(wand => wand.Wandtyp == seite).Sum(wand => wand.WandFenster.Sum(fenster => fenster.Flaeche));

    /// <summary>The walls have become larger or smaller.</summary>
    private void CheckNutzbareFlaeche()
    {
        var tooSmall = Fassade.Where(wand => !HasRoom(wand)).Select(wand => Buchstabe(wand.Wandtyp) + "-").ToList();
        if (tooSmall.Count == 0)
        {
            CheckFensterStatus();
            return;
        }

        MessageHandler.Instance.SetFenster_Bearbeitet(Sender.Object, Status.Kritisch);
        m_zuVieleFenster = $"Mehr Fensterfläche auf der {string.Join(", ", tooSmall)}Seite eingetragen als vorhanden!";
        MessageHandler.Instance.ShowStatus(m_zuVieleFenster, StatusType.Warning);
    }
}
