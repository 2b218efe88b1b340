namespace Orvik.Qelm;

/// <summary>Short news that come and go by themselves.</summary>
public sealed class UINotifications : Component, IHubPart
{
    private const float FadeOutDuration = 2;

    /// <summary>Of news over the board, which players want to see again.</summary>
    private const float QuickFadeOutDuration = 0.5f;

    /// <summary>Texts, each with an opacity of its own, so that several can be on screen at once.</summary>
    public PrefabPool PoolNotifications = null!;

    /// <summary>From the top of the screen: as a rule, over a dialog, whose names they would hide, and below a reward.</summary>
    [Saved] private float _top;
    [Saved] private float _topOverDialog;
    [Saved] private float _topBelowReward;

    /// <summary>
    /// Where they cover neither the board of a quest nor its controls: right below the objective, if there is one. In a tall window
    /// they stand at the foot of it.
    /// </summary>
    [Saved] private LayoutRect _besideBoard = null!;

    /// <summary>An open hero's page lies below the objective as well.</summary>
    [Saved] private LayoutRect _overHero = null!;

    /// <summary>At the foot of the shop, the workshop and the armoury, whose upper edge tells what is left of the gold.</summary>
    [Saved] private LayoutRect _inCityService = null!;

    [Saved] private Column _column = null!;

    /// <summary>Of all news together.</summary>
    [Saved] private OpacityGroup _opacity = null!;

    private RectPlace _usualPlace;

    /// <summary>What can wait is told piece by piece: several would reach down to where the board is wider.</summary>
    private OpacityGroup? _told;

    /// <summary>In a tall window, texts and the page of a hero lie where they would.</summary>
    private static bool IsBesideBoard => GameSceneController.IsInitialized
        && (!Hub.IsDialogOpen || (!UIGame.IsPortrait && (IsHeroShown || Hub.MessageDialog.CoveredArea != null)));

    private static bool IsHeroShown => Hub.HeroMenu.DialogHeroView.IsVisible;

    private static UIGame Hub => UIGame.Instance;

    private static bool IsOverDialog => IsSceneCovered || Hub.HeroWeaponSelectDialog.IsVisible
        || Hub.EnemyActivationDialog.IsVisible || Hub.MessageDialog.BlursBoard;

    /// <summary>The message of a reward fills the screen below it, and has to be read first.</summary>
    private static bool IsRewardTold => Hub.InventoryChangedCallout.Object.IsActive && Hub.MessageDialog.IsVisible;

    private static bool IsSceneCovered => Hub.StoryMessageDialog.IsVisible || Hub.HeroAttackDialog.IsVisible;

    /// <summary>In a tall window the banner of a phase hangs where they do; in a wide one, one text at a time is enough.</summary>
    private static bool IsPlaceTaken => Hub.MessageDialog.IsVisible || Hub.PhaseTransition.IsDisplayingPhase;

    private static bool IsInCityService =>
        WorldMapSceneController.IsInitialized && WorldMapSceneController.Instance.Views?.Services is { IsAnyOpen: true };

    private static bool IsHeroPhase => Hub.PhaseTransition.CurrentPhase == GamePhase.Hero;

    private static bool HasPressed => Pointer.AnyWentDown || Keyboard.AnyWentDown;

    private static bool IsMenuOpen => Hub.PartyMenu.Depth > 0 || Hub.OptionsMenu.Depth > 0;

    protected override void OnCreated() => _usualPlace = ((LayoutRect)Transform).Place;

    protected override void OnLateUpdate()
    {
        if (PoolNotifications.Count == 0) return;
        float alpha = IsRewardTold || Hub.QuestLog.IsVisible ? 0 : 1;
        if (_opacity.Alpha != alpha) _opacity.Alpha = alpha;
        if (IsBesideBoard) LieBesideBoard();
        else if (IsInCityService && !IsOverDialog) Lie(_inCityService.Place, Alignment.LowerLeft);
        else HangFromTop((LayoutRect)Transform);
    }

    public void ResetForScene(UIScene scene) => Clear();

