using Silk.NET.OpenGL;

namespace Pelvora.Engine;

/// All textures on the graphics card in one array of colours and one of reliefs: nothing is bound anew between two objects.
internal sealed unsafe class TextureArray : IDisposable
{
    private const int Growth = 16;
    private const TextureParameterName MaxAnisotropy = (TextureParameterName)0x84FE;

    private readonly GL m_gl;
    private readonly List<Texture> m_layers = [];
    private int m_capacity;

    public TextureArray(GL gl) => m_gl = gl;

    public uint Colours { get; private set; }
    public uint Reliefs { get; private set; }

    public bool Has(Texture texture) => m_layers.Contains(texture);

    /// The texture's layer. One that is not here yet is sent first, for which its pixels have to be ready or are waited for.
    public int LayerOf(Texture texture)
    {
        var layer = m_layers.IndexOf(texture);
        if (layer >= 0)
            return layer;
        m_layers.Add(texture);
        if (m_layers.Count > m_capacity)
            Grow();
        else
            Send(m_layers.Count - 1);
        return m_layers.Count - 1;
    }

    public void SetFilter(bool isSmooth, int anisotropy)
    {
        if (m_capacity == 0)
            Grow();
        var filter = isSmooth ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.LinearMipmapNearest;
        foreach (var array in (ReadOnlySpan<uint>)[Colours, Reliefs])
        {
            m_gl.BindTexture(TextureTarget.Texture2DArray, array);
            m_gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMinFilter, (int)filter);
            if (anisotropy > 1 && m_gl.IsExtensionPresent("GL_EXT_texture_filter_anisotropic"))
                m_gl.TexParameter(TextureTarget.Texture2DArray, MaxAnisotropy, (float)anisotropy);
        }
    }

    public void Dispose()
    {
        m_gl.DeleteTexture(Colours);
        m_gl.DeleteTexture(Reliefs);
    }

    private void Grow()
    {
        Dispose();
        m_capacity += Growth;
        Colours = Reserve(InternalFormat.Rgba8, PixelFormat.Rgba);
        Reliefs = Reserve(InternalFormat.RG8, PixelFormat.RG);
        for (var layer = 0; layer < m_layers.Count; layer++)
            Send(layer);
    }

    private uint Reserve(InternalFormat kept, PixelFormat format)
    {
        var id = m_gl.GenTexture();
        m_gl.BindTexture(TextureTarget.Texture2DArray, id);
        for (int level = 0, size = Texture.Size; size > 0; level++, size /= 2)
            m_gl.TexImage3D(TextureTarget.Texture2DArray, level, kept, (uint)size, (uint)size, (uint)m_capacity, 0, format, PixelType.UnsignedByte, null);
        m_gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.LinearMipmapLinear);
        m_gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        return id;
    }

    private void Send(int layer)
    {
        var pixels = m_layers[layer].Pixels.Result;
        m_gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        Send(layer, Colours, PixelFormat.Rgba, pixels.Colours);
        Send(layer, Reliefs, PixelFormat.RG, pixels.Reliefs);
    }

    private void Send(int layer, uint array, PixelFormat format, IReadOnlyList<byte[]> copies)
    {
        m_gl.BindTexture(TextureTarget.Texture2DArray, array);
        for (int level = 0, size = Texture.Size; size > 0; level++, size /= 2)
        {
            fixed (byte* pixels = copies[level])
                m_gl.TexSubImage3D(TextureTarget.Texture2DArray, level, 0, 0, layer, (uint)size, (uint)size, 1, format, PixelType.UnsignedByte, pixels);
        }
    }
}
