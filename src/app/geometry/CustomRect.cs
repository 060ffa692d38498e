namespace Pelvora.GeometryKernel;

/// <summary>A rectangle of the floor plan that knows which outline lines lie on its edges.
/// Here y is the upper edge, the largest z of the plan, and the rectangle extends from there towards smaller z.</summary>
public sealed partial class CustomRect
{
    private CRect m_Rect;

    public CustomRect()
    {
    }

    public CustomRect(CRect r) => m_Rect = r;

    public CustomRect(Vector3d pStart, Vector3d pSize)
        : this(new CRect(pStart, pSize))
    {
    }

    public CustomRect(decimal pX, decimal pY, decimal pWidth, decimal pHeight)
        : this(new CRect(pX, pY, pWidth, pHeight))
    {
    }

    /// <summary>The rectangle between two parallel lines of the same extent.</summary>
    public CustomRect(Line pLine1, Line pLine2)
    {
        var (x, y) = UpperLeft(pLine1, pLine2);
        var between = (pLine2.Start - pLine1.Start).Abs();
        m_Rect = pLine1.IsHorizontal
            ? new CRect(x, y, pLine1.Laenge, between.z)
            : new CRect(x, y, between.x, pLine1.Laenge);
    }

    /// <summary>The footprint of a wall.</summary>
    public CustomRect(WallLines wl)
        : this(wl.MainLine1, wl.MainLine2)
    {
    }

    public CRect Rect
    {
        get => m_Rect;
        set => m_Rect = value;
    }

    public decimal XMin => m_Rect.x;

    /// <summary>Moves the right edge; the left one stays.</summary>
    public decimal XMax
    {
        get => m_Rect.xMax;
        set => m_Rect.xMax = value;
    }

    /// <summary>The upper edge on the plan.</summary>
    public decimal YMin => m_Rect.y;

    public decimal YMax => m_Rect.yMax;

    public decimal Width
    {
        get => m_Rect.width;
        set => m_Rect.width = value;
    }

    public decimal Height
    {
        get => m_Rect.height;
        set => m_Rect.height = value;
    }

    public Vector3d Center => new(XMin + Width / 2, YMin - Height / 2);

    public Line? ObenBelegt { get; private set; }

    public Line? UntenBelegt { get; private set; }

    public Line? LinksBelegt { get; private set; }

    public Line? RechtsBelegt { get; private set; }

    public Line KanteOben => new(Corner(0m, 0m), Corner(Width, 0m));

    public Line KanteUnten => new(Corner(0m, Height), Corner(Width, Height));

    public Line KanteLinks => new(Corner(0m, 0m), Corner(0m, Height));

    public Line KanteRechts => new(Corner(Width, 0m), Corner(Width, Height));

    /// <summary>The same area with y as the lower edge.</summary>
    public CustomRect ReverseRect => new(XMin, YMin - Height, Width, Height);

    /// <summary>The corner of the plan from which a rectangle that holds both lines extends.</summary>
    internal static (decimal X, decimal Y) UpperLeft(Line a, Line b) =>
        (Mathd.Min(a.Start.x, a.Ende.x, b.Start.x, b.Ende.x), Mathd.Max(a.Start.z, a.Ende.z, b.Start.z, b.Ende.z));

    /// <summary>Whether an edge lies on the line; with pSetBelegt the first such edge remembers it.</summary>
    public bool BorderPartOfLine(Line pLine, bool pSetBelegt)
    {
        if (KanteOben.isPartOf(pLine))
            ObenBelegt = pSetBelegt ? pLine : ObenBelegt;
        else if (KanteUnten.isPartOf(pLine))
            UntenBelegt = pSetBelegt ? pLine : UntenBelegt;
        else if (KanteLinks.isPartOf(pLine))
            LinksBelegt = pSetBelegt ? pLine : LinksBelegt;
        else if (KanteRechts.isPartOf(pLine))
            RechtsBelegt = pSetBelegt ? pLine : RechtsBelegt;
        else
            return false;
        return true;
    }

    private Vector3d Corner(decimal right, decimal down) => new(XMin + right, 0m, YMin - down);
}
