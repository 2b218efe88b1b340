/*
 * Creates one enemy of a chosen model and holds it as pending while the message announces it.
 * OnExecute clears what an earlier run left, picks the tier, lets Spawn make and adjust the enemy,
 * and then calls Announce. The base class adds the enemy to the game when the message is finished,
 * or removes it on Back or an interruption. Until then it is found in PendingEnemies and not in
 * the game's list of enemies.
 */
namespace Orvik.Qelm;

/// <summary>Brings a certain enemy into play, with a place, a name and rules of its own if the story wants it.</summary>
public class SpawnEnemy : SpawnMessageNode
{
    [Saved] private protected EnemyModel? _model;

    /// <summary>For authors; the model itself counts.</summary>
    [Saved, DatabaseModelRef(typeof(EnemyModel))] private string _modelId = "";

    [Saved] private protected Parameter<int> _tier = new();

    /// <summary>In place of what the tier and the difficulty give; 0 for that.</summary>
    [Saved] private Parameter<int> _health = new();

    [Saved] private Transform? _spawnPosition;
    [Saved] private Parameter<bool> _specialOverride = new();
    [Saved] private Parameter<bool> _unKillableByManualDefeat = new();
    [Saved, Output] private Parameter<string> _spawnedEntityId = new();
    [Saved] private Parameter<string> _nameKeyOverride = new();
    [Saved] private Parameter<bool> _setIsNamed = new();
    [Saved] private DialogueTreeController? _attackLogicOverrideDTC;
    [Saved] private DialogueTreeController? _defeatLogicOverrideDTC;
    [Saved] private DialogueTreeController? _preemptiveLogicOverrideDTC;
    [Saved] private DialogueTreeController? _tacticSelectLogicOverrideDTC;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        // Must come before Spawn, which replaces the PendingEnemies list: an enemy left in the old
        // one could no longer be removed.
        ClearEnemies();
        if (_model != null)
        {
            if (GameSceneController.IsInitialized) GameSceneController.Instance.View = GameView.Normal;
            if (!UserCollectionManager.IsOwned(_model)) OrvikDebug.LogError($"Unable to spawn {_model}. It isn't owned.");
            else if (FindNearestTier(_model, _tier.Value) is { } tier) Spawn(_model, tier);
            else OrvikDebug.LogError($"Unable to spawn {_model}. It has no tiers.");
        }
        // Reached without an enemy too, so the message is still shown when there is no model, no
        // tier or no ownership.
        return Announce();
    }

    protected override void DefaultCameraFocus()
    {
        if (!GameSceneController.IsInitialized) return;
        GameSceneController.Instance.View = GameView.Normal;
        if (_spawnPosition.OrNone() is { } place)
            GameSceneController.Instance.CameraEncounter.FocusOn(place.Position, MessageRequestUtils.GetMessageFocusOffset(Request));
    }

    private static EnemyTier? FindNearestTier(EnemyModel model, int wanted)
    {
        // On equal distance the tier listed first wins: with tiers 1 and 3 in that order, a wanted
        // 2 gives 1. A model without tiers gives null, which OnExecute reports.
        EnemyTier? nearest = model.Tiers.MinBy(tier => Math.Abs(tier.Tier - wanted));
        if (nearest != null && nearest.Tier != wanted) OrvikDebug.LogWarning($"{model} has no tier {wanted}. Using tier {nearest.Tier}.");
        return nearest;
    }

    private void Spawn(EnemyModel model, EnemyTier tier)
    {
        SerializedGame game = GameData.Game;
        SerializedEnemy enemy = GameController.Instance.CreateEnemy(model, tier);
        PendingEnemies = [enemy];
        _spawnedEntityId.Value = enemy.GUID;
        // Compares with the enemies in play only; this one joins them when the players continue,
        // so it can't block its own colour.
        enemy.PlasticId = GetPlasticId(model, game);
        // Both values change together, so that the enemy starts unhurt at the new health.
        if (_health.Value > 0) enemy.Health = enemy.StartingHealth = _health.Value;
        game.RevealByTrinket(enemy);
        if (!string.IsNullOrEmpty(_nameKeyOverride.Value)) enemy.KeyName = _nameKeyOverride.Value;
        if (_setIsNamed.Value) enemy.IsNamed = true;
        enemy.IsSpecial = !model.IsRandomEligible;
        OverrideLogic(enemy);
        // Has to follow OverrideLogic, which marks the enemy as special for each tree it finds.
        // Here the author's wish overrules both that and the model.
        if (_specialOverride.Value) enemy.IsSpecial = false;
        enemy.IsUnkillableByManualDefeat = _unKillableByManualDefeat.Value;
        CountLimited(model, game);
        if (_spawnPosition.OrNone() is { } place)
        {
            // The chosen point is always among the cells. For a two by two figure at (4, 0, 4) the
            // first block tried covers 3 and 4 on both axes; if no block is free, the point alone
            // is returned.
            enemy.SpawnPositions = FigurePlace.Find(model, place.Position);
            if (model.IsShownByBoard) Tokens.AddUnseen(enemy, enemy.SpawnPositions);
            else Tokens.Add(enemy, enemy.SpawnPositions, isOneOfMany: false);
        }
        UIGame.Instance.MessageDialog.SetEnemyMiniTabs(enemy, 0);
        model.PlayDefaultOrVillainSound(VillainSoundEffects.Spawn);
    }

    private void OverrideLogic(SerializedEnemy enemy)
    {
        Override(_attackLogicOverrideDTC, ref enemy.AttackLogicOverrideGUID);
        Override(_defeatLogicOverrideDTC, ref enemy.DefeatLogicOverrideGUID);
        Override(_preemptiveLogicOverrideDTC, ref enemy.PreemptiveLogicOverrideGUID);
        Override(_tacticSelectLogicOverrideDTC, ref enemy.EnemyTacticSelectionLogicOverrideGUID);

        // Without a tree, or with one that has no entity, the enemy keeps its GUID as it was and
        // isn't made special by this call.
        void Override(DialogueTreeController? tree, ref string guid)
        {
            if (tree.OrNone()?.FindEntity() is not { } entity) return;
            guid = entity.GUID;
            enemy.IsSpecial = true;
        }
    }

    /// <summary>Where bases are short, a large figure makes do with one, and the last one gets along without.</summary>
    private static PlasticIds GetPlasticId(EnemyModel model, SerializedGame game)
    {
        if (model.NoPlasticID) return PlasticIds.Unique;
        int needed = EnemyModel.GetNumberOfPlasticIdsUsedByType(model.Type);
        PlasticIds free = FigureBase.FindFree(game.Enemies, model.Type, needed);
        string type = EnemyModel.GetEnemyTypeName(model.Type);
        // Suppose a colour has 3 bases, 2 of them in use, and the figure needs 2: 4 is too many,
        // but the second try with 1 fits, if no figure of the type has that colour.
        if (free == PlasticIds.INVALID && needed > 1)
        {
            OrvikDebug.LogWarning(
                $"Warning: not enough plastic Ids for larger base for enemy {type}. Trying again using only one PlasticID");
            free = FigureBase.FindFree(game.Enemies, model.Type, 1);
        }
        else if (free == PlasticIds.INVALID)
            OrvikDebug.LogError($"Error: Not enough Plastic IDs to spawn {type}, is the quest reserve list correct");
        return free == PlasticIds.INVALID ? PlasticIds.Unique : free;
    }

    private static void CountLimited(EnemyModel model, SerializedGame game)
    {
        if (!model.IsLimitiedSpawn) return;
        // SpawnCount holds how many may still come, so it goes down. OnInterrupted in the base
        // class gives one back, because the step then runs again. An exhausted or missing tracker
        // only warns; the enemy comes all the same.
        if (game.GetSpawnTracker(model) is { SpawnCount: > 0 } tracker) tracker.SpawnCount--;
        else OrvikDebug.LogWarning($"{model.Id} spawn limit has been exceeded but it was selected as eligable anyways.");
    }
}
