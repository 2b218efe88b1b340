namespace Orvik.Qelm;

/// <summary>The dark between two scenes.</summary>
public sealed class UISceneFade : Component
{
    private int _tweenId = -1;

    /// <summary>Covers the screen, or uncovers it. False when it was so already, and nobody has to wait.</summary>
    public bool Fade(bool fadeOut, float duration)
    {
        var cover = Get<OpacityGroup>()!;
        float target = fadeOut ? 1 : 0;
        bool changes = MathF.Abs(cover.Alpha - target) > float.Epsilon;

        Object.IsSwitchedOn = true;
        Tween.Cancel(_tweenId);
        if (changes && duration > 0 && !Settings.SkipAnimations)
        {
            Tween fade = Tween.Number(cover, cover.Alpha, target, duration, alpha => cover.Alpha = alpha);
            if (!fadeOut) fade.Then(() => Object.IsSwitchedOn = false);
            _tweenId = fade.Id;
        }
        else
        {
            cover.Alpha = target;
            Object.IsSwitchedOn = fadeOut;
        }
        return changes;
    }
}
