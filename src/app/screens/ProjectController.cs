using Avalonia;
using Avalonia.Threading;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>
/// Holds every screen of the project side on one stack, whose root is the list of projects, and slides away for the
/// capture of a project and back.
/// </summary>
public sealed class ProjectController : ContainerController
{
    private static readonly I18n_String s_question2D = new(
        "Sie können ab sofort die 3D-Erfassung in den Einstellungen deaktivieren. Möchten Sie nur die 2D-Erfassung nutzen?");

    /// <summary>Shows the projects; a guided tour fills the stack itself.</summary>
    public void Initialize(bool tutorial)
    {
        UseMask = true;
        Initialize();
        if (tutorial)
            return;

        var start = new StartViewController();
        start.Initialize(NavigationController);
        NavigationController.Push(start, NavigationController.NavAnimation.None);
        if (!SettingsManager.Instance.Erfassung3DCheck)
            Dispatcher.UIThread.Post(AskFor2D); // the window is not open yet
    }

    /// <summary>The way back from a capture.</summary>
    public async Task ShowView(bool returnToRoot, CancellationToken cancel)
    {
        if (DataManager.Instance.Current_Projekt is { } projekt && !returnToRoot)
            projekt.LoadBilder();
        await FrameClock.Main.NextFrame(cancel);

        SetActive(true);
        if (returnToRoot)
            NavigationController.ReturnToRoot();
        else
            NavigationController.CurrentViewController?.SetActive(true);
        await FrameClock.Main.NextFrame(cancel);

        var slide = new ViewFadeIn(ContentRect);
        slide.OnFinished += () =>
        {
            GUIController.ShowSceneView(false, null);
            GUIController.RaumController?.HideView();
            MainManager.Instance.ChangeRendering(false); // until now the house was seen beside the screens
            LoadingScreen.Hide();
        };
        slide.Initialize(FadeDirection.right);
    }

    /// <summary>The way into a capture of a project. The screens leave when it is ready behind them.</summary>
    public async Task HideView(Projekt? projekt, ISceneSide capture, CancellationToken cancel)
    {
        if (projekt is null)
            return;

        projekt.ReleaseBilder(false);
        capture.ShowView(projekt);
        do
            await FrameClock.Main.NextFrame(cancel);
        while (MainManager.Instance.InitPhase);

        // The building could not be opened, and the capture has said so.
        if (!capture.IsActive)
        {
            LoadingScreen.Hide();
            return;
        }

        var slide = new ViewFadeOut(ContentRect);
        slide.OnFinished += _ =>
        {
            NavigationController.CurrentViewController?.SetActive(false);
            LoadingScreen.Hide();
            SetActive(false);
        };
        slide.Initialize(FadeDirection.left);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        GUIController.OnOrientationChanged += RegisterOrientationChange;
        GUIController.OnProjectViewRequested += OnProjectViewRequested;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        GUIController.OnOrientationChanged -= RegisterOrientationChange;
        GUIController.OnProjectViewRequested -= OnProjectViewRequested;
        base.OnDetachedFromVisualTree(e);
    }

    private void OnProjectViewRequested(bool returnToRoot)
    {
        // During a guided tour there are two of them.
        if (GUIController.ProjectCanvas != this)
            return;
        GUIController.UpdateZusammenfassung();
        GlobalMonobehaviour.Instance.Start("returning to the projects", cancel => ShowView(returnToRoot, cancel));
    }

    // Asked once, in German whatever the language; whoever leaves it open keeps the 3D capture.
    private static void AskFor2D()
    {
        var question = MessageManager.ShowMessageBox(new I18n_String("2D-Erfassung"), s_question2D, MessageBox.Type.YES_NO);
        question.OnResultReceived += (result, _) =>
        {
            if (result is MessageBox.Result.YES or MessageBox.Result.NO)
                SettingsManager.Instance.Erfassung3D = result == MessageBox.Result.NO;
        };
        Logger.Instance.DeleteLogFiles();
        SettingsManager.Instance.Erfassung3DCheck = true;
    }
}
