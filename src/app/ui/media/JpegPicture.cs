using Avalonia.Media.Imaging;

namespace Pelvora.Ui;

/// <summary>Pictures that the program has drawn itself, as they are stored.</summary>
internal static class JpegPicture
{
    public static byte[] ToJpeg(this Bitmap picture, int quality)
    {
        using var jpeg = new MemoryStream();
        picture.Save(jpeg, new JpegBitmapEncoderOptions { Quality = quality });
        return jpeg.ToArray();
    }
}
