/*
 * Hands the preset and two bonus flags to the running game, then lets the tree go on in the same
 * step. Without a preset it ends in an error before anything is applied.
 */
namespace Orvik.Qelm;

/// <summary>Gives a new campaign what a preset says that the party has already.</summary>
public sealed class ApplySaveGameShell : DTNode
{
    public Parameter<SaveGameShellModel> SaveGameShell = new();
    [Saved] private Parameter<bool> _bonusCraftingSupplies = false;
    [Saved] private Parameter<bool> _bonusWeaponUpgrades = false;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (SaveGameShell.Value is not { } preset) return Error("There is no preset.");
        preset.ApplyShellInformationToSerializedGame(GameData.Game, _bonusCraftingSupplies.Value, _bonusWeaponUpgrades.Value);
        Continue();
        return NodeStatus.Success;
    }
}
