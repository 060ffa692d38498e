namespace Pelvora.GeometryKernel.Booleans;

/// <summary>Tells the inside of a closed surface from its outside: a tree of the planes of its polygons.
/// What lies behind a plane without another one after it is inside.</summary>
internal sealed class Node
{
    private readonly Plane m_plane;
    private readonly Node? m_front;
    private readonly Node? m_back;

    public Node(List<Polygon> surface)
    {
        m_plane = surface[0].Plane;
        var (inPlane, front, back) = (new List<Polygon>(), new List<Polygon>(), new List<Polygon>());
        foreach (var polygon in surface)
            m_plane.SplitPolygon(polygon, inPlane, inPlane, front, back);
        m_front = front.Count > 0 ? new Node(front) : null;
        m_back = back.Count > 0 ? new Node(back) : null;
    }

    /// <summary>The parts that are not inside. Those on the surface count as outside where they look the same way.</summary>
    public List<Polygon> ClipPolygons(List<Polygon> polygons)
    {
        if (polygons.Count == 0)
            return polygons;

        var (front, back) = (new List<Polygon>(), new List<Polygon>());
        foreach (var polygon in polygons)
            m_plane.SplitPolygon(polygon, front, back, front, back);
        if (m_front is not null)
            front = m_front.ClipPolygons(front);
        if (m_back is not null)
            front.AddRange(m_back.ClipPolygons(back));
        return front;
    }
}
