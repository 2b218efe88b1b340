/*
 * Plays a shipped quest through its visible interface to check two ways out of a hero's page: to
 * the hero's cards and back to the quest, and from a waiting feat reward to the feats dialog. Each
 * test owns its ShippedQuest and settles it before it reads UIGame.Instance. Presses are followed
 * by engine steps until the tweens have ended, since the next press or check needs the dialog at
 * rest.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Where the page of a hero leads in a quest: to what the cards before the hero do, and to the rewards of feats.</summary>
[Trait("Category", "Slow")]
public sealed class HeroPageTests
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
        // Unlocked only after the first hero's page has shown no way to the cards. The skill
        // belongs to the second hero, whose page is opened next and must name it.
        GameData.Game.UnlockedSkills.Add(skill.Id);

        quest.Table.Press(hub.HeroMenu.MiniViews[1].Object);
        quest.Engine.StepUntil(() => !hub.HeroMenu.DialogHeroView.IsTweening);
        quest.Table.Press(hub.HeroMenu.Cards.Object);
        quest.Engine.StepUntil(() => !hub.HeroDialog.IsTweening);
        Assert.NotNull(ScreenWatch.Find(OrvikLocalization.Get(skill.KeyName)));

        hub.HeroDialog.Hide();
        quest.Table.Settle();
        Assert.True(hub.HeroMenu.MiniViews[0].Object.IsActive);
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void The_reward_of_a_feat_that_is_done_leads_to_the_feats()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        UIGame hub = UIGame.Instance;
        string heroId = GameData.Game.ActivePlayers[0].HeroId;
        FeatModel feat = UserCollectionManager.GetFeats(true).First(feat => feat.HeroSource?.Id == heroId);
        // Progress equal to the goal and an entry among the completed feats make the feat done,
        // while nothing here claims it, so its reward can be found waiting.
        GameData.Game.FeatProgresses = [new SerializedFeatProgress(feat.Id, feat.Goal)];
        GameData.Game.RealCompletedFeats.Add(feat.Id);
        quest.Engine.Step(30);
        Assert.NotNull(ScreenWatch.Find("Reward waits"));
        quest.Table.Press(hub.HeroMenu.MiniViews[0].Object);
        quest.Table.Press("Reward");
        quest.Engine.StepUntil(() => hub.FeatsDialog is { IsVisible: true, IsTweening: false });
        Assert.NotNull(ScreenWatch.Find("Claim"));
        Assert.Empty(quest.Complaints);
    }
}
