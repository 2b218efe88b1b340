namespace Orvik.Qelm;

/// <summary>Short news that come and go by themselves.</summary>
public sealed class UINotifications : Component, IHubPart
{
    private const float FadeOutDuration = 2;

    /// <summary>Texts, each with an opacity of its own, so that several can be on screen at once.</summary>
    public PrefabPool PoolNotifications = null!;

    public void ResetForScene(UIScene scene)
    {
        StopRoutines();
        PoolNotifications.ReturnAll();
    }

    public void Show(string message)
    {
        if (PoolNotifications.Spawn<OpacityGroup>(active: true) is not { } notification) return;
        notification.Object.FindBelow<Label>()!.Text = message;
        Start(ShowRoutine(notification));
    }

    private IEnumerator ShowRoutine(OpacityGroup notification)
    {
        notification.Alpha = 0;
        Tween.Alpha(notification, 1, UIConstants.NOTIFICATION_TWEEN_DURATION);
        yield return Wait.Seconds(UIConstants.NOTIFICATION_TWEEN_DURATION + UIConstants.NOTIFICATION_SHOW_DURATION);
        Tween.Alpha(notification, 0, FadeOutDuration);
        yield return Wait.Seconds(FadeOutDuration);
        PoolNotifications.Return(notification.Object);
    }
}
