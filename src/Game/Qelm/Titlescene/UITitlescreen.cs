namespace Orvik.Qelm.Titlescene;

/// <summary>What surrounds the screens of the title: the version, the news of the cloud, and the way out into a campaign.</summary>
public sealed class UITitlescreen : SingletonBehaviour<UITitlescreen>
{
    /// <summary>Holds what <see cref="FadeUI"/> fades.</summary>
    public SceneObject TransitionerParent = null!;

    private int _transitionerTweenId = -1;

    /// <summary>Fades the title away before a campaign opens, or back in.</summary>
    public void FadeUI(bool fadeOut, float duration)
    {
        TransitionerParent.IsSwitchedOn = true;
        Tween.Cancel(_transitionerTweenId);
        Tween fade = Tween.Alpha(TransitionerParent.Get<OpacityGroup>()!, fadeOut ? 0 : 1, Settings.SkipAnimations ? 0 : duration);
        if (!fadeOut) fade.Then(() => TransitionerParent.IsSwitchedOn = false);
        _transitionerTweenId = fade.Id;
    }
}
