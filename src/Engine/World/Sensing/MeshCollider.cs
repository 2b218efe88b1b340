namespace Rendmark.Engine.World;

/// <summary>The exact surface of a mesh, for scenery that no box or ball fits.</summary>
public sealed class MeshCollider : Collider
{
    [Saved] private Mesh? _mesh;

    /// <summary>The mesh that its object shows, unless it is given another one.</summary>
    public Mesh? Mesh
    {
        get => _mesh ?? Get<MeshRenderer>()?.Mesh;
        set
        {
            _mesh = value;
            ForgetBounds();
        }
    }

    protected override Box LocalBounds => Mesh?.Bounds ?? default;

    protected override bool TryHitShape(Ray ray, float length, out float distance)
    {
        distance = length;
        if (Mesh is not { } mesh) return false;
        distance = mesh.RayTree.Distance(ray, length, out bool fromBehind);
        return distance < length && !fromBehind;
    }
}
