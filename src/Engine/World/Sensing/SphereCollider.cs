/*
 * Brings a ball with its own centre and radius to the ray test that Collider runs. Both setters
 * drop the cached world box, so the base rebuilds it from LocalBounds before the next test.
 */
namespace Rendmark.Engine.World;

/// <summary>A ball that rays meet; on a stretched object it is stretched too.</summary>
public sealed class SphereCollider : Collider
{
    [Saved] private Vector3 _center;
    [Saved] private float _radius = 0.5f;

    public Vector3 Center
    {
        get => _center;
        set
        {
            _center = value;
            ForgetBounds();
        }
    }

    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            ForgetBounds();
        }
    }

    protected override Box LocalBounds => Box.Around(_center, new Vector3(_radius * 2));

    protected override bool TryHitShape(Ray ray, float length, out float distance)
    {
        Vector3 away = ray.Origin - _center;
        float a = ray.Direction.LengthSquared();
        float b = Vector3.Dot(away, ray.Direction);
        float c = away.LengthSquared() - _radius * _radius;
        float inside = b * b - a * c;
        // The smaller root is the entry; from inside it is negative and refused. Two units before
        // a radius of 0.5, b is -2, c 3.75: distance 1.5.
        distance = inside < 0 ? 0 : (-b - MathF.Sqrt(inside)) / a;
        return distance > 0;
    }
}
