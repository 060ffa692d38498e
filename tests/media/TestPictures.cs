using Pelvora.Photos;
using Pelvora.Ui;

namespace Pelvora.Tests.Photos;

/// <summary>The camera and the album of the device, which hold these files, until it is disposed.</summary>
internal sealed class TestPictures : IPictureSource, IDisposable
{
    private readonly IPictureSource m_album = CameraManager.Instance.Album;
    private readonly PictureFile[] m_files;

    public TestPictures(params (string Name, byte[] Bytes)[] files)
    {
        m_files = [.. files.Select(file => new PictureFile(file.Name, () => Task.FromResult<Stream>(new MemoryStream(file.Bytes))))];
        CameraManager.Instance.Camera = CameraManager.Instance.Album = this;
    }

    public PictureAccess Access { get; init; }

    /// <summary>How long the window of the device stays open.</summary>
    public Task Answered { get; init; } = Task.CompletedTask;

    public Task<PictureAccess> RequestAccessAsync() => Task.FromResult(Access);

    public async Task<IReadOnlyList<PictureFile>> PickAsync(bool several)
    {
        await Answered;
        return several ? m_files : [.. m_files.Take(1)];
    }

    public void Dispose() => (CameraManager.Instance.Camera, CameraManager.Instance.Album) = (null, m_album);
}
