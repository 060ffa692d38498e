namespace Pelvora.Engine;

/// Finds what a ray meets among the active colliders of a world.
public static class Picking
{
    public const int AllLayers = ~0;

    /// The mask of one or more layers.
    public static int Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers)
            mask |= 1 << layer;
        return mask;
    }

    public static Hit? Nearest(World world, Ray ray, float maxDistance = float.PositiveInfinity, int layerMask = AllLayers)
    {
        Hit? nearest = null;
        foreach (var hit in Cast(world, ray, maxDistance, layerMask))
        {
            if (nearest == null || hit.Distance < nearest.Distance)
                nearest = hit;
        }
        return nearest;
    }

    /// Everything on the way, the nearest first.
    public static IReadOnlyList<Hit> All(World world, Ray ray, float maxDistance = float.PositiveInfinity, int layerMask = AllLayers) =>
        [.. Cast(world, ray, maxDistance, layerMask).OrderBy(hit => hit.Distance)];

    private static IEnumerable<Hit> Cast(World world, Ray ray, float maxDistance, int layerMask) =>
        from collider in world.Active<Collider>()
        where (layerMask >> collider.Object.Layer & 1) != 0
        let hit = collider.Cast(ray, maxDistance)
        where hit != null
        select hit;
}
