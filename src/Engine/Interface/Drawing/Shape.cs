namespace Rendmark.Engine.Interface;

/// <summary>
/// The pieces that a graphic consists of: four corners each (lower left, upper left, upper right, lower right), all
/// with one texture. The first is drawn first. Without a texture they are plain colour.
/// </summary>
public sealed class Shape
{
    public Texture? Texture { get; set; }

    public List<Corner> Corners { get; } = [];

    public void Clear()
    {
        Texture = null;
        Corners.Clear();
    }

    /// <summary>Adds the whole texture.</summary>
    public void Add(Area place) => Add(place, new(0, 0, 1, 1), Color.White);

    /// <summary>Adds a part of the texture, given in fractions from its upper left corner, y down.</summary>
    public void Add(Area place, Area part, Color color)
    {
        Corners.Add(new(new(place.X, place.Y), new(part.X, part.Top), color));
        Corners.Add(new(new(place.X, place.Top), new(part.X, part.Y), color));
        Corners.Add(new(new(place.Right, place.Top), new(part.Right, part.Y), color));
        Corners.Add(new(new(place.Right, place.Y), new(part.Right, part.Top), color));
    }

    /// <summary>Adds the whole texture at any angle: the two ways lead from its middle to its right and its upper edge.</summary>
    public void AddTurned(Vector2 middle, Vector2 right, Vector2 up, Color color)
    {
        Corners.Add(new(middle - up - right, new(0, 1), color));
        Corners.Add(new(middle + up - right, new(0, 0), color));
        Corners.Add(new(middle + up + right, new(1, 0), color));
        Corners.Add(new(middle - up + right, new(1, 1), color));
    }

    /// <summary>Adds a painted picture where its painter was asked to paint it.</summary>
    public void Add(PaintedPicture picture, Area rectangle)
    {
        Texture = picture;
        Add(picture.PlaceOn(rectangle));
    }

    /// <summary>
    /// Adds a part of a painted picture, so that it can have its own colour or place: a letter of a text. The part is
    /// given as the painter sees it: in layout units from the rectangle's upper left corner, y down.
    /// </summary>
    public void AddPart(PaintedPicture picture, Area rectangle, Area part, Color color)
    {
        Texture = picture;
        Area whole = picture.PlaceOn(rectangle);
        Area place = new(rectangle.X + part.X, rectangle.Top - part.Y - part.Height, part.Width, part.Height);
        Vector2 size = whole.Size;
        Add(place, new((place.X - whole.X) / size.X, (whole.Top - place.Top) / size.Y, place.Width / size.X, place.Height / size.Y), color);
    }
}
