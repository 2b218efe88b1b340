namespace Rendmark.Engine.Sound;

/// <summary>One piece of a music, with its way to the volume that it should have.</summary>
internal sealed class MusicLayer(SoundVoice voice, bool isInterlude)
{
    private const float ShortestFade = 0.02f;

    private float _part;
    private float _target;
    private float _speed;

    public SoundVoice Voice => voice;

    public bool IsInterlude => isInterlude;

    public bool IsHeard => _part > 0;

    public void FadeTo(float target, float seconds)
    {
        _target = target;
        _speed = 1 / MathF.Max(seconds, ShortestFade);
    }

    public void Update(float seconds, float loudness)
    {
        float step = _speed * seconds;
        _part += Math.Clamp(_target - _part, -step, step);
        // Equal power: while two pieces change over, they sound as loud as one.
        voice.Volume = loudness * MathF.Sin(_part * MathF.PI / 2);
    }
}
