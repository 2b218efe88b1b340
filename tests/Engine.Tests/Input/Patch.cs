using Rendmark.Engine.Input;
using Rendmark.Engine.Interface;
using Rendmark.Engine.Scenes;

namespace Rendmark.Engine.Tests.Input;

/// <summary>A plain piece of the interface to put listeners on.</summary>
public sealed class Patch : Graphic
{
    /// <summary>Makes one whose lower left corner lies at a point of the screen, or of its parent.</summary>
    public static Patch Create(string name, SceneObject parent, float x, float y, float width, float height)
    {
        LayoutRect rect = LayoutRect.Create(name, parent);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(width, height));
        return rect.Object.Add<Patch>();
    }

    protected override void Build(Shape shape) => shape.Add(Rect.Area);
}
