namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>A question about one hero of the party.</summary>
public abstract class PlayerConditionTask : ConditionTask
{
    [Saved] private bool _useContext = true;
    [Saved] private Parameter<int> _playerIndex = 0;

    /// <summary>Null, with an error, when there is no such hero.</summary>
    protected SerializedPlayer? GetPlayer()
    {
        SerializedPlayer? player = PlayerChoice.Find(Owner, _useContext, _playerIndex.Value);
        if (player == null) OrvikDebug.LogError(PlayerChoice.MissingPlayer);
        return player;
    }
}
