namespace Orvik.Qelm;

/// <summary>A step that can defeat its enemy.</summary>
public abstract class EnemyDefeatDTNode : EnemyDTNode
{
    /// <summary>The place in the party of whoever defeats the enemy; below 0 for nobody.</summary>
    [Saved] private Parameter<int> _playerIndex = 0;

    [Saved] private Parameter<bool> _diedFromAffliction = false;

    /// <summary>Runs what happens at the enemy's end; null when nothing does.</summary>
    protected DialogueTreeController? Defeat(SerializedEnemy enemy, OnFinishedDelegate? finished = null)
    {
        DialogueTreeController? tree = GameController.Instance.Logic.GetEnemyDefeatedDT(enemy);
        SerializedPlayer? player = _playerIndex.Value >= 0 ? GameData.Game.ActivePlayers[_playerIndex.Value] : null;
        PersistentGameObject.Instance.FeatController.ProgressEnemyDefeated(enemy, player, _diedFromAffliction.Value);
        if (tree != null) RunEnemyLogic(tree, enemy, finished);
        return tree;
    }
}
