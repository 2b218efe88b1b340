/*
 * Gives the trees of test quests steps that change the quest and a condition that asks about it.
 * The actions work on GameController.Instance and call EndAction before they return, so none of
 * them stays running over several frames.
 */
namespace Rendmark.Game.Tests.Quests;

public sealed class HandsArrive : ActionTask
{
    public Parameter<int> Count = 1;

    protected override void OnExecute()
    {
        EnemyModel hand = UserCollectionManager.GetEnemy("HAND", true)!;
        for (int i = 0; i < Count.Value; i++) GameController.Instance.AddEnemy(GameController.Instance.CreateEnemy(hand, hand.Tiers[0]));
        EndAction();
    }
}

public sealed class EnemyLeaves : ActionTask
{
    public Parameter<string> Enemy = new();

    protected override void OnExecute()
    {
        // The parameter holds a GUID; an entity that is not an enemy fails the cast.
        GameController.Instance.RemoveEnemy((SerializedEnemy)GameEntity.GetEntity(Enemy.Value)!);
        EndAction();
    }
}

public sealed class QuestEnds : ActionTask
{
    public bool IsVictory;

    protected override void OnExecute()
    {
        GameController.Instance.EndQuest(IsVictory);
        EndAction();
    }
}

public sealed class NobodyIsLeft : ConditionTask
{
    protected override bool OnCheck() => GameData.Current!.Enemies.Count == 0;
}

public sealed class EncounterBegins : ActionTask
{
    /// <summary>
    /// Position in the controller's list of encounters, counted from 0.
    /// </summary>
    public int Index;

    protected override void OnExecute()
    {
        GameController.Instance.BeginEncounter(isResuming: false, Index);
        EndAction();
    }
}
