/*
 * Checks taking a photo with a camera whose preview runs inside the program, opened from the
 * gallery or from a capture page over the house. The constructor registers a LiveCapture around
 * TestCamera and names the canvas on which the capture view appears; both are static, so Dispose
 * clears them for the tests that follow. OpenFromPhotos brings a test as far as the running
 * capture view. From there the tests check the photos, the screen returned to and whether the
 * camera has been switched off.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Media;
using Pelvora.Model;
using Pelvora.Photos;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Screens;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Photos;

/// <summary>On the sample project, which has 13 photos, with a camera whose picture is seen in the program.</summary>
public sealed class LiveCaptureTests : IDisposable
{
    private readonly ProjectWindow m_window = new();
    /// <summary>
    /// Kept as a field so that tests can make it fail before the view opens and read IsOn
    /// afterwards.
    /// </summary>
    private readonly TestCamera m_camera = new();

    public LiveCaptureTests()
    {
        // Set once the window exists, since the canvas on the next line comes from its navigation.
        CameraManager.Instance.Camera = new LiveCapture(m_camera);
        GUIController.ProjectCanvas = m_window.Navigation.ParentContainerController;
    }

    private static IReadOnlyList<Media> Fotos => DataManager.Instance.Current_Projekt!.Fotos;

    public void Dispose()
    {
        (CameraManager.Instance.Camera, GUIController.ProjectCanvas, GUIController.SceneCanvas) = (null, null, null);
        m_window.Dispose();
    }

    [AvaloniaFact]
    public async Task APictureTakenOnTheScreenJoinsThePhotosFromWhichItWasOpened()
    {
        OpenFromPhotos();
        Assert.True(m_camera.IsOn);
        m_window.Window.Click(m_window.Find<Button>("SnapShotButton"));
        await CloudWindow.Until(() => Fotos.Count == 14);
        // Index 13 is the fourteenth photo, the new one. It must carry the owner of the gallery
        // from which the camera was opened.
        Assert.Equal(ProgrammKontext.Dach, Fotos[13].OwnerType);
        Assert.IsType<FotoCollectionViewController>(m_window.Navigation.CurrentViewController);
        Assert.False(m_camera.IsOn);
    }

    [AvaloniaFact]
    public async Task WhoGoesBackSwitchesTheCameraOffAndMayComeAgain()
    {
        // The second round shows that leaving the view once does not keep the camera from starting
        // again.
        for (var i = 0; i < 2; i++)
        {
            OpenFromPhotos();
            m_window.Window.Press(PhysicalKey.Escape);
            TestClock.Steps(40);
            await CloudWindow.Until(() => !m_camera.IsOn);
            Assert.IsType<FotoCollectionViewController>(m_window.Navigation.CurrentViewController);
            // OpenFromPhotos pushes a gallery of its own, so this one is removed before the next
            // round.
            m_window.Navigation.Pop(NavigationController.NavAnimation.None);
        }

        Assert.Equal(13, Fotos.Count);
    }

    /// <summary>
    /// In the first case no camera is found at all; in the second there is one, but StartPreview
    /// returns false because it is not free. The titles tell the two apart.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(false, true, "Fotoaufnahme")]
    [InlineData(true, false, "Kamerafehler")]
    public void WithoutAPictureThereIsAMessageAndTheWayBack(bool isFound, bool isFree, string title)
    {
        (m_camera.CameraFound, m_camera.IsFree) = (isFound, isFree);
        // The camera's properties have to be set before this call, as the view tries to start the
        // camera while it opens.
        OpenFromPhotos();
        Assert.Equal(title, CloudWindow.Title);
        m_window.Window.Click(m_window.Window.Button("OK"));
        TestClock.Steps(40);
        Assert.IsType<FotoCollectionViewController>(m_window.Navigation.CurrentViewController);
    }

    [AvaloniaFact]
    public async Task ACapturePageGetsItsPictureOverTheHouse()
    {
        (GUIController.SceneCanvas, GUIController.ProjectCanvas) = (GUIController.ProjectCanvas, null);
        // The canvas has just been moved from the project to the scene, so the capture view has
        // only the scene to appear on. The callback leaves the photo here, and null means that
        // none has come yet.
        object? taken = null;
        new ProjectRecords().CaptureFoto(ProgrammKontext.Fenster, foto => taken = foto);
        m_window.Window.Click(m_window.Window.Button("Mit Kamera aufnehmen"));
        TestClock.Steps(40);
        m_window.Window.Settle();
        Assert.Single(m_window.Window.All<FotoCaptureSceneView>());
        // The shutter has the focus, so a photo can be taken from the keyboard straight away.
        Assert.True(m_window.Find<Button>("SnapShotButton").IsFocused);
        m_window.Window.Click(m_window.Find<Button>("SnapShotButton"));
        await CloudWindow.Until(() => taken is not null);
        // The photo arrives before the view has finished closing; these steps let it go before it
        // is looked for.
        TestClock.Steps(40);
        Assert.Equal(ProgrammKontext.Fenster, Assert.IsType<Media>(taken).OwnerType);
        Assert.Empty(m_window.Window.All<FotoCaptureSceneView>());
        Assert.False(m_camera.IsOn);
    }

    /// <summary>
    /// Pushes a gallery for Dach, chooses the camera and lets the opening animation end. The clicks
    /// on the capture view rely on the final layout that Settle gives.
    /// </summary>
    private void OpenFromPhotos()
    {
        m_window.Push(new FotoCollectionViewController(ProgrammKontext.Dach));
        m_window.Window.Click(m_window.Find<Button>("AddButton"));
        m_window.Window.Click(m_window.Window.Button("Mit Kamera aufnehmen"));
        TestClock.Steps(40);
        m_window.Window.Settle();
    }

    /// <summary>
    /// A camera without a device: its state is IsOn, and the two settable properties choose how it
    /// fails.
    /// </summary>
    private sealed class TestCamera : ILiveCamera
    {
        public bool CameraFound { get; set; } = true;

        public bool IsFree { get; set; } = true;

        public bool IsOn { get; private set; }

        public bool MultipleCamerasAvailable => false;

        /// <summary>
        /// The assignment is also the result: a busy camera stays off and returns false. show is
        /// not called, so no preview image ever arrives.
        /// </summary>
        public Task<bool> StartPreview(Action<IImage> show) => Task.FromResult(IsOn = IsFree);

        public void StopPreview() => IsOn = false;

        public void SwitchCamera()
        {
        }

        /// <summary>
        /// Gives a picture only while the preview runs, so a shot after StopPreview yields null.
        /// </summary>
        public Task<byte[]?> SnapShot() => Task.FromResult<byte[]?>(IsOn ? TestPicture.Jpeg(40, 30) : null);
    }
}
