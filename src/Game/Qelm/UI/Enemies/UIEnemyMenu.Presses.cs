namespace Orvik.Qelm;

// What a press or a drop on a tab means: it depends on what the players are doing.
public sealed partial class UIEnemyMenu
{
    /// <summary>Also for tabs that other dialogs show.</summary>
    public void OnMiniTabClicked(IUIClickable clicked)
    {
        var tab = (UIEnemyMiniTab)clicked;
        if (tab.Enemy is not { } enemy) return;
        List<SerializedEnemy> enemies = GameData.Game.Enemies;
        int index = MiniTabs.IndexOf(tab);
        if (index < 0) LookAt(enemy, enemies.IndexOf(enemy));
        else if (PersistentGameObject.Instance.Messages.IsEnemySelectMessage) Choose(tab, index);
        else if (UIGame.Instance.HeroMenu.SelectedIndex >= 0) Attack(index);
        else LookAt(enemy, index);
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
        UIGame.Instance.CloseLOS();
    }

    /// <summary>A hero was dropped on a tab.</summary>
    public void OnMiniViewDrop(UIEnemyMiniTab tab)
    {
        int index = MiniTabs.IndexOf(tab);
        if (LevelLoader.CurrentScene == Scene.Game && index >= 0 && UIGame.Instance.HeroMenu.SelectedIndex >= 0) Attack(index);
    }

    private void Choose(UIEnemyMiniTab tab, int index)
    {
        ClearEnemyHighlights();
        tab.SetHighlight(true);
        UIGame.Instance.MessageDialog.OnEnemySelected(index);
    }

    private static void Attack(int index)
    {
        if (UIGame.Instance.IsMessageOpen) return;
        GameController.Instance.PerformHeroAttack(UIGame.Instance.HeroMenu.SelectedIndex, GameData.Game.Enemies[index]);
    }

    /// <summary>Turns the camera to an enemy; to the place where it will appear, if it isn't in play.</summary>
    private static void LookAt(SerializedEnemy enemy, int index)
    {
        if (!GameSceneController.IsInitialized) return;
        GameSceneController board = GameSceneController.Instance;
        if (index < 0)
        {
            board.View = GameView.Normal;
            if (enemy.SpawnPositions.Count > 0)
                board.CameraEncounter.FocusOn(enemy.SpawnPositions.Aggregate(Vector3.Add) / enemy.SpawnPositions.Count);
            return;
        }
        bool wasEnemyView = board.View == GameView.Enemy;
        board.View = GameView.Enemy;
        if (EnemyView.Instance.GetPreview(enemy) is not { } figure) return;
        EnemyView.Instance.CloseUp = enemy;
        if (wasEnemyView) board.CameraEncounter.FocusOn(figure.Transform.Position);
        else board.CameraEncounter.FocusOn(figure.Transform.Position, duration: 0);
    }
}
