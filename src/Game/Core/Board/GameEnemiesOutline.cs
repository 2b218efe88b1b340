/*
 * Passes the outline's width and colour on to the materials of a main renderer and its
 * sub-renderers, so that one call changes the whole figure.
 */
namespace Orvik.Core;

/// <summary>Draws the line around the figure of an enemy.</summary>
public sealed class GameEnemiesOutline : Component, IGameOutline
{
    public float outlineWidth = 0.005f;
    public MeshRenderer? meshRenderer;
    public MeshRenderer?[] subMeshRenderers = [];

    public void SetOutline(GameOutlineType type)
    {
        foreach (Material material in Materials) material.OutlineWidth = type == GameOutlineType.None ? 0 : outlineWidth;
    }

    public void SetOutlineColor(Color color)
    {
        foreach (Material material in Materials) material.OutlineColor = color;
    }

    public Transform GetTransform() => Transform;

    /// <summary>
    /// Gathered anew at each read, the main renderer first. Missing renderers and null materials
    /// drop out.
    /// </summary>
    private IEnumerable<Material> Materials =>
        subMeshRenderers.Prepend(meshRenderer).Select(part => part.OrNone()?.Material).OfType<Material>();
}
