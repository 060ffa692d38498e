using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Photos;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class QRCodeScannerTests : IDisposable
{
    private const string Text = "https://www.example.org/geraet?sn=KB-2041-77";

    private readonly TestWindow m_window = new(new Panel());
    private readonly IPictureSource m_source = QRCodeScanner.Source;
    private readonly List<string> m_read = [];

    public QRCodeScannerTests() => QRCodeScanner.ScanResultReceived += m_read.Add;

    public void Dispose()
    {
        QRCodeScanner.ScanResultReceived -= m_read.Add;
        QRCodeScanner.Source = m_source;
        m_window.Dispose();
    }

    [AvaloniaTheory]
    [InlineData(0)]
    [InlineData(0.25f)]
    [InlineData(0.5f)]
    public async Task ACodePhotographedAtAnAngleIsRead(float tilt)
    {
        await Scan(CodePhoto.Take(Text, tilt));
        Assert.Equal([Text], m_read);
        Assert.Null(PopUpManager.ActivePopUp);
    }

    [AvaloniaFact]
    public async Task APictureWithoutACodeSaysSoAndGivesNothing()
    {
        foreach (var file in new[] { TestPicture.Jpeg(400, 300), "no picture"u8.ToArray() })
        {
            await Scan(file);
            Assert.Contains(m_window.All<TextBlock>(), label => label.Text?.StartsWith("In diesem Bild ist kein QR-Code") == true);
            PopUpManager.ActivePopUp!.OkClicked();
        }

        Assert.Empty(m_read);
    }

    private static async Task Scan(byte[] file)
    {
        QRCodeScanner.Source = new Camera(file);
        Assert.True(QRCodeScanner.ScanQRCode());
        await CloudWindow.Until(() => !LoadingScreen.IsActive);
    }

    private sealed class Camera(byte[] file) : IPictureSource
    {
        public Task<PictureAccess> RequestAccessAsync() => Task.FromResult(PictureAccess.Granted);

        public Task<IReadOnlyList<PictureFile>> PickAsync(bool several) =>
            Task.FromResult<IReadOnlyList<PictureFile>>([new PictureFile("foto.jpg", () => Task.FromResult<Stream>(new MemoryStream(file)))]);
    }
}
