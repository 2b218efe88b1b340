namespace Orvik.Core;

/// <summary>Parts of a figure that are made of the same stuff as its base.</summary>
public sealed class GameDynamicMaterials : Component
{
    public SceneObject?[] DynamicMaterialObjects = [];

    public void SetMaterial(Material? material)
    {
        foreach (SceneObject? part in DynamicMaterialObjects)
            if (part.OrNone()?.Get<Renderer>() is { } renderer) renderer.SharedMaterial = material;
    }
}
