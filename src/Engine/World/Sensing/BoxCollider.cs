namespace Rendmark.Engine.World;

/// <summary>
/// A box that rays meet. It moves, turns and grows with its object. A ray that starts inside it does not meet it, so
/// nothing catches every click just because the camera stands in it.
/// </summary>
public sealed class BoxCollider : InPlay<BoxCollider>
{
    [Saved] private Vector3 _center;
    [Saved] private Vector3 _size = Vector3.One;

    private Box _bounds;
    private int _boundsVersion = -1;

    public Vector3 Center
    {
        get => _center;
        set
        {
            _center = value;
            _boundsVersion = -1;
        }
    }

    public Vector3 Size
    {
        get => _size;
        set
        {
            _size = value;
            _boundsVersion = -1;
        }
    }

    /// <summary>The upright box around this one in the world.</summary>
    public Box Bounds
    {
        get
        {
            Matrix4x4 toWorld = Transform.ToWorld;
            if (_boundsVersion == Transform.Version) return _bounds;
            _boundsVersion = Transform.Version;
            return _bounds = Own.Moved(toWorld);
        }
    }

    /// <summary>The box in the object's own space.</summary>
    private Box Own => Box.Around(_center, _size);

    public bool TryHit(Ray ray, float length, out float distance)
    {
        distance = 0;
        if (!Bounds.TryHit(ray, out float nearest) || nearest > length) return false;
        if (!Matrix4x4.Invert(Transform.ToWorld, out Matrix4x4 toLocal)) return false;
        // The local direction keeps its length, so that distances along it are those in the world.
        var local = new Ray(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal));
        return Own.TryHit(local, out distance) && distance > 0 && distance <= length;
    }
}
