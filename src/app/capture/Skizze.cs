using Avalonia.Media;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Capture;

/// <summary>A drawing of the house that follows its values.</summary>
public abstract class Skizze : Zeichnung
{
    /// <summary>The house that is drawn.</summary>
    public Haus? Haus
    {
        get;
        set
        {
            field?.Changed -= OnChanged;
            field = value;
            field?.Changed += OnChanged;
            InvalidateVisual();
        }
    }

    protected sealed override void Draw(DrawingContext context)
    {
        if (Haus is { } haus)
            Draw(context, haus);
    }

    protected abstract void Draw(DrawingContext context, Haus haus);

    private void OnChanged(Record record, string property) => InvalidateVisual();
}
