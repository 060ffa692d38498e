using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.KVARONativeLib;

namespace Pelvora.Scene;

/// <summary>The 3D view behind all controls, and the world it shows. Both get ready while the first screen is used.</summary>
public sealed class SceneStage
{
    private const float LampOfLowest = 2;
    private const float Lamp = 8;

    /// <summary>Whoever enters before the view is ready waits for it, but not for ever.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);

    /// <summary>Variants of the pond, one for each quality level.</summary>
    private static readonly string[] s_ponds = ["Low", "Medium", "High"];

    private readonly Panel m_layer;
    private Task<bool>? m_building;

    public SceneStage(Panel layer)
    {
        m_layer = layer;
        View.AttachedToVisualTree += (_, _) =>
        {
            SettingsManager.Instance.OnQualityChanged += ApplyQuality;
            ApplyQuality(SettingsManager.Instance.AppliedQuality);
        };
        View.DetachedFromVisualTree += (_, _) => SettingsManager.Instance.OnQualityChanged -= ApplyQuality;
        View.Failed += reason => Logger.Instance.Log_Error("Keine 3D-Ansicht: " + reason);
    }

    public SceneView View { get; } = new() { IsVisible = false };

    /// <summary>Ends when the view can be shown without a wait; false where there is no OpenGL, or none that can draw it.</summary>
    public async Task<bool> Prepare()
    {
        // A slow driver may have answered after all.
        if (!await Build() && !View.IsAvailable)
            return false;
        // Another quality level needs its own preparation.
        for (var start = DateTime.UtcNow; View is { IsPrepared: false, HasFailed: false, IsVisible: false } && DateTime.UtcNow - start < s_patience;)
            await Task.Delay(20);
        return !View.HasFailed;
    }

    /// <summary>Ends when the world stands and it is known whether it can be drawn.</summary>
    public Task<bool> Build() => m_building ??= BuildAsync();

    private async Task<bool> BuildAsync()
    {
        var garden = await Task.Run(BuildGarden);
        garden.Root.EnterWorld(World.Main);
        garden.Root.Add<TurnAroundTerrain>();
        MainManager.Instance.TakeScene(World.Main);

        m_layer.Children.Add(View);
        return await View.Availability;
    }

    private static GardenScene BuildGarden()
    {
        var garden = GardenScene.Build(new World());
        BuildingTextures.ShowSpecks(garden.Root);
        // The first house of a run takes ten times as long as any other.
        new HausModell(garden.Root, new HausGestalt()).Destroy();
        return garden;
    }

    /// <summary>Levels that do not exist change nothing.</summary>
    private void ApplyQuality(int level)
    {
        if (level < 0 || level >= Quality.Levels.Count)
            return;
        View.Quality = Quality.Levels[level];
        var pond = World.Main.Find("Teich");
        foreach (var name in s_ponds)
            pond?.Find(name)?.IsActive = name == s_ponds[level];
        World.Main.Find("Light_1stFloor")?.Get<Light>()?.Intensity = level == 0 ? LampOfLowest : Lamp;
    }
}
