using Avalonia.OpenGL;
using Avalonia.Rendering.Composition;

namespace Pelvora.Engine;

public sealed partial class SceneView
{
    private readonly TaskCompletionSource<bool> m_availability = new();
    private IOpenGlTextureSharingRenderInterfaceContextFeature? m_contexts;

    /// A driver that has not answered by then will not.
    internal TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(5);

    /// For who must know before the first picture: whether there is OpenGL, as soon as that is certain.
    public Task<bool> Availability => m_availability.Task;

    // The base class tells nobody when it finds no OpenGL, so the same question is asked here.
    private async Task FindOutAsync()
    {
        var compositor = ElementComposition.GetElementVisual(this)?.Compositor;
        if (compositor == null || await compositor.TryGetCompositionGpuInterop() == null)
        {
            m_availability.TrySetResult(false);
            return;
        }
        m_contexts = await compositor.TryGetRenderInterfaceFeature(typeof(IOpenGlTextureSharingRenderInterfaceContextFeature))
            as IOpenGlTextureSharingRenderInterfaceContextFeature;
        await Task.Delay(Patience);
        // With a driver that has just answered, the first frame tells.
        if (m_renderer == null)
            m_availability.TrySetResult(false);
    }
}
