namespace Orvik.Qelm;

/// <summary>Draws the eye to the button that ends the loading screen: it gives off sparks, floats, and pulses now and then.</summary>
public sealed class UILoadingScreenVFX : Component
{
    private const float PulseAlpha = 0.75f;

    [Saved] private SceneObject _loadingCompleteParticle = null!;
    [Saved] private Graphic _loadingCompleteGraphic = null!;

    /// <summary>In seconds.</summary>
    [Saved] private float _delayBetweenPulses = 2;
    [Saved] private float _pulseIntensity = 1.5f;
    [Saved] private float _pulseDuration = 1;

    /// <summary>In layout units, and radians a second.</summary>
    [Saved] private float _floatIntensity = 0.1f;
    [Saved] private float _floatSpeed = 1;

    private Vector2 _loadingBtnStartPos;
    private float _floatTimer;
    private bool _float;
    private Routine? _pulse;

    public void PlayLoadinCompleteParticle() => _loadingCompleteParticle.IsSwitchedOn = true;

    public void StopLoadingCompleteParticle() => _loadingCompleteParticle.IsSwitchedOn = false;

    public void StartPulse()
    {
        StopPulse();
        _pulse = Start(PulseIcon());
    }

    public void StopPulse() => _pulse?.Stop();

    public void StartFloat()
    {
        _floatTimer = 0;
        _float = true;
    }

    public void StopFloat() => _float = false;

    protected override void OnCreated() => _loadingBtnStartPos = _loadingCompleteGraphic.Rect.AnchoredPosition;

    protected override void OnUpdate()
    {
        if (!_float) return;
        _floatTimer += Clock.SmoothFrameTime * Clock.Liveliness;
        float height = _floatIntensity * MathF.Sin(_floatTimer * _floatSpeed);
        _loadingCompleteGraphic.Rect.AnchoredPosition = _loadingBtnStartPos + new Vector2(0, height);
    }

    private IEnumerator PulseIcon()
    {
        Wait pause = Wait.Seconds(_delayBetweenPulses);
        while (true)
        {
            yield return pause;
            // A pulse would bring back the full frame rate, for hours if nobody comes.
            if (Clock.Liveliness < 1) continue;
            UIPulseGraphicEffect.Get(_loadingCompleteGraphic).Pulse(_pulseIntensity, PulseAlpha, _pulseDuration);
        }
    }
}
