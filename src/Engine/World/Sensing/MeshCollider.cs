namespace Rendmark.Engine.World;

/// <summary>The exact surface of a mesh, for scenery that no box or ball fits.</summary>
public sealed class MeshCollider : Collider
{
    [Saved] private Mesh? _mesh;

    public Mesh? Mesh
    {
        get => _mesh;
        set
        {
            _mesh = value;
            ForgetBounds();
        }
    }

    protected override Box LocalBounds => _mesh?.Bounds ?? default;

    protected override bool TryHitShape(Ray ray, float length, out float distance)
    {
        distance = length;
        if (_mesh == null) return false;
        distance = _mesh.RayTree.Distance(ray, length, out bool fromBehind);
        return distance < length && !fromBehind;
    }
}
