using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Tasks;

/// <summary>Runs single actions and questions of content in a quest with one enemy.</summary>
public sealed class TaskStage : IDisposable
{
    public TaskStage()
    {
        Quest.AddEncounter();
        Quest.Quest.BeginEncounter(isResuming: false, 0);
        Enemy = Quest.AddHand();
        // The stage has no figures, and says so once. Tests hear only of what comes after.
        Quest.Campaign.Engine.StepUntil(() => Quest.Quest.IsEnemyTypeLoaded(EnemyTypes.Reanimate));
        Quest.Campaign.Engine.Entries.Clear();
    }

    public QuestStage Quest { get; } = new();

    public SerializedGame Game => Quest.Game;

    /// <summary>The enemy that the variable "EnemyGUID" names.</summary>
    public SerializedEnemy Enemy { get; }

    public IEnumerable<string> Complaints => Quest.Campaign.Complaints;

    /// <summary>Does something, and returns what the variable "Result" holds then.</summary>
    /// <param name="actions">Elements for an action node.</param>
    /// <param name="context">Whom the tree runs for.</param>
    public object? Do(string actions, object? context = null)
    {
        DialogueTreeController tree = QuestStage.ReadTree($"<ActionNode>{actions}</ActionNode>", Enemy);
        tree.Run(context ?? Enemy);
        Quest.Campaign.Engine.Step(2);
        return tree.Blackboard!.Source.GetVariable("Result")?.Value;
    }

    public bool Ask(string condition, object? context = null)
    {
        DialogueTreeController tree = QuestStage.ReadTree($$"""
            <ConditionNode>
              <Branch>{{condition}}<ActionNode><SetVariable variable="{Answer}" value="yes"/></ActionNode></Branch>
              <Branch/>
            </ConditionNode>
            """, Enemy);
        tree.Run(context ?? Enemy);
        Quest.Campaign.Engine.Step(2);
        return tree.Blackboard!.Source.GetVariable("Answer") != null;
    }

    public void Dispose() => Quest.Dispose();
}
