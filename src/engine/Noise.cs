using System.Numerics;

namespace Pelvora.Engine;

/// Noise that is the same on every run. Values lie between 0 and 1.
public static class Noise
{
    /// For noise that need not repeat.
    public const int Endless = 1 << 20;

    public static float Hash(int x, int y, int z = 0)
    {
        var hash = (uint)(x * 374761393 + y * 668265263 + z * 2147483647 + 1013904223);
        hash = (hash ^ hash >> 13) * 1274126177;
        hash = (hash ^ hash >> 15) * 2246822519;
        return (hash ^ hash >> 16) / (float)uint.MaxValue;
    }

    /// Soft hills one unit apart. They repeat after the period without a seam.
    public static float Hills(float x, float y, int period, int seed)
    {
        int left = (int)MathF.Floor(x), low = (int)MathF.Floor(y);
        float right = Ease(x - left), up = Ease(y - low);
        int x0 = Wrap(left, period), x1 = Wrap(left + 1, period);
        int y0 = Wrap(low, period), y1 = Wrap(low + 1, period);
        var below = float.Lerp(Hash(x0, y0, seed), Hash(x1, y0, seed), right);
        var above = float.Lerp(Hash(x0, y1, seed), Hash(x1, y1, seed), right);
        return float.Lerp(below, above, up);
    }

    /// Several sizes of hills over the unit square, each half as high and twice as many as the one before.
    public static float Cloudy(float u, float v, int period, int octaves, int seed)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (var octave = 0; octave < octaves; octave++)
        {
            sum += weight * Hills(u * period, v * period, period, seed + octave);
            total += weight;
            period *= 2;
            weight /= 2;
        }
        return sum / total;
    }

    /// Soft lumps in space.
    public static float Lumps(Vector3 place)
    {
        var layer = (int)MathF.Floor(place.Z);
        return float.Lerp(
            Hills(place.X, place.Y, Endless, layer), Hills(place.X, place.Y, Endless, layer + 1), Ease(place.Z - layer));
    }

    /// 0 up to the first value, 1 from the second on, and a soft rise between.
    public static float Step(float from, float to, float value) => Ease(Math.Clamp((value - from) / (to - from), 0, 1));

    private static float Ease(float share) => share * share * (3 - 2 * share);

    private static int Wrap(int i, int period) => (i % period + period) % period;
}
