namespace Orvik.Qelm;

/// <summary>What a blow does to the face of the enemy: each kind of weapon in its own way, and twice as hard where it is weak.</summary>
public sealed class UIHitEffects : Component
{
    private const float PierceDelay = 0.2f;
    private const float ShakeSeconds = 0.8f;
    private const float ShakeStep = 0.05f;

    public Graphic Face = null!;

    /// <summary>What each kind of weapon leaves behind for a moment.</summary>
    public OpacityGroup EffectSlash = null!;
    public OpacityGroup EffectCrush = null!;
    public OpacityGroup EffectPierce = null!;

    public float SlashMoveAmount = 10;
    public float CrushShakeIntensity = 10;
    public float PierceScaleAmount = 0.03f;
    public float WeaknessMultiplier = 2;
    public Color HitColor = new(1, 0, 0);

    private Routine? _shaking;
    private Vector3? _placeBeforeHit;

    private LayoutRect Target => Face.Rect;

    public void Play(IReadOnlyCollection<DamageTraits> traits, bool isWeak)
    {
        _placeBeforeHit = Target.LocalPosition;
        float factor = isWeak ? WeaknessMultiplier : 1, delay = 0;
        if (traits.Contains(DamageTraits.Slash)) Slash(factor);
        else if (traits.Contains(DamageTraits.Pierce))
        {
            delay = PierceDelay;
            Flash(EffectPierce);
            Tween.Scale(Target, new Vector3(1 - PierceScaleAmount * factor), 0.1f).Delay(delay).BackAndForth();
        }
        else
        {
            if (traits.Contains(DamageTraits.Crush)) Flash(EffectCrush);
            _shaking = Start(ShakeRoutine(CrushShakeIntensity * factor));
        }
        Color tint = Color.Lerp(Color.White, HitColor, isWeak ? 1 : 0.5f);
        Tween.Color(Face, tint, 0.2f).Delay(delay).Then(() => Tween.Color(Face, Color.White, 0.3f));
    }

    /// <summary>Puts the face back as it was.</summary>
    public void Stop()
    {
        Tween.CancelAll(Face.Object);
        _shaking?.Stop();
        if (_placeBeforeHit is { } place) Target.LocalPosition = place;
        _placeBeforeHit = null;
        Target.LocalScale = Vector3.One;
        Face.Color = Color.White;
        EffectSlash.Alpha = EffectCrush.Alpha = EffectPierce.Alpha = 0;
    }

    private void Slash(float factor)
    {
        // From the generator of the attack: an attack entered again must leave it in the same state.
        EffectSlash.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ,
            float.DegreesToRadians(RandomGenerator.Rules.Float(115, 155) - 135));
        Flash(EffectSlash);
        Tween.MoveLocalX(Target, Target.LocalPosition.X + SlashMoveAmount * factor, 0.1f).BackAndForth();
    }

    private static void Flash(OpacityGroup effect)
    {
        effect.Alpha = 1;
        Tween.Alpha(effect, 0, 0.5f).Ease(Curve.InCubic);
    }

    private IEnumerator ShakeRoutine(float intensity)
    {
        Vector3 place = Target.LocalPosition;
        float side = 1;
        for (float elapsed = 0; elapsed < ShakeSeconds; elapsed += Clock.FrameTime + ShakeStep)
        {
            Target.LocalPosition = place with { X = place.X + (1 - elapsed / ShakeSeconds) * intensity * side };
            side = -side;
            yield return Wait.Seconds(ShakeStep);
        }
        Target.LocalPosition = place;
    }
}
