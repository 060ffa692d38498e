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
public sealed record PictureFile(string Name, Func<Task<Stream>> OpenAsync)
{
    // No camera writes larger pictures; films and disk images are not read at all.
    private const long MostBytes = 200_000_000;

    /// <summary>The picture upright and no larger than asked for; none when the file holds none.</summary>
    /// <param name="longestSide">In pixels.</param>
    public Task<byte[]?> ReadAsync(int longestSide) => Task.Run(async () =>
    {
        await using var stream = await OpenAsync();
        if (stream.CanSeek && stream.Length > MostBytes)
            return null;
        using var bytes = new MemoryStream();
        await stream.CopyToAsync(bytes);
        return PictureReduction.Reduce(bytes.ToArray(), longestSide);
    });
}

internal static class PictureSources
{
    /// <summary>Lets the user take or choose pictures; the back key belongs to the device's own window meanwhile.</summary>
    public static async Task<IReadOnlyList<PictureFile>> PickAloneAsync(this IPictureSource source, bool several)
    {
        HardwareButton.BlockButtonClick = source.HasOwnWindow;
        try
        {
            return await source.PickAsync(several);
        }
        finally
        {
            HardwareButton.BlockButtonClick = false;
        }
    }
}
