using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The whole first act by pointer, from an empty data folder to the credits, with shop and workshop between the quests.</summary>
[Trait("Category", "Slow")]
public sealed class FirstActTests
{
    [Theory]
    [InlineData(true, "Q1_Odo=RELIEVED, Q4_Word=GIVEN, Q7_DragonSkull=KEPT, Quillon Word=MEND, N1_Beam=COUNCIL, E5_Warned=NOW")]
    [InlineData(false, "Q2_Golem=ROBBED, Q7_DragonSkull=KEEPERS, Quillon Word=SHATTER, N1_Beam=BURIED, E5_Warned=NIGHT")]
    public void A_party_that_wins_and_one_that_loses_both_come_to_the_credits_and_leave_nothing_unopened(bool wins, string leaves)
    {
        using var game = new ShippedMap(ShippedQuest.FromTitle());
        int slot = GameData.Instance.CurrentSaveIndex;
        var party = new Campaigner(game, wins);
        party.PlayAct();
        game.Load(_ => SaveLoadController.Instance.QuickLoadGame(slot));
        game.GoHome();

        Assert.Equal(Ids(UserCollectionManager.GetQuestsByAct(true, Act.ActI)), Campaign.CompletedDestinationIds.Order());
        Assert.Equal(Ids(UserCollectionManager.GetNarrativeEventsByAct(true, Act.ActI)), Campaign.CompletedNarrativeEventIds.Order());
        Assert.Equal(Ids(UserCollectionManager.GetCityEventsByAct(true, Act.ActI)),
            Campaign.CompletedCityEventIds.Append(Assert.Single(Campaign.ActiveCityEvents).ModelId).Order());
        foreach ((string name, string value) in ShippedQuest.ReadMarks($"Quest_14=WIN, {leaves}"))
            Assert.Equal((name, value), (name, $"{ShippedQuest.Mark(name).Value}"));
        Assert.InRange(party.Shopper.Bought, wins ? 14 : 8, 16);
        Assert.InRange(party.Shopper.Made, wins ? 10 : 2, 16);
        Assert.True(!game.Complaints.Any(), string.Join('\n', game.Complaints.Distinct()));
    }

    private static IEnumerable<string> Ids(IEnumerable<ModelBase> models) => models.Select(model => model.Id).Order();
}
