namespace Orvik.Qelm;

// Brings the figures and rules of enemies in when the first of a kind appears, while the game goes on.
public sealed partial class GameController
{
    private const float QuickLoad = 0.5f;
    private const float LeastDialogTime = 0.75f;
    private const float DialogFade = 0.25f;

    private readonly List<EnemyTypes> _pendingEnemyLoads = [];
    private readonly List<EnemyTypes> _loadedEnemyTypes = new(8);
    private SceneObject? _enemyPlasticPoolsParent;
    private SceneObject? _logicsParent;
    private bool _isLoadingEnemies;

    /// <summary>The figures for the board, by kind.</summary>
    public Dictionary<EnemyTypes, PrefabPool> EnemyPlasticPools { get; } = [];

    /// <summary>The kinds that are being loaded.</summary>
    public IReadOnlyList<EnemyTypes> PendingEnemyLogicLoads => _pendingEnemyLoads;

    public bool IsEnemyTypeLoaded(EnemyTypes type) => _loadedEnemyTypes.Contains(type);

    /// <summary>What can't be found is left out; the kind counts as loaded all the same.</summary>
    public IEnumerator CoroutineLoadEnemy(EnemyModel model)
    {
        yield return LoadPoolRoutine(model, model.PlasticPrefabAssetPath, "Plastic", pool =>
        {
            pool.Object.SetParent(_enemyPlasticPoolsParent);
            EnemyPlasticPools[model.Type] = pool;
        });
        yield return LoadPoolRoutine(model, model.PreviewPrefabAssetPath, "Preview", pool =>
        {
            pool.Object.SetParent(EnemyView.Instance.PreviewPoolsParent);
            pool.Transform.LocalPosition = Vector3.Zero;
            pool.Transform.LocalRotation = Quaternion.Identity;
            EnemyView.Instance.EnemyPreviewPools[model.Type] = pool;
        });
        yield return CoroutineLoadModelLogic(model);
        _loadedEnemyTypes.Add(model.Type);
        _pendingEnemyLoads.Remove(model.Type);
    }

    /// <summary>Asks the players for patience when loading takes longer than a moment.</summary>
    public IEnumerator CoroutineLoadingEnemies()
    {
        float quickUntil = Clock.Now + QuickLoad;
        while (Clock.Now < quickUntil && _pendingEnemyLoads.Count > 0) yield return Wait.Frame;
        if (_pendingEnemyLoads.Count > 0)
        {
            UIDialogAlpha dialog = UIGame.Instance.DialogEnemiesLoading;
            dialog.Show(tween: true, blur: true);
            yield return Wait.Seconds(LeastDialogTime);
            while (_pendingEnemyLoads.Count > 0) yield return Wait.Frame;
            dialog.Hide();
            yield return Wait.Seconds(DialogFade);
        }
        _isLoadingEnemies = false;
    }

    public IEnumerator CoroutineLoadModelLogic(ModelBase? model)
    {
        MakeHolders();
        string path = GetLogicAssetPath(model);
        if (path == "") yield break;
        Operation<SceneObject>? loading = PersistentGameObject.Instance.ABLoader.LoadAssetAsync<SceneObject>(path);
        if (loading != null) yield return loading;
        if (loading?.Result is { } template) template.Copy(Vector3.Zero, Quaternion.Identity, _logicsParent);
        else OrvikDebug.LogWarning($"Failed to load logic of {model!.Name}", TAG_LOG);
    }

    /// <summary>Brings in the rules of what the heroes carry.</summary>
    public IEnumerator CoroutineLoadAllWeaponPartAndTrinketModelLogic()
    {
        foreach (ItemModel item in GameData.Game.GetActiveHeroesWeaponPartsAndTrinkets().OfType<ItemModel>())
            yield return CoroutineLoadModelLogic(item);
    }

    private void LoadWhenNew(EnemyModel model)
    {
        if (IsEnemyTypeLoaded(model.Type) || _pendingEnemyLoads.Contains(model.Type)) return;
        _pendingEnemyLoads.Add(model.Type);
        Start(CoroutineLoadEnemy(model));
        if (_isLoadingEnemies) return;
        _isLoadingEnemies = true;
        Start(CoroutineLoadingEnemies());
    }

    private void MakeHolders()
    {
        _enemyPlasticPoolsParent ??= Stage.Create("Enemy Plastic Pools");
        _logicsParent ??= Stage.Create("Logics");
    }

    private static IEnumerator LoadPoolRoutine(EnemyModel model, string path, string kind, Action<PrefabPool> keep)
    {
        Operation<SceneObject>? loading = PersistentGameObject.Instance.ABLoader.LoadAssetAsync<SceneObject>(path);
        if (loading != null) yield return loading;
        if (loading?.Result?.Copy(Vector3.Zero, Quaternion.Identity).Get<PrefabPool>() is { } pool) keep(pool);
        else OrvikDebug.LogWarning($"Unable to load {kind} Prefab Pool for {model.Type}", TAG_LOG);
        yield return Wait.Frame;
    }

    /// <summary>Empty for a model without rules of its own.</summary>
    private static string GetLogicAssetPath(ModelBase? model)
    {
        switch (model)
        {
            case EnemyModel enemy: return enemy.LogicAssetPath;
            case WeaponPartsModel part: return part.HasLogic ? part.LogicAssetPath : "";
            case TrinketModel trinket: return trinket.hasLogic ? trinket.LogicAssetPath : "";
            default:
                OrvikDebug.LogErrorFormat("Failed to find logic asset path for {0}", model?.Name);
                return "";
        }
    }
}
