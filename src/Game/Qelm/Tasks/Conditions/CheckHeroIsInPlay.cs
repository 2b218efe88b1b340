/*
 * Looks up an active player by hero id and, on success, stores that player's index for the tree to
 * use.
 */
namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>Asks for a hero in the party, and says at which place.</summary>
public sealed class CheckHeroIsInPlay : ConditionTask
{
    [Saved] private HeroModel? _model;
    [Saved, DatabaseModelRefAttributeNC(typeof(HeroModel))] private Parameter<string> _modelId = new();
    [Saved, Output] private Parameter<int> _playerIndex = -1;

    public override string Info =>
        $"<b>{(_model != null ? OrvikLocalization.Get(_model.KeyName) : _modelId.Value ?? "NULL")}</b> is in-play";

    protected override bool OnCheck()
    {
        // The picked model goes before the variable, whose id counts only when the model gives
        // none.
        string? id = _model?.Id ?? _modelId.Value;
        if (string.IsNullOrEmpty(id) || GameData.Game.GetPlayer(id, activeOnly: true) is not { } player) return false;
        // Reached only on success. A failed check leaves the earlier value in place, which is -1
        // at first.
        _playerIndex.Value = player.Index;
        return true;
    }
}
