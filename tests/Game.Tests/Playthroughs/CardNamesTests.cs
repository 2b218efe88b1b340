/*
 * Opens the pages of two heroes in a running quest, the first before any skill is unlocked here
 * and the second after, and follows the button from there to the cards and back.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Where players find out in a quest what the cards before a hero do.</summary>
[Trait("Category", "Slow")]
public sealed class CardNamesTests
{
    [Fact]
    public void The_names_on_the_page_of_a_hero_lead_to_the_cards_and_back_to_the_quest()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        UIGame hub = UIGame.Instance;
        SerializedPlayer second = GameData.Game.ActivePlayers[1];
        SkillModel skill = UserCollectionManager.GetSkills(second.Model!, true).First();
        quest.Table.Press(hub.HeroMenu.MiniViews[0].Object);
        Assert.False(hub.HeroMenu.Cards.Object.IsActive);
        // Belongs to the second hero and is unlocked before that page opens, so its button for the
        // cards can be pressed.
        GameData.Game.UnlockedSkills.Add(skill.Id);

        quest.Table.Press(hub.HeroMenu.MiniViews[1].Object);
        // The page must have stopped moving before something on it is pressed.
        quest.Engine.StepUntil(() => !hub.HeroMenu.DialogHeroView.IsTweening);
        quest.Table.Press(hub.HeroMenu.Cards.Object);
        quest.Engine.StepUntil(() => !hub.HeroDialog.IsTweening);
        Assert.NotNull(ScreenWatch.Find(OrvikLocalization.Get(skill.KeyName)));

        hub.HeroDialog.Hide();
        quest.Table.Settle();
        Assert.True(hub.HeroMenu.MiniViews[0].Object.IsActive);
        Assert.Empty(quest.Complaints);
    }
}
