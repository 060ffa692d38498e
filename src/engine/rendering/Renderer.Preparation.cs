using Avalonia;

namespace Pelvora.Engine;

// The first picture of a context costs a second: textures and meshes are sent, programs are made. Taken in small steps
// beforehand, nobody waits for it.
internal sealed partial class Renderer
{
    private static readonly PixelRect s_trialArea = new(0, 0, 64, 40);

    /// Each step is short. It yields false while there is nothing to do but wait for other threads.
    public IEnumerable<bool> Prepare(World world, Shot shot, uint framebuffer)
    {
        var list = new DrawList(world);
        var textures = list.Textures.ToList();
        // Started together, sent one by one.
        var pixels = textures.ConvertAll(texture => texture.Pixels);
        for (var i = 0; i < textures.Count; i++)
        {
            while (!pixels[i].IsCompleted)
                yield return false;
            LayerOf(textures[i]);
            yield return true;
        }
        foreach (var mesh in list.All.Select(item => item.Mesh).Distinct())
        {
            BufferOf(mesh);
            yield return true;
        }

        // The driver finishes a program when it first draws with it, so each pass draws a tiny picture.
        foreach (var isMoving in (bool[])[false, true])
        {
            foreach (var pass in Passes(MakePicture(world, shot, framebuffer, s_trialArea, isMoving, null) with { IsTrial = true }))
            {
                pass();
                yield return true;
            }
        }
    }
}
