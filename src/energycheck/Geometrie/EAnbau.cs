namespace Kvaro.Geometrie;

/// <summary>How the house is attached to its neighbours: an end house on its east side, a middle house on east and west.</summary>
public enum EAnbau : byte
{
    freistehend = 0,
    endhaus = 1,
    mittelhaus = 2,
}
