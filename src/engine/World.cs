namespace Pelvora.Engine;

/// All scene objects that live together. The clock steps it, a view draws it.
public sealed partial class World
{
    private readonly List<SceneObject> m_roots = [];
    private readonly List<Component> m_stepped = [];

    public static World Main { get; } = new();

    public IReadOnlyList<SceneObject> Roots => m_roots;

    /// Counts whatever changes the picture; a view draws anew when it has moved on.
    public int Changes { get; private set; }

    /// Counts only what moves, appears or vanishes, and with it the shadows.
    public int ShapeChanges { get; private set; }

    public event Action? Changed;

    /// An object by name, or by path from a root as "House/Roof". An active one is preferred.
    public SceneObject? Find(string name)
    {
        var slash = name.IndexOf('/');
        if (slash < 0)
            return Find(found => found.Name == name);
        var rest = name[(slash + 1)..];
        var ends = m_roots.Where(root => root.Name == name[..slash]).Select(root => root.Find(rest)).OfType<SceneObject>().ToList();
        return ends.Find(end => end.IsActiveInHierarchy) ?? ends.FirstOrDefault();
    }

    public SceneObject? FindWithTag(string tag) => Find(found => found.Tag == tag);

    /// One frame: every active, enabled component gets its call.
    public void Step(float delta) => Each(component => component.Frame(delta));

    public void FixedStep() => Each(component => component.FixedStep());

    /// Destroys every object.
    public void Clear()
    {
        foreach (var root in m_roots.ToArray())
            root.Destroy();
    }

    /// Active components of a kind, in the order of the tree.
    public IEnumerable<T> Active<T>() where T : Component
    {
        var components = new List<Component>();
        foreach (var root in m_roots)
            root.CollectActive(components);
        return components.OfType<T>().Where(component => component.Enabled);
    }

    internal void AddRoot(SceneObject root) => m_roots.Add(root);

    internal void RemoveRoot(SceneObject root) => m_roots.Remove(root);

    internal void NoteChange()
    {
        Changes++;
        Changed?.Invoke();
    }

    internal void NoteShapeChange()
    {
        ShapeChanges++;
        NoteChange();
        // What moves may just have appeared.
        if (m_moving.Count > 0)
            Run();
    }

    private void Each(Action<Component> call)
    {
        // The list is kept between frames; a step inside a step gets one of its own.
        var components = m_stepped.Count == 0 ? m_stepped : [];
        foreach (var root in m_roots)
            root.CollectActive(components);
        try
        {
            foreach (var component in components)
                call(component);
        }
        finally
        {
            components.Clear();
        }
    }

    private SceneObject? Find(Predicate<SceneObject> fits)
    {
        SceneObject? hidden = null;
        return FindActive(m_roots, fits, isActive: true, ref hidden) ?? hidden;
    }

    private static SceneObject? FindActive(
        IReadOnlyList<SceneObject> objects, Predicate<SceneObject> fits, bool isActive, ref SceneObject? hidden)
    {
        foreach (var candidate in objects)
        {
            var active = isActive && candidate.IsActive;
            if (fits(candidate))
            {
                if (active)
                    return candidate;
                hidden ??= candidate;
            }
            if (FindActive(candidate.Children, fits, active, ref hidden) is { } found)
                return found;
        }
        return null;
    }
}
