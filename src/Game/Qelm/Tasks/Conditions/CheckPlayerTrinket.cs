namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>Asks for a trinket: of one hero, or of anyone in the party, and then says who wears it.</summary>
public sealed class CheckPlayerTrinket : PlayerConditionTask
{
    [Saved] private Parameter<TrinketModel.TrinketAbilityType> _abilityToCheck = new();
    [Saved] private Parameter<bool> _checkAllPlayers = new();
    [Saved] private Parameter<bool> _requireUpgrade = new();
    [Saved, Output] private Parameter<string> _resultString = new();

    /// <summary>For authors; the place is always written.</summary>
    [Saved] private Parameter<bool> _getIndex = true;

    [Saved, Output] private Parameter<int> _resultIndex = 0;

    public override string Info => $"{(_requireUpgrade.Value ? "upgraded " : "")}<b>{_abilityToCheck}</b> is equipped";

    protected override bool OnCheck()
    {
        if (!_checkAllPlayers.Value) return GetPlayer() is { } player && WearsIt(player);
        // Only the first wearer counts, even if another one has the better trinket.
        SerializedPlayer? first = GameData.Game.ActivePlayers.Find(player => player.HasTrinketEquipped(_abilityToCheck.Value));
        if (first == null || !WearsIt(first)) return false;
        _resultString.Value = first.Model?.KeyName;
        _resultIndex.Value = first.Index;
        return true;
    }

    private bool WearsIt(SerializedPlayer player) => player.EquippedTrinket is { } trinket
        && trinket.AbilityType == _abilityToCheck.Value && (trinket.IsUpgrade || !_requireUpgrade.Value);
}
