/*
 * Tries the two drawing screens, a signature and a drawing on a photo, and saves what comes back.
 * A derived entry subscribes OnFinished to its own result event in its constructor and opens its
 * screen in Start. Open remembers the receiver first, so that OnFinished can tell the outcome
 * whenever it comes.
 */
using Pelvora.Core;
using Pelvora.Tests.Ui;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery.Device;

internal abstract class DrawingEntry : IDeviceEntry
{
    private Action<I18n_String>? m_tell;

    public abstract I18n_String Title { get; }

    public void Open(Action<I18n_String> tell)
    {
        m_tell = tell;
        Start();
    }

    protected abstract void Start();

    /// <summary>Keeps the drawing where it can be looked at.</summary>
    protected void OnFinished(string result, byte[] png)
    {
        // The result comes as the name of an action; whatever is not "Speichern" counts as
        // cancelled, and its picture is not written.
        if (result != nameof(Drawing.DrawingAction.Speichern))
        {
            m_tell?.Invoke(new I18n_String("Abgebrochen", "Cancelled"));
            return;
        }

        var file = UniversalPersistentDataPath.OpenFileAtPersistentDataPath("Zeichnung.png", "");
        // Both entries pass the same file name, and a file already at that path is overwritten.
        File.WriteAllBytes(file, png);
        m_tell?.Invoke(new I18n_String(file));
    }
}

internal sealed class SignatureEntry : DrawingEntry
{
    public SignatureEntry() => Drawing.SignatureResultReceived += OnFinished;

    public override I18n_String Title => new("Unterschreiben", "Sign");

    protected override void Start() => Drawing.StartSignature([]);
}

internal sealed class NoticeEntry : DrawingEntry
{
    public NoticeEntry() => Drawing.NoticeResultReceived += OnFinished;

    public override I18n_String Title => new("Auf ein Foto zeichnen", "Draw on a photo");

    protected override void Start() => Drawing.StartNotice(CodePhoto.Take("https://www.example.org/geraet?sn=KB-2041-77", 0.25f), new I18n_String("Typenschild", "Type plate").Current);
}
