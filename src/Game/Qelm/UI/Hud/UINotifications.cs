namespace Orvik.Qelm;

/// <summary>Short news that come and go by themselves.</summary>
public sealed class UINotifications : Component, IHubPart
{
    private const float FadeOutDuration = 2;

    /// <summary>Texts, each with an opacity of its own, so that several can be on screen at once.</summary>
    public PrefabPool PoolNotifications = null!;

    /// <summary>
    /// From the top of the screen: as a rule, over a dialog, whose names they would hide, and while a reward is shown there.
    /// </summary>
    [Saved] private float _top;
    [Saved] private float _topOverDialog;
    [Saved] private float _topBelowReward;

    /// <summary>Of all news together.</summary>
    [Saved] private OpacityGroup _opacity = null!;

    private static bool IsOverDialog => IsSceneCovered || UIGame.Instance.HeroWeaponSelectDialog.IsVisible
        || UIGame.Instance.EnemyActivationDialog.IsVisible || UIGame.Instance.MessageDialog.IsVisible;

    /// <summary>The message of a reward fills the screen below it, and has to be read first.</summary>
    private static bool IsRewardTold =>
        UIGame.Instance.InventoryChangedCallout.Object.IsActive && UIGame.Instance.MessageDialog.IsVisible;

    private static bool IsSceneCovered => UIGame.Instance.StoryMessageDialog.IsVisible || UIGame.Instance.HeroAttackDialog.IsVisible;

    private static bool IsPlayerBusy => UIGame.Instance.HeroAttackDialog.IsVisible || UIGame.Instance.MessageDialog.IsVisible;

    protected override void OnLateUpdate()
    {
        var rect = (LayoutRect)Transform;
        float top = UIGame.Instance.InventoryChangedCallout.Object.IsActive ? _topBelowReward : IsOverDialog ? _topOverDialog : _top;
        // In a tall window an open menu hangs into their middle.
        if (UIGame.IsPortrait) top = Math.Max(top, Math.Max(UIGame.Instance.PartyMenu.Depth, UIGame.Instance.OptionsMenu.Depth));
        if (rect.OffsetMax.Y != -top) rect.AnchoredPosition -= new Vector2(0, rect.OffsetMax.Y + top);
        float alpha = IsRewardTold ? 0 : 1;
        if (_opacity.Alpha != alpha) _opacity.Alpha = alpha;
    }

    public void ResetForScene(UIScene scene) => Clear();

    /// <summary>Takes all news away at once.</summary>
    public void Clear()
    {
        StopRoutines();
        PoolNotifications.ReturnAll();
    }

    /// <param name="message">The news.</param>
    /// <param name="yieldsToStory">For what is not worth spoiling a scene or an attack.</param>
    public void Show(string message, bool yieldsToStory)
    {
        if (PoolNotifications.Spawn<OpacityGroup>(active: true) is not { } notification) return;
        notification.Object.FindBelow<Label>()!.Text = message;
        Start(ShowRoutine(notification, yieldsToStory));
    }

    private IEnumerator ShowRoutine(OpacityGroup notification, bool yieldsToStory)
    {
        notification.Alpha = 0;
        // What an attack or a use brings is told as soon as its dialog is gone: nobody reads through a veil.
        while (yieldsToStory && IsPlayerBusy) yield return Wait.Frame;
        Tween.Alpha(notification, 1, UIConstants.NOTIFICATION_TWEEN_DURATION);
        yield return Stay(UIConstants.NOTIFICATION_TWEEN_DURATION + UIConstants.NOTIFICATION_SHOW_DURATION);
        Tween.Alpha(notification, 0, FadeOutDuration);
        yield return Stay(FadeOutDuration);
        Tween.CancelAll(notification.Object);
        PoolNotifications.Return(notification.Object);

        IEnumerator Stay(float seconds)
        {
            float left = seconds;
            while (left > 0 && !(yieldsToStory && IsSceneCovered))
            {
                if (!IsRewardTold) left -= Clock.FrameTime;
                yield return Wait.Frame;
            }
        }
    }
}
