/*
 * Looks up an enemy activation by its id and hands it to the subclass's GetField. When none is
 * found, GetField is skipped and the action still ends.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Reads something of an enemy's card into a variable.</summary>
public abstract class GetEnemyActivationField : ActionTask
{
    [Saved] private protected Parameter<string> _activationId = new();

    protected sealed override void OnExecute()
    {
        if (UserCollectionManager.GetEnemyActivation(_activationId.Value, true) is { } activation) GetField(activation);
        EndAction();
    }

    protected abstract void GetField(EnemyActivationModel activation);
}
