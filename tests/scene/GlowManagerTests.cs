/*
 * Checks how GlowManager fades the glow of a part's materials and how it tidies up afterwards.
 * Each test starts fades on one roof object, moves the clock by hand and reads the glow strength
 * in Glow.W. A fade without a given length takes about 50 steps. The manager is a singleton on the
 * shared clock, so the constructor lets old work run out and Dispose destroys its object.
 */
using System.Numerics;
using Pelvora.Engine;
using Pelvora.Scene;
using Pelvora.Tests.Ui;
using Xunit;

namespace Pelvora.Tests.Scene;

public sealed class GlowManagerTests : IDisposable
{
    private static readonly Vector4 s_clay = new(0.6f, 0.3f, 0.2f, 1);

    private readonly Material m_shared = new() { Colour = s_clay };
    private readonly SceneObject m_roof;
    private readonly MeshRenderer m_look;

    public GlowManagerTests()
    {
        TestClock.Steps(60); // what the test before began may still run
        m_roof = new SceneObject("Dach");
        m_look = m_roof.Add<MeshRenderer>();
        // Both slots hold the same material, so a glow written into it directly would show in
        // both.
        m_look.Materials = [m_shared, m_shared];
    }

    /// <summary>
    /// Asked for anew at each use, since Dispose destroys the object behind the instance.
    /// </summary>
    private static GlowManager Glow => GlowManager.Instance;

    [Fact]
    public void APartEndsInItsOwnColourHoweverManyFadesOverlap()
    {
        var glow = Glow.GlowColor;
        Glow.StartFadeColorFromTo(glow, s_clay, m_roof);
        Assert.InRange(m_look.Glow.W, 0.4f, 0.5f);
        TestClock.Steps(25);
        Assert.InRange(m_look.Glow.W, 0.2f, 0.25f);
        // The current colour is passed as the target while a fade is running. If the glow were
        // mixed into the colour itself, the part would end in a half-lit tone.
        Glow.StartFadeColorFromTo(glow, m_look.Material!.Colour, m_roof, 2f);
        TestClock.Steps(30);
        Glow.StartFadeColorFromTo(glow, m_look.Material.Colour, m_roof)!.Stop();

        Assert.Equal(0, m_look.Glow.W);
        // Leaves time for the earlier, overlapped fades to write once more, which they must not
        // do.
        TestClock.Steps(100);
        Assert.Equal((0, s_clay), (m_look.Glow.W, m_look.Material.Colour));
    }

    [Fact]
    public void OneMaterialLightsUpAndLeavesTheOthersThatAreMadeOfIt()
    {
        Glow.StartFadeColorFromTo(Glow.GlowColor, s_clay, m_roof, 1);
        Assert.False(Glow.IsFinished);
        // An int as last argument picks the material slot. The slot glows while m_shared stays
        // dark, so it must hold a material of its own by now.
        Assert.True(m_look.Materials[1].Glow.W > 0);
        Assert.Equal(0, m_look.Materials[0].Glow.W);
        Assert.Equal(0, m_shared.Glow.W);
        TestClock.Steps(51);
        Assert.True(Glow.IsFinished);
        Assert.Equal(0, m_look.Materials[1].Glow.W);

        // There is no third one.
        Glow.StartFadeColorFromTo(Glow.GlowColor, s_clay, m_roof, 2);
        Assert.True(Glow.IsFinished);
    }

    [Fact]
    public void WaitingForFadesEndsAlsoWhenThereWereNone()
    {
        Glow.WaitForFinishingKorpusKeller();
        Glow.WaitForFinishingFenster();
        Assert.False(FrameClock.Main.IsBusy);

        Glow.StartFadeColorFromTo(Glow.GlowColor, s_clay, m_roof, 1);
        Glow.WaitForFinishingFenster();
        // One step more than a fade needs, so that the waiting can notice the end.
        TestClock.Steps(52);
        Assert.False(FrameClock.Main.IsBusy);
    }

    [Fact]
    public void AFadeEndsWithItsPart()
    {
        Glow.StartFadeColorFromTo(Glow.GlowColor, s_clay, m_roof);
        m_roof.Destroy();
        // Far fewer than the 50 steps of a fade, so the clock is idle only if destroying the part
        // ended it.
        TestClock.Steps(2);
        Assert.False(FrameClock.Main.IsBusy);
    }

    public void Dispose()
    {
        m_roof.Destroy();
        Glow.Object.Destroy();
    }
}
