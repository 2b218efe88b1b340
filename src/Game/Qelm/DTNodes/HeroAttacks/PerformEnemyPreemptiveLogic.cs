namespace Orvik.Qelm;

/// <summary>Lets the enemy act before it is attacked. The second way is for when that prevents the attack.</summary>
public sealed class PerformEnemyPreemptiveLogic : EnemyReactionDTNode, IResumeData
{
    private const int AfterFailure = 1;

    private int _outConnectionIndex;

    public int OutConnectionIndex => _outConnectionIndex;

    protected override DialogueTreeController? FindTree(SerializedEnemy enemy) =>
        QuestLogic.FindOwnLogic(enemy.PreemptiveLogicOverrideGUID, "preemptive")
        ?? GameController.Instance.Logic.GetDefaultPreemptiveDT(enemy.Model);

    protected override void OnLogicFinished(bool succeeded)
    {
        base.OnLogicFinished(succeeded);
        _outConnectionIndex = succeeded ? 0 : AfterFailure;
    }
}
