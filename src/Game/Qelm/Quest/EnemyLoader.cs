/*
 * Loads an enemy's figure pool, preview pool and rules as coroutines on the quest, and shows a
 * waiting dialog if that takes long. LoadWhenNew starts one load for each new model, and one
 * AskForPatienceRoutine that serves all loads running at the time. The two sides meet in
 * _pendingEnemyLoads: loads add and remove their type, and the dialog waits until the list is
 * empty. LoadLogicRoutine can also be used alone, for weapon parts and trinkets.
 */
namespace Orvik.Qelm;

/// <summary>
/// Brings figures and rules in while the game goes on: the figures once for each type of enemy, the rules once for each
/// model, since a villain shares its type with ordinary enemies.
/// </summary>
internal sealed class EnemyLoader(GameController quest)
{
    private const float QuickLoad = 0.5f;
    private const float LeastDialogTime = 0.75f;
    private const float DialogFade = 0.25f;

    private readonly List<EnemyTypes> _pendingEnemyLoads = [];
    private readonly List<EnemyTypes> _loadedEnemyTypes = new(8);
    /// <summary>
    /// A model enters when its load begins, not when it ends, so a second request during the load
    /// does nothing.
    /// </summary>
    private readonly HashSet<EnemyModel> _requestedModels = [];
    private SceneObject? _enemyPlasticPoolsParent;
    private SceneObject? _logicsParent;
    /// <summary>
    /// True while AskForPatienceRoutine runs, which keeps a second dialog routine from starting.
    /// </summary>
    private bool _isLoadingEnemies;

    /// <summary>Holds a type once for each of its models that is being loaded.</summary>
    public IReadOnlyList<EnemyTypes> PendingTypes => _pendingEnemyLoads;

    /// <summary>
    /// Tells that a model of this type has run through LoadEnemyRoutine. A pool that could not be
    /// loaded only leaves a warning and doesn't prevent this.
    /// </summary>
    public bool IsTypeLoaded(EnemyTypes type) => _loadedEnemyTypes.Contains(type);

    public void LoadWhenNew(EnemyModel model)
    {
        if (_requestedModels.Contains(model)) return;
        // The load is started before the dialog routine, which ends at once if it finds nothing
        // pending.
        quest.Start(LoadEnemyRoutine(model));
        if (_isLoadingEnemies) return;
        _isLoadingEnemies = true;
        quest.Start(AskForPatienceRoutine());
    }

    public IEnumerator LoadEnemyRoutine(EnemyModel model)
    {
        // Checks and marks in one step. Whoever waits on a second call for the same model returns
        // at once, even if the first load is still running.
        if (!_requestedModels.Add(model)) yield break;
        _pendingEnemyLoads.Add(model.Type);
        _enemyPlasticPoolsParent ??= Stage.Create("Enemy Plastic Pools");
        EnemyView view = EnemyView.Instance;
        yield return LoadPoolRoutine(model, model.PlasticPrefabAssetPath, "Plastic", quest.EnemyPlasticPools, _enemyPlasticPoolsParent);
        yield return LoadPoolRoutine(model, model.PreviewPrefabAssetPath, "Preview", view.EnemyPreviewPools, view.PreviewPoolsParent);
        if (!quest.Logic.IsLogicLoaded(model)) yield return LoadLogicRoutine(model);
        _loadedEnemyTypes.AddUniqueItem(model.Type);
        // Removes a single entry: with two models of one type loading, the type stays pending
        // until both are done.
        _pendingEnemyLoads.Remove(model.Type);
    }

    public IEnumerator AskForPatienceRoutine()
    {
        // For a load of 0.6 seconds the dialog opens at about 0.5, stays until 1.25 because of its
        // least time, and the flag falls at about 1.5. A load done within 0.5 seconds shows no
        // dialog.
        float quickUntil = Clock.Now + QuickLoad;
        while (Clock.Now < quickUntil && _pendingEnemyLoads.Count > 0) yield return Wait.Frame;
        if (_pendingEnemyLoads.Count > 0)
        {
            UIDialogAlpha dialog = UIGame.Instance.DialogEnemiesLoading;
            dialog.Show(tween: true, blur: true);
            yield return Wait.Seconds(LeastDialogTime);
            while (_pendingEnemyLoads.Count > 0) yield return Wait.Frame;
            dialog.Hide();
            // The flag falls only after the fade, so a new load can't start another dialog routine
            // while this one is still hiding.
            yield return Wait.Seconds(DialogFade);
        }
        _isLoadingEnemies = false;
    }

    public IEnumerator LoadLogicRoutine(ModelBase? model)
    {
        _logicsParent ??= Stage.Create("Logics");
        string path = GetLogicAssetPath(model);
        // A null model also ends here, because GetLogicAssetPath logs it and returns an empty
        // path. The warning below can therefore rely on a model.
        if (path == "") yield break;
        Operation<SceneObject>? loading = StartLoading(path);
        if (loading != null) yield return loading;
        if (loading?.Result is { } template) template.Copy(Vector3.Zero, Quaternion.Identity, _logicsParent);
        else OrvikDebug.LogWarning($"Failed to load logic of {model!.Name}", GameController.TAG_LOG);
    }

    private static IEnumerator LoadPoolRoutine(
        EnemyModel model, string path, string kind, Dictionary<EnemyTypes, PrefabPool> pools, SceneObject? parent)
    {
        // Null either when the pool is already there or when the path is empty. The check after
        // the wait tells the two apart, and only the second reaches the warning.
        Operation<SceneObject>? loading = pools.ContainsKey(model.Type) ? null : StartLoading(path);
        if (loading != null) yield return loading;
        // Another model of the type may have been quicker.
        if (pools.ContainsKey(model.Type)) yield break;
        // The copy is made only after the second check, so a slower model of the same type doesn't
        // put a spare pool into the scene.
        if (loading?.Result?.Copy().Get<PrefabPool>() is { } pool)
        {
            pool.Object.SetParent(parent);
            (pool.Transform.LocalPosition, pool.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
            pools[model.Type] = pool;
        }
        else OrvikDebug.LogWarning($"Unable to load {kind} Prefab Pool for {model.Type}", GameController.TAG_LOG);
        yield return Wait.Frame;
    }

    private static Operation<SceneObject>? StartLoading(string path) =>
        path == "" ? null : PersistentGameObject.Instance.ABLoader.LoadAssetAsync<SceneObject>(path);

    /// <summary>Empty for a model without rules of its own.</summary>
    private static string GetLogicAssetPath(ModelBase? model)
    {
        switch (model)
        {
            case EnemyModel enemy: return enemy.LogicAssetPath;
            // A part without logic is an ordinary case and returns an empty path quietly, whereas
            // an unknown kind of model is logged as an error.
            case WeaponPartsModel part: return part.HasLogic ? part.LogicAssetPath : "";
            case TrinketModel trinket: return trinket.hasLogic ? trinket.LogicAssetPath : "";
            default:
                OrvikDebug.LogErrorFormat("Failed to find logic asset path for {0}", model?.Name);
                return "";
        }
    }
}
