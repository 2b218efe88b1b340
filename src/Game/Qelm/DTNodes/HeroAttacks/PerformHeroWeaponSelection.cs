/*
 * Asks the players for a weapon and keeps running until OnSelected brings the answer. That writes
 * the outputs, switches off the combat background and chooses the way out: 0 with a weapon, 1
 * without.
 */
namespace Orvik.Qelm;

/// <summary>Lets the players choose a weapon. The second way is for when they change their minds about the attack.</summary>
public sealed class PerformHeroWeaponSelection : DTNode
{
    private const int WhenCancelled = 1;

    [Saved] private Parameter<int> _playerIndex = Parameter<int>.Of("PlayerIndex");
    [Saved] private Parameter<string> _enemyGUID = Parameter<string>.Of("EnemyGUID");
    [Saved, Output] private Parameter<bool> _wasCancelled = new();

    /// <summary>Gets the id of the weapon.</summary>
    [Saved, Output] private Parameter<string> _selectedWeapon = new();

    public PerformHeroWeaponSelection() { }

    public PerformHeroWeaponSelection(string weaponVariable) => _selectedWeapon = Parameter<string>.Of(weaponVariable);

    public override int MaxOutConnections => 2;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (GameData.Game.ActivePlayers.ElementAtOrDefault(_playerIndex.Value) is not { } player)
        {
            OrvikDebug.LogWarning("No hero, skipping...");
            // A missing hero is treated like a cancelled choice, so outputs, background and way
            // out agree with that case.
            OnSelected(confirmed: false, null);
            return NodeStatus.Success;
        }
        // The enemy may be null in this request, since only the hero is checked.
        GameController.Instance.ShowHeroWeaponSelect(new HeroWeaponSelectRequest
        {
            Player = player,
            Enemy = GameEntity.GetEntity(_enemyGUID.Value) as SerializedEnemy,
            CallbackFinished = OnSelected
        });
        return NodeStatus.Running;
    }

    /// <summary>
    /// The outputs are written before Continue, because the steps that follow may read them.
    /// </summary>
    private void OnSelected(bool confirmed, string? weaponId)
    {
        _wasCancelled.Value = !confirmed;
        // Cancelling clears the weapon, so none from an earlier choice stays behind in the
        // variable.
        _selectedWeapon.Value = confirmed ? weaponId : null;
        UIGame.Instance.CombatBG.IsSwitchedOn = false;
        Status = NodeStatus.Success;
        Continue(confirmed ? 0 : WhenCancelled);
    }
}
