/*
 * Starts the whole game on its first quest with two heroes and gives derived tests short ways to
 * steer it. Play runs quest steps written as markup and lets the table settle; Spawn builds on it.
 * Strike is OpenAttack, FinishAttack and a settling, in that order, and a test that must look into
 * a half-done attack calls the parts itself.
 */
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Two heroes on the board of the first quest, with any enemy and any attack at the test's command.</summary>
public abstract class SharedRulesFixture : IDisposable
{
    protected const string LateHand = "ENEMY_REANIMATE_CORE";

    protected static GameController Quest => GameController.Instance;

    protected static SerializedGame Game => GameData.Game;

    protected ShippedQuest Shipped { get; } = new("STORY_QUEST_1", heroCount: 2);

    protected TablePlayer Table => Shipped.Table;

    protected IEnumerable<string> Complaints => Shipped.Complaints;

    public void Dispose()
    {
        Shipped.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Play(string steps)
    {
        QuestStage.ReadTree(steps).Run();
        Table.Settle();
    }

    protected SerializedEnemy Spawn(string model, int tier = 1)
    {
        Play($"<SpawnEnemy key='UI_YES' model='{model}' tier='{tier}'/>");
        // Relies on a spawned enemy being put at the end of the list.
        return Game.Enemies[^1];
    }

    protected EnemyActivationRequest WaitForCard()
    {
        Shipped.Engine.StepUntil(() => Quest.GetCurrentEnemyActivation() != null);
        return Quest.GetCurrentEnemyActivation()!;
    }

    protected void Strike(SerializedEnemy enemy, int damage)
    {
        OpenAttack(enemy);
        // Damage is given as a positive number and turned into a loss: 9 becomes a change of -9.
        FinishAttack(new HeroAttackResult { DeltaHealth = (short)-damage });
        Table.Settle();
    }

    protected void OpenAttack(SerializedEnemy enemy)
    {
        Quest.PerformHeroAttack(0, enemy);
        Table.SettleUntil(() => Quest.CurrentHeroAttack != null);
    }

    /// <summary>Answers in the dialog's place, so that the result is certain.</summary>
    protected static void FinishAttack(HeroAttackResult result)
    {
        UIGame.Instance.HeroAttackDialog.Hide(tween: false);
        Quest.FinishHeroAttackDisplay(confirm: true, result);
    }
}
