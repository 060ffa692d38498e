using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Where the user draws with pen, finger or mouse.</summary>
public interface IDrawingBoard
{
    /// <param name="image">A picture file; empty for a white sheet.</param>
    /// <returns>How it ended, and the picture as PNG.</returns>
    Task<(Drawing.DrawingAction Action, byte[] Png)> DrawAsync(byte[] image, I18n_String title);
}
