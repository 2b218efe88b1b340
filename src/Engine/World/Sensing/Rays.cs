namespace Rendmark.Engine.World;

/// <summary>
/// Finds what a ray meets among the colliders in play: those that are switched on, on active objects, on one of the
/// wanted layers (bit n of the mask stands for layer n).
/// </summary>
public static class Rays
{
    public const int AllLayers = -1;

    /// <summary>Fills the buffer with the nearest hits, nearest first, and returns their number.</summary>
    public static int Cast(Ray ray, float length, int layers, RayHit[] hits)
    {
        int count = 0;
        foreach (BoxCollider collider in BoxCollider.Running)
        {
            if ((layers >> collider.Object.Layer & 1) == 0) continue;
            if (!collider.TryHit(ray, length, out float distance)) continue;
            Insert(hits, ref count, new RayHit(distance, ray.At(distance), collider));
        }
        return count;
    }

    public static bool TryHit(Ray ray, float length, int layers, out RayHit hit)
    {
        hit = default;
        foreach (BoxCollider collider in BoxCollider.Running)
        {
            if ((layers >> collider.Object.Layer & 1) == 0) continue;
            if (!collider.TryHit(ray, length, out float distance)) continue;
            length = distance;
            hit = new RayHit(distance, ray.At(distance), collider);
        }
        return hit.Collider != null;
    }

    private static void Insert(RayHit[] hits, ref int count, RayHit hit)
    {
        int at = count;
        while (at > 0 && hits[at - 1].Distance > hit.Distance) at--;
        if (at == hits.Length) return;
        if (count < hits.Length) count++;
        for (int i = count - 1; i > at; i--) hits[i] = hits[i - 1];
        hits[at] = hit;
    }
}
