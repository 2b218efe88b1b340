namespace Orvik.Qelm.Tasks;

/// <summary>Draws one of an enemy's cards, if possible one for the wanted range.</summary>
public sealed class GetRandomEnemyActivation : EnemyActionTask
{
    [Saved] private Parameter<TargetRanges> _preferredRange = new();
    [Saved, Output] private Parameter<string> _storeResult = new();

    public override string Info => $"Set <b>{_storeResult}</b> to <b>Random</b> activation";

    protected override void OnExecute()
    {
        if (GetEnemy() is not { } enemy)
        {
            EndAction();
            return;
        }
        EnemyActivationModel? drawn = Draw(enemy.Model?.Activations ?? []);
        _storeResult.Value = drawn?.Id;
        EndAction(drawn != null);
    }

    private EnemyActivationModel? Draw(EnemyActivationModel[] activations)
    {
        TargetRanges range = _preferredRange.Value;
        EnemyActivationModel[] fitting =
            range == TargetRanges.Unknown ? [] : Array.FindAll(activations, activation => activation.RangeType == range);
        return OrvikTools.GetRandomElement(fitting.Length > 0 ? fitting : activations);
    }
}
