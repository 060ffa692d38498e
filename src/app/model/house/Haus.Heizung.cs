using Pelvora.Core;
using Pelvora.Storage;

namespace Pelvora.Model;

// The heating of a house made of rooms.
public sealed partial class Haus
{
    private readonly OrderedDictionary<Guid, Heizkreis> m_heizkreise = [];

    public Waermeerzeuger Waermeerzeuger { get => field ?? throw new InvalidOperationException("The house is not made of rooms."); private set; }

    /// <summary>In the order in which they were made. There is one at least after opening.</summary>
    public IReadOnlyDictionary<Guid, Heizkreis> Heizkreise => m_heizkreise;

    /// <summary>What a new radiator begins with. A house captured by forms has none.</summary>
    public Heizung HEIZKOERPER_VORLAGE { get => field ?? throw new InvalidOperationException("The house is not drawn."); private set; }

    /// <summary>What a new floor heating begins with.</summary>
    public Heizung FUSSBODENHEIZUNG_VORLAGE { get => field ?? throw new InvalidOperationException("The house is not drawn."); private set; }

    /// <summary>The next heating surface will be a floor heating, whichever house is open. Not stored.</summary>
    public static bool FUSSBODEN_VORLAGE_ACTIVE { get; set; }

    /// <summary>The rooms captured by forms. None in a house opened to be drawn.</summary>
    internal IEnumerable<AssistentRaum> Assistentraeume =>
        m_isErfassungsbogen ? m_geschosse.Values.SelectMany(geschoss => geschoss.AssistentRaeume) : [];

    /// <summary>The heating surfaces of all rooms.</summary>
    internal IEnumerable<Heizung> Heizungen =>
    [
        .. AlleRaeume.Values.SelectMany(raum => raum.Heizkoerper.Values),
        .. Assistentraeume.SelectMany(raum => raum.Heizkoerper),
    ];

    /// <summary>A new heating circuit with a number. Throws when it is refused.</summary>
    public Heizkreis AddHeizkreis(bool pFussbodenheizkreis = false) =>
        Add(new Heizkreis(this, new I18n_String("Heizkreis ", "Circuit ").Current + (m_heizkreise.Count + 1), pFussbodenheizkreis));

    /// <summary>A new heating circuit; one for floor heatings has its first manifold. Throws when that is refused; nothing has then
    /// changed.</summary>
    public Heizkreis AddHeizkreis(string pBezeichnung, bool pFussbodenheizkreis)
    {
        Heizkreis? heizkreis = null;
        ChangeHeizung(() =>
        {
            heizkreis = Add(new Heizkreis(this, pBezeichnung, pFussbodenheizkreis));
            if (pFussbodenheizkreis)
                heizkreis.CreateVerteiler();
        });
        return heizkreis!;
    }

    internal void Remove(Heizkreis heizkreis)
    {
        m_heizkreise.Remove(heizkreis.UUID);
        RaiseChanged(nameof(Heizkreise));
    }

    /// <summary>Removes heating surfaces together with a change that leaves no place for them. Throws when that is refused; nothing has then
    /// changed.</summary>
    internal void RemoveHeizungen(IReadOnlyList<Heizung> heizungen, Action change)
    {
        ChangeHeizung(() =>
        {
            change();
            DbManager.Instance.DeleteWithChildren(Heizung.Table, heizungen.Select(heizung => heizung.UUID));
            DbManager.Instance.StampProjekt();
        });
        foreach (var heizung in heizungen)
            heizung.Leave();
    }

    /// <summary>What is stored whole or not at all. After a refusal circuits, generator and surfaces hold what the file holds.</summary>
    internal void ChangeHeizung(Action change)
    {
        Heizkreis[] heizkreise = [.. m_heizkreise.Values];
        var isStored = false;
        try
        {
            using var transaction = DbManager.Instance.OpenTransaction();
            change();
            transaction.Commit();
            isStored = true;
        }
        finally
        {
            if (!isStored)
                LoadAgain(heizkreise);
        }
    }

    private Heizkreis Add(Heizkreis heizkreis)
    {
        m_heizkreise.Add(heizkreis.UUID, heizkreis);
        RaiseChanged(nameof(Heizkreise));
        return heizkreis;
    }

    private void LoadAgain(Heizkreis[] heizkreise)
    {
        m_heizkreise.Clear();
        foreach (var heizkreis in heizkreise)
        {
            m_heizkreise.Add(heizkreis.UUID, heizkreis);
            heizkreis.LoadAgain();
        }

        Waermeerzeuger.LoadAgain();
        foreach (var raum in AlleRaeume.Values)
            raum.Reload();
        foreach (var heizung in Heizungen)
            heizung.Reload();
        foreach (var geschoss in m_geschosse.Values)
            geschoss.LoadHeizkreisRaum();
        // Who follows has heard of the change already. A form follows its record alone.
        foreach (var record in (PumpenRecord[])[Waermeerzeuger, .. heizkreise])
            record.RaiseChanged("");
        RaiseChanged("");
    }

    private void LoadHeizung()
    {
        Waermeerzeuger = Waermeerzeuger.Open(this);
        foreach (var row in ReadChildren(Heizkreis.Table, nameof(Heizkreis.Haus_UUID), UUID))
            m_heizkreise[row.GetGuid("UUID")] = new Heizkreis(this, row);
        if (m_heizkreise.Count == 0)
            AddHeizkreis();
    }

    private void OpenHeizungVorlagen()
    {
        var vorlagen = ReadChildren(Heizung.Table, nameof(Heizung.Vorlage_Haus_UUID), UUID)
            .Select(row => new Heizung(row)).ToLookup(vorlage => vorlage.IsFussbodenheizung);
        HEIZKOERPER_VORLAGE = vorlagen[false].LastOrDefault() ?? new Heizung(UUID, fussbodenheizung: false);
        FUSSBODENHEIZUNG_VORLAGE = vorlagen[true].LastOrDefault() ?? new Heizung(UUID, fussbodenheizung: true);
    }
}
