namespace Rendmark.Engine.Interface;

/// <summary>A picture, tinted by its colour; without one a plain rectangle. Part of it can be shown, as in a bar.</summary>
public sealed class Image : Graphic
{
    [Saved] private Picture? _sprite;
    [Saved] private bool _keepsAspect;
    [Saved] private float _fillAmount = 1;
    [Saved] private FillWay _fillWay;

    public Picture? Sprite { get => _sprite; set => Change(ref _sprite, value); }

    /// <summary>Shows the picture in its own shape, as large as fits.</summary>
    public bool KeepsAspect { get => _keepsAspect; set => Change(ref _keepsAspect, value); }

    /// <summary>The part that is shown, from 0 to 1.</summary>
    public float FillAmount { get => _fillAmount; set => Change(ref _fillAmount, Numbers.Clamp(value, 0, 1)); }

    public FillWay FillWay { get => _fillWay; set => Change(ref _fillWay, value); }

    protected override void Build(Shape shape)
    {
        Area place = Rect.Area;
        if (_sprite != null)
        {
            if (GetReady(_sprite) is not { } ready) return;
            shape.Texture = ready;
            if (_keepsAspect) place = FitInside(place, ready.Size);
        }
        if (_fillAmount >= 1) shape.Add(place);
        else if (_fillWay == FillWay.Clockwise) AddSector(shape, place);
        else AddPart(shape, place);
    }

    private static Area FitInside(Area room, Vector2 picture)
    {
        Vector2 size = picture * MathF.Min(room.Width / picture.X, room.Height / picture.Y);
        Vector2 corner = room.Center - size / 2;
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    private void AddPart(Shape shape, Area place)
    {
        if (_fillWay == FillWay.Rightwards)
            shape.Add(place with { Width = place.Width * _fillAmount }, new(0, 0, _fillAmount, 1), Color.White);
        else
            shape.Add(place with { Height = place.Height * _fillAmount }, new(0, 1 - _fillAmount, 1, _fillAmount), Color.White);
    }

    /// <summary>Goes round the edge from corner to corner, with the middle as the fourth point of each piece.</summary>
    private void AddSector(Shape shape, Area place)
    {
        const float step = 1 / 8f;
        for (float from = 0; from < _fillAmount; from += step)
        {
            float to = MathF.Min(from + step, _fillAmount);
            foreach (Vector2 point in (ReadOnlySpan<Vector2>)[new(0.5f), EdgeAt(from), EdgeAt(to), new(0.5f)])
                shape.Corners.Add(new(new Vector2(place.X, place.Y) + point * place.Size, point with { Y = 1 - point.Y }, Color.White));
        }
    }

    /// <summary>Where the hand of a square clock meets the edge after this part of its round.</summary>
    private static Vector2 EdgeAt(float part)
    {
        (float x, float y) = MathF.SinCos(part * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(x, y) / (2 * MathF.Max(MathF.Abs(x), MathF.Abs(y)));
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Rebuild();
    }
}
