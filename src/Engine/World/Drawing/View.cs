namespace Rendmark.Engine.World;

/// <summary>What one camera sees in this frame, in the order in which it is drawn.</summary>
internal sealed class View
{
    private static readonly Comparison<(float Key, Renderer Renderer)> ByKey = (a, b) => a.Key.CompareTo(b.Key);

    private readonly List<(float Key, Renderer Renderer)> _solids = [], _living = [], _seeThrough = [];
    private readonly List<(float Key, Renderer Renderer)> _prints = [], _signs = [], _fogs = [], _tags = [];
    private readonly List<(float Key, Renderer Renderer)>[] _sorted;

    public View() => _sorted = [_solids, _living, _seeThrough, _prints, _signs, _fogs, _tags];

    public Matrix4x4 ViewProjection { get; private set; }

    public Vector3 Eye { get; private set; }

    public Vector3 Forward { get; private set; }

    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    public int Layers { get; private set; }

    /// <summary>From near to far, so that hidden pixels are mostly never lit.</summary>
    public List<(float Key, Renderer Renderer)> Solids => _solids;

    /// <summary>Figures, which are never quite still.</summary>
    public List<(float Key, Renderer Renderer)> Living => _living;

    /// <summary>From far to near.</summary>
    public List<(float Key, Renderer Renderer)> SeeThrough => _seeThrough;

    public List<(float Key, Renderer Renderer)> Prints => _prints;

    /// <summary>Texts and marks on the ground, which stand as still as it does.</summary>
    public List<(float Key, Renderer Renderer)> Signs => _signs;

    public List<(float Key, Renderer Renderer)> Fogs => _fogs;

    /// <summary>Texts that nothing hides, from far to near.</summary>
    public List<(float Key, Renderer Renderer)> Tags => _tags;

    public List<Renderer> Outlined { get; } = [];

    public bool Shows(Component component) => (Layers >> component.Object.Layer & 1) != 0;

    public void Look(Camera camera)
    {
        ViewProjection = camera.ViewProjection;
        Layers = camera.Layers;
        Eye = camera.Transform.Position;
        Forward = camera.Transform.Forward;
        Right = camera.Transform.Right;
        Up = camera.Transform.Up;
        foreach (List<(float, Renderer)> list in _sorted)
            list.Clear();
        Outlined.Clear();
        foreach (Renderer renderer in Renderer.Running)
            if (Shows(renderer)) Place(renderer);
        foreach (List<(float, Renderer)> list in _sorted)
            list.Sort(ByKey);
    }

    /// <summary>Widens a rectangle of the picture, in pixels, until it holds the box.</summary>
    public void Include(Box box, Vector2 size, ref Vector2 min, ref Vector2 max)
    {
        for (int i = 0; i < 8; i++)
        {
            var corner = new Vector3((i & 1) == 0 ? box.Min.X : box.Max.X, (i & 2) == 0 ? box.Min.Y : box.Max.Y,
                (i & 4) == 0 ? box.Min.Z : box.Max.Z);
            Vector4 seen = Vector4.Transform(new Vector4(corner, 1), ViewProjection);
            if (seen.W < 0.01f)
            {
                // A part of it is beside or behind the eye.
                (min, max) = (Vector2.Zero, size);
                return;
            }
            Vector2 pixel = (new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) / 2 * size;
            min = Vector2.Min(min, pixel);
            max = Vector2.Max(max, pixel);
        }
    }

    private void Place(Renderer renderer)
    {
        Box bounds = renderer.Bounds;
        if (!IsInPicture(bounds)) return;
        // Up to its far end, so that the ground comes after whatever stands on it.
        float away = Vector3.Dot(bounds.Center - Eye, Forward) + Vector3.Dot(Vector3.Abs(Forward), bounds.Size / 2);
        // Orders count more than distances.
        float printed = renderer.Order * 1e4f - away;
        Material? material = renderer.SharedMaterial;
        if (material is { OutlineWidth: > 0 } or { Kind: MaterialKind.Outline }) Outlined.Add(renderer);
        switch (renderer.Kind)
        {
            case MaterialKind.Paint when renderer.Alpha >= 1 && renderer is MeshRenderer { IsAlive: true }:
                _living.Add((away, renderer));
                break;
            case MaterialKind.Paint when renderer.Alpha >= 1: _solids.Add((away, renderer)); break;
            case MaterialKind.Paint: _seeThrough.Add((-away, renderer)); break;
            case MaterialKind.Print when renderer is WorldText { Plate: not null }: _tags.Add((printed, renderer)); break;
            // A material of its own may change in any frame, so that is drawn in each.
            case MaterialKind.Print when renderer is WorldText or MeshRenderer { HasOwnMaterial: false }:
                _signs.Add((printed, renderer));
                break;
            case MaterialKind.Print: _prints.Add((printed, renderer)); break;
            case MaterialKind.Fog: _fogs.Add((-away, renderer)); break;
        }
    }

    /// <summary>False when the box lies wholly beyond one of the picture's edges.</summary>
    private bool IsInPicture(Box box)
    {
        Matrix4x4 m = ViewProjection;
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        return Reaches(w + x, box) && Reaches(w - x, box) && Reaches(w + y, box) && Reaches(w - y, box);
    }

    private static bool Reaches(Vector4 edge, Box box)
    {
        var normal = new Vector3(edge.X, edge.Y, edge.Z);
        return Vector3.Dot(normal, box.Center) + Vector3.Dot(Vector3.Abs(normal), box.Size / 2) + edge.W > 0;
    }
}
