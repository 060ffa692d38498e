using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.GeometryKernel;

/// <summary>A wall as the two long edges of its footprint. Horizontal ones run towards larger x, the others towards smaller z.</summary>
public sealed partial class WallLines
{
    private readonly HashSet<Guid> m_refGuids = [];
    private readonly HashSet<string> m_refHeater = [];

    public WallLines(EnumClasses.WandAusrichtung wandausrichtung)
        : this(wandausrichtung, new Line(Vector3d.zero, Vector3d.zero), new Line(Vector3d.zero, Vector3d.zero))
    {
    }

    /// <summary>Copies lines, side and order, but not which record the wall comes from or was linked with.</summary>
    public WallLines(WallLines wl)
        : this(wl.Ausrichtung, new Line(wl.MainLine1), new Line(wl.MainLine2)) => SortNum = wl.SortNum;

    private WallLines(EnumClasses.WandAusrichtung ausrichtung, Line mainLine1, Line mainLine2)
    {
        (Ausrichtung, MainLine1, MainLine2) = (ausrichtung, mainLine1, mainLine2);
        var colour = Helper3D.NewRandomColor();
        MainLine1.setColor(colour);
        MainLine2.setColor(colour);
    }

    /// <summary>Whether the wall belongs to the outline of the storey.</summary>
    public bool isAussenwand { get; set; }

    /// <summary>On which side of its room the wall stands.</summary>
    public EnumClasses.WandAusrichtung Ausrichtung { get; set; }

    /// <summary>The order of the wall in its room or outline; −1 until it has one.</summary>
    public int SortNum { get; set; } = -1;

    /// <summary>The wall record that the lines come from; empty for the outline.</summary>
    public Guid refGuid { get; set; }

    /// <summary>The wall records found to lie in the same place.</summary>
    public IReadOnlySet<Guid> RefGuids => m_refGuids;

    /// <summary>The names of the heating surfaces on this wall.</summary>
    public IReadOnlySet<string> RefHeater => m_refHeater;

    public Line MainLine1 { get; set; }

    public Line MainLine2 { get; set; }

    public Line AussenLinie => IsFirstLineOutside ? MainLine1 : MainLine2;

    public Line InnenLinie =>
        Ausrichtung is EnumClasses.WandAusrichtung.rechts or EnumClasses.WandAusrichtung.unten ? MainLine1 : MainLine2;

    public bool IsHorizontal => MainLine1.IsHorizontal;

    public decimal Length => MainLine1.Laenge;

    public decimal BackZ => Mathd.Max(MainLine1.Start.z, MainLine1.Ende.z, MainLine2.Start.z, MainLine2.Ende.z);

    public decimal FrontZ => Mathd.Min(MainLine1.Start.z, MainLine1.Ende.z, MainLine2.Start.z, MainLine2.Ende.z);

    public decimal LeftX => Mathd.Min(MainLine1.Start.x, MainLine1.Ende.x, MainLine2.Start.x, MainLine2.Ende.x);

    public decimal RightX => Mathd.Max(MainLine1.Start.x, MainLine1.Ende.x, MainLine2.Start.x, MainLine2.Ende.x);

    public Vector3d LeftBack => new(LeftX, 0m, BackZ);

    public Vector3d RightBack => new(RightX, 0m, BackZ);

    public Vector3d LeftFront => new(LeftX, 0m, FrontZ);

    public Vector3d RightFront => new(RightX, 0m, FrontZ);

    private bool IsFirstLineOutside => Ausrichtung is EnumClasses.WandAusrichtung.links or EnumClasses.WandAusrichtung.oben;

    public static Guid toGuid(WallLines wl) => wl.refGuid;

    /// <summary>The records that a wall was linked with, or its own.</summary>
    public static IReadOnlySet<Guid> otherWallGuids(WallLines wl) =>
        wl.RefGuids.Count > 0 ? wl.RefGuids : new HashSet<Guid> { wl.refGuid };

    /// <summary>Takes the lines from the footprint of a wall's box.</summary>
    public void SetLines(DecimalBox box)
    {
        var (leftBack, rightBack) = (box.BottomLeftBack, box.BottomRightBack);
        var (leftFront, rightFront) = (box.BottomLeftFront, box.BottomRightFront);
        (MainLine1.Start, MainLine1.Ende, MainLine2.Start, MainLine2.Ende) = box.isHorizontal
            ? (leftBack, rightBack, leftFront, rightFront)
            : (leftBack, leftFront, rightBack, rightFront);
    }

    public void addGUID(Guid guid) => m_refGuids.Add(guid);

    /// <summary>Notes the scene objects of heating surfaces by their names.</summary>
    public void AddHeaters(IEnumerable<SceneObject> heaters) => m_refHeater.UnionWith(heaters.Select(heater => heater.Name));

    /// <summary>Whether a point lies over the footprint, its border included, at whatever height.</summary>
    public bool IsPointInsideXZArea(Vector3d pointToCheck) =>
        LeftX <= pointToCheck.x && pointToCheck.x <= RightX && FrontZ <= pointToCheck.z && pointToCheck.z <= BackZ;

    public bool IsPointInsideXZArea(System.Numerics.Vector3 pointToCheck) => IsPointInsideXZArea(pointToCheck.ToDecimalVec());
}
