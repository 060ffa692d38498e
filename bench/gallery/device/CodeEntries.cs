/*
 * Offers QR code scanning on the device page, from a picture or from a sample camera. Both entries
 * share one static receiver, so a scanned text goes to the row whose button was pressed last. Open
 * sets the receiver before it starts the scan, as a result may come while the scan is still being
 * started.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Photos;
using Pelvora.Tests.Ui;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery.Device;

internal abstract class CodeEntry : IDeviceEntry
{
    private static Action<I18n_String>? s_tell;

    /// <summary>
    /// In the static constructor, so that the scanner is subscribed once for both entries; from an
    /// instance constructor each text would be told twice.
    /// </summary>
    static CodeEntry() => QRCodeScanner.ScanResultReceived += text => s_tell?.Invoke(new I18n_String(text));

    public abstract I18n_String Title { get; }

    public virtual void Open(Action<I18n_String> tell)
    {
        s_tell = tell;
        QRCodeScanner.ScanQRCode();
    }
}

internal sealed class FileCodeEntry : CodeEntry
{
    public override I18n_String Title => new("QR-Code aus einem Bild", "QR code from a picture");
}

/// <summary>With a camera that most computers do not have.</summary>
internal sealed class CameraCodeEntry : CodeEntry
{
    public override I18n_String Title => new("QR-Code mit der Kamera", "QR code with the camera");

    public override void Open(Action<I18n_String> tell)
    {
        // Source and canvas are swapped for the call and put back after it, so that other scans
        // keep their own.
        var (source, canvas) = (QRCodeScanner.Source, GUIController.SceneCanvas);
        QRCodeScanner.Source = new LiveCapture(new SampleCamera([CodePhoto.Take("https://www.example.org/geraet?sn=KB-2041-77", 0.25f)]));
        GUIController.SceneCanvas = new Stage();
        base.Open(tell);
        (QRCodeScanner.Source, GUIController.SceneCanvas) = (source, canvas);
    }

    private sealed class Stage : IGuiCanvas
    {
        public bool IsActive => true;

        public void AddGUICompontent(Control element) => TopLayer.Current!.Children.Add(element);
    }
}
