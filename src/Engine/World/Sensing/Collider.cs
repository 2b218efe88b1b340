namespace Rendmark.Engine.World;

/// <summary>
/// A shape that rays meet. It moves, turns and grows with its object. A ray that starts inside a shape does not meet
/// it, so nothing catches every click just because the camera stands in it.
/// </summary>
public abstract class Collider : InPlay<Collider>
{
    private Box _bounds;
    private int _boundsVersion = -1;

    /// <summary>The box around the shape in the world.</summary>
    public Box Bounds
    {
        get
        {
            Matrix4x4 toWorld = Transform.ToWorld;
            if (_boundsVersion == Transform.Version) return _bounds;
            _boundsVersion = Transform.Version;
            return _bounds = LocalBounds.Moved(toWorld);
        }
    }

    protected abstract Box LocalBounds { get; }

    public bool TryHit(Ray ray, float length, out float distance)
    {
        distance = 0;
        if (!Bounds.TryHit(ray, out float nearest) || nearest > length) return false;
        if (!Matrix4x4.Invert(Transform.ToWorld, out Matrix4x4 toLocal)) return false;
        // The local direction keeps its length, so that distances along it are those in the world.
        var local = new Ray(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal));
        return TryHitShape(local, length, out distance) && distance <= length;
    }

    /// <summary>The ray is in the object's own space; its direction may have any length.</summary>
    protected abstract bool TryHitShape(Ray ray, float length, out float distance);

    /// <summary>To be called when the shape itself changed.</summary>
    protected void ForgetBounds() => _boundsVersion = -1;
}
