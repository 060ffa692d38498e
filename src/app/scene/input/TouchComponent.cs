using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>Looks at the fingers in every step, from the first that goes down until one step after the last has left.</summary>
public abstract class TouchComponent : Component
{
    protected abstract void OnTouches(IReadOnlyList<SceneTouch> touches);

    protected override void OnWake() => SceneInput.Touched += OnTouched;

    protected override void OnDestroy() => SceneInput.Touched -= OnTouched;

    protected sealed override void OnFixedStep()
    {
        IsMoving = SceneInput.Touches.Count > 0;
        OnTouches(SceneInput.Touches);
    }

    private void OnTouched() => IsMoving = true;
}
