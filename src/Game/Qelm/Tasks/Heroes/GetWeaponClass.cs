/*
 * Looks a weapon up by its id and stores its class as text. An id that finds no weapon is logged,
 * leaves the variable as it is and ends the task with false.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Reads the name of a weapon's class.</summary>
public sealed class GetWeaponClass : ActionTask
{
    [Saved] private Parameter<string> _weaponId = new();
    [Saved, Output] private Parameter<string> _storeResult = new();

    public override string Info => $"Store class of {_weaponId} in {_storeResult}";

    protected override void OnExecute()
    {
        WeaponModel? weapon = UserCollectionManager.GetWeapon(_weaponId.Value, true);
        if (weapon != null) _storeResult.Value = weapon.Class.ToString();
        else OrvikDebug.LogError("Weapon not found: " + _weaponId.Value);
        EndAction(weapon != null);
    }
}
