/*
 * Switches the outline objects on for any type but None, after giving each renderer the shared
 * material for that type.
 */
namespace Orvik.Core;

/// <summary>Draws a line around a thing on the board with objects that show nothing else.</summary>
public class GameObjectOutline : Component, IGameOutline
{
    public SceneObject?[] OutlineGameObjects = [];
    public Material? ConstantOutline;
    public Material? HoverOutline;

    public virtual Transform GetTransform() => Transform;

    public virtual void SetOutline(GameOutlineType type)
    {
        foreach (SceneObject? outline in OutlineGameObjects)
        {
            if (!outline.Exists()) continue;
            // Without a material or renderer the object keeps its look but is still switched. None
            // also picks ConstantOutline, unseen since the object goes off.
            if (GetOutlineMaterial(type) is { } material && outline.Get<Renderer>() is { } renderer) renderer.SharedMaterial = material;
            outline.IsSwitchedOn = type != GameOutlineType.None;
        }
    }

    public virtual Material? GetOutlineMaterial(GameOutlineType type) =>
        type == GameOutlineType.Hover ? HoverOutline : ConstantOutline;
}
