/*
 * Shows or hides a figure's outline by setting width and color on the materials of its main and
 * sub renderers; it starts hidden, and any type but None gives the full width.
 */
namespace Orvik.Core;

/// <summary>Draws the line around a figure with the figure's own materials.</summary>
public sealed class GameEnemiesOutline : GameObjectOutline
{
    public float outlineWidth = 0.005f;
    public MeshRenderer? meshRenderer;
    public MeshRenderer?[] subMeshRenderers = [];

    public override void SetOutline(GameOutlineType type)
    {
        foreach (Material material in Materials) material.OutlineWidth = type == GameOutlineType.None ? 0 : outlineWidth;
    }

    public void SetOutlineColor(Color color)
    {
        foreach (Material material in Materials) material.OutlineColor = color;
    }

    protected override void OnCreated() => SetOutline(GameOutlineType.None);

    /// <summary>
    /// Looked up anew on each call, so renderers swapped later are included; missing renderers or
    /// materials are left out.
    /// </summary>
    private IEnumerable<Material> Materials =>
        subMeshRenderers.Prepend(meshRenderer).Select(part => part.OrNone()?.Material).OfType<Material>();
}
