using Avalonia;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>What the camera sees, with the release and, where there are several cameras, the way to the next one.</summary>
public sealed partial class FotoCaptureView : ContentView
{
    private readonly ILiveCamera? m_camera;
    private readonly TaskCompletionSource<byte[]?> m_picture = new();
    private readonly TaskHost m_tasks = new();
    private bool m_isTaking;

    // For the XAML preview.
    public FotoCaptureView() => InitializeComponent();

    public FotoCaptureView(ILiveCamera camera)
        : this()
    {
        m_camera = camera;
        SpokenName.Set(SnapShotButton, new I18n_String("Foto aufnehmen", "Take picture"));
        SpokenName.Set(CamSwitchButton, new I18n_String("Kamera wechseln", "Switch camera"));
        SnapShotButton.Click += (_, _) => m_tasks.Start("taking a picture", _ => TakePicture(camera));
        CamSwitchButton.Click += (_, _) => camera.SwitchCamera();
        CamSwitchButton.IsVisible = camera.MultipleCamerasAvailable;
    }

    /// <summary>The picture taken; null once the user has left without one.</summary>
    public Task<byte[]?> Picture => m_picture.Task;

    /// <summary>There is nothing more to do here: a picture is taken, or there is no camera to take it.</summary>
    public event Action? OnDone;

    public override void SetActive(bool active)
    {
        base.SetActive(active);
        if (active && m_camera is not null)
            m_tasks.Start("starting the camera", _ => Start(m_camera));
        else
            End();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        End();
    }

    private async Task Start(ILiveCamera camera)
    {
        if (!camera.CameraFound)
            Refuse(new I18n_String("Fotoaufnahme", "Photo Capture"), new I18n_String("Es wurde keine Kamera gefunden!", "No camera found!"));
        else if (!await camera.StartPreview(picture => CameraImage.Source = picture))
            RefuseCamera();
        else if (m_picture.Task.IsCompleted)
            camera.StopPreview(); // the user was faster
        else
        {
            // Until the view has been laid out the button takes no focus.
            UpdateLayout();
            KeyboardFocus.Give(SnapShotButton);
        }
    }

    private async Task TakePicture(ILiveCamera camera)
    {
        // Not disabled: it would lose the focus, and so would whatever is below.
        if (m_isTaking)
            return;
        m_isTaking = true;
        var picture = await camera.SnapShot();
        if (m_picture.Task.IsCompleted)
            return;
        if (picture is null)
        {
            RefuseCamera();
            return;
        }

        End(picture);
        OnDone?.Invoke();
    }

    // One text for both languages.
    private void RefuseCamera() => Refuse(new I18n_String("Kamerafehler"),
        new I18n_String("Auf die angeschlossene Kamera kann nicht zugegriffen werden!"));

    private void Refuse(I18n_String title, I18n_String message) =>
        MessageManager.ShowMessageBox(title, message, MessageBox.Type.OK).OnResultReceived += (_, _) => OnDone?.Invoke();

    private void End(byte[]? picture = null)
    {
        if (!m_picture.TrySetResult(picture))
            return;
        m_camera?.StopPreview();
        m_tasks.Dispose();
    }
}
