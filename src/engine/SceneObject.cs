namespace Pelvora.Engine;

/// A thing in the scene: it has a place, children that move with it, and components that give it looks and behaviour.
public sealed partial class SceneObject
{
    private readonly List<SceneObject> m_children = [];
    private readonly List<Component> m_components = [];
    private int m_layer;
    private bool m_isActive = true;

    /// A root of the given world, or of the main one.
    public SceneObject(string name, World? world = null)
    {
        Name = name;
        World = world ?? World.Main;
        World.AddRoot(this);
        World.NoteShapeChange();
    }

    public SceneObject(string name, SceneObject parent)
    {
        Name = name;
        World = parent.World;
        Parent = parent;
        parent.m_children.Add(this);
        World.NoteShapeChange();
    }

    public World World { get; private set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => m_children;
    public IReadOnlyList<Component> Components => m_components;
    public bool IsDestroyed { get; private set; }

    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// 0 to 31. Cameras and rays choose layers by a mask of bits.
    public int Layer
    {
        get => m_layer;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            ArgumentOutOfRangeException.ThrowIfGreaterThan(value, 31);
            if (m_layer == value)
                return;
            m_layer = value;
            World.NoteShapeChange();
        }
    }

    /// The object's own flag; it shows and steps only while all its parents are active too.
    public bool IsActive
    {
        get => m_isActive;
        set
        {
            if (m_isActive == value || IsDestroyed)
                return;
            m_isActive = value;
            World.NoteShapeChange();
            WakeComponents();
        }
    }

    public bool IsActiveInHierarchy => !IsDestroyed && m_isActive && (Parent?.IsActiveInHierarchy ?? true);

    /// Hangs the object under another one, or makes it a root. With keepWorld it stays where it is seen.
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (parent == Parent || IsDestroyed)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"\"{Name}\" cannot hang under itself.");
        }

        var (place, rotation) = (LocalToWorld, Rotation);
        Leave();
        Parent = parent;
        if (parent == null)
            World.AddRoot(this);
        else
            parent.m_children.Add(this);
        MoveTo(parent?.World ?? World);
        if (keepWorld)
            PlaceInWorld(place, rotation);
        else
            NotePlaceChange();
        WakeComponents();
    }

    /// Makes the object a root of another world. What takes long to build is built aside, and then comes in at once.
    public void EnterWorld(World world)
    {
        if (IsDestroyed || Parent == null && World == world)
            return;
        Leave();
        Parent = null;
        world.AddRoot(this);
        MoveTo(world);
        NotePlaceChange();
        world.NoteShapeChange();
        WakeComponents();
    }

    /// A descendant by the names on the way to it, as "Roof/Front"; inactive ones are found too.
    public SceneObject? Find(string path)
    {
        var found = this;
        foreach (var name in path.Split('/'))
        {
            found = found.m_children.Find(child => child.Name == name);
            if (found == null)
                return null;
        }
        return found;
    }

    public T Add<T>() where T : Component, new()
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        var component = new T { Object = this };
        m_components.Add(component);
        World.NoteShapeChange();
        if (IsActiveInHierarchy)
            component.Wake();
        return component;
    }

    /// The first component of this kind, or none.
    public T? Get<T>() where T : class
    {
        foreach (var component in m_components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    /// The first component of this kind on the object itself or, from top to bottom, below it.
    public T? GetInChildren<T>() where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in m_children)
        {
            if (child.GetInChildren<T>() is { } found)
                return found;
        }
        return null;
    }

    /// Every component of this kind on the object and below it, inactive ones included.
    public IReadOnlyList<T> GetAllInChildren<T>() where T : class
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    /// Takes the object with all below it out of the scene, at once.
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Leave();
        Parent = null;
        DestroyAll();
        World.NoteShapeChange();
    }

    internal void Remove(Component component)
    {
        m_components.Remove(component);
        World.NoteShapeChange();
    }

    internal void CollectActive(List<Component> components)
    {
        if (!m_isActive)
            return;
        components.AddRange(m_components);
        foreach (var child in m_children)
            child.CollectActive(components);
    }

    private void Collect<T>(List<T> found) where T : class
    {
        found.AddRange(m_components.OfType<T>());
        foreach (var child in m_children)
            child.Collect(found);
    }

    private void Leave()
    {
        if (Parent == null)
            World.RemoveRoot(this);
        else
            Parent.m_children.Remove(this);
    }

    private void MoveTo(World world)
    {
        if (World == world)
            return;
        World.NoteShapeChange();
        foreach (var component in m_components.Where(component => component.IsMoving))
        {
            World.RemoveMoving(component);
            world.AddMoving(component);
        }
        World = world;
        foreach (var child in m_children)
            child.MoveTo(world);
    }

    // Copies, because a component may add or destroy others when it wakes.
    private void WakeComponents()
    {
        if (!IsActiveInHierarchy)
            return;
        foreach (var component in m_components.ToArray())
            component.Wake();
        foreach (var child in m_children.ToArray())
            child.WakeComponents();
    }

    private void DestroyAll()
    {
        IsDestroyed = true;
        foreach (var child in m_children.ToArray())
            child.DestroyAll();
        foreach (var component in m_components.ToArray())
            component.Destroy();
        m_children.Clear();
        m_components.Clear();
    }
}
