namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What gold can do on the way to court.</summary>
[Trait("Category", "Slow")]
public sealed class PigOfRecordTests
{
    [Fact]
    public void Only_one_Day_Hire_on_the_court_steps_goes_home_for_gold()
    {
        using var quest = new ShippedQuest("SIDE_QUEST_1");
        quest.Table.Settle();
        quest.Table.EndRound();
        quest.Table.EndRound();
        GameController.Instance.QuestBB!.Source.GetVariable("AreStepsHeld")!.Value = true;
        SerializedGame game = GameData.Game;
        SerializedEnemy[] hires = [.. game.Enemies.Where(enemy => enemy.Model!.Type == EnemyTypes.Mercenary)];
        quest.Table.Habits.Add("ENEMY_MERCENARY_PAY");
        game.Gold = 300;

        quest.Table.Attack(0, hires[1..]);
        Assert.Equal((270, false), (game.Gold, game.Enemies.Contains(hires[1])));

        quest.Table.Attack(0, hires[..1]);
        Assert.Equal((270, true), (game.Gold, game.Enemies.Contains(hires[0])));
        Assert.Contains(OrvikLocalization.Get("S01_HIRE_STAYS"), quest.Table.Read);
        Assert.Empty(quest.Complaints);
    }
}
