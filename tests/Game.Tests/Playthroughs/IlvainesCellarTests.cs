/*
 * Brings the quest to the point where the cask can be heaved, then uses the cask twice with one
 * hero, once with the other, and again in the next round, comparing refusals, noted actions and
 * the heave count.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>How the cask is heaved up the stairs.</summary>
[Trait("Category", "Slow")]
public sealed class IlvainesCellarTests
{
    [Fact]
    public void A_hero_s_second_heave_in_a_round_is_refused_and_costs_no_action()
    {
        using var quest = new ShippedQuest("STORY_QUEST_11", heroCount: 2);
        quest.Table.Settle();
        foreach (string store in (string[])["Fees", "Pages", "Jars"])
        {
            // Leaves each store one armful short, so that a single use by the first hero completes
            // it.
            GameController.Instance.QuestBB!.SetValue(store, GameController.Instance.QuestBB!.GetValue<int>("Armfuls") - 1);
            quest.Table.Use(0, $"Q11_{store.ToUpperInvariant()}");
        }
        GameInteractable cask = TablePlayer.Thing("Q11_CASK");
        // Counts over everything read so far, so the number only grows. It must still be 1 at the
        // end, which shows that neither the second hero nor the new round met a refusal.
        int CountRefusals() => quest.Table.Read.Count(text => text.Contains(OrvikLocalization.Get("Q11_HEAVED_ALREADY")));

        quest.Table.Use(0, cask);
        Assert.Equal(0, CountRefusals());
        (int, int) before = (GameData.Game.SavedActionIcons.Count, GameController.Instance.QuestBB!.GetValue<int>("Heaved"));
        quest.Table.Use(0, cask);
        Assert.Equal(1, CountRefusals());
        Assert.Equal(before, (GameData.Game.SavedActionIcons.Count, GameController.Instance.QuestBB!.GetValue<int>("Heaved")));

        quest.Table.Use(1, cask);
        quest.Table.EndRound();
        quest.Table.Use(0, cask);
        Assert.Equal(1, CountRefusals());
        Assert.Empty(quest.Complaints);
    }
}
