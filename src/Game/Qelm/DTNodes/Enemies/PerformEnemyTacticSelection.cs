/*
 * Runs the enemy's tactic tree and starts a sound routine beside it. When the tree ends,
 * OnTacticSelected picks the way out and, after a failure, stops the sound. Without a tree there
 * is neither sound nor wait, only a warning and a failure.
 */
namespace Orvik.Qelm;

/// <summary>Lets the enemy choose a tactic. The second way is for when it finds none.</summary>
public sealed class PerformEnemyTacticSelection : EnemyDTNode, IResumeData
{
    private const int AfterFailure = 1;

    private int _outConnectionIndex;
    private Routine? _tacticSound;

    public override int MaxOutConnections => 2;

    public int OutConnectionIndex => _outConnectionIndex;

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (GameController.Instance.Logic.GetEnemyTacticsSelectionDT(enemy) is { } tree)
        {
            // Registered before the run, so that a tree that ends at once is still heard. The
            // sound starts before the run too, or there would be nothing to stop.
            tree.TellOfEnd(OnTacticSelected);
            _tacticSound = Start(TacticSoundRoutine(enemy.Model));
            return RunEnemyLogic(tree, enemy);
        }
        OrvikDebug.LogWarning($"No tactics selection DT for {enemy.Model?.Type} found, skipping...");
        Continue();
        return NodeStatus.Failure;
    }

    private void OnTacticSelected(bool succeeded)
    {
        _outConnectionIndex = succeeded ? 0 : AfterFailure;
        if (!succeeded) _tacticSound?.Stop();
    }

    /// <summary>Who finds no tactic at once stays silent.</summary>
    private static IEnumerator TacticSoundRoutine(EnemyModel? model)
    {
        yield return Wait.Frame;
        model?.PlayDefaultOrVillainSound(VillainSoundEffects.Attack);
    }
}
