using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>The 3D view behind all controls, and the world it shows. Both get ready while the first screen is used.</summary>
public sealed class SceneStage(Panel layer)
{
    /// <summary>Whoever enters before the view is ready waits for it, but not for ever.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);

    private Task<bool>? m_preparation;

    public SceneView View { get; } = new() { IsVisible = false };

    /// <summary>Ends when the view can be shown without a wait; false where there is no OpenGL to draw with.</summary>
    public Task<bool> Prepare() => m_preparation ??= PrepareAsync();

    private async Task<bool> PrepareAsync()
    {
        var garden = await Task.Run(() => GardenScene.Build(new World()));
        garden.Root.EnterWorld(World.Main);
        MainManager.Instance.TakeScene(World.Main);
        SettingsManager.Instance.OnQualityChanged += ApplyQuality;
        ApplyQuality(SettingsManager.Instance.AppliedQuality);

        layer.Children.Add(View);
        if (!await View.Availability)
            return false;
        for (var start = DateTime.UtcNow; !View.IsPrepared && DateTime.UtcNow - start < s_patience;)
            await Task.Delay(20);
        return true;
    }

    private void ApplyQuality(int level)
    {
        if (level < 0 || level >= Quality.Levels.Count)
            return;
        View.Quality = Quality.Levels[level];
        if (World.Main.Find("Teich") is { } pond)
        {
            foreach (var (index, name) in s_ponds.Index())
                pond.Find(name)?.IsActive = index == level;
        }
        World.Main.Find("Light_1stFloor")?.Get<Light>()?.Intensity = level == 0 ? 2 : 8;
    }

    private static readonly string[] s_ponds = ["Low", "Medium", "High"];
}
