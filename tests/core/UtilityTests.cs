/*
 * Checks the small helpers of the core and the engine: number texts, picture scaling, pairs,
 * bindable values, the element pool, single instances and the reporting of coroutine errors. The
 * tests are independent of each other; m_parent, under which the pool is made, is destroyed after
 * each one. Scene objects a test makes beside it have to be removed by the test itself where they
 * would outlive it.
 */
using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using SkiaSharp;
using Xunit;

namespace Pelvora.Tests.Core;

public sealed class UtilityTests : IDisposable
{
    private readonly SceneObject m_parent = new("Parent");

    public void Dispose() => m_parent.Destroy();

    /// <summary>
    /// The decimal sign is a comma and halves round away from zero: 2.5 gives 3, -0.5 gives -1 and
    /// 0.125 gives 0,13. The double nearest to 1.005 lies just below it, so rounding its exact
    /// binary value would give 1,00.
    /// </summary>
    [Theory]
    [InlineData(2.5, "0", "3")]
    [InlineData(-0.5, "0", "-1")]
    [InlineData(1234.5, "0.00", "1234,50")]
    [InlineData(0.1, "0.##", "0,1")]
    [InlineData(0.125, "0.##", "0,13")]
    [InlineData(1.005, "0.00", "1,01")] // as typed, not as a double holds it
    [InlineData(1e30, "0", "1000000000000000000000000000000")]
    public void NumbersReadAsAGermanWritesThem(double number, string format, string expected) =>
        Assert.Equal(expected, number.DoubleToString(format));

    /// <summary>
    /// The height follows from the new width and is rounded to whole pixels: 3 x 7 at width 10
    /// gives 7 * 10 / 3 = 23.3, so 23. Pictures are enlarged as well as reduced.
    /// </summary>
    [Theory]
    [InlineData(400, 300, 100, 75)]
    [InlineData(3, 7, 10, 23)]
    [InlineData(1280, 960, 512, 384, SKEncodedImageFormat.Jpeg)]
    public void PicturesKeepTheirProportions(int width, int height, int newWidth, int newHeight, SKEncodedImageFormat format = SKEncodedImageFormat.Png)
    {
        using var scaled = Scale(new SKBitmap(width, height), newWidth, format);
        Assert.Equal((newWidth, newHeight), (scaled.Width, scaled.Height));
    }

    [Fact]
    public void APictureWithoutAGroundStandsOnWhite()
    {
        // Nothing is painted on the bitmap, and PNG keeps transparency, so the white must come
        // from the scaling.
        using var scaled = Scale(new SKBitmap(40, 40), 20);
        Assert.Equal(SKColors.White, scaled.GetPixel(10, 10));
    }

    [Fact]
    public void APairIsEqualByItsValues()
    {
        var (a, b) = (Guid.NewGuid(), Guid.NewGuid());
        Assert.True(new Pelvora.Core.Tuple<Guid, Guid>(a, b) == new Pelvora.Core.Tuple<Guid, Guid>(a, b));
        Assert.True(new Pelvora.Core.Tuple<Guid, Guid>(a, b) != new Pelvora.Core.Tuple<Guid, Guid>(b, a));
        // Null members are allowed: the hash is a fixed number, and in the text null leaves its
        // place empty.
        Assert.Equal(8993, new Pelvora.Core.Tuple<string?, string?>(null, null).GetHashCode());
        Assert.Equal($"Tuple({a}, )", new Pelvora.Core.Tuple<Guid, string?>(a, null).ToString());
    }

    [Fact]
    public void ABindableValueTellsOnlyRealChanges()
    {
        var heard = new List<string?>();
        var property = new BindableProperty<string?>();
        property.OnValueChanged += heard.Add;
        (property.Value, property.Value, property.Value) = ("", "", "Haus");
        // Three assignments give two calls. The value starts as null, so the first empty text is a
        // change; the second equals it and is passed over.
        Assert.Equal(["", "Haus"], heard);
    }

    [Fact]
    public void ThePoolGivesBackTheOldestIdleElement()
    {
        var pool = new Pool<Marker>(() => new SceneObject("Tile").Add<Marker>(), m_parent, 3);
        var first = Enumerable.Range(0, 4).Select(_ => pool.Spawn()).ToList();
        Assert.Equal(["Tile 0", "Tile 1", "Tile 2", "Tile 3"], first.Select(element => element.Object.Name));

        // Elements 1 and 3 become idle and 0 and 2 stay in use. The next Spawn hands out 1, the
        // earlier of the two, as the same object moved to the given place.
        pool.Recycle(element => element == first[1] || element == first[3]);
        Assert.Equal((2, 2), (pool.SpawnedCount, pool.RecycledCount));
        Assert.False(first[1].Object.IsActive);
        Assert.Same(first[1], pool.Spawn(new Vector3(1, 2, 3)));
        Assert.Equal(new Vector3(1, 2, 3), first[1].Object.Position);
        pool.Recycle(first[0]);
        // An element that is already idle must not be returned again, or the pool could hand it
        // out twice.
        Assert.Throws<ArgumentException>(() => pool.Recycle(first[0]));
    }

    [Fact]
    public void ASecondSingleInstanceRemovesItself()
    {
        var first = Single.Instance;
        var second = new SceneObject("Second");
        second.Add<Single>();
        Assert.True(second.IsDestroyed);
        Assert.Same(first, Single.Instance);
        // Once the instance is destroyed, the next access makes another. That one is static too,
        // so it is destroyed at the end and does not reach other tests.
        first.Object.Destroy();
        Assert.NotSame(first, Single.Instance);
        Single.Instance.Object.Destroy();
    }

    [Fact]
    public void TheStarterHearsOfTheErrorOnce()
    {
        var clock = new FrameClock();
        var heard = new List<Exception?>();
        using var host = new TaskHost();
        host.StartThrowingCoroutine(async cancel =>
        {
            await clock.NextFrame(cancel);
            throw new InvalidDataException();
        }, heard.Add);
        host.StartThrowingCoroutine(async cancel => await clock.NextFrame(cancel), heard.Add);
        // Both coroutines wait for a frame, so nothing is reported until Advance resumes them.
        // They then finish within that call, in the order they were started; null reports an end
        // without error.
        Assert.Empty(heard);
        clock.Advance(0.02);
        Assert.IsType<InvalidDataException>(heard[0]);
        Assert.Equal(2, heard.Count);
        Assert.Null(heard[1]);
    }

    /// <summary>
    /// Encodes the picture, scales the bytes and decodes the result. It disposes the bitmap it is
    /// given; the returned one belongs to the caller.
    /// </summary>
    private static SKBitmap Scale(SKBitmap picture, int width, SKEncodedImageFormat format = SKEncodedImageFormat.Png)
    {
        using (picture)
        using (var file = picture.Encode(format, 100))
            return SKBitmap.Decode(file.ToArray().GetScaledImage2ByteArray(width));
    }

    private sealed class Marker : Component;

    private sealed class Single : GenericSingletonClass<Single>;
}
