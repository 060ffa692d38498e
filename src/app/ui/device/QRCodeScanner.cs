using Pelvora.Core;
using Pelvora.KVARONativeLib;
using SkiaSharp;
using ZXing;

namespace Pelvora.Ui;

/// <summary>Reads the QR code in a picture.</summary>
public static class QRCodeScanner
{
    // Enough for a small code in a large photo.
    private const int LongestSide = 2000;

    private const float Tilt = 40 * MathF.PI / 180;

    /// <summary>Where the picture comes from: the camera of a device that has one, otherwise a file.</summary>
    public static IPictureSource Source { get; set; } = new PictureFileDialog(new I18n_String("Bild mit QR-Code auswählen", "Choose a picture with a QR code"));

    /// <summary>The text of the code. Nothing comes when there is none, or when the user gives up.</summary>
    public static event Action<string>? ScanResultReceived;

    public static bool ScanQRCode()
    {
        GlobalMonobehaviour.Instance.Start("scanning a QR code", async _ =>
        {
            if (await Source.RequestAccessAsync() != PictureAccess.Granted)
                Tell(new I18n_String("Ohne Zugriff auf die Kamera lässt sich kein Code lesen.", "No code can be read without access to the camera."));
            else if (await Source.PickAloneAsync(several: false) is not [var picture])
                return;
            else if (await ReadAsync(picture) is { } text)
                ScanResultReceived?.Invoke(text);
            else
                Tell(new I18n_String("In diesem Bild ist kein QR-Code zu lesen. Fotografieren Sie ihn näher und von vorn.",
                    "There is no QR code to be read in this picture. Take it closer and from the front."));
        });
        return true;
    }

    private static void Tell(I18n_String message) =>
        PopUpManager.ShowMessageBox(message, new I18n_String("QR-Code", "QR code"), PopUpManager.PopUpStyle.OK, PopUpManager.MessageType.Info);

    private static async Task<string?> ReadAsync(PictureFile picture)
    {
        using var loading = LoadingScreen.Show(new I18n_String("Der Code wird gelesen", "Reading the code").Current);
        try
        {
            return await picture.ReadAsync(LongestSide) is { } file ? await Task.Run(() => Decode(file)) : null;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Logger.Instance.Log_Error("Fehler in ScanQRCode: " + ex.Message);
            return null;
        }
    }

    private static string? Decode(byte[] file)
    {
        using var picture = SKImage.FromEncodedData(file);
        return ViewsOf(picture).Select(view => Decode(picture, view)).FirstOrDefault(text => text is not null);
    }

    /// <summary>The picture as it is, then tilted back in every direction: a code seen from the side is not found otherwise.</summary>
    private static IEnumerable<SKMatrix> ViewsOf(SKImage picture)
    {
        yield return SKMatrix.Identity;
        var (x, y) = (picture.Width / 2f, picture.Height / 2f);
        var seenFromTheSide = SKMatrix.Identity with { ScaleX = MathF.Cos(Tilt), Persp0 = MathF.Sin(Tilt) / (2 * MathF.Max(x, y)) };
        for (var direction = 0; direction < 360; direction += 45)
        {
            yield return SKMatrix.CreateTranslation(-x, -y)
                .PostConcat(SKMatrix.CreateRotationDegrees(direction))
                .PostConcat(seenFromTheSide.Invert())
                .PostConcat(SKMatrix.CreateTranslation(x, y));
        }
    }

    private static string? Decode(SKImage picture, SKMatrix view)
    {
        using var seen = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Gray8));
        using (var canvas = new SKCanvas(seen))
        {
            canvas.Clear(SKColors.White);
            canvas.SetMatrix(view);
            canvas.DrawImage(picture, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        }

        var reader = new BarcodeReaderGeneric { Options = { TryHarder = true, PossibleFormats = [BarcodeFormat.QR_CODE] } };
        return reader.Decode(new RGBLuminanceSource(seen.Bytes, seen.Width, seen.Height, RGBLuminanceSource.BitmapFormat.Gray8))?.Text;
    }
}
