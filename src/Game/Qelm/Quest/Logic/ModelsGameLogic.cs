namespace Orvik.Qelm;

/// <summary>The rules that some enemies, weapon parts and trinkets bring along: a tree for each moment that matters.</summary>
public sealed class ModelsGameLogic : Component
{
    /// <summary>Whose rules these are.</summary>
    public ModelBase?[] Models = [];

    public DialogueTreeController? DTActivations;
    public DialogueTreeController? DTDefeated;

    /// <summary>Before a hero attacks the enemy.</summary>
    public DialogueTreeController? DTPreemptive;

    public DialogueTreeController? DTPostWeaponSelect;
    public DialogueTreeController? DTTacticSelection;
    public DialogueTreeController? DTPostAttackPreDamageEnemyReaction;
    public DialogueTreeController? DTPostAttackPostDamageEnemyReaction;
    public DialogueTreeController? DTPostAttackWeaponTrigger;
    public DialogueTreeController? DTTimePasses;
    public DialogueTreeController? DTInteractionComplete;

    private int _packGeneration;

    /// <summary>The trees that there are.</summary>
    public IEnumerable<DialogueTreeController> Trees =>
        Enum.GetValues<LogicDTTimings>().Select(GetTree).OfType<DialogueTreeController>();

    private static AssetBundleLoader Loader => PersistentGameObject.Instance.ABLoader;

    public DialogueTreeController? GetTree(LogicDTTimings timing) => timing switch
    {
        LogicDTTimings.DTActivations => DTActivations,
        LogicDTTimings.DTDefeated => DTDefeated,
        LogicDTTimings.DTPreemptive => DTPreemptive,
        LogicDTTimings.DTPostWeaponSelect => DTPostWeaponSelect,
        LogicDTTimings.DTTacticSelection => DTTacticSelection,
        LogicDTTimings.DTPostAttackPreDamageEnemyReaction => DTPostAttackPreDamageEnemyReaction,
        LogicDTTimings.DTPostAttackPostDamageEnemyReaction => DTPostAttackPostDamageEnemyReaction,
        LogicDTTimings.DTPostAttackWeaponTrigger => DTPostAttackWeaponTrigger,
        LogicDTTimings.DTTimePasses => DTTimePasses,
        LogicDTTimings.DTInteractionComplete => DTInteractionComplete,
        _ => null
    };

    protected override void OnCreated()
    {
        if (PersistentGameObject.IsInitialized) _packGeneration = Loader.Generation;
        if (!GameController.IsInitialized)
        {
            OrvikDebug.LogError("GameController is missing");
            return;
        }
        foreach (ModelBase? model in Models)
        {
            if (model == null)
            {
                OrvikDebug.LogError("Enemy Logic Model is null", null, this);
                return;
            }
            GameController.Instance.Logic.ModelLogicMap.TryAdd(SavedHash.Of(model.Id), this);
        }
    }

    /// <summary>What enemies and weapons brought into memory goes with their rules.</summary>
    protected override void OnDestroyed()
    {
        if (PersistentGameObject.IsQuitting || !PersistentGameObject.IsInitialized) return;
        foreach (ModelBase? model in Models)
        {
            // Parts and trinkets have no pack of their own.
            if (model is WeaponPartsModel or TrinketModel) continue;
            if (GetPackName(model) is not { } name) OrvikDebug.LogWarning("Invalid Model in Game Logic OnDestroy");
            // The next quest opens its packs, perhaps of the same names, before this one's scene goes.
            else if (Loader.Generation == _packGeneration) Loader.UnloadBundle(name);
        }
    }

    private static string? GetPackName(ModelBase? model) =>
        (model as EnemyModel)?.DataAssetBundleName ?? (model as WeaponModel)?.DataAssetBundleName;
}
