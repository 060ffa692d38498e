using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Lets the user sign, or draw a notice, on a picture.</summary>
public static class Drawing
{
    public enum DrawingAction
    {
        Speichern = 0,
        Abbrechen = 1,
    }

    /// <summary>That of this device; tests and other platforms set their own.</summary>
    public static IDrawingBoard Board { get; set; } = new DrawingPopUp();

    /// <summary>The name of the <see cref="DrawingAction"/>, and the picture as PNG: with what was drawn only when it is to be saved.</summary>
    public static event Action<string, byte[]>? SignatureResultReceived;

    /// <summary>As <see cref="SignatureResultReceived"/>.</summary>
    public static event Action<string, byte[]>? NoticeResultReceived;

    /// <param name="image">A picture file to sign on; empty for a white sheet.</param>
    public static bool StartSignature(byte[] image) =>
        Start(image, new I18n_String("Unterschrift", "Signature"), (result, png) => SignatureResultReceived?.Invoke(result, png));

    /// <param name="image">A picture file to draw on; empty for a white sheet.</param>
    public static bool StartNotice(byte[] image, string title) =>
        Start(image, new I18n_String(title), (result, png) => NoticeResultReceived?.Invoke(result, png));

    private static bool Start(byte[] image, I18n_String title, Action<string, byte[]> finished)
    {
        GlobalMonobehaviour.Instance.Start("drawing", async _ =>
        {
            var (action, png) = await Board.DrawAsync(image, title);
            finished(action.ToString(), png);
        });
        return true;
    }
}