    /// <summary>Takes all news away at once.</summary>
    public void Clear()
    {
        StopRoutines();
        PoolNotifications.ReturnAll();
        _told = null;
    }

    /// <param name="message">The news.</param>
    /// <param name="timing">When it is told.</param>
    /// <param name="isStillTrue">Asked in every frame: once it isn't, the news goes at once.</param>
    public void Show(string message, NewsTiming timing, Func<bool>? isStillTrue = null)
    {
        if (PoolNotifications.Spawn<OpacityGroup>(active: true) is not { } notification) return;
        notification.Object.FindBelow<Label>()!.Text = message;
        // What the enemies' phase itself brings is news there.
        bool endsWithPhase = timing == NewsTiming.InHeroPhase && IsHeroPhase;
        Start(ShowRoutine(notification, timing, IsStale));

        bool IsStale() => (endsWithPhase && !IsHeroPhase) || isStillTrue?.Invoke() == false;
    }

    private void LieBesideBoard()
    {
        if (UIGame.IsPortrait) Lie(_besideBoard.Place, Alignment.LowerLeft);
        else if (IsHeroShown) Lie(_overHero.Place, Alignment.UpperLeft);
        else
        {
            float objective = Hub.Objective.Object.IsActive ? ((LayoutRect)Hub.Objective.Transform).Size.Y : 0;
            RectPlace place = _besideBoard.Place;
            Lie(place with { Position = place.Position - new Vector2(0, objective) }, Alignment.UpperLeft);
        }
    }

    private void Lie(RectPlace place, Alignment alignment)
    {
        ((LayoutRect)Transform).Place = place;
        _column.Alignment = alignment;
    }

    private void HangFromTop(LayoutRect rect)
    {
        float top = Hub.InventoryChangedCallout.Object.IsActive ? _topBelowReward : IsOverDialog ? _topOverDialog : _top;
        // In a tall window an open menu hangs into their middle.
        if (UIGame.IsPortrait) top = Math.Max(top, Math.Max(Hub.PartyMenu.Depth, Hub.OptionsMenu.Depth));
        rect.Place = _usualPlace with { Position = new Vector2(0, -top) };
        _column.Alignment = Alignment.UpperCenter;
    }

    private IEnumerator ShowRoutine(OpacityGroup notification, NewsTiming timing, Func<bool> isStale)
    {
        bool yieldsToStory = timing != NewsTiming.AtOnce, isRead = false;
        notification.Alpha = 0;
        // What an attack or a use brings is told as soon as its dialog is gone: nobody reads through a veil.
        while (!isStale() && yieldsToStory && (IsSceneCovered || IsPlaceTaken || _told != null))
        {
            // It leaves its room to news that can't wait.
            notification.Object.IsSwitchedOn = false;
            yield return Wait.Frame;
        }
        if (yieldsToStory) _told ??= notification;
        Tween.Alpha(notification, 1, UIConstants.NOTIFICATION_TWEEN_DURATION);
        yield return Stay(UIConstants.NOTIFICATION_TWEEN_DURATION + UIConstants.NOTIFICATION_SHOW_DURATION);
        float fadeOut = yieldsToStory ? QuickFadeOutDuration : FadeOutDuration;
        Tween.Alpha(notification, 0, fadeOut);
        yield return Stay(fadeOut);
        Tween.CancelAll(notification.Object);
        PoolNotifications.Return(notification.Object);
        if (_told == notification) _told = null;

        IEnumerator Stay(float seconds)
        {
            float left = seconds;
            while (left > 0 && !isRead && !isStale() && !(yieldsToStory && IsSceneCovered))
            {
                // A message may have moved the board to where the news lie, and an open menu hangs there.
                bool waits = IsRewardTold || (yieldsToStory && (IsPlaceTaken || IsMenuOpen));
                notification.Object.IsSwitchedOn = !waits;
                if (!waits) left -= Clock.FrameTime;
                // Who goes on has read it. A press while it still appears was meant before anybody could.
                isRead = timing == NewsTiming.AfterStory && !waits && notification.Alpha >= 1 && HasPressed;
                yield return Wait.Frame;
            }
        }
    }
}
