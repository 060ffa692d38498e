using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class MovingSizeTests
{
    private const float Window = 900_000;
    private const double Limit = 25;

    private readonly MovingSize m_size = new();

    [Fact]
    public void ShrinksWhilePicturesTakeTooLongButNotBelowAThird()
    {
        var sizes = Ride(frames: 100, msOfAll: 200);

        Assert.Equal(500_000, sizes[0]);
        Assert.Equal(sizes.OrderDescending(), sizes);
        Assert.Equal(300_000, sizes[^1]);
    }

    [Fact]
    public void OneSlowPictureChangesNothing()
    {
        Ride(frames: 10, msOfAll: 30);
        m_size.Note(500, Limit);

        Assert.Equal(500_000, Pixels);
    }

    /// A machine on which the full size takes a little too long: it would have to shrink again and again.
    [Fact]
    public void DoesNotGoBackAndForth()
    {
        var rides = Enumerable.Range(0, 10).SelectMany(_ => Ride(frames: 30, msOfAll: 55)).Distinct().ToList();

        Assert.Equal([500_000, 400_000], rides);
    }

    [Fact]
    public void GrowsAgainAfterARestOnceThereIsTime()
    {
        Ride(frames: 100, msOfAll: 200);

        var rides = Enumerable.Range(0, 10).Select(_ => Ride(frames: 10, msOfAll: 20).Distinct().Single()).ToList();

        Assert.Equal(rides.Order(), rides);
        Assert.Equal(500_000, rides[^1]);
    }

    private float Pixels => m_size.PixelsOf(Window, 500_000);

    /// <param name="msOfAll">What a picture of the whole window would take; smaller ones take less.</param>
    private List<float> Ride(int frames, double msOfAll)
    {
        var sizes = new List<float>();
        for (var i = 0; i < frames; i++)
        {
            sizes.Add(Pixels);
            m_size.Note(msOfAll * Pixels / Window, Limit);
        }
        m_size.Rest(Limit);
        return sizes;
    }
}
