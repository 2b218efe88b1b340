namespace Rendmark.Engine.Interface;

/// <summary>
/// A component beside a graphic that changes its pieces before they are drawn. It asks for another turn with
/// <see cref="Graphic.Rebuild"/>.
/// </summary>
public interface IShapeEditor
{
    void Edit(Shape shape);
}
