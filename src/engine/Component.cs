namespace Pelvora.Engine;

/// Gives a scene object looks or behaviour. Calls come in this order: OnWake once, OnStart before the first step,
/// then OnFrame and OnFixedStep while the object is active and the component enabled, OnDestroy at the end.
public abstract class Component
{
    private bool m_enabled = true;
    private bool m_isAwake;
    private bool m_isStarted;
    private bool m_isMoving;

    public SceneObject Object { get; internal init; } = null!;
    public bool IsDestroyed { get; private set; }

    public bool Enabled
    {
        get => m_enabled;
        set
        {
            if (m_enabled == value)
                return;
            m_enabled = value;
            Object.World.NoteShapeChange();
        }
    }

    /// Set while the component has something to do in each step: a world in which nothing moves is not stepped.
    protected internal bool IsMoving
    {
        get => m_isMoving;
        protected set
        {
            if (m_isMoving == value || IsDestroyed)
                return;
            m_isMoving = value;
            if (value)
                Object.World.AddMoving(this);
            else
                Object.World.RemoveMoving(this);
        }
    }

    public bool IsActiveAndEnabled => m_enabled && !IsDestroyed && Object.IsActiveInHierarchy;

    /// Takes the component off its object.
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsMoving = false;
        IsDestroyed = true;
        Object.Remove(this);
        OnRemoved();
        if (m_isAwake)
            OnDestroy();
    }

    protected virtual void OnWake()
    {
    }

    protected virtual void OnStart()
    {
    }

    protected virtual void OnFrame(float delta)
    {
    }

    protected virtual void OnFixedStep()
    {
    }

    protected virtual void OnDestroy()
    {
    }

    internal void Wake()
    {
        if (m_isAwake || IsDestroyed)
            return;
        m_isAwake = true;
        OnWake();
    }

    internal void Frame(float delta)
    {
        if (CanStep())
            OnFrame(delta);
    }

    internal void FixedStep()
    {
        if (CanStep())
            OnFixedStep();
    }

    /// For the engine's own components, which hold on to meshes even if they never woke.
    private protected virtual void OnRemoved()
    {
    }

    // An earlier component of the same step may have switched this one off or destroyed it, and so may its own start.
    private bool CanStep()
    {
        if (!IsActiveAndEnabled)
            return false;
        if (m_isStarted)
            return true;
        m_isStarted = true;
        OnStart();
        return IsActiveAndEnabled;
    }
}
