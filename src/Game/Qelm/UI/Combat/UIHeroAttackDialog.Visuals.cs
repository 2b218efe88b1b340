namespace Orvik.Qelm;

// How the blow looks.
public sealed partial class UIHeroAttackDialog
{
    private const float PierceDelay = 0.2f;
    private const float ShakeSeconds = 0.8f;
    private const float ShakeStep = 0.05f;

    /// <summary>What each kind of weapon leaves behind for a moment.</summary>
    public OpacityGroup EffectSlash = null!;
    public OpacityGroup EffectCrush = null!;
    public OpacityGroup EffectPierce = null!;

    public float SlashMoveAmount = 10;
    public float CrushShakeIntensity = 10;
    public float PierceScaleAmount = 0.03f;
    public float WeaknessMultiplier = 2;
    public Color HitColor = new(1, 0, 0);

    private Routine? _hitVisuals;
    private Routine? _shaking;
    private Vector3? _placeBeforeHit;

    private LayoutRect Target => Duel.FaceEnemy.Rect;

    private IEnumerator HitVisualsRoutine()
    {
        Tween.Alpha(HitPanel, 0, 0.5f).Ease(Curve.InOutQuad);
        AnimateHit();
        yield return Wait.Seconds(0.6f);
        ShowDamage(animated: true);
        HitPanel.Object.IsSwitchedOn = false;
        AttackDetails.Object.IsSwitchedOn = true;
        AttackDetails.Alpha = 0;
        Tween.Alpha(AttackDetails, 1, 0.3f);
        Tween.Scale(TextDamageToApply.Transform, new Vector3(1.2f), 0.3f).Ease(Curve.InQuad).BackAndForth();
        yield return Wait.Seconds(0.6f);
        ButtonClose.Object.IsSwitchedOn = true;
        ButtonClose.Alpha = 0;
        Tween.Alpha(ButtonClose, 1, 0.5f).Ease(Curve.InOutQuad);
        yield return Wait.Seconds(0.5f);
    }

    private void SkipHitVisuals()
    {
        StopHitVisuals();
        ShowDamage(animated: false);
        ShowStage(isHit: true);
    }

    private void StopHitVisuals()
    {
        _hitVisuals?.Stop();
        _hitVisuals = null;
        foreach (SceneObject moved in (SceneObject[])[HitPanel.Object, AttackDetails.Object, ButtonClose.Object,
            TextDamageToApply.Object, Duel.FaceEnemy.Object])
            Tween.CancelAll(moved);
        _shaking?.Stop();
        if (_placeBeforeHit is { } place) Target.LocalPosition = place;
        _placeBeforeHit = null;
        TextDamageToApply.Transform.LocalScale = Target.LocalScale = Vector3.One;
        Duel.FaceEnemy.Color = Color.White;
        EffectSlash.Alpha = EffectCrush.Alpha = EffectPierce.Alpha = 0;
    }

    private void ShowDamage(bool animated)
    {
        UIEnemyHealthbar bar = Duel.Healthbar;
        int damage = _result!.NetDamage;
        bar.SetCurrentHealth(_enemy!.Health - damage, animated, 0.5f, Curve.OutQuint);
        bar.SetArmor(Math.Max(0, _result.TotalDamage - damage));
        ShowTraits();
        if (!animated) return;
        bar.PulseHealthIcon(2, 0.5f);
        bar.Shake(Math.Clamp(damage / (float)Math.Max(1, _enemy.StartingHealth), 0, 0.5f), 0.5f, 0);
        Vulnerabilities.PulseActivated();
    }

    private void AnimateHit()
    {
        _placeBeforeHit = Target.LocalPosition;
        bool isWeak = _enemy!.IsWeakAgainst(_allDamageTypes);
        float factor = isWeak ? WeaknessMultiplier : 1, delay = 0;
        if (_allDamageTypes.Contains(DamageTraits.Slash)) Slash(factor);
        else if (_allDamageTypes.Contains(DamageTraits.Pierce))
        {
            delay = PierceDelay;
            Flash(EffectPierce);
            Tween.Scale(Target, new Vector3(1 - PierceScaleAmount * factor), 0.1f).Delay(delay).BackAndForth();
        }
        else
        {
            if (_allDamageTypes.Contains(DamageTraits.Crush)) Flash(EffectCrush);
            _shaking = Start(ShakeRoutine(CrushShakeIntensity * factor));
        }
        Color tint = Color.Lerp(Color.White, HitColor, isWeak ? 1 : 0.5f);
        Tween.Color(Duel.FaceEnemy, tint, 0.2f).Delay(delay).Then(() => Tween.Color(Duel.FaceEnemy, Color.White, 0.3f));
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
