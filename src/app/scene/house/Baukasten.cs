using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>
/// Keeps the objects of the house in step with what should stand there. Each has a key that says all about its look:
/// whoever asks for it with the same key again gets the one that is there, and what nobody asked for goes.
/// Objects with equal keys share a mesh.
/// </summary>
internal sealed class Baukasten
{
    private readonly Dictionary<(SceneObject Parent, string Name), Teil> m_teile = [];
    private readonly Dictionary<object, (Mesh Mesh, IReadOnlyList<Material> Materials)> m_formen = [];
    private readonly HashSet<object> m_used = [];
    private int m_round;

    /// <summary>An object that only holds others.</summary>
    public SceneObject Group(SceneObject parent, string name) => Find(parent, name, null).Object;

    /// <summary>An object with a shape of its own, which can be hit.</summary>
    public SceneObject Place(SceneObject parent, string name, object key, Action<MeshBuilder> build, bool isHit = true)
    {
        m_used.Add(key);
        var teil = Find(parent, name, key);
        if (teil.IsShown)
            return teil.Object;
        if (!m_formen.TryGetValue(key, out var form))
        {
            var builder = new MeshBuilder();
            build(builder);
            m_formen[key] = form = (builder.ToMesh(), builder.Materials);
        }
        if (form.Mesh.Vertices.Length > 0)
        {
            var renderer = teil.Object.Add<MeshRenderer>();
            (renderer.Mesh, renderer.Materials) = (form.Mesh, form.Materials);
            if (isHit)
                teil.Object.Add<MeshCollider>();
        }
        teil.IsShown = true;
        return teil.Object;
    }

    /// <summary>Ends a round: what has not been asked for since the last one goes.</summary>
    public void Sweep()
    {
        foreach (var (place, teil) in m_teile.Where(pair => pair.Value.Round != m_round || pair.Value.Object.IsDestroyed).ToList())
        {
            teil.Object.Destroy();
            m_teile.Remove(place);
        }
        foreach (var key in m_formen.Keys.Where(key => !m_used.Contains(key)).ToList())
            m_formen.Remove(key);
        m_used.Clear();
        m_round++;
    }

    private Teil Find(SceneObject parent, string name, object? key)
    {
        if (m_teile.TryGetValue((parent, name), out var teil) && !teil.Object.IsDestroyed && Equals(teil.Key, key))
        {
            teil.Round = m_round;
            return teil;
        }
        teil?.Object.Destroy();
        return m_teile[(parent, name)] = new Teil(new SceneObject(name, parent), key) { Round = m_round };
    }

    private sealed class Teil(SceneObject thing, object? key)
    {
        public SceneObject Object => thing;
        public object? Key => key;
        public int Round { get; set; }
        public bool IsShown { get; set; }
    }
}
