namespace Orvik.Qelm;

// What draws the eye: the enemy that acts, and the whole column while a hero is dragged.
public sealed partial class UIEnemyMenu
{
    private const float BlockerMargin = 60;
    private const float MostBlocked = 838;

    /// <summary>Lies over the tabs while a hero is dragged.</summary>
    public OpacityGroup InteractBlocker = null!;

    private int _uniqueBlockerTweenId = -1;

    /// <summary>Lifts the tab of an enemy out of the others; null lets it go.</summary>
    public void FocusMiniTab(SerializedEnemy? enemy)
    {
        StopRoutines(nameof(FocusRoutine));
        if (enemy != null)
        {
            Start(FocusRoutine(enemy), nameof(FocusRoutine));
            return;
        }
        EnemyFocusTab.Reset();
        EnemyFocusTab.Object.IsSwitchedOn = false;
    }

    public void ToggleBlocker(bool isVisible)
    {
        if (!isVisible)
        {
            if (InteractBlocker.Object.IsSwitchedOn) Start(HideBlockerRoutine(), nameof(HideBlockerRoutine));
            return;
        }
        if (MiniTabs.Count == 0) return;
        StopRoutines(nameof(HideBlockerRoutine));
        var blocker = (LayoutRect)InteractBlocker.Transform;
        blocker.Size = blocker.Size with { X = Math.Clamp(LengthOfTabs + BlockerMargin, 0, MostBlocked) };
        InteractBlocker.Object.IsSwitchedOn = true;
        FadeBlocker(isVisible: true);
    }

    /// <summary>The tabs that may answer a question say so until one is pressed.</summary>
    private void Invite()
    {
        MessageController messages = PersistentGameObject.Instance.Messages;
        bool isAnswered = MiniTabs.Exists(static tab => tab.ImageHighlight.IsSwitchedOn);
        foreach (UIEnemyMiniTab tab in MiniTabs)
            tab.Invitation.IsSwitchedOn = !isAnswered && tab.Enemy is { } enemy && messages.IsAskingFor(enemy);
    }

    /// <summary>The column lies on its side in a tall window.</summary>
    private float LengthOfTabs => EnemyScroller.ScrollView.ScrollsAcross ? MinitabLayout.Size.X : MinitabLayout.Size.Y;

    private IEnumerator FocusRoutine(SerializedEnemy enemy)
    {
        // A tab that has just appeared has no place yet.
        yield return Wait.Frame;
        if (GetMiniTab(enemy) is not { } tab) yield break;
        ScrollToEnemyTab(tab);
        EnemyFocusTab.SyncTo(enemy);
        EnemyFocusTab.Transform.Position = tab.Transform.Position;
        EnemyFocusTab.Transform.LocalScale = EnemyScroller.ScrollView.Transform.LocalScale;
        EnemyFocusTab.Object.IsSwitchedOn = true;
    }

    /// <summary>Brings the tab to the middle, as far as the column goes.</summary>
    private void ScrollToEnemyTab(UIEnemyMiniTab tab)
    {
        ScrollView view = EnemyScroller.ScrollView;
        Vector2 hidden = view.Hidden;
        if (hidden == Vector2.Zero || view.Content is not { } content) return;
        Vector3 middle = content.ToLocalPoint(((LayoutRect)tab.Transform).ToWorldPoint(new(((LayoutRect)tab.Transform).Area.Center, 0)));
        Vector2 before = new Vector2(middle.X - content.Area.X, middle.Y - content.Area.Y) - view.Viewport.Size / 2;
        view.Position = new(hidden.X > 0 ? before.X / hidden.X : 0, hidden.Y > 0 ? before.Y / hidden.Y : 1);
    }

    private IEnumerator HideBlockerRoutine()
    {
        FadeBlocker(isVisible: false);
        yield return Wait.Seconds(UIConstants.TWEEN_INTERACT_BLOCKER_DUR);
        InteractBlocker.Object.IsSwitchedOn = false;
    }

    private void FadeBlocker(bool isVisible)
    {
        Tween.Cancel(_uniqueBlockerTweenId);
        InteractBlocker.Alpha = isVisible ? 0 : 1;
        _uniqueBlockerTweenId = Tween.Alpha(InteractBlocker, isVisible ? 1 : 0, UIConstants.TWEEN_INTERACT_BLOCKER_DUR).Id;
    }
}
