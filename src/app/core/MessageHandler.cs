using System.Runtime.CompilerServices;
using Pelvora.KVARONativeLib;

namespace Pelvora.Core;

/// <summary>What a panel, a record or an object of the 3D scene is told: who changed the value, and to what.</summary>
public delegate void MessageReceiver<in T>(EnumClasses.Sender sender, T value, int option);

/// <summary>The hub through which panels, records and 3D objects of the open house exchange every value. It stores none. Whoever changes a
/// value calls <c>Set…</c>; whoever wants to know it adds a handler to <c>set…</c>. Receivers ignore their own echo.</summary>
public sealed partial class MessageHandler
{
    private readonly IHandlerList[] m_lists;

    private MessageHandler()
    {
        m_lists =
        [
            setWaermeUebergabe, setTemperaturRegelung, setDaemmQualitaet, setAuslegung, setWaermeErzeuger, setWaermeErzeugerAlter,
            setBrennstoff, setBaujahr, setLeistung, setBeheizterBereich, setHeizung_Bearbeitet, setWarmwassererzeugungZirkulation,
            setWarmwassererzeugung, setWarmwassererzeugungSolar, setBereitschaftsvolumen, setWarmwasser_Bearbeitet,
            setVerbrauchswerte_Bearbeitet, setHausAusrichtung, setHausGeschosse, setHausNutzung, setHausLage, setFachwerk,
            setGebaeudeart_Bearbeitet, setKorpusLichteRaum, setKellerAktiv, setKellerBeheizt, setKellerLichteRaum,
            setKellerImErdreich, setKorpus_Keller_Bearbeitet, setDachform, setDachBeheizt, setDachBeheiztKomplett, setDachneigung,
            setDachDrempelHoehe, setDachGiebel, setDachH1, setDachH2, setDachS1, setDach_Bearbeitet, setHausForm,
            setGebaeudeform_Bearbeitet, setBeruehrungsflaeche_A, setBeruehrungsflaeche_B, setBeruehrungsflaeche_C,
            setBeruehrungsflaeche_D, setBeruehrungsflaeche_E, setBeruehrungsflaeche_F, setBeruehrungsflaeche_G,
            setBeruehrungsflaeche_H, setBeruehrungsflaeche_A_Checked, setBeruehrungsflaeche_B_Checked,
            setBeruehrungsflaeche_C_Checked, setBeruehrungsflaeche_D_Checked, setBeruehrungsflaeche_E_Checked,
            setBeruehrungsflaeche_F_Checked, setBeruehrungsflaeche_G_Checked, setBeruehrungsflaeche_H_Checked, setWandlaenge_A,
            setWandlaenge_B, setWandlaenge_C, setWandlaenge_D, setWandlaenge_E, setWandlaenge_F, setWandlaenge_G, setWandlaenge_H,
            setWandlaenge_J, setFenster_Bearbeitet, setDachfenster_Bearbeitet, setUWert_Dach, setDaemmung_Dach,
            setDaemmung_Dach_Checked, setUWert_ObersteGeschossDecke, setDaemmung_ObersteGeschossDecke,
            setDaemmung_ObersteGeschossDecke_Checked, setUWert_AussenWand, setDaemmung_AussenWand, setDaemmung_AussenWand_Checked,
            setUWert_KellerDecke, setDaemmung_KellerDecke, setDaemmung_KellerDecke_Checked, setUWert_Fenster_Einfach,
            setUWert_Fenster_Doppel, setUWert_Fenster_Waermeschutz, setHausBaujahr, setBauteile_Bearbeitet,
        ];
    }

    public static MessageHandler Instance { get; } = new();

    /// <summary>Shows a line to the user; the status line takes it over at start.</summary>
    public Action<string, EnumClasses.StatusType> ShowStatus { get; set; } = (_, _) => { };

    /// <summary>Before another project is opened: its records and panels add theirs anew.</summary>
    public void RemoveAllHandlers()
    {
        foreach (var list in m_lists)
            list.Clear();
    }

    private interface IHandlerList
    {
        void Clear();
    }

    /// <summary>The handlers of one message, called in the order in which they were added.</summary>
    public sealed class HandlerList<T> : IHandlerList
    {
        private readonly List<MessageReceiver<T>> m_handlers = [];

        public bool IsEmpty => m_handlers.Count == 0;

        public void Add(MessageReceiver<T> handler) => m_handlers.Add(handler);

        public void Remove(MessageReceiver<T> handler) => m_handlers.Remove(handler);

        public void Clear() => m_handlers.Clear();

        internal void Call(EnumClasses.Sender sender, T value, int option, [CallerMemberName] string message = "")
        {
            // Handlers add others while they run; those hear the next message.
            foreach (var handler in m_handlers.ToArray())
            {
                try
                {
                    handler(sender, value, option);
                }
                catch (Exception ex)
                {
                    // One broken receiver must not keep the value from the others.
                    Logger.Instance.Log_Error("Fehler in " + message + ": " + ex);
                }
            }
        }
    }
}
