/*
 * Runs one enemy's turn as a tree. PerformEnemyActivation has ChooseActivationTree pick the tree
 * and hands it the enemy, as a GUID on the blackboard and as the context. When the tree ends,
 * EnemyActivationDone takes the enemy back from that context and reports it to the feats. The
 * current activation request is only kept here; BeginEncounter and EndEncounter clear it.
 */
namespace Orvik.Qelm;

// What enemies do on their turn.
public sealed partial class GameController
{
    internal const string EnemyVariable = "EnemyGUID";

    /// <summary>Lets an enemy act. False when there is no tree that says how.</summary>
    public bool PerformEnemyActivation(SerializedEnemy enemy)
    {
        AudioController.Post(AudioConstants.MUSIC_QUEST_ENEMY_ACTIVATE_STATE);
        if (ChooseActivationTree(enemy) is not { } tree) return false;
        tree.Blackboard?.SetValue(EnemyVariable, enemy.GUID);
        tree.Run(enemy, EnemyActivationDone);
        return true;
    }

    public void EnemyActivationDone(IProcess process)
    {
        AudioController.Post(AudioConstants.MUSIC_QUEST_RETURN_STATE);
        // Detaches itself, since the same tree can serve the next enemy and would call a leftover
        // handler again.
        process.OnProcessFinishedCallback -= EnemyActivationDone;
        if (process.Context is { } context)
            PersistentGameObject.Instance.FeatController.ProgressPostEnemyAttack(context as SerializedEnemy);
    }

    /// <summary>The activation that the players read at present.</summary>
    public void SetCurrentEnemyActivation(EnemyActivationRequest? request) => _curEnemyActivation = request;

    public EnemyActivationRequest? GetCurrentEnemyActivation() => _curEnemyActivation;

    /// <summary>
    /// Confusion comes first and passes over the enemy's own logic. Otherwise an empty or unknown
    /// override GUID falls through to the encounter's tree.
    /// </summary>
    private DialogueTreeController? ChooseActivationTree(SerializedEnemy enemy) => enemy.IsConfused
        ? _curEncounter?.EnemyConfusionSelectionTree
        : QuestLogic.FindOwnLogic(enemy.AttackLogicOverrideGUID, "attack") ?? _curEncounter?.EnemyAttackSelectionTree;
}
