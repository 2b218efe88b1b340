namespace Orvik.Qelm.Tasks;

/// <summary>Draws one of an enemy's cards, if possible one for the wanted range.</summary>
public sealed class GetRandomEnemyActivation : EnemyActionTask
{
    [Saved] private Parameter<TargetRanges> _preferredRange = new();

    /// <summary>The card that isn't drawn, unless it is the only one.</summary>
    [Saved] private Parameter<string> _except = new();

    /// <summary>Whether enemies of a kind that act in the same round shall do different things, as far as their cards go round.</summary>
    [Saved] private bool _differsFromOthers;

    [Saved, Output] private Parameter<string> _storeResult = new();

    public override string Info => $"Set <b>{_storeResult}</b> to <b>Random</b> activation";

    protected override void OnExecute()
    {
        if (GetEnemy() is not { } enemy)
        {
            EndAction();
            return;
        }
        EnemyActivationModel[] all = enemy.Cards;
        EnemyActivationModel[] others = Array.FindAll(all, activation => activation.Id != _except.Value);
        if (others.Length == 0) others = all;
        EnemyActivationModel? drawn = Draw(_differsFromOthers ? enemy.FindRarest(others, []) : others);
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
