namespace Orvik.Qelm;

/// <summary>
/// Runs a quest: its encounters and rounds, its enemies, and the attacks of both sides. It knows no rule of its own but
/// starts the trees that do.
/// </summary>
public sealed partial class GameController : SingletonBehaviour<GameController>
{
    public const string TAG_LOG = DebugConstants.TAG_LOG_GAME_CONTROLLER;

    private const string RoundVariable = "Round";

    public GameEncounter[]? Encounters;

    /// <summary>Random spawns of this quest leave these out, like those of the next field.</summary>
    public EnemyMechanicalTraits ExcludedMechanicalTraits;

    public EnemyThemeTraits ExcludedThemeTraits;

    /// <summary>New enemies get a colour that nobody wears while there is one, for tables that have markers but no figures.</summary>
    public bool SpreadsBases;

    private GameEncounter? _curEncounter;
    private EnemyActivationRequest? _curEnemyActivation;
    private HeroWeaponSelectRequest? _curHeroWeaponSelect;
    private HeroAttackRequest? _curHeroAttack;

    /// <summary>The trees of delayed texts that were needed so far.</summary>
    public Dictionary<EnemyActivationModel, DialogueTreeController> DelayedTextTrees { get; } = [];

    /// <summary>The rules of the enemies and items in play.</summary>
    public QuestLogic Logic { get; } = new();

    /// <summary>The quest's own variables.</summary>
    public GlobalBlackboard? QuestBB => Get<GlobalBlackboard>();

    /// <summary>Null outside encounters.</summary>
    public GameEncounter? CurrentEncounter => _curEncounter;

    /// <summary>The attack that the players enter at present.</summary>
    public HeroAttackRequest? CurrentHeroAttack => _curHeroAttack;

    public bool IsRunningSetup => _curEncounter?.SetupTree is { IsUnderWay: true };

    public bool IsEndingRound => _curEncounter?.EndOfRoundTree is { IsUnderWay: true };

    public bool IsEnemyActivationSequence => _curEncounter?.EnemyAttackLoop is { IsUnderWay: true };

    /// <summary>The place of the current encounter; -1 outside encounters.</summary>
    public int EncounterIndex => OrvikTools.IndexOf(Encounters, _curEncounter);

    public bool IsLastEncounter => _curEncounter != null && _curEncounter == Encounters?.LastOrDefault();

    /// <summary>The round of the current encounter; the quest's trees count it.</summary>
    public int RoundCount
    {
        get
        {
            if (QuestBB is { } blackboard) return blackboard.GetValue<int>(RoundVariable);
            OrvikDebug.LogError("No GlobalBlackboard found on GameController. Did you forget to add it?", TAG_LOG);
            return -1;
        }
    }

    /// <summary>Null outside quests.</summary>
    public static GameController? Find() => IsInitialized ? Instance : Stage.Find<GameController>(includeInactive: true);

    /// <summary>Makes an enemy ready, which is not in the game before <see cref="AddEnemy"/>.</summary>
    /// <param name="arriving">Who comes with it and was made before, so that they don't all do the same.</param>
    public SerializedEnemy CreateEnemy(EnemyModel model, EnemyTier tier, IReadOnlyCollection<SerializedEnemy>? arriving = null)
    {
        SerializedEnemy enemy = EnemyLineup.Create(model, tier, hasActivated: IsEnemyActivationSequence, arriving ?? []);
        Loader.LoadWhenNew(model);
        return enemy;
    }

    public SerializedEnemy AddEnemy(SerializedEnemy enemy)
    {
        EnemyLineup.Add(enemy);
        return enemy;
    }

    public void RemoveEnemy(SerializedEnemy enemy) => EnemyLineup.Remove(enemy);

    public void PerformHeroInjured(int playerIndex) => Casualties.Wound(playerIndex);

    public void PerformInjuryDone(IProcess process) => Casualties.EndWound(process);

    public bool PerformManualEnemyDefeat(SerializedEnemy enemy) => Casualties.Defeat(enemy);

    public bool PerformManualHeroDefeat(int index, SerializedPlayer hero) => Casualties.Defeat(hero, index);

    public bool PerformEnemyInfoDialog(SerializedEnemy enemy)
    {
        UIEnemyInfoDialog dialog = UIGame.Instance.EnemyInfoDialog;
        dialog.SetEnemy(enemy);
        dialog.Context = enemy;
        PersistentGameObject.Instance.ProcessStack.Schedule(dialog, null, startRunning: true);
        return true;
    }
}
