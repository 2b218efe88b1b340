namespace Orvik.Qelm.WorldMap;

/// <summary>Moves the texture of a graphic on and on, in any direction.</summary>
public sealed class AnimateUV : Component
{
    /// <summary>In widths and heights of the texture a second.</summary>
    public Vector2 AnimationSpeed = new(0, 0.2f);

    public Vector2 InitialOffset;

    /// <summary>Moves all that have the same material.</summary>
    public bool UseSharedMaterial;

    /// <summary>That of the own object unless it is set.</summary>
    public Graphic? TargetRenderer;

    private Vector2 _textureOffset;

    protected override void OnCreated()
    {
        TargetRenderer ??= Get<Graphic>()!;
        TargetRenderer.Material = (UseSharedMaterial ? TargetRenderer.Material : TargetRenderer.Material?.Copy()) ?? new Material();
        TargetRenderer.Material.TextureOffset = _textureOffset = InitialOffset;
    }

    protected override void OnLateUpdate()
    {
        _textureOffset += AnimationSpeed * Clock.AmbientFrameTime;
        _textureOffset = new Vector2(Wrap(_textureOffset.X), Wrap(_textureOffset.Y));
        if (TargetRenderer is not { Enabled: true, Material: { } material }) return;
        material.TextureOffset = _textureOffset;
        Drawing.Touch();

        static float Wrap(float offset) => MathF.Abs(offset) > 1 ? 0 : offset;
    }
}
