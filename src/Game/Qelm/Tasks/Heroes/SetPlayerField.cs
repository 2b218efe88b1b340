/*
 * Finds a hero by context or index and lets the derived class change it in SetField, whose answer
 * decides whether UpdateUI follows. Without a hero, it logs an error and ends with false.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Changes something of a hero in the party.</summary>
public abstract class SetPlayerField : ActionTask
{
    [Saved] private bool _useContext = true;
    [Saved] private Parameter<int> _playerIndex = 0;

    protected sealed override void OnExecute()
    {
        SerializedPlayer? player = GetPlayer();
        if (player == null) OrvikDebug.LogError(PlayerChoice.MissingPlayer);
        else if (SetField(player)) UpdateUI(player);
        EndAction(player != null);
    }

    /// <summary>Whether anything changed.</summary>
    protected abstract bool SetField(SerializedPlayer player);

    /// <summary>
    /// Stays empty for fields that have nothing on screen to update.
    /// </summary>
    protected virtual void UpdateUI(SerializedPlayer player) { }

    protected SerializedPlayer? GetPlayer() => PlayerChoice.Find(Owner, _useContext, _playerIndex.Value);
}
