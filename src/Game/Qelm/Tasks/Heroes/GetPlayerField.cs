/*
 * Finds a hero and passes it to GetField, where a derived class does the reading; without a hero,
 * it logs an error and ends with false.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Reads something of a hero into a variable.</summary>
public abstract class GetPlayerField : ActionTask
{
    /// <summary>
    /// Goes before the other choices: the model counts only while this is off, and the index only
    /// when both switches are off.
    /// </summary>
    [Saved] private bool _useContext = true;
    [Saved] private bool _useHeroModel;
    [Saved] private Parameter<int> _playerIndex = 0;
    [Saved] private Parameter<HeroModel> _playerModel = new();

    protected sealed override void OnExecute()
    {
        SerializedPlayer? player = GetPlayer();
        if (player != null) GetField(player);
        else OrvikDebug.LogError(PlayerChoice.MissingPlayer);
        EndAction(player != null);
    }

    protected abstract void GetField(SerializedPlayer player);

    /// <summary>A model also finds heroes who stayed at home.</summary>
    protected SerializedPlayer? GetPlayer() => _useHeroModel && !_useContext
        ? _playerModel.Value is { } hero ? GameData.Game.GetPlayer(hero, activeOnly: false) : null
        : PlayerChoice.Find(Owner, _useContext, _playerIndex.Value);
}
