/*
 * Owns a framebuffer together with the images attached to it. The constructor creates both and
 * checks that the driver accepts them; Attach chooses renderbuffers when there are samples and
 * textures otherwise, and Dispose makes the same choice to delete them. Fit keeps a target in the
 * caller's variable and replaces it only when size or samples differ.
 */
using Silk.NET.OpenGL;

namespace Pelvora.Engine;

/// A framebuffer with what it needs: textures to read from later, or buffers with several samples a pixel.
internal sealed unsafe class GlTarget : IDisposable
{
    private readonly GL m_gl;

    /// <summary>
    /// Size and samples are set first because Attach reads them. The new framebuffer is left bound,
    /// and so is the last image.
    /// </summary>
    public GlTarget(GL gl, int width, int height, int samples, bool hasColour, bool hasDepth)
    {
        (m_gl, Width, Height, Samples) = (gl, width, height, samples);
        Id = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        if (hasColour)
            Colour = Attach(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte);
        if (hasDepth)
            Depth = Attach(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, PixelFormat.DepthComponent, PixelType.UnsignedInt);
        // These calls act on the depth texture that Attach has just left bound. A target without
        // colour therefore needs depth and no samples.
        if (!hasColour)
        {
            // Read as a shadow: compared while it is filtered.
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);
            // With no colour image there is nothing to write or read, and OpenGL has to be told so
            // for this framebuffer.
            gl.DrawBuffers(1, [GLEnum.None]);
            gl.ReadBuffer(ReadBufferMode.None);
        }
        var status = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"Framebuffer {width}×{height}, {samples} samples: {status}");
    }

    public uint Id { get; }
    public uint Colour { get; }
    public uint Depth { get; }
    public int Width { get; }
    public int Height { get; }
    public int Samples { get; }

    /// Makes a target with colour and depth anew when its size no longer fits.
    public static GlTarget Fit(ref GlTarget? target, GL gl, int width, int height, int samples = 0)
    {
        // Samples count as well as size: going from 0 to 4 at the same size also makes a new
        // target.
        if (target == null || target.Width != width || target.Height != height || target.Samples != samples)
        {
            target?.Dispose();
            // Should the constructor throw, the caller is left with null and not with a disposed
            // target, and the next call tries again.
            target = null;
            target = new GlTarget(gl, width, height, samples, hasColour: true, hasDepth: true);
        }
        return target;
    }

    public void Dispose()
    {
        m_gl.DeleteFramebuffer(Id);
        // A part that was not made is 0, and OpenGL skips 0 when deleting.
        foreach (var part in (ReadOnlySpan<uint>)[Colour, Depth])
        {
            if (Samples > 0)
                m_gl.DeleteRenderbuffer(part);
            else
                m_gl.DeleteTexture(part);
        }
    }

    /// <summary>
    /// Expects the framebuffer to be bound, and returns the name of the image it has attached to
    /// it.
    /// </summary>
    private uint Attach(FramebufferAttachment place, InternalFormat kept, PixelFormat format, PixelType type)
    {
        if (Samples > 0)
        {
            var buffer = m_gl.GenRenderbuffer();
            m_gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            m_gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples, kept, (uint)Width, (uint)Height);
            m_gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
            return buffer;
        }
        var texture = m_gl.GenTexture();
        m_gl.BindTexture(TextureTarget.Texture2D, texture);
        m_gl.TexImage2D(TextureTarget.Texture2D, 0, kept, (uint)Width, (uint)Height, 0, format, type, null);
        // There is only level 0. The default filter for shrinking wants smaller copies, and
        // without them the texture would be incomplete.
        m_gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        m_gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        // Reading past the border gives the edge texel and not one from the opposite side.
        m_gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        m_gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        m_gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2D, texture, 0);
        return texture;
    }
}
