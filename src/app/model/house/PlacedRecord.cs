using Pelvora.Core;

namespace Pelvora.Model;

/// <summary>A part of the house with its place in the 3D world. Only other programs read that: here the house is built from its values.</summary>
public abstract class PlacedRecord(string table) : Record(table)
{
    [Column] public float PositionX { get; private protected set => Set(ref field, value); }
    [Column] public float PositionY { get; private protected set => Set(ref field, value); }
    [Column] public float PositionZ { get; private protected set => Set(ref field, value); }
    [Column] public float RotationX { get; private protected set => Set(ref field, value); }
    [Column] public float RotationY { get; private protected set => Set(ref field, value); }
    [Column] public float RotationZ { get; private protected set => Set(ref field, value); }
    [Column] public float ScaleX { get; private protected set => Set(ref field, value); }
    [Column] public float ScaleY { get; private protected set => Set(ref field, value); }
    [Column] public float ScaleZ { get; private protected set => Set(ref field, value); }

    /// <summary>Puts it on the floor of a storey. The cellar is number 0, and the roof stands above the highest one.</summary>
    internal void Lift(int storey) => PositionY = HausMass.UnitsPerMetre
        * (storey > 0 ? HausMass.Plinth + (storey - 1) * HausMass.Storey : -HausMass.Cellar);

    /// <summary>A new part gets its place.</summary>
    private protected void Place(int storey)
    {
        (PositionX, PositionZ, RotationX, RotationY, RotationZ) = (0, 0, 0, 0, 0);
        (ScaleX, ScaleY, ScaleZ) = (1, 1, 1);
        Lift(storey);
    }
}
