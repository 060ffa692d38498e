using System.Numerics;
using Pelvora.Engine;

namespace Pelvora.Scene;

/// Leaves of a tree or bush: several lumps, each covered with small cards that show a tuft. Cards are lit as if they were
/// the crown's surface, which keeps them from looking like cards; a dark core closes the gaps between them.
internal sealed class Crown(Vector3 middle, float spread, float cardSize, Vector3 tint, int seed)
{
    private const int CardsPerLump = 39;

    private readonly List<(Vector3 Center, float Radius)> m_lumps = [];

    public IReadOnlyList<(Vector3 Center, float Radius)> Lumps => m_lumps;

    public void AddLump(Vector3 center, float radius) => m_lumps.Add((center, radius));

    /// The cores are solid and drawn first: they also spare the cards behind them.
    public MeshRenderer ShowCore(SceneObject thing)
    {
        var builder = new MeshBuilder { Tint = tint * 0.8f, SkyAt = place => SkyAt(place) * 0.6f }.In(GardenMaterials.CrownCore);
        for (var i = 0; i < m_lumps.Count; i++)
            builder.Lump(m_lumps[i].Center, new Vector3(m_lumps[i].Radius * 0.64f), 1, 0.12f, seed + i);
        return builder.ShowOn(thing);
    }

    /// The cards of all lumps take turns, so that the first part of them is a thinner crown and not half a one.
    public MeshRenderer ShowLeaves(SceneObject thing)
    {
        var builder = new MeshBuilder().In(GardenMaterials.Leaves);
        for (var card = 0; card < CardsPerLump; card++)
        {
            for (var lump = 0; lump < m_lumps.Count; lump++)
                AddCard(builder, lump, card);
        }
        return builder.ShowOn(thing);
    }

    private float SkyAt(Vector3 place) =>
        Math.Clamp(0.42f + 0.42f * (place - middle).Length() / spread + 0.28f * (place.Y - middle.Y) / spread, 0.3f, 1);

    private void AddCard(MeshBuilder builder, int lump, int card)
    {
        var (center, radius) = m_lumps[lump];
        var way = OnBall(card, lump);
        var place = center + way * radius * (0.86f + 0.2f * Noise.Hash(lump, card, seed));
        if (m_lumps.Exists(other => Vector3.Distance(other.Center, place) < other.Radius * 0.62f))
            return;

        var tilt = new Vector3(Noise.Hash(card, lump, seed + 1), Noise.Hash(card, lump, seed + 2), Noise.Hash(card, lump, seed + 3)) * 2 - Vector3.One;
        var facing = Vector3.Normalize(way + tilt * 0.75f);
        var right = Vector3.Normalize(Vector3.Cross(facing, MathF.Abs(facing.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var up = Vector3.Cross(right, facing);
        var (sin, cos) = MathF.SinCos(Noise.Hash(card, lump, seed + 4) * MathF.Tau);
        (right, up) = (right * cos + up * sin, up * cos - right * sin);
        var size = cardSize * (0.8f + 0.5f * Noise.Hash(card, lump, seed + 5));
        var tone = 0.9f + 0.2f * Noise.Hash(card, lump, seed + 6);
        builder.Tint = Vector3.Min(tint * tone * 1.22f, Vector3.One);

        var light = Vector3.Normalize(way * 0.6f + Vector3.Normalize(place - middle) * 0.8f);
        builder.Quad(Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1));

        int Corner(int u, int v)
        {
            var off = right * (u * 2 - 1) + up * (v * 2 - 1);
            return builder.Vertex(place + off * size, Vector3.Normalize(light + off * 0.25f), new Vector2(u, v), SkyAt(place));
        }
    }

    /// Spreads the cards evenly over the ball, and the first of them too, however many are drawn: these two steps meet
    /// the same place again as late as two steps can.
    private static Vector3 OnBall(int card, int lump)
    {
        var y = 1 - 2 * ((0.5f + card * 0.75487767f) % 1);
        var ring = MathF.Sqrt(1 - y * y);
        var (sin, cos) = MathF.SinCos(card * 0.56984029f * MathF.Tau + lump);
        return new Vector3(cos * ring, y, sin * ring);
    }
}
