/*
 * Hands out scene objects through Spawn and takes them back through Recycle, keeping idle ones in
 * a queue and those in use in a list. Spawn allocates only when the queue is empty, so the pool
 * grows on demand and has no upper limit. In fake mode the queue stays empty: each Spawn copies
 * the template and each Recycle destroys the element.
 */
using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Core;

/// <summary>Reuses scene objects made from one template. An element is idle (switched off), in use, or destroyed.
/// In fake mode nothing is reused, which shows whether a fault comes from reuse.</summary>
public sealed class Pool<T>
    where T : Component
{
    private readonly Func<T> m_copy;
    private readonly SceneObject m_parent;
    private readonly bool m_fakeMode;
    private readonly Queue<T> m_idle = new();
    private readonly List<T> m_spawned = [];
    private int m_allocated;

    public Pool(Func<T> copy, SceneObject parent, int initialSize, bool fakeMode = false)
    {
        (m_copy, m_parent, m_fakeMode) = (copy, parent, fakeMode);
        for (var i = 0; !fakeMode && i < initialSize; i++)
            m_idle.Enqueue(Allocate(Vector3.Zero, Quaternion.Identity));
    }

    public int RecycledCount => m_idle.Count;

    public int SpawnedCount => m_spawned.Count;

    public T Spawn(string name = "") => Spawn(Vector3.Zero, Quaternion.Identity, name);

    public T Spawn(Vector3 position) => Spawn(position, Quaternion.Identity, "");

    public T Spawn(Vector3 position, Quaternion rotation, string name)
    {
        if (!m_idle.TryDequeue(out var element))
            element = Allocate(position, rotation);
        else
            Place(element, position, rotation);
        m_spawned.Add(element);
        element.Object.IsActive = true;
        // A reused element keeps its former name if none is given.
        if (name.Length > 0 && !m_fakeMode)
            element.Object.Name = name;
        return element;
    }

    public void Recycle(T element)
    {
        // Throws for an element of another pool or one recycled twice, which would otherwise be
        // queued twice and handed to two users.
        if (!m_spawned.Remove(element))
            throw new ArgumentException(null, nameof(element));
        // One destroyed elsewhere only leaves the list; queued, it would be spawned again.
        if (!element.IsDestroyed)
            Retire(element);
    }

    public void Recycle(Predicate<T> condition)
    {
        // FindAll returns a new list, so Recycle may change m_spawned during the loop.
        foreach (var element in m_spawned.FindAll(condition))
            Recycle(element);
    }

    public void Clear()
    {
        foreach (var element in m_spawned.Concat(m_idle))
            element.Object.Destroy();
        m_spawned.Clear();
        m_idle.Clear();
    }

    private static void Place(T element, Vector3 position, Quaternion rotation) =>
        (element.Object.Position, element.Object.Rotation) = (position, rotation);

    private T Allocate(Vector3 position, Quaternion rotation)
    {
        var element = m_copy();
        Place(element, position, rotation);
        element.Object.SetParent(m_parent);
        // The count never goes back, not even in Clear: a template "Wall" gives "Wall 0", then
        // "Wall 1".
        element.Object.Name += " " + m_allocated++;
        return element;
    }

    private void Retire(T element)
    {
        if (m_fakeMode)
        {
            element.Object.Destroy();
            return;
        }

        element.Object.IsActive = false;
        element.Object.SetParent(m_parent);
        m_idle.Enqueue(element);
    }
}
