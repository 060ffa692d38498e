using System.Numerics;
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

/// One side of all textures, colours or reliefs, as layers of one array on the graphics card: nothing is bound anew
/// between two objects.
internal sealed unsafe class TextureArray(
    GL gl, bool isEs, InternalFormat kept, PixelFormat given, Func<TexturePixels, IReadOnlyList<byte[]>> side) : IDisposable
{
    private const TextureParameterName MaxAnisotropy = (TextureParameterName)0x84FE;

    private static readonly uint s_levels = (uint)BitOperations.Log2(Texture.Size) + 1;

    private readonly List<Texture> m_layers = [];
    private int m_capacity;
    private bool m_isSmooth;
    private int m_anisotropy = 1;

    public uint Id { get; private set; }

    /// The texture's layer. One that is not here yet is sent first, for which its pixels have to be ready or are waited for.
    public int LayerOf(Texture texture)
    {
        var layer = m_layers.IndexOf(texture);
        if (layer >= 0)
            return layer;
        Reserve(m_layers.Count + 1);
        m_layers.Add(texture);
        Send(m_layers.Count - 1);
        return m_layers.Count - 1;
    }

    /// Makes room. What was sent before is sent again, so ask for all at once.
    public void Reserve(int count)
    {
        if (count <= m_capacity)
            return;
        Dispose();
        m_capacity = count;
        Id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2DArray, Id);
        // In one go where the driver can; level by level it moves everything each time.
        if (isEs || gl.IsExtensionPresent("GL_ARB_texture_storage"))
        {
            gl.TexStorage3D(TextureTarget.Texture2DArray, s_levels, (SizedInternalFormat)kept, Texture.Size, Texture.Size, (uint)count);
        }
        else
        {
            for (int level = 0, size = Texture.Size; size > 0; level++, size /= 2)
                gl.TexImage3D(TextureTarget.Texture2DArray, level, kept, (uint)size, (uint)size, (uint)count, 0, given, PixelType.UnsignedByte, null);
        }
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        ApplyFilter();
        for (var layer = 0; layer < m_layers.Count; layer++)
            Send(layer);
    }

    public void SetFilter(bool isSmooth, int anisotropy)
    {
        (m_isSmooth, m_anisotropy) = (isSmooth, anisotropy);
        if (Id != 0)
            ApplyFilter();
    }

    public void Dispose() => gl.DeleteTexture(Id);

    private void ApplyFilter()
    {
        var filter = m_isSmooth ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.LinearMipmapNearest;
        gl.BindTexture(TextureTarget.Texture2DArray, Id);
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMinFilter, (int)filter);
        if (gl.IsExtensionPresent("GL_EXT_texture_filter_anisotropic"))
            gl.TexParameter(TextureTarget.Texture2DArray, MaxAnisotropy, (float)m_anisotropy);
    }

    private void Send(int layer)
    {
        var copies = side(m_layers[layer].Pixels.Result);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.BindTexture(TextureTarget.Texture2DArray, Id);
        for (int level = 0, size = Texture.Size; size > 0; level++, size /= 2)
        {
            fixed (byte* pixels = copies[level])
                gl.TexSubImage3D(TextureTarget.Texture2DArray, level, 0, 0, layer, (uint)size, (uint)size, 1, given, PixelType.UnsignedByte, pixels);
        }
    }
}
