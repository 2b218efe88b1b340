namespace Orvik.Qelm;

// Players drag a hero onto an enemy, a thing on the board or the tab for all other actions. An arc shows where to.
public sealed partial class UIHeroStatusDialog
{
    public static readonly Plane PLANE_Y_ZERO = new(Vector3.UnitY, 0);

    private const float SeenThrough = 0.35f;

    private readonly List<Graphic> _underPointer = [];
    private UIEnemyMiniTab? _currentHighlightedEnemy;

    public bool IsDragging => Arc is { Object.IsActive: true };

    private static ArcRenderer? Arc => GameSceneController.IsInitialized ? GameSceneController.Instance.TargetingArc.OrNone() : null;

    private static bool HasSeveralFingers => TouchScreen.IsSupported && TouchScreen.Touches.Count > 1;

    /// <summary>Called in each frame. The board may move under a finger that rests, but not under a mouse.</summary>
    public void OnLateUpdate(float frameTime)
    {
        if (_selectedIndex == None || !GameSceneController.IsInitialized) return;
        GameSceneController board = GameSceneController.Instance;
        if (!board.InputSystem.IsScrolling && !board.InputSystem.IsOrbiting && !board.CameraEncounter.IsResettingOrbit) return;
        if (TouchScreen.IsSupported) UpdateTargettingArc();
        else ResetSelectedMiniViewAndTargettingArc();
    }

    public void ClearHighlightedEnemy()
    {
        _currentHighlightedEnemy.OrNone()?.SetHighlight(false);
        _currentHighlightedEnemy = null;
    }

    private void OnMiniViewBeginDrag(UIHeroMiniView view)
    {
        // Also when nobody can be sent now: what the hand drags is a hero, not the board.
        HoldBoard(true);
        if (HasSeveralFingers)
        {
            ResetSelectedMiniViewAndTargettingArc();
            return;
        }
        UIGame hub = UIGame.Instance;
        if (hub.IsMessageOpen) return;
        // Left open, the sheet of another hero would send that one.
        CloseHeroView();
        // What an enemy does can wait: put aside, it is no open dialog.
        if (hub.IsDialogOpen) return;
        if (LevelLoader.CurrentScene != Scene.Game) return;

        SelectedIndex = Array.IndexOf(MiniViews, view);
        SerializedGame game = GameData.Game;
        HeroModel hero = game.ActivePlayers[_selectedIndex].Model!;
        Arc?.SetColor(hero.ColorDark, hero.ColorLight);
        ShowArc(true);
        hub.EnemyMenu.ToggleBlocker(true);
        if (game.CurrentGamePhase == GamePhase.Hero) hub.SetGenericActionTabActive(true, hero.ColorDark);
        CloseOthers();
    }

    private void OnMiniViewDragging(UIHeroMiniView view)
    {
        if (HasSeveralFingers) ResetSelectedMiniViewAndTargettingArc();
        else if (!UIGame.Instance.IsMessageOpen && LevelLoader.CurrentScene == Scene.Game && _selectedIndex != None) UpdateTargettingArc();
    }

    /// <summary>Whatever takes drops has had its turn; the board is asked now.</summary>
    private void OnMiniViewEndDrag(UIHeroMiniView view)
    {
        HoldBoard(_selectedIndex != None);
        if (!HasSeveralFingers)
        {
            if (DialogHeroView.IsVisible) return;
            if (!UIGame.Instance.IsMessageOpen)
            {
                if (LevelLoader.CurrentScene != Scene.Game) return;
                if (_currentHighlightedEnemy == null) DropOnBoard();
                else OrvikDebug.Log("Blocking input on Interactable objects, because we detected we are over UI elements");
            }
        }
        ResetSelectedMiniViewAndTargettingArc();
    }

    private static void HoldBoard(bool isHeld)
    {
        if (GameSceneController.IsInitialized) GameSceneController.Instance.CameraEncounter.CanMove = !isHeld;
    }

