/*
 * Looks a weapon up by its id and stores its range; an id that finds none gives Unknown, and the
 * task ends as usual, without an error in the log.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Reads from how far a weapon strikes.</summary>
public sealed class GetWeaponRange : ActionTask
{
    [Saved] private Parameter<string> _weaponId = new();
    [Saved, Output] private Parameter<TargetRanges> _storeResult = new();

    public override string Info => $"Store weapon range of {_weaponId} in {_storeResult}";

    protected override void OnExecute()
    {
        _storeResult.Value = UserCollectionManager.GetWeapon(_weaponId.Value, true)?.RangeApproximation ?? TargetRanges.Unknown;
        EndAction();
    }
}
