using Pelvora.Storage;

namespace Pelvora.Model;

// The rooms of a storey that is captured by forms. Whoever takes another road never reads them.
public sealed partial class Geschoss
{
    private List<AssistentRaum>? m_assistentRaeume;

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<AssistentRaum> AssistentRaeume => LoadAssistentRaeume();

    /// <summary>A new room, supplied by the first heating circuit. Throws when that is refused; nothing has then changed.</summary>
    public AssistentRaum AddRaum(string pName = "")
    {
        var raeume = LoadAssistentRaeume();
        AssistentRaum raum;
        using (var transaction = DbManager.Instance.OpenTransaction())
        {
            raum = new AssistentRaum(UUID, Haus) { GeschossNr = SortNum, Name = pName };
            Haus?.Heizkreise.Values.FirstOrDefault()?.AddRaum(raum);
            transaction.Commit();
        }

        raeume.Add(raum);
        RaiseChanged(nameof(AssistentRaeume));
        return raum;
    }

    /// <summary>Removes the room with its components, heating surfaces and links to heating circuits. False, and nothing changes, when it is
    /// not one of this storey or the database refuses.</summary>
    public bool RemoveRaum(AssistentRaum raum) => Delete(LoadAssistentRaeume(), raum, nameof(AssistentRaeume));

    /// <summary>Reads which circuits supply its rooms.</summary>
    internal void LoadHeizkreisRaum()
    {
        var heizkreise = DbManager.Instance.LoadHeizkreisRaum(UUID).ToLookup(row => row.GetGuid("Raum_UUID"), row => row.GetGuid("Heizkreis_UUID"));
        foreach (var raum in m_raeume.Values.Concat<RaumRecord>(m_assistentRaeume ?? []))
            raum.Show([.. heizkreise[raum.UUID].Distinct()]);
    }

    private List<AssistentRaum> LoadAssistentRaeume()
    {
        if (m_assistentRaeume is null)
        {
            m_assistentRaeume = [.. DbManager.Instance.LoadRaeume(UUID, "ID").Select(row => new AssistentRaum(row, Haus))];
            LoadHeizkreisRaum();
        }

        return m_assistentRaeume;
    }
}
