namespace Rendmark.Game.Tests.Playthroughs;

[Trait("Category", "Slow")]
public sealed class TwoDykesTests
{
    [Theory]
    [InlineData("West", "East")]
    [InlineData("East", "West")]
    public void For_the_last_round_only_the_enemies_on_the_dyke_that_is_left_recover(string lost, string held)
    {
        using var quest = new ShippedQuest("STORY_QUEST_8", heroCount: 3);
        quest.Table.Follow(new Way(""));
        quest.Table.Settle();
        GlobalBlackboard board = GameController.Instance.QuestBB!;
        board.SetValue("Orders", 2);
        board.SetValue($"Warned{lost}", 2);
        board.SetValue("IsCrest", true);
        quest.Table.Answers.Add($"Q08_OPEN_{lost.ToUpperInvariant()}_YES");
        quest.Table.Use(0, ((GameEntity)GameEntity.GetEntity($"Q08_SLUICE_{lost.ToUpperInvariant()}")!).Get<GameInteractable>()!);

        string?[] onHeldDyke = [board.GetValue<string>($"Server{held}"), board.GetValue<string>($"Thief{held}")];
        Assert.Equal(3, TablePlayer.Foes.Count());
        foreach (SerializedEnemy foe in TablePlayer.Foes) foe.Health = 1;
        quest.Table.EndRound();
        Assert.Equal(onHeldDyke.Order(), TablePlayer.Foes.Where(foe => foe.Health == foe.StartingHealth).Select(foe => foe.GUID).Order());
        Assert.Equal(3, TablePlayer.Foes.Count());
        Assert.Empty(quest.Complaints);
    }
}
