/*
 * Plays the reveal of a blow once the hits are confirmed: the entry panel fades while effects
 * strike the face, then the damage appears and at last the close button. The routine and the skip
 * both go through ShowDamage, so they end on the same numbers. Both need _result and _enemy to be
 * set. Loading combatants also stops a reveal.
 */
using Rendmark.Look;

namespace Orvik.Qelm;

// How the blow looks.
public sealed partial class UIHeroAttackDialog
{
    public UIHitEffects HitEffects = null!;

    private Routine? _hitVisuals;

    private IEnumerator HitVisualsRoutine()
    {
        Tween.Alpha(HitPanel, 0, 0.5f).Ease(Curve.InOutQuad);
        HitEffects.Play(Weapon.Traits, _enemy!.IsWeakAgainst(Weapon.Traits));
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
        // Keeps the routine running while the button fades in, so a click on it until then skips
        // to the end instead of leaving.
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
        foreach (SceneObject moved in (SceneObject[])[HitPanel.Object, AttackDetails.Object, ButtonClose.Object, TextDamageToApply.Object])
            Tween.CancelAll(moved);
        TextDamageToApply.Transform.LocalScale = Vector3.One;
        HitEffects.Stop();
    }

    private void ShowDamage(bool animated)
    {
        UIEnemyHealthbar bar = Duel.Healthbar;
        int damage = _result!.NetDamage;
        // Health still holds the value from before the blow, so a second call after a skip does
        // not subtract the damage twice.
        bar.SetCurrentHealth(_enemy!.Health - damage, animated, 0.5f, Curve.OutQuint);
        int stopped = Math.Max(0, _result.TotalDamage - damage);
        // The shield now tells what it stopped, if there was one.
        if (_enemy.PresentDefense > 0)
        {
            bar.SetStopped(stopped);
            bar.SetArmorColor(Palette.Ember.ToColor());
        }
        SumAfter.Defence.Amount.Color = stopped > 0 ? Palette.Ember.ToColor() : SumAfter.Hits.Amount.Color;
        // Must come before the pulse, which touches only icons that this marks as activated.
        ShowTraits(_enemy);
        if (!animated) return;
        bar.PulseHealthIcon(2, 0.5f);
        // Shakes by the share of starting health, at most half: 3 of 12 gives 0.25, 9 of 12 gives
        // 0.5.
        bar.Shake(Math.Clamp(damage / (float)Math.Max(1, _enemy.StartingHealth), 0, 0.5f), 0.5f, 0);
        Vulnerabilities.PulseActivated();
    }

    private void ShowTraits(SerializedEnemy enemy)
    {
        Weapon.ShowTraits(enemy);
        Vulnerabilities.SyncTo(enemy, Weapon.Traits);
    }
}
