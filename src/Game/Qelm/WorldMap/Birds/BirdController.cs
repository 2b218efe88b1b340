/*
 * Bobs a bird about its parent's origin on two sine waves and switches its animator between
 * flapping and gliding. Init sets local place and scale, so it is called after the bird has its
 * parent. OnUpdate then runs both motions from the ambient clock.
 */
namespace Orvik.Qelm.WorldMap.Birds;

/// <summary>A bird that bobs about its place in the flock, and flaps and glides in turn.</summary>
public sealed class BirdController : Component
{
    private const int LargestPhase = 180;

    public Graphic Body = null!;
    public Animator Animator = null!;

    [Saved] private Vector2 _floatAmplitude = new(0.1f);
    [Saved] private float _floatSpeed = 1;
    [Saved] private float _sizeMultiplier = 1;
    [Saved] private float _sizeVariance = 0.1f;
    [Saved] private Vector2 _flapWingsTimeMinMax = new(1, 2);
    [Saved] private Vector2 _glideTimeMinMax = new(2, 5);

    private Vector2 _startFloatOffset;
    private bool _flapWings;
    private float _timeUntilChange;

    /// <summary>The template that it was made from.</summary>
    public int Index { get; set; }

    public void Init()
    {
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalScale = new Vector3(_sizeMultiplier * Weather.Random.Float(1 - _sizeVariance, 1 + _sizeVariance));
        // Separate random phases for the two axes, so that birds sharing one clock don't all bob
        // in step.
        _startFloatOffset = new Vector2(Weather.Random.Int(-LargestPhase, LargestPhase), Weather.Random.Int(-LargestPhase, LargestPhase));
        Object.IsSwitchedOn = true;
    }

    protected override void OnUpdate()
    {
        Vector2 wave = Vector2.Sin(new Vector2(Clock.AmbientNow * _floatSpeed) + _startFloatOffset);
        Transform.LocalPosition = new Vector3(_floatAmplitude * wave, 0);
        _timeUntilChange -= Clock.AmbientFrameTime;
        if (_timeUntilChange > 0) return;
        // A new bird's timer is 0, so its first update turns this true and it starts by flapping.
        // Init touches neither field, so a reused bird carries on where it stopped.
        _flapWings = !_flapWings;
        _timeUntilChange = Weather.Within(_flapWings ? _flapWingsTimeMinMax : _glideTimeMinMax);
        Animator.SetBool("Wings", _flapWings);
    }
}
