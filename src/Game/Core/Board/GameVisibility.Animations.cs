/*
 * Carries out the appearing and vanishing that SetVisibility asks for with animation. Animate
 * picks AnimShow or AnimHide, stores the end position and scale, and starts a tween whose id, kept
 * in _uniqueTweeningId, tells IsTweening and the target properties what is under way. When a
 * hiding tween ends, Vanish switches the object off. Settle has to run before a new change, as it
 * ends the old tween and puts the thing at its stored targets.
 */
namespace Orvik.Core;

// The ways to appear and to vanish.
public sealed partial class GameVisibility
{
    private void Animate(bool isVisible, float delay)
    {
        // Targets are stored before Drop or Scale touches the transform; read afterwards they
        // would hold Y = 20 or a scale of 0.01.
        VisibilityAnimationTypes animation = isVisible ? AnimShow : AnimHide;
        (_targetPosition, _targetScale) =
            (Transform.Position, animation == VisibilityAnimationTypes.Scale ? Vector3.One : Transform.LocalScale);
        switch (animation)
        {
            case VisibilityAnimationTypes.Drop: Drop(isVisible, delay); break;
            case VisibilityAnimationTypes.Scale: Scale(isVisible, delay); break;
            default: Fade(isVisible, delay); break;
        }
        // Lets TargetVisibility answer false while the object is still switched on and vanishing.
        if (!isVisible) _vanishingTweenId = _uniqueTweeningId;
    }

    private void Drop(bool isVisible, float delay)
    {
        Vector3 ground = Transform.Position, sky = ground with { Y = DropHeight };
        if (isVisible)
        {
            Transform.Position = sky;
            Object.IsSwitchedOn = true;
        }
        Tween drop = Tween.Move(Transform, isVisible ? ground : sky, TWEEN_DURATION).Delay(delay);
        if (!isVisible)
            drop.Then(() =>
            {
                // Switched off first, or it would show at ground level again.
                Vanish();
                // From here it can drop again.
                Transform.Position = ground;
            });
        _uniqueTweeningId = drop.Id;
    }

    private void Scale(bool isVisible, float delay)
    {
        var small = new Vector3(MIN_SCALE);
        if (isVisible)
        {
            Transform.LocalScale = small;
            Object.IsSwitchedOn = true;
        }
        Tween scale = Tween.Scale(Transform, isVisible ? Vector3.One : small, TWEEN_DURATION).Delay(delay);
        if (!isVisible)
            scale.Then(() =>
            {
                Vanish();
                Transform.LocalScale = Vector3.One;
            });
        _uniqueTweeningId = scale.Id;
    }

    private void Fade(bool isVisible, float delay)
    {
        // With nothing to fade, it switches at once and the delay is ignored.
        if (Get<Renderer>() is not { } renderer)
        {
            Object.IsSwitchedOn = isVisible;
            return;
        }
        Object.IsSwitchedOn = true;
        // Starts at the present alpha, so a thing left at 0.4 goes on from there.
        Tween fade = Tween.Number(this, renderer.Color.A, isVisible ? 1 : 0, TWEEN_DURATION, SetAlpha).Delay(delay);
        if (!isVisible) fade.Then(Vanish);
        _uniqueTweeningId = fade.Id;
    }

    private void SetAlpha(float alpha)
    {
        if (Get<Renderer>() is { } renderer) renderer.Color = renderer.Color with { A = alpha };
    }

    private void Vanish()
    {
        Object.IsSwitchedOn = false;
        if (GameSceneController.IsInitialized) GameSceneController.Instance.RemoveOutline(Object);
    }

    /// <summary>Ends what was under way, which would otherwise hide a thing that was just shown.</summary>
    private void Settle()
    {
        if (!Tween.IsAnyRunning(Object)) return;
        // Read before CancelAll, after which it would be false; the stored targets hold only for
        // the thing's own tween.
        bool isTweening = IsTweening;
        Tween.CancelAll(Object);
        if (!isTweening) return;
        (Transform.Position, Transform.LocalScale) = (_targetPosition, _targetScale);
    }
}
