/*
 * Reports scanned QR codes beside its button: the constructor subscribes once, and a text that
 * arrives before the first Open is dropped.
 */
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery.Device;

internal sealed class CodeEntry : IDeviceEntry
{
    private Action<I18n_String>? m_tell;

    public CodeEntry() => QRCodeScanner.ScanResultReceived += text => m_tell?.Invoke(new I18n_String(text));

    public I18n_String Title => new("QR-Code lesen", "Read a QR code");

    public void Open(Action<I18n_String> tell)
    {
        m_tell = tell;
        QRCodeScanner.ScanQRCode();
    }
}
