namespace Pelvora.Storage;

/// <summary>What keeps the program from the projects.</summary>
public enum DatabaseProblem
{
    None,

    /// <summary>The file cannot be written: the disk is full or out of reach, or the user has no right to it.</summary>
    Refused,

    Damaged,

    /// <summary>Another program holds the file.</summary>
    Locked,

    /// <summary>A newer version of the program has written it.</summary>
    Newer,

    /// <summary>It was empty or gone. What was left of it is kept under another name; see <see cref="AsideFiles"/>.</summary>
    Missing,
}
