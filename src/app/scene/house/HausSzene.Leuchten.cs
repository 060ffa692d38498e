using Pelvora.Core;
using Pelvora.Engine;

namespace Pelvora.Scene;

// Parts that light up for a moment.
public sealed partial class HausSzene
{
    /// <summary>Shows what a page is about. Call it behind whatever else the page asks of the house.</summary>
    /// <param name="seconds">Until the last of the light is gone.</param>
    public void Glow(float seconds, params HausTeilArt[] arten) => Glow(seconds, teil => arten.Contains(teil.Art));

    public void Glow(float seconds, Predicate<HausTeil> isMeant) => GlobalMonobehaviour.Instance.Start("lighting up the house", async cancel =>
    {
        // The change of the house comes first.
        await FrameClock.Main.NextFrame(cancel);
        var glow = GlowManager.Instance;
        foreach (var teil in m_modell.Teile.Where(teil => isMeant(teil) && IsThere(teil)))
        {
            if (teil.Object.Get<MeshRenderer>() is { Material: { } material })
                glow.StartFadeColorFromTo(glow.GlowColor, material.Colour, teil.Object, seconds);
        }
    });

    /// <summary>Neighbours stand there even when there are none, to be tapped.</summary>
    private bool IsThere(HausTeil teil) => teil.Nachbar is not { } nachbar || m_haus.HasNachbar(nachbar);
}
