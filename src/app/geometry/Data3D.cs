using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pelvora.GeometryKernel;

/// <summary>The outline of a building element as the desktop programs read it from the database.</summary>
public abstract class Data3D
{
    private static readonly JsonSerializerOptions s_fieldsOnly = new() { IncludeFields = true };

    // Readers expect these two before the fields of the element itself.
    [JsonPropertyOrder(-2)]
    public double height;

    [JsonPropertyOrder(-1)]
    public List<Vector3dClass>? data3d;

    public string ToJson() => JsonSerializer.Serialize(this, GetType(), s_fieldsOnly);
}

public sealed class Wall : Data3D
{
    public int sortNum;
    public int isInside;
    public int ausrichtung;
}

public sealed class Fenster3D : Data3D
{
    public double fensterPositionsHoehe;
}

public sealed class Tuer3D : Data3D;
