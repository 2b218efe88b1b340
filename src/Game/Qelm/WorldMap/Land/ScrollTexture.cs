namespace Orvik.Qelm.WorldMap;

/// <summary>Lets the picture of its object pass by without end, as fog does.</summary>
public sealed class ScrollTexture : Component
{
    /// <summary>In widths and heights of the picture a second.</summary>
    public float moveTextureSpeedX, moveTextureSpeedY;

    private Material _material = null!;

    protected override void OnCreated()
    {
        Graphic graphic = Get<Graphic>()!;
        graphic.Material = _material = graphic.Material?.Copy() ?? new Material();
    }

    protected override void OnUpdate()
    {
        Vector2 offset = _material.TextureOffset + new Vector2(moveTextureSpeedX, moveTextureSpeedY) * Clock.AmbientFrameTime;
        _material.TextureOffset = new Vector2(offset.X > 1 ? 0 : offset.X, offset.Y > 1 ? 0 : offset.Y);
        Drawing.Touch();
    }
}
