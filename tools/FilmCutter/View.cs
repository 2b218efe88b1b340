namespace Rendmark.FilmCutter;

/// <summary>What the camera sees of a picture of 1920 by 1080: the middle, and how close.</summary>
internal readonly record struct View(float X, float Y, float Zoom)
{
    public View Towards(View other, float part) =>
        new(float.Lerp(X, other.X, part), float.Lerp(Y, other.Y, part), float.Lerp(Zoom, other.Zoom, part));
}
