namespace Rendmark.Engine.World;

/// <summary>A flat picture in the world, seen when looking along its forward axis and from behind too.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Texture? Sprite;

    /// <summary>Pixels of the picture on one unit of the world.</summary>
    public float PixelsPerUnit = 100;

    public bool FacesCamera;

    public override Box Bounds
    {
        get
        {
            Vector2 half = HalfSize;
            // Turned towards the camera it can reach as far in every direction.
            return Box.Around(Vector3.Zero, FacesCamera ? new Vector3(half.Length() * 2) : new Vector3(half * 2, 0))
                .Moved(Transform.ToWorld);
        }
    }

    /// <summary>Flat things have no paint to be lit.</summary>
    internal override MaterialKind Kind => base.Kind == MaterialKind.Paint ? MaterialKind.Print : base.Kind;

    internal Vector2 HalfSize => (Sprite?.Size ?? Vector2.Zero) / (PixelsPerUnit * 2);
}
