namespace Orvik.Qelm;

// The figures and rules that are loaded when they are first needed.
public sealed partial class GameController
{
    /// <summary>The figures for the board, by type.</summary>
    public Dictionary<EnemyTypes, PrefabPool> EnemyPlasticPools { get; } = [];

    /// <summary>The types that are being loaded.</summary>
    public IReadOnlyList<EnemyTypes> PendingEnemyLogicLoads => Loader.PendingTypes;

    private EnemyLoader Loader => field ??= new EnemyLoader(this);

    public bool IsEnemyTypeLoaded(EnemyTypes type) => Loader.IsTypeLoaded(type);

    /// <summary>Does nothing for a model that came before. What can't be found is left out.</summary>
    public IEnumerator CoroutineLoadEnemy(EnemyModel model) => Loader.LoadEnemyRoutine(model);

    /// <summary>Asks the players for patience when loading takes longer than a moment.</summary>
    public IEnumerator CoroutineLoadingEnemies() => Loader.AskForPatienceRoutine();

    public IEnumerator CoroutineLoadModelLogic(ModelBase? model) => Loader.LoadLogicRoutine(model);

    /// <summary>Brings in the rules of what the heroes carry.</summary>
    public IEnumerator CoroutineLoadAllWeaponPartAndTrinketModelLogic()
    {
        foreach (ItemModel item in GameData.Game.GetActiveHeroesWeaponPartsAndTrinkets().OfType<ItemModel>())
            yield return CoroutineLoadModelLogic(item);
    }
}
