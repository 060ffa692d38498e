namespace Pelvora.Editor;

/// <summary>What a tap or stroke on the plan does.</summary>
public enum Werkzeug
{
    /// <summary>It chooses.</summary>
    None,
    Zeichnen,

    /// <summary>It places the element that was chosen last.</summary>
    Bauteile,
    Loeschen,
}
