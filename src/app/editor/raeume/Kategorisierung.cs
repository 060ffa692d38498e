using System.Numerics;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>What a thing inside a room is, for whoever furnishes it.</summary>
public sealed class Kategorisierung : Component
{
    // A turned way is never quite exact.
    private const float Tolerance = 1e-4f;

    public TeilraumKategorie TeilRaumKategorie { get; set; }

    public Model3DPositionCategory MoebelKategorie { get; set; }

    public RaumTyp RaumTyp { get; set; }

    /// <summary>The way it faces.</summary>
    public Vector3 Ausrichtung { get; set; }

    /// <summary>Half its size.</summary>
    public Vector3 Abmessungen => Object.Get<MeshRenderer>()?.Bounds.Extents ?? Vector3.Zero;

    /// <summary>The wall that it faces; none for a slanting way.</summary>
    public WandAusrichtung getConvertedWallDirection()
    {
        (Vector3 Way, WandAusrichtung Wand)[] waende =
        [
            (Vector3.UnitX, WandAusrichtung.rechts), (-Vector3.UnitX, WandAusrichtung.links),
            (Vector3.UnitZ, WandAusrichtung.unten), (-Vector3.UnitZ, WandAusrichtung.oben),
        ];
        return waende.FirstOrDefault(wand => Vector3.Distance(wand.Way, Ausrichtung) < Tolerance).Wand;
    }
}
