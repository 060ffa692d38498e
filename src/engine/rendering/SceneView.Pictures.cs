/*
 * Takes orders for pictures of the world and fills them during the view's own frames, where the
 * OpenGL context can be used. An order waits in a queue until the next frame, which draws it into
 * a target of its own, reads the pixels back and completes the caller's task with a bitmap.
 * Detaching the view, losing the context or a failure cancels what still waits.
 */
using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using Silk.NET.OpenGL;
using GlFormat = Silk.NET.OpenGL.PixelFormat;
using PixelFormat = Avalonia.Platform.PixelFormat;

namespace Pelvora.Engine;

public sealed partial class SceneView
{
    private readonly Queue<(PixelSize Size, CameraPose Pose, TaskCompletionSource<WriteableBitmap> Done)> m_pictures = [];

    /// Draws the world beside the window, in any size and from any place, always in full. Works while the view is hidden.
    public Task<WriteableBitmap> DrawPicture(int width, int height, CameraPose pose)
    {
        // False until a first frame has succeeded, so an earlier order is refused, not queued.
        if (!IsAvailable)
            return Task.FromException<WriteableBitmap>(new InvalidOperationException("There is no OpenGL to draw with."));
        // Without this option the caller's continuation could run inside SetResult, in the middle
        // of a frame.
        var done = new TaskCompletionSource<WriteableBitmap>(TaskCreationOptions.RunContinuationsAsynchronously);
        m_pictures.Enqueue((new PixelSize(width, height), pose, done));
        RequestNextFrameRendering();
        return done.Task;
    }

    private void DrawPictures(Renderer renderer)
    {
        while (m_pictures.TryDequeue(out var order))
        {
            try
            {
                order.Done.SetResult(DrawPicture(renderer, order.Size, order.Pose));
            }
            catch (Exception ex)
            {
                // The error reaches only the one who ordered; thrown further, it would make the
                // whole view fail and drop its renderer.
                order.Done.SetException(ex);
            }
        }
    }

    private void CancelPictures()
    {
        while (m_pictures.TryDequeue(out var order))
            order.Done.SetCanceled();
    }

    private unsafe WriteableBitmap DrawPicture(Renderer renderer, PixelSize size, CameraPose pose)
    {
        var camera = Camera ?? throw new InvalidOperationException("There is no camera whose lens the picture could take.");
        using var target = new GlTarget(m_gl!, size.Width, size.Height, 0, hasColour: true, hasDepth: false);
        renderer.Draw(m_world, camera.ToShot(pose, size.AspectRatio), target.Id, new PixelRect(size));

        var pixels = new byte[size.Width * size.Height * 4];
        // Drawing binds other framebuffers, and ReadPixels reads from the bound one.
        m_gl!.BindFramebuffer(FramebufferTarget.Framebuffer, target.Id);
        fixed (byte* first = pixels)
            m_gl.ReadPixels(0, 0, (uint)size.Width, (uint)size.Height, GlFormat.Rgba, PixelType.UnsignedByte, first);

        var bitmap = new WriteableBitmap(size, new Vector(96, 96), PixelFormat.Rgba8888, AlphaFormat.Opaque);
        // Rows are copied singly because RowBytes may exceed Width * 4. With a height of 3, bitmap
        // row 0 takes pixel row 2.
        using var locked = bitmap.Lock();
        // OpenGL's first row is the lowest.
        for (var y = 0; y < size.Height; y++)
            Marshal.Copy(pixels, (size.Height - 1 - y) * size.Width * 4, locked.Address + y * locked.RowBytes, size.Width * 4);
        return bitmap;
    }
}
