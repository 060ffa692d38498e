using Pelvora.Engine;

namespace Pelvora.Core;

/// <summary>The base of components that exist once: found or made on first use, a second one removes its own object.</summary>
public abstract class GenericSingletonClass<T> : Component
    where T : GenericSingletonClass<T>, new()
{
    private static T? s_instance;

    public static T Instance
    {
        get
        {
            if (s_instance is { IsDestroyed: false })
                return s_instance;
            s_instance = World.Main.Active<T>().FirstOrDefault();
            // The new component registers itself as it wakes.
            return s_instance ??= new SceneObject(typeof(T).Name).Add<T>();
        }
    }

    protected override void OnWake()
    {
        if (s_instance is { IsDestroyed: false } && s_instance != this)
            Object.Destroy();
        else
            s_instance = (T)this;
    }
}
