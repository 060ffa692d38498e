using Avalonia;

namespace Pelvora.Engine;

// The first picture of a context costs a second: programs are made, textures and meshes are sent. Taken in small steps
// beforehand, nobody waits for it.
internal sealed partial class Renderer
{
    private static readonly PixelRect s_trialArea = new(0, 0, 64, 40);

    /// Each step is short. It yields false while there is nothing to do but wait for other threads.
    public IEnumerable<bool> Prepare(World world, Shot shot, uint framebuffer, Task rehearsal)
    {
        var textures = new DrawList(world).Textures.ToList();
        var pixels = Task.WhenAll(textures.Select(texture => texture.Pixels));
        while (!rehearsal.IsCompleted)
            yield return false;
        foreach (var _ in Rehearse(framebuffer))
            yield return true;

        while (!pixels.IsCompleted)
            yield return false;
        // Making them has left 70 MB behind that nobody would clear away for a long time.
        var cleaning = Task.Run(() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive));
        while (!cleaning.IsCompleted)
            yield return false;

        m_colours.Reserve(textures.Count);
        yield return true;
        m_reliefs.Reserve(textures.Count);
        yield return true;
        foreach (var texture in textures)
        {
            LayerOf(texture);
            yield return true;
        }
        foreach (var mesh in MeshesOf(world))
        {
            BufferOf(mesh);
            yield return true;
        }
        foreach (var pass in Passes(MakePicture(world, shot, framebuffer, s_trialArea, isMoving: false, null)))
        {
            pass();
            yield return true;
        }
    }

    /// The driver finishes a program when it first draws with it, so everything there can be is drawn once, tiny.
    public IEnumerable<Action> Rehearse(uint framebuffer)
    {
        var (world, shot) = Rehearsal.MakeStage();
        foreach (var isMoving in (bool[])[false, true])
        {
            foreach (var pass in Passes(MakePicture(world, shot, framebuffer, s_trialArea, isMoving, null)))
            {
                pass();
                yield return pass;
            }
        }
    }
}
