namespace Orvik.Qelm.Tasks;

/// <summary>Takes back what has changed in the values of an enemy's card.</summary>
public sealed class ResetEnemyActivation : EnemyActionTask
{
    protected override void OnExecute()
    {
        SerializedEnemy.ResetActivationDeltas(GetEnemy());
        EndAction();
    }
}
