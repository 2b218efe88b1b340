namespace Rendmark.Engine.World;

/// <summary>Shows a mesh where its object stands.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    /// <summary>It never moves, so its light is baked with the scene.</summary>
    public bool IsFixed;

    /// <summary>A figure breathes and sways a little, as far as its mesh allows. Each one does it in its own time.</summary>
    public bool IsAlive;

    public override Box Bounds => Mesh?.Bounds.Moved(Transform.ToWorld) ?? default;

    /// <summary>Less than 1 lets players look through it for a while, if its material is paint.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether a ray meets the mesh itself, and not only the box around it.</summary>
    public bool IsHitBy(Ray ray)
    {
        if (Mesh == null || !Matrix4x4.Invert(Transform.ToWorld, out Matrix4x4 toMesh)) return false;
        Vector3 direction = Vector3.Normalize(Vector3.TransformNormal(ray.Direction, toMesh));
        return Mesh.IsHitBy(new Ray(Vector3.Transform(ray.Origin, toMesh), direction));
    }

    internal override float Alpha => base.Alpha * Opacity;

    /// <summary>The baked light of each vertex; null for the light that the mesh brought along.</summary>
    internal uint[]? Light { get; set; }
}
