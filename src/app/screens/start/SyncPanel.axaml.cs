using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Screens;

/// <summary>
/// The place above the projects that sends them to the cloud: when the list is pulled down far enough and let go, or when
/// it is pressed.
/// </summary>
public sealed partial class SyncPanel : Button
{
    /// <summary>The list has to be pulled further than this.</summary>
    public const double PullHeight = 150;

    private const double HomeTolerance = 1;
    private const double DegreesPerStep = 8;

    private static readonly I18n_String s_pull = new("Zum Synchronisieren runterziehen...", "Pull down to synchronise...");
    private static readonly I18n_String s_release = new("Zum Synchronisieren loslassen...", "Release to synchronise...");
    private static readonly IBrush s_activeColor = new ImmutableSolidColorBrush(Color.FromRgb(50, 175, 75));
    private static readonly IBrush s_inactiveColor = new ImmutableSolidColorBrush(Color.FromRgb(150, 150, 150));

    private readonly RotateTransform m_rotation = new();
    private bool m_syncPositionReached;

    public SyncPanel()
    {
        InitializeComponent();
        SyncIcon.RenderTransform = m_rotation;
        Disarm();
        SetLastSyncText();
    }

    public event Action? OnStartSync;

    protected override Type StyleKeyOverride => typeof(Button);

    public void SetActive(bool active)
    {
        IsVisible = active;
        if (active)
            SetLastSyncText();
        else
            Disarm();
    }

    public void SetLastSyncText()
    {
        var date = SettingsManager.Instance.LastSyncDate?.ToString("dd.MM.yy HH:mm:ss") ?? "-";
        UpdateText.i18n_text = new I18n_String("Letzte Synchronisation: " + date, "Last synchronisation: " + date);
    }

    /// <param name="depth">How far the list is away from its place.</param>
    /// <param name="isHeld">The finger is still on it.</param>
    public void Pull(double depth, bool isHeld)
    {
        if (!m_syncPositionReached)
        {
            if (isHeld && depth > PullHeight)
                Arm();
        }
        else if (isHeld && depth < PullHeight)
        {
            Disarm();
        }
        else if (!isHeld && depth <= HomeTolerance)
        {
            Disarm();
            OnStartSync?.Invoke();
        }
    }

    /// <summary>The second click of a double click would only hear that an upload runs.</summary>
    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        if (e.ClickCount == 1)
            base.OnPointerPressed(e);
    }

    protected override void OnClick()
    {
        base.OnClick();
        OnStartSync?.Invoke();
    }

    private void Arm()
    {
        m_syncPositionReached = true;
        SyncText.i18n_text = s_release;
        SyncIcon.Foreground = s_activeColor;
        FrameClock.Main.FixedTick += Turn;
    }

    private void Disarm()
    {
        m_syncPositionReached = false;
        SyncText.i18n_text = s_pull;
        SyncIcon.Foreground = s_inactiveColor;
        FrameClock.Main.FixedTick -= Turn;
        m_rotation.Angle = 0;
    }

    private void Turn() => m_rotation.Angle += DegreesPerStep;
}
