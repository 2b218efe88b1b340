namespace Orvik.Qelm.Tasks;

/// <summary>Clears the board of enemies, or only of the fallen.</summary>
public sealed class RemoveAllEnemies : ActionTask
{
    [Saved] private bool _onlyDefeated;

    protected override void OnExecute()
    {
        List<SerializedEnemy> enemies = GameData.Game.Enemies;
        for (int i = enemies.Count - 1; i >= 0; i--)
            if (!_onlyDefeated || enemies[i].Health <= 0) GameController.Instance.RemoveEnemy(enemies[i]);
        EndAction();
    }
}
