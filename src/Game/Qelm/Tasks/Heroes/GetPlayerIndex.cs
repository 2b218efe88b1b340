namespace Orvik.Qelm.Tasks;

/// <summary>Finds a hero's place in the party. For one who isn't there, the variable stays as it is.</summary>
public sealed class GetPlayerIndex : ActionTask
{
    [Saved] private Parameter<HeroEnum> _heroEnum = new();
    [Saved, Output] private Parameter<int> _playerIndex = -1;

    protected override void OnExecute()
    {
        int index = GameData.Game.GetPlayerIndex(UserCollectionManager.GetHeroId(_heroEnum.Value), activeOnly: true);
        if (index >= 0) _playerIndex.Value = index;
        EndAction();
    }
}
