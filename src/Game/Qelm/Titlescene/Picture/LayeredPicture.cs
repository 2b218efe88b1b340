namespace Orvik.Qelm.Titlescene;

/// <summary>Moves the layers of a living picture against each other, as if the eye swayed a little and followed the pointer.</summary>
public sealed class LayeredPicture : Component
{
    private const float SwaySeconds = 38;
    private const float FollowSpeed = 1.6f;

    public LayoutRect[] Layers = [];

    /// <summary>How far each layer goes to either side: the nearest one farthest.</summary>
    public float[] Reach = [];

    private LivingPicture? _picture;
    private Vector2[] _homes = [];
    private float _look;

    protected override void OnFirstFrame()
    {
        _picture = Object.FindAbove<LivingPicture>();
        _homes = Array.ConvertAll(Layers, layer => layer.AnchoredPosition);
    }

    protected override void OnUpdate()
    {
        if (_picture is not { IsResting: false } picture) return;
        float pointed = 1 - 2 * Numbers.Clamp(Pointer.Position.X / Screen.Width, 0, 1);
        _look += (pointed - _look) * MathF.Min(1, Clock.FrameTime * FollowSpeed);
        float sway = 0.5f * MathF.Sin(picture.Now * MathF.Tau / SwaySeconds) + 0.5f * _look;
        for (int i = 0; i < Layers.Length; i++) Layers[i].AnchoredPosition = _homes[i] + new Vector2(sway * Reach[i], 0);
    }
}
