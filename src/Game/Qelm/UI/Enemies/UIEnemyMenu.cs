namespace Orvik.Qelm;

/// <summary>The enemies in play, at the edge of the screen, in the order in which the game keeps them.</summary>
public sealed partial class UIEnemyMenu : Component, IUICanvasVisibility
{
    /// <summary>More tabs than these don't fit.</summary>
    private const int MostWithoutScrolling = UIConstants.MINI_TAB_MAXIMUM_GROUP_SIZE;

    /// <summary>Lies over the tab of the enemy that acts or is looked at.</summary>
    public UIEnemyMiniTab EnemyFocusTab = null!;

    public PrefabPool PoolMiniTabs = null!;

    /// <summary>The tabs lie in it, one beside the other.</summary>
    public LayoutRect MinitabLayout = null!;

    /// <summary>Tells what lies under a hero that is dragged.</summary>
    public Canvas Raycaster = null!;

    public UIScrollerWithMaskEdges EnemyScroller = null!;

    /// <summary>Arranges the tabs in a tall window.</summary>
    [Saved] private UIEnemyRow _row = null!;

    private bool _isVisible = true;

    /// <summary>Each shows the enemy at the same place of the game's list.</summary>
    public List<UIEnemyMiniTab> MiniTabs { get; } = [];

    public int SelectedIndex { get; set; } = -1;

    public bool IsVisible => _isVisible;

    public int IndexOf(SerializedEnemy enemy) => MiniTabs.FindIndex(tab => tab.Enemy == enemy);

    public int IndexOf(UIEnemyMiniTab tab) => MiniTabs.IndexOf(tab);

    public UIEnemyMiniTab? GetMiniTab(SerializedEnemy enemy)
    {
        // It is asked for in every frame, and a search with a condition of its own would allocate each time.
        foreach (UIEnemyMiniTab tab in MiniTabs)
            if (tab.Enemy == enemy) return tab;
        return null;
    }

    public void SyncTo(List<SerializedEnemy> enemies)
    {
        while (MiniTabs.Count > enemies.Count) RemoveMiniTab(MiniTabs.Count - 1);
        for (int i = 0; i < enemies.Count; i++)
        {
            if (i >= MiniTabs.Count)
            {
                AddEnemyMiniTab(enemies[i], i);
                continue;
            }
            MiniTabs[i].Reset();
            MiniTabs[i].SyncTo(enemies[i]);
        }
        SyncScroller();
    }

    /// <param name="enemy">Whom the new tab shows.</param>
    /// <param name="index">The place of the tab; below 0 for the last.</param>
    public void AddEnemyMiniTab(SerializedEnemy enemy, int index)
    {
        if (PoolMiniTabs.Spawn<UIEnemyMiniTab>(active: false) is not { } tab) return;
        if (index < 0) index = MiniTabs.Count;
        tab.Reset();
        tab.Object.SetParent(MinitabLayout.Object, keepWorldPlace: false);
        tab.Object.SiblingIndex = index;
        MiniTabs.Insert(index, tab);
        tab.SyncTo(enemy);
        tab.Object.IsSwitchedOn = true;
        SyncScroller();
    }

    public void RemoveMiniTab(int index)
    {
        UIEnemyMiniTab tab = MiniTabs[index];
        tab.Reset();
        MiniTabs.RemoveAt(index);
        PoolMiniTabs.Return(tab.Object);
        SyncScroller();
    }

    public void Reset()
    {
        SelectedIndex = -1;
        foreach (UIEnemyMiniTab tab in MiniTabs) tab.Reset();
        MiniTabs.Clear();
        PoolMiniTabs.ReturnAll();
        EnemyScroller.SyncTo(showScrollable: false, updateContentTransform: false);
    }

    public void SetVisibility(bool isVisible, bool tween)
    {
        if (isVisible) SetCanvasEnabled(true);
        Object.IsSwitchedOn = _isVisible = isVisible;
    }

    public void SetCanvasEnabled(bool isEnabled)
    {
        if (Get<Canvas>() is { } canvas) canvas.Enabled = isEnabled;
    }

    public void OnShowButtonClicked()
    {
        SetVisibility(!_isVisible, tween: false);
        AudioController.Post(AudioConstants.UI_CLICK);
    }

    public void OnTweenHideFinished() => SetCanvasEnabled(false);

    public void ClearEnemyHighlights()
    {
        foreach (UIEnemyMiniTab tab in MiniTabs) tab.SetHighlight(false);
    }

    protected override void OnSizeChanged() => SyncScroller();

    private void SyncScroller()
    {
        int most = Screen.IsPortrait ? UIEnemyRow.MostWithoutScrolling : MostWithoutScrolling;
        EnemyScroller.SyncTo(MiniTabs.Count > most, updateContentTransform: false);
    }
}
