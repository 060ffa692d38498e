/*
 * Stores the state of each capture step in a column of its own and ties it to a message of the
 * hub. Both public constructors first register these ties through the private one, then insert or
 * load the row. Registering alone receives nothing: that begins with SetBindings and ends with
 * ResetBindings, which DataManager calls when the open project changes.
 */
using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>How far each step of the capture has got.</summary>
public sealed class ProjektStatus : HubRecord
{
    private const string Table = "ProjektState";

    /// <summary>
    /// Only the key is given, so no update follows the insert and each step begins with the first
    /// value of Status.
    /// </summary>
    public ProjektStatus(Guid pProjektUUID)
        : this() => Insert(nameof(Projekt_UUID), pProjektUUID);

    public ProjektStatus(DbRow pDataRow)
        : this() => Load(pDataRow);

    private ProjektStatus()
        : base(Table)
    {
        var hub = MessageHandler.Instance;
        // List, send operation, getter and setter must name the same step, or its message would
        // end up in the column of another.
        Bind(hub.setGebaeudeart_Bearbeitet, hub.SetGebaeudeart_Bearbeitet,
            () => Gebaeudeart_Bearbeitet, value => Gebaeudeart_Bearbeitet = value);
        Bind(hub.setGebaeudeform_Bearbeitet, hub.SetGebaeudeform_Bearbeitet,
            () => Gebaeudeform_Bearbeitet, value => Gebaeudeform_Bearbeitet = value);
        // While bound, a panel that sends 2 where 1 is held gets no echo: the setter writes 2,
        // which the others already know. Set to 2 by code, they still know 1 and are told.
        Bind(hub.setDach_Bearbeitet, hub.SetDach_Bearbeitet, () => Dach_Bearbeitet, value => Dach_Bearbeitet = value);
        Bind(hub.setKorpus_Keller_Bearbeitet, hub.SetKorpus_Keller_Bearbeitet,
            () => Korpus_Keller_Bearbeitet, value => Korpus_Keller_Bearbeitet = value);
        Bind(hub.setFenster_Bearbeitet, hub.SetFenster_Bearbeitet, () => Fenster_Bearbeitet, value => Fenster_Bearbeitet = value);
        Bind(hub.setDachfenster_Bearbeitet, hub.SetDachfenster_Bearbeitet,
            () => Dachfenster_Bearbeitet, value => Dachfenster_Bearbeitet = value);
        Bind(hub.setBauteile_Bearbeitet, hub.SetBauteile_Bearbeitet, () => Bauteile_Bearbeitet, value => Bauteile_Bearbeitet = value);
        Bind(hub.setHeizung_Bearbeitet, hub.SetHeizung_Bearbeitet, () => Heizung_Bearbeitet, value => Heizung_Bearbeitet = value);
        Bind(hub.setWarmwasser_Bearbeitet, hub.SetWarmwasser_Bearbeitet,
            () => Warmwasser_Bearbeitet, value => Warmwasser_Bearbeitet = value);
        Bind(hub.setVerbrauchswerte_Bearbeitet, hub.SetVerbrauchswerte_Bearbeitet,
            () => Verbrauchswerte_Bearbeitet, value => Verbrauchswerte_Bearbeitet = value);
    }

    [Column] public Guid Projekt_UUID { get; private set; }
    /// <summary>
    /// Set finds the column by the property's name, so a renamed property needs its former name in
    /// the Column attribute.
    /// </summary>
    [Column] public Status Gebaeudeart_Bearbeitet { get; set => Set(ref field, value); }
    [Column] public Status Gebaeudeform_Bearbeitet { get; set => Set(ref field, value); }
    [Column] public Status Dach_Bearbeitet { get; set => Set(ref field, value); }
    [Column] public Status Korpus_Keller_Bearbeitet { get; set => Set(ref field, value); }
    [Column] public Status Fenster_Bearbeitet { get; set => Set(ref field, value); }
    [Column] public Status Dachfenster_Bearbeitet { get; set => Set(ref field, value); }
    [Column] public Status Bauteile_Bearbeitet { get; set => Set(ref field, value); }
    [Column] public Status Heizung_Bearbeitet { get; set => Set(ref field, value); }
    [Column] public Status Warmwasser_Bearbeitet { get; set => Set(ref field, value); }
    [Column] public Status Verbrauchswerte_Bearbeitet { get; set => Set(ref field, value); }
}
