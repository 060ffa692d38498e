using System.Numerics;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// <summary>
/// Lets a part of the house, or a sign on a page, light up and fade back to its own colour, so that the user sees what a
/// page is about. However many fades overlap, each part ends exactly as it was.
/// </summary>
public sealed class GlowManager : GenericSingletonClass<GlowManager>
{
    /// <summary>The most that lies over a part: what it is made of stays to be seen.</summary>
    private const float Strongest = 0.45f;

    private readonly TaskHost m_tasks = new();
    private readonly Dictionary<object, Fade> m_fades = [];

    /// <summary>A light yellow.</summary>
    public Vector4 GlowColor { get; } = new(1, 1, 120 / 255f, 1);

    /// <summary>No fade of a single material has begun since the last one ended.</summary>
    public bool IsFinished { get; private set; } = true;

    /// <param name="to">The part's own colour.</param>
    /// <returns>Stopped early, the part has its own colour at once.</returns>
    public TaskRun? StartFadeColorFromTo(Vector4 from, Vector4 to, SceneObject target) => StartPart(from, to, target, 1);

    /// <param name="speed">Seconds.</param>
    public void StartFadeColorFromTo(Vector4 from, Vector4 to, SceneObject target, float speed) => StartPart(from, to, target, speed);

    /// <summary>One material of the part alone.</summary>
    public void StartFadeColorFromTo(Vector4 from, Vector4 to, SceneObject target, int materialIndex)
    {
        if (!HasMaterial(target, materialIndex))
            return;
        IsFinished = false;
        StartMaterial(from, to, target, 1, materialIndex, () => IsFinished = true);
    }

    /// <param name="speed">Seconds.</param>
    public void StartFadeColorFromTo(Vector4 from, Vector4 to, SceneObject target, float speed, int materialIndex)
    {
        if (HasMaterial(target, materialIndex))
            StartMaterial(from, to, target, speed, materialIndex);
    }

    /// <summary>A sign of the user interface, which is drawn in the text colour.</summary>
    public void StartFadeColorFromTo(Vector4 from, Vector4 to, Control target) =>
        Start(target, from, to, 1, colour => TextElement.SetForeground(target, Brush(colour)), () => TopLevel.GetTopLevel(target) is null);

    /// <summary>Lets the parts of the house light up one group after the other: letter box, storeys, cellar, windows, roof, neighbours.</summary>
    public void StartHighlightObjects() => m_tasks.Start("showing the parts of the house", async cancel =>
    {
        await FrameClock.Main.Delay(0.5, cancel);
        Predicate<HausTeil>[] groups =
        [
            teil => teil.Art == HausTeilArt.Briefkasten,
            teil => teil is { Art: HausTeilArt.Wand, Geschoss: > 0 },
            teil => teil is { Art: HausTeilArt.Wand, Geschoss: 0 },
            teil => teil.Art == HausTeilArt.Fenster,
            teil => teil.Art == HausTeilArt.Dach,
            teil => teil.Art == HausTeilArt.Nachbar,
        ];
        foreach (var (index, group) in groups.Index())
        {
            if (HouseManager.Instance.Haus is not { } haus)
                return;
            if (index == 1)
                ShowBeheizung(haus, true);
            haus.Glow(1, group);
            await FrameClock.Main.Delay(1, cancel);
        }
    });

    /// <summary>When the fades have ended, storeys and cellar look like their year of construction again.</summary>
    public void WaitForFinishingKorpusKeller() => m_tasks.Start("waiting for the highlights of storeys and cellar", async cancel =>
    {
        await FadesEnd(cancel);
        if (HouseManager.Instance.Haus is { } haus)
            ShowBeheizung(haus, false);
    });

    public void WaitForFinishingFenster() => m_tasks.Start("waiting for the highlights of the windows", FadesEnd);

    protected override void OnDestroy()
    {
        m_tasks.Dispose();
        base.OnDestroy();
    }

    private static void ShowBeheizung(HausSzene haus, bool on)
    {
        haus.SetPanelGeschossKellerChanged(on, EnumClasses.Geschosstyp.Normal);
        haus.SetPanelGeschossKellerChanged(on, EnumClasses.Geschosstyp.Keller);
    }

    private async Task FadesEnd(CancellationToken cancel)
    {
        while (!IsFinished)
            await FrameClock.Main.NextFrame(cancel);
    }

    private static bool HasMaterial(SceneObject target, int index) =>
        !target.IsDestroyed && index >= 0 && index < target.Get<MeshRenderer>()?.Materials.Count;

    private TaskRun? StartPart(Vector4 from, Vector4 to, SceneObject target, float seconds)
    {
        if (!HasMaterial(target, 0) || target.Get<MeshRenderer>() is not { } renderer)
            return null;
        SetColour(renderer, 0, to);
        return Start(renderer, Over(from, Strongest), Own(renderer.Glow, from), seconds, glow => renderer.Glow = glow, () => renderer.IsDestroyed);
    }

    private void StartMaterial(Vector4 from, Vector4 to, SceneObject target, float seconds, int index, Action? ended = null)
    {
        var renderer = target.Get<MeshRenderer>()!;
        SetColour(renderer, index, to);
        var material = renderer.OwnMaterial(index);
        Start(material, Over(from, Strongest), Own(material.Glow, from), seconds, glow => material.Glow = glow, () => renderer.IsDestroyed, ended);
    }

    /// <summary>The glow lies over the part's colour, which is its own from the beginning.</summary>
    private static void SetColour(MeshRenderer renderer, int index, Vector4 colour)
    {
        if (renderer.Materials[index].Colour != colour)
            renderer.OwnMaterial(index).Colour = colour;
    }

    /// <summary>What is chosen goes on glowing; the rest fades in the colour that it lit up in.</summary>
    private static Vector4 Own(Vector4 glow, Vector4 from) => glow.W > 0 ? glow : Over(from, 0);

    private static Vector4 Over(Vector4 colour, float share) => new(colour.AsVector3(), share);

    private TaskRun Start(
        object target, Vector4 from, Vector4 to, float seconds, Action<Vector4> show, Func<bool> isGone, Action? ended = null)
    {
        // What a part shows while it fades is not its own colour.
        var fade = new Fade(m_fades.TryGetValue(target, out var older) ? older.End : to);
        m_fades[target] = fade;
        return m_tasks.Start("a highlight", Run, Finish);

        async Task Run(CancellationToken cancel)
        {
            for (var share = 0f; share < 1 && !isGone(); share += (float)FrameClock.Main.FrameDuration / seconds)
            {
                if (IsNewest())
                    show(Vector4.Lerp(from, fade.End, share));
                await FrameClock.Main.NextFrame(cancel);
            }
        }

        void Finish()
        {
            if (IsNewest())
            {
                m_fades.Remove(target);
                if (!isGone())
                    show(fade.End);
            }

            ended?.Invoke();
        }

        bool IsNewest() => m_fades.GetValueOrDefault(target) == fade;
    }

    private static ImmutableSolidColorBrush Brush(Vector4 colour)
    {
        static byte Channel(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
        return new ImmutableSolidColorBrush(Color.FromArgb(Channel(colour.W), Channel(colour.X), Channel(colour.Y), Channel(colour.Z)));
    }

    private sealed class Fade(Vector4 end)
    {
        public Vector4 End => end;
    }
}
