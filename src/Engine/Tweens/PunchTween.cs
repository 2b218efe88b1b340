namespace Rendmark.Engine.Tweens;

/// <summary>A blow that makes a thing swell and swing back to its own size.</summary>
internal sealed class PunchTween(Transform thing, Vector3 peak, float seconds) : Tween(thing.Object, seconds)
{
    private const float Swings = 2.5f;

    private Vector3 _rest;

    private protected override void Begin() => _rest = thing.LocalScale;

    private protected override void Show(float part)
    {
        float left = 1 - part;
        float swing = MathF.Sin(part * Swings * MathF.Tau) * left * left;
        thing.LocalScale = part == 1 ? _rest : _rest + (peak - _rest) * swing;
    }
}
