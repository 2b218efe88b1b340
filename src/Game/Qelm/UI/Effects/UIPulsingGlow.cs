namespace Orvik.Qelm;

/// <summary>Lets the picture and the text of its object come and go for as long as it is on.</summary>
public sealed class UIPulsingGlow : Component
{
    /// <summary>How much of the wave passes in a second.</summary>
    public float Duration = 0.5f;

    /// <summary>The opacity at its height.</summary>
    public float Intensity = 1;

    /// <summary>Starts unseen; otherwise it starts in full.</summary>
    public bool FromZero = true;

    private Graphic? _imageGlow;
    private Label? _textGlow;
    private float _pulsingValue;

    protected override void OnFirstFrame()
    {
        _imageGlow = Object.Components.OfType<Graphic>().FirstOrDefault(graphic => graphic is not Label);
        _textGlow = Get<Label>();
    }

    protected override void OnUpdate()
    {
        float wave = 2 * Intensity, time = Clock.AmbientNow * Duration;
        float value = Intensity - MathF.Abs(time - wave * MathF.Floor(time / wave) - Intensity);
        _pulsingValue = FromZero ? value : 1 - value;
        if (_imageGlow != null) _imageGlow.Opacity = _pulsingValue;
        if (_textGlow != null) _textGlow.Opacity = _pulsingValue;
    }
}
