using Pelvora.Storage;

namespace Pelvora.Model;

// The rooms of a storey that is captured by forms. Whoever takes another road never reads them.
public sealed partial class Geschoss
{
    private List<AssistentRaum>? m_assistentRaeume;

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<AssistentRaum> AssistentRaeume => LoadAssistentRaeume();

    public AssistentRaum AddRaum()
    {
        var raeume = LoadAssistentRaeume();
        var raum = new AssistentRaum(UUID) { GeschossNr = SortNum };
        raeume.Add(raum);
        RaiseChanged(nameof(AssistentRaeume));
        return raum;
    }

    /// <summary>Removes the room with its components, heating surfaces and links to heating circuits.</summary>
    public void RemoveRaum(AssistentRaum raum)
    {
        if (Delete(LoadAssistentRaeume(), raum))
            RaiseChanged(nameof(AssistentRaeume));
    }

    private List<AssistentRaum> LoadAssistentRaeume() =>
        m_assistentRaeume ??= [.. DbManager.Instance.LoadRaeume(UUID, "ID").Select(row => new AssistentRaum(row))];
}
