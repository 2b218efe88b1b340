namespace Orvik.Qelm;

/// <summary>The trees that run every encounter of a quest, unless the encounter brings its own.</summary>
public sealed class GameDefaultDialogueTrees : SingletonBehaviour<GameDefaultDialogueTrees>
{
    public DialogueTreeController? EndOfRoundTree;
    public DialogueTreeController? HeroAttackTree;

    /// <summary>Goes through the enemies, each of which then activates.</summary>
    public DialogueTreeController? EnemyAttackLoop;

    /// <summary>One enemy's activation: whom it attacks, and how.</summary>
    public DialogueTreeController? EnemyAttackSelectionTree;

    /// <summary>Takes the place of the selection for a confused enemy.</summary>
    public DialogueTreeController? EnemyConfusionSelectionTree;

    /// <summary>What happens by itself as the rounds pass.</summary>
    public DialogueTreeController? TimersTree;

    /// <summary>The players declare an enemy defeated.</summary>
    public DialogueTreeController? ManualDefeatEnemyTree;

    public DialogueTreeController? ManualDefeatHeroTree;
    public DialogueTreeController? AfterSetupTree;
    public DialogueTreeController? TacticsSelection;
    public DialogueTreeController? EnemyLootDrop;

    /// <summary>For the quest's own trees.</summary>
    public DialogueTreeController? EnemyPointGenerator;

    public DialogueTreeController? HeroInjuredTree;
    public DialogueTreeController? EndOfQuestTree;

    /// <summary>A hero uses something that burns.</summary>
    public DialogueTreeController? OnFireInteractionTree;
}
