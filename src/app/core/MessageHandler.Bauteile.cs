/*
 * Carries the U-values, the insulation and the year of the house between panels and records, each
 * value as a message of its own with a handler list and a setter. A setter checks and converts
 * nothing; it hands the value to its list, which calls the receivers in the order they were added.
 * Roof, top ceiling, outer wall and cellar ceiling have three messages each, the three kinds of
 * window only a U-value.
 */
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Core;

// The messages on the components and their U-values.
public sealed partial class MessageHandler
{
    /// <summary>
    /// RemoveAllHandlers empties these lists through reflection over the public fields, so a new
    /// message needs no entry there as long as its list is a public field too.
    /// </summary>
    public readonly HandlerList<double> setUWert_Dach = new();
    public readonly HandlerList<double> setDaemmung_Dach = new();
    /// <summary>
    /// A message apart from the number: sending one does not send the other, so a receiver that
    /// needs both must add itself to both lists.
    /// </summary>
    public readonly HandlerList<bool> setDaemmung_Dach_Checked = new();
    public readonly HandlerList<double> setUWert_ObersteGeschossDecke = new();
    public readonly HandlerList<double> setDaemmung_ObersteGeschossDecke = new();
    public readonly HandlerList<bool> setDaemmung_ObersteGeschossDecke_Checked = new();
    public readonly HandlerList<double> setUWert_AussenWand = new();
    public readonly HandlerList<double> setDaemmung_AussenWand = new();
    public readonly HandlerList<bool> setDaemmung_AussenWand_Checked = new();
    public readonly HandlerList<double> setUWert_KellerDecke = new();
    public readonly HandlerList<double> setDaemmung_KellerDecke = new();
    public readonly HandlerList<bool> setDaemmung_KellerDecke_Checked = new();
    public readonly HandlerList<double> setUWert_Fenster_Einfach = new();
    public readonly HandlerList<double> setUWert_Fenster_Doppel = new();
    public readonly HandlerList<double> setUWert_Fenster_Waermeschutz = new();
    /// <summary>
    /// A plain year as int, unlike setBaujahr among the heating messages, which carries a DateTime.
    /// </summary>
    public readonly HandlerList<int> setHausBaujahr = new();
    public readonly HandlerList<Status> setBauteile_Bearbeitet = new();

    /// <summary>
    /// A receiver may answer with the same message while it is being delivered. If 0.5 is sent and
    /// the first receiver answers with 0.3, the others still hear 0.5, and then all of them hear
    /// 0.3, so that everyone ends on the same value.
    /// </summary>
    public void SetUWert_Dach(Sender sender, double value, int option = 1) => setUWert_Dach.Call(sender, value, option);
    public void SetDaemmung_Dach(Sender sender, double value, int option = 1) => setDaemmung_Dach.Call(sender, value, option);
    public void SetDaemmung_Dach_Checked(Sender sender, bool value, int option = 1) => setDaemmung_Dach_Checked.Call(sender, value, option);
    public void SetUWert_ObersteGeschossDecke(Sender sender, double value, int option = 1) => setUWert_ObersteGeschossDecke.Call(sender, value, option);
    public void SetDaemmung_ObersteGeschossDecke(Sender sender, double value, int option = 1) => setDaemmung_ObersteGeschossDecke.Call(sender, value, option);
    public void SetDaemmung_ObersteGeschossDecke_Checked(Sender sender, bool value, int option = 1) => setDaemmung_ObersteGeschossDecke_Checked.Call(sender, value, option);
    public void SetUWert_AussenWand(Sender sender, double value, int option = 1) => setUWert_AussenWand.Call(sender, value, option);
    public void SetDaemmung_AussenWand(Sender sender, double value, int option = 1) => setDaemmung_AussenWand.Call(sender, value, option);
    public void SetDaemmung_AussenWand_Checked(Sender sender, bool value, int option = 1) => setDaemmung_AussenWand_Checked.Call(sender, value, option);
    public void SetUWert_KellerDecke(Sender sender, double value, int option = 1) => setUWert_KellerDecke.Call(sender, value, option);
    public void SetDaemmung_KellerDecke(Sender sender, double value, int option = 1) => setDaemmung_KellerDecke.Call(sender, value, option);
    public void SetDaemmung_KellerDecke_Checked(Sender sender, bool value, int option = 1) => setDaemmung_KellerDecke_Checked.Call(sender, value, option);
    public void SetUWert_Fenster_Einfach(Sender sender, double value, int option = 1) => setUWert_Fenster_Einfach.Call(sender, value, option);
    public void SetUWert_Fenster_Doppel(Sender sender, double value, int option = 1) => setUWert_Fenster_Doppel.Call(sender, value, option);
    public void SetUWert_Fenster_Waermeschutz(Sender sender, double value, int option = 1) => setUWert_Fenster_Waermeschutz.Call(sender, value, option);
    public void SetHausBaujahr(Sender sender, int value, int option = 1) => setHausBaujahr.Call(sender, value, option);
    /// <summary>
    /// Sent on its own: none of the setters above triggers it, so whoever changes a value here has
    /// to send the status as well if it changes.
    /// </summary>
    public void SetBauteile_Bearbeitet(Sender sender, Status value, int option = 1) => setBauteile_Bearbeitet.Call(sender, value, option);
}
