/*
 * Settles which tree an encounter uses for each occasion. The tree properties take the encounter's
 * own override if there is one and otherwise the shared tree from GameDefaultDialogueTrees, looked
 * up afresh at each read. GameController runs some of these trees and also asks them whether they
 * are under way, which is how it knows the state of a round. SetupTree and EndEncounterTree have
 * no shared counterpart and stay null when not set.
 */
namespace Orvik.Qelm;

/// <summary>
/// A part of a quest with a board of its own. It brings its set-up, and can replace the trees that all encounters of the
/// quest share.
/// </summary>
public sealed class GameEncounter : Component
{
    /// <summary>Begins the encounter.</summary>
    public DialogueTreeController? SetupTree;

    /// <summary>For the quest's own trees.</summary>
    public DialogueTreeController? EndEncounterTree;

    /// <summary>
    /// An override left empty gives way to the shared tree, so an encounter sets only those that it
    /// changes.
    /// </summary>
    [Saved] private DialogueTreeController? _endOfRoundTreeOverride;
    [Saved] private DialogueTreeController? _endOfQuestTreeOverride;
    [Saved] private DialogueTreeController? _heroAttackTreeOverride;
    [Saved] private DialogueTreeController? _enemyAttackLoopOverride;
    [Saved] private DialogueTreeController? _enemyAttackSelectionTreeOverride;
    [Saved] private DialogueTreeController? _enemyConfusionSelectionTreeOverride;
    [Saved] private DialogueTreeController? _timersTreeOverride;
    [Saved] private DialogueTreeController? _manualDefeatEnemyOverride;
    [Saved] private DialogueTreeController? _manualDefeatHeroOverride;
    [Saved] private DialogueTreeController? _afterSetupOverride;
    [Saved] private DialogueTreeController? _tacticsSelectionOverride;

    /// <summary>Found when the encounter begins.</summary>
    [NotSaved] public GameTile[]? AllTiles;

    /// <summary>The camera keeps to the sphere around this place.</summary>
    public Vector3 BoundsOrigin;

    public float BoundsRadius = 23;

    /// <summary>
    /// EndRound runs this tree and IsEndingRound watches it, so both must get the same one while a
    /// round ends.
    /// </summary>
    public DialogueTreeController? EndOfRoundTree => _endOfRoundTreeOverride.OrNone() ?? Defaults.EndOfRoundTree;

    public DialogueTreeController? EndOfQuestTree => _endOfQuestTreeOverride.OrNone() ?? Defaults.EndOfQuestTree;

    public DialogueTreeController? HeroAttackTree => _heroAttackTreeOverride.OrNone() ?? Defaults.HeroAttackTree;

    /// <summary>
    /// While this tree is under way, CreateEnemy makes new enemies with hasActivated set.
    /// </summary>
    public DialogueTreeController? EnemyAttackLoop => _enemyAttackLoopOverride.OrNone() ?? Defaults.EnemyAttackLoop;

    /// <summary>
    /// Serves an enemy that is not confused and for which no attack logic of its own is found.
    /// </summary>
    public DialogueTreeController? EnemyAttackSelectionTree =>
        _enemyAttackSelectionTreeOverride.OrNone() ?? Defaults.EnemyAttackSelectionTree;

    /// <summary>
    /// Serves a confused enemy even when it has attack logic of its own.
    /// </summary>
    public DialogueTreeController? EnemyConfusionSelectionTree =>
        _enemyConfusionSelectionTreeOverride.OrNone() ?? Defaults.EnemyConfusionSelectionTree;

    public DialogueTreeController? TimersTree => _timersTreeOverride.OrNone() ?? Defaults.TimersTree;

    public DialogueTreeController? ManualDefeatEnemyTree => _manualDefeatEnemyOverride.OrNone() ?? Defaults.ManualDefeatEnemyTree;

    public DialogueTreeController? ManualDefeatHeroTree => _manualDefeatHeroOverride.OrNone() ?? Defaults.ManualDefeatHeroTree;

    public DialogueTreeController? AfterSetupTree => _afterSetupOverride.OrNone() ?? Defaults.AfterSetupTree;

    public DialogueTreeController? TacticsSelectionTree => _tacticsSelectionOverride.OrNone() ?? Defaults.TacticsSelection;

    /// <summary>
    /// Read only when an override is missing, as ?? skips its right side otherwise.
    /// </summary>
    private static GameDefaultDialogueTrees Defaults => GameDefaultDialogueTrees.Instance;
}
