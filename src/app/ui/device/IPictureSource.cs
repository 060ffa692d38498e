namespace Pelvora.Ui;

/// <summary>May the program use the camera or the album? A desktop always lets it.</summary>
public enum PictureAccess
{
    Granted,
    Refused,

    /// <summary>The device does not even ask any more: only its settings change that.</summary>
    RefusedForGood,
}

/// <summary>The camera or the album of the device.</summary>
public interface IPictureSource
{
    /// <summary>Whether the device shows a window of its own, to which the back key then belongs.</summary>
    bool HasOwnWindow => true;

    Task<PictureAccess> RequestAccessAsync();

    /// <summary>Lets the user take or choose pictures; none when the user gives up.</summary>
    Task<IReadOnlyList<PictureFile>> PickAsync(bool several);
}

/// <summary>A file that should hold a picture.</summary>
public sealed record PictureFile(string Name, Func<Task<Stream>> OpenAsync);