    /// <summary>Many a player drags a hero to where the figure shall go. Back on the interface, the hero was only put down.</summary>
    private void DropOnBoard()
    {
        if (!PressBoard() && _selectedIndex != None && !EventSystem.IsPointerOverInterface)
            UIGame.Instance.ShowNotification(OrvikLocalization.Get("UI_NOTHING_TO_DROP_ON"));
    }

    /// <summary>Scenery keeps the press from what lies behind it, and at most tells what it is.</summary>
    private static bool PressBoard()
    {
        int count = InputController.RaycastScreen(GameSceneController.Instance.CameraEncounter.Camera.ScreenRay(Pointer.Position),
            out RayHit[] hits);
        for (int i = 0; i < count; i++)
            if (hits[i].Collider?.Object.FindAbove<IClickable>() is { } met && met.Click())
                return met is not GameVisibility { IsScenery: true };
        return false;
    }

    private void ResetSelectedMiniViewAndTargettingArc()
    {
        SelectedIndex = None;
        ClearHighlightedEnemy();
        ShowArc(false);
        UIGame.Instance.EnemyMenu.ToggleBlocker(false);
        UIGame.Instance.SetGenericActionTabActive(false, NobodysColor);
    }

    /// <summary>The arc lies on the board, so it is seen through the cards of the others.</summary>
    private void ShowArc(bool isVisible)
    {
        if (Arc is { } arc) arc.Object.IsSwitchedOn = isVisible;
        for (int i = 0; i < MiniViews.Length; i++) MiniViews[i].Opacity?.Alpha = isVisible && i != _selectedIndex ? SeenThrough : 1;
    }

    private void UpdateTargettingArc()
    {
        if (_selectedIndex == None)
        {
            OrvikDebug.LogWarning("Unable to Update Targetting Arc, no Hero Miniview selected.");
            return;
        }
        GameSceneController board = GameSceneController.Instance;
        Vector2 aim = FindAim();
        if (Arc is not { Target: { } target } arc) return;
        Camera eye = board.CameraEncounter.Camera;
        Ray fromHero = eye.ScreenRay(ScreenSpace.Cover((LayoutRect)MiniViews[_selectedIndex].Transform).Center);
        if (fromHero.TryHit(arc.TargetPlane, out float distance)) arc.ArcOriginPos = fromHero.At(distance);
        if (board.CurrentHoverCollider != null && _currentHighlightedEnemy == null) target.Position = board.CurrentHoverCollisionPoint;
        else if (eye.ScreenRay(aim) is var sight && sight.TryHit(PLANE_Y_ZERO, out distance)) target.Position = sight.At(distance);
    }

    /// <summary>The pointer, or the edge of the enemy's tab or of the generic one under it.</summary>
    private Vector2 FindAim()
    {
        UIGame hub = UIGame.Instance;
        UIEnemyMiniTab? enemy = FindUnderPointer<UIEnemyMiniTab>(hub.EnemyMenu.Raycaster);
        if (enemy != _currentHighlightedEnemy)
        {
            ClearHighlightedEnemy();
            _currentHighlightedEnemy = enemy;
            enemy?.SetHighlight(true);
        }
        if (enemy != null)
        {
            Area tab = ScreenSpace.Cover((LayoutRect)enemy.Transform);
            return new(tab.X, tab.Y);
        }
        UIGenericActionTab? generic = FindUnderPointer<UIGenericActionTab>(hub.GenericActionTab.Raycaster);
        hub.GenericActionTab.ShowHighlight(generic != null);
        if (generic == null) return Pointer.Position;
        Area area = ScreenSpace.Cover((LayoutRect)generic.Transform);
        return new(area.X, area.Center.Y);
    }

    private T? FindUnderPointer<T>(Canvas canvas) where T : class
    {
        if (!canvas.IsRunning) return null;
        HitTest.Under(canvas, Pointer.Position, _underPointer);
        foreach (Graphic met in _underPointer)
            if (met.Object.FindAbove<T>() is { } found) return found;
        return null;
    }
}
