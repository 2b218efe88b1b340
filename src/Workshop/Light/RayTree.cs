/*
 * Sorts triangles into a binary tree of boxes once, in the constructor, and answers ray queries
 * from it afterwards. Split orders the triangle numbers and fills the nodes; the constructor then
 * stores corners and edges in that same order, so that a leaf is a run of neighbouring places in
 * the arrays. Distance and IsBlocked both go through Search, which walks the boxes and leaves the
 * triangles to TryHit. Queries write to no field, which is what lets threads share a finished
 * tree.
 */
namespace Rendmark.Workshop;

/// <summary>
/// Finds the first of many triangles that a ray meets. Boxes within boxes spare it all but a few of them; several
/// threads may ask at once.
/// </summary>
public sealed class RayTree
{
    private const int TrianglesInLeaf = 4;

    private readonly Node[] _nodes;
    private readonly Vector3[] _corner, _edge1, _edge2;
    private int _used = 1;

    /// <param name="corners">Three for each triangle.</param>
    public RayTree(ReadOnlySpan<Vector3> corners)
    {
        int count = corners.Length / 3;
        _corner = new Vector3[count];
        _edge1 = new Vector3[count];
        _edge2 = new Vector3[count];
        // Halving count triangles gives at most count leaves, so fewer than count * 2 nodes. The
        // root needs a place even without triangles.
        _nodes = new Node[Math.Max(1, count * 2)];

        var order = new int[count];
        var boxes = new Box[count];
        for (int i = 0; i < count; i++)
        {
            Vector3 a = corners[i * 3], b = corners[i * 3 + 1], c = corners[i * 3 + 2];
            order[i] = i;
            boxes[i] = new Box(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
        }
        Split(0, order, 0, boxes);
        for (int i = 0; i < count; i++)
        {
            int from = order[i] * 3;
            _corner[i] = corners[from];
            _edge1[i] = corners[from + 1] - corners[from];
            _edge2[i] = corners[from + 2] - corners[from];
        }
    }

    /// <summary>The distance to the nearest triangle, in lengths of the ray's direction; the limit when none is nearer.</summary>
    /// <param name="fromBehind">True when that triangle shows its back, as happens inside a solid.</param>
    public float Distance(Ray ray, float limit, out bool fromBehind) => Search(ray, limit, anyWillDo: false, out fromBehind);

    /// <summary>
    /// The direction isn't normalized, so 1 is the distance of the far end, and a hit there or
    /// beyond doesn't block.
    /// </summary>
    public bool IsBlocked(Vector3 from, Vector3 to) =>
        Search(new Ray(from, to - from), 1, anyWillDo: true, out _) < 1;

    /// <summary>
    /// Sorts its slice of order in place, where first is the slice's offset in the whole. Nine
    /// triangles split into 4 and 5, and the 5 into 2 and 3, which makes five nodes.
    /// </summary>
    private void Split(int node, Span<int> order, int first, Box[] boxes)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue), low = min, high = max;
        foreach (int triangle in order)
        {
            Box box = boxes[triangle];
            min = Vector3.Min(min, box.Min);
            max = Vector3.Max(max, box.Max);
            low = Vector3.Min(low, box.Center);
            high = Vector3.Max(high, box.Center);
        }
        _nodes[node] = new Node { Min = min, Max = max, First = first, Count = order.Length };
        Vector3 spread = high - low;
        // Centres that nearly coincide can't be parted by sorting, so such triangles share one
        // leaf even when there are more than four.
        if (order.Length <= TrianglesInLeaf || spread.LengthSquared() < 1e-9f) return;

        int axis = spread.X > spread.Y && spread.X > spread.Z ? 0 : spread.Y > spread.Z ? 1 : 2;
        var keys = new float[order.Length];
        for (int i = 0; i < keys.Length; i++) keys[i] = boxes[order[i]].Center[axis];
        keys.AsSpan().Sort(order);

        int left = _used, half = order.Length / 2;
        _used += 2;
        // First now means the left child instead of a triangle; the right child is always the next
        // node.
        _nodes[node].First = left;
        _nodes[node].Count = 0;
        Split(left, order[..half], first, boxes);
        Split(left + 1, order[half..], first + half, boxes);
    }

    private float Search(Ray ray, float limit, bool anyWillDo, out bool fromBehind)
    {
        fromBehind = false;
        // The root of an empty tree has Count 0 and would pass for an inner node with children
        // that don't exist.
        if (_corner.Length == 0) return limit;
        Vector3 inverse = Vector3.One / ray.Direction;
        // An inner node adds one entry on balance, and halving keeps the depth near 30 at most, so
        // 64 places suffice.
        Span<int> open = stackalloc int[64];
        int depth = 1;
        open[0] = 0;
        while (depth > 0)
        {
            ref readonly Node node = ref _nodes[open[--depth]];
            if (!node.IsMet(ray.Origin, inverse, limit)) continue;
            if (node.Count == 0)
            {
                open[depth++] = node.First;
                open[depth++] = node.First + 1;
                continue;
            }
            for (int i = node.First; i < node.First + node.Count; i++)
            {
                if (!TryHit(ray, i, limit, out float distance, out bool isBack)) continue;
                // The shorter limit also rejects boxes that still wait, so the children needn't be
                // visited in order of distance.
                limit = distance;
                fromBehind = isBack;
                if (anyWillDo) return limit;
            }
        }
        return limit;
    }

    /// <summary>
    /// Solves for the weights u and v of the two edges and the distance along the ray. For corners
    /// (0,0,0), (1,0,0), (0,1,0) and a ray from (0.25,0.25,1) towards -z, slope is 1, u and v are
    /// 0.25 and the distance is 1; the positive slope makes it a back.
    /// </summary>
    private bool TryHit(Ray ray, int triangle, float limit, out float distance, out bool isBack)
    {
        distance = 0;
        isBack = false;
        Vector3 edge1 = _edge1[triangle], edge2 = _edge2[triangle];
        Vector3 across = Vector3.Cross(ray.Direction, edge2);
        float slope = Vector3.Dot(edge1, across);
        if (MathF.Abs(slope) < 1e-9f) return false;
        Vector3 away = ray.Origin - _corner[triangle];
        float u = Vector3.Dot(away, across) / slope;
        if (u is < 0 or > 1) return false;
        Vector3 turned = Vector3.Cross(away, edge1);
        float v = Vector3.Dot(ray.Direction, turned) / slope;
        if (v < 0 || u + v > 1) return false;
        distance = Vector3.Dot(edge2, turned) / slope;
        isBack = slope > 0;
        // The lower bound keeps a ray that starts on a triangle from hitting it at once.
        return distance > 1e-4f && distance < limit;
    }

    /// <summary>A box of triangles, or of the two nodes from First on when Count is 0.</summary>
    private struct Node
    {
        public Vector3 Min, Max;
        public int First, Count;

        /// <summary>
        /// The ray is inside the box where its spans between the three pairs of planes overlap.
        /// Starting from 0 and limit drops boxes behind the origin or too far off.
        /// </summary>
        public readonly bool IsMet(Vector3 origin, Vector3 inverse, float limit)
        {
            Vector3 a = (Min - origin) * inverse, b = (Max - origin) * inverse;
            Vector3 near = Vector3.Min(a, b), far = Vector3.Max(a, b);
            float enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
            float leave = MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, limit));
            return enter <= leave;
        }
    }
}
