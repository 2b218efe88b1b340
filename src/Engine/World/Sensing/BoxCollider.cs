namespace Rendmark.Engine.World;

/// <summary>A box that rays meet.</summary>
public sealed class BoxCollider : Collider
{
    [Saved] private Vector3 _center;
    [Saved] private Vector3 _size = Vector3.One;

    public Vector3 Center
    {
        get => _center;
        set
        {
            _center = value;
            ForgetBounds();
        }
    }

    public Vector3 Size
    {
        get => _size;
        set
        {
            _size = value;
            ForgetBounds();
        }
    }

    protected override Box LocalBounds => Box.Around(_center, _size);

    protected override bool TryHitShape(Ray ray, float length, out float distance) =>
        LocalBounds.TryHit(ray, out distance) && distance > 0;
}
