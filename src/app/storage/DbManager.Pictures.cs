using Avalonia;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using Pelvora.KVARONativeLib;

namespace Pelvora.Storage;

public sealed partial class DbManager
{
    /// <summary>A stored photo in its own size; null for an empty cell. Bytes that are no picture give an empty one of the requested size,
    /// so that the photo can still be seen in its list and deleted.</summary>
    public Bitmap? GetTexture2DFromBlob(PixelSize pTextureSize, object? pBlobValue)
    {
        if (pBlobValue is not byte[] bytes)
            return null;

        try
        {
            return new Bitmap(new MemoryStream(bytes));
        }
        catch (ArgumentException ex)
        {
            Logger.Instance.Log_Error("Fehler in GetTexture2DFromBlob: " + ex.Message);
            return new WriteableBitmap(pTextureSize, new Vector(96, 96), PixelFormat.Bgra8888, AlphaFormat.Premul);
        }
    }

    /// <summary>The picture of a project, with the same rules.</summary>
    public Bitmap? GetSpriteFromBlob(PixelSize pTextureSize, object? pBlobValue) => GetTexture2DFromBlob(pTextureSize, pBlobValue);
}
