namespace Pelvora.Storage;

/// <summary>What a reading of the whole project file has shown.</summary>
public enum DatabaseHealth
{
    /// <summary>It was not read to its end.</summary>
    Unknown,
    Sound,

    /// <summary>All rows are there, but some look-ups do not find them.</summary>
    FaultyIndexes,
    Damaged,
}
