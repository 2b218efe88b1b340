/*
 * Follows a completed feat to its end: the new feats it offers, the glow in the party menu, the
 * rewards it unlocks and the text that names them. The stage starts with Tessaly's first feat and
 * the shipped products. Completing a feat by hand fills the list of pending feats, while
 * UnlockRewards changes the game and prepares what GetRewardDescription returns.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Records;
using Rendmark.Game.Tests.UI;

namespace Rendmark.Game.Tests.Feats;

/// <summary>What follows a completed feat, with the campaign's own feats.</summary>
public sealed class RewardTests : IDisposable
{
    private static readonly DatabaseModel Database = ShippedDatabase.Load();

    private readonly FeatStage _stage = new(new TestCampaign(Database.Products), "FEAT_TESSALY_01");

    public void Dispose()
    {
        // The language is static, and one test leaves it at Russian.
        TermTables.CurrentLanguage = "English";
        _stage.Dispose();
    }

    [Fact]
    public void A_completed_feat_offers_two_of_those_that_the_hero_has_earned()
    {
        _stage.Feats.ManuallyCompleteFeat(_stage.Feat);
        Assert.Equal(["FEAT_TESSALY_02", "FEAT_TESSALY_03"], _stage.Game.PendingNewFeatIds.Order());
        Assert.Equal(1, _stage.Feats.CompletedFeatsCountForHero(_stage.Feat.HeroSource!));

        _stage.Game.PendingNewFeatIds.Clear();
        // The feat named in the second argument is left out of the offer, so of 02 and 03 only 02
        // comes back.
        _stage.Feats.AddAvailableFeatsToPending(_stage.Feat, "FEAT_TESSALY_03");
        Assert.Equal(["FEAT_TESSALY_02"], _stage.Game.PendingNewFeatIds);

        // Adds 02 to 06, which together with the completed 01 uses up what the first campaign has
        // for her.
        _stage.Game.RealCompletedFeats.AddRange(Enumerable.Range(2, 5).Select(number => $"FEAT_TESSALY_0{number}"));
        Assert.Equal(0, _stage.Feats.GetTotalAvailableHeroFeats(_stage.Feat.HeroSource!));
        _stage.Game.CampaignId = DataConstants.ACT_2_CAMPAIGN_ID;
        Assert.Equal(2, _stage.Feats.GetTotalAvailableHeroFeats(_stage.Feat.HeroSource!));
        // One more completed feat takes the number from 2 to 0 and not to 1.
        _stage.Game.RealCompletedFeats.Add("FEAT_TESSALY_14");
        Assert.Equal(0, _stage.Feats.GetTotalAvailableHeroFeats(_stage.Feat.HeroSource!));
    }

    [Fact]
    public void The_reward_of_a_last_feat_waits_until_it_is_claimed()
    {
        _stage.Feats.ManuallyCompleteFeat(_stage.Feat);
        // With no new feats pending, the offer rests on the completed feat that is still in
        // progress. Removing it from there ends the offer.
        _stage.Game.PendingNewFeatIds.Clear();
        Assert.True(_stage.Game.OffersFeats);
        _stage.Feats.RemoveFeatFromInProgress(_stage.Feat.Id);
        Assert.False(_stage.Game.OffersFeats);
    }

    [Fact]
    public void In_a_quest_the_sign_of_the_party_glows_only_for_heroes_who_play()
    {
        UIPartyMenu menu = UIGame.Instance.PartyMenu;
        // Quillon is not among the active players, so the completed feat lights the glow in the
        // menu but not the halo.
        _stage.Feats.AddNewFeat("FEAT_QUILLON_01");
        _stage.Feats.ManuallyCompleteFeat(UserCollectionManager.GetFeat("FEAT_QUILLON_01", true)!);
        Assert.Equal((true, false), (Assert.Single(menu.FeatsGlowGroup.ImageGlows).IsSwitchedOn, menu.Halo.IsSwitchedOn));
        _stage.Feats.ManuallyCompleteFeat(_stage.Feat);
        Assert.True(menu.Halo.IsSwitchedOn);
        // Two feats are complete by now, yet the number shows 1, for the hero who plays.
        Assert.Equal((true, "1"), (menu.RewardCount.IsSwitchedOn, menu.TextRewardCount.Text));
    }

    [Fact]
    public void Rewards_are_unlocked_and_named()
    {
        // The names in the description come from these terms, so they must be imported before it
        // is made.
        ShippedHub.ImportTerms();
        SkillModel skill = UserCollectionManager.GetSkill("SKILL_TESSALY_1", true)!;
        RecipeModel recipe = UserCollectionManager.GetRecipe("RECIPE_WEAPON_PART_B_SWORD_1", true)!;
        _stage.Feats.UnlockRewards([skill, recipe]);
        Assert.Equal([skill.Id], _stage.Game.UnlockedSkills);
        // The skill is something to take from the box and comes first; the recipe follows under
        // what the party has gained.
        Assert.StartsWith(
            "Take from the box, or note on paper, and use from now on:\n  - Shout Across Water (Tessaly)\n\n"
            + $"The party has gained:\n  - <b>{recipe.GetFormattedRecipeName()}</b>: Make it in the city. For Tessaly’s Towpath Blade. ",
            _stage.Feats.GetRewardDescription());
        Assert.True(UIGame.Instance.InventoryChangedCallout.Object.IsSwitchedOn);
    }

    [Fact]
    public void A_known_recipe_becomes_its_better_form_and_then_its_price()
    {
        ShippedHub.ImportTerms();
        RecipeModel recipe = UserCollectionManager.GetRecipe("RECIPE_WEAPON_PART_B_SWORD_1", true)!;
        for (int i = 0; i < 3; i++)
        {
            // NameDue is asked before the unlock and has to foretell it: the recipe at first, its
            // upgraded form next, and gold the third time, when i is 2.
            Assert.Equal(i == 2, FeatRewards.NameDue([recipe]).Contains("gold", StringComparison.Ordinal));
            _stage.Feats.UnlockRewards([recipe]);
        }
        string[] gained = [recipe.Id, recipe.Id + "_UPGRADED"];
        Assert.Equal(gained, _stage.Game.DiscoveredRecipes.Select(known => known.Id));
        // The third unlock adds to neither list, as there is no better form left to gain.
        Assert.Equal(gained, _stage.Game.QuestSummary.ObtainedTreasureIDs);
        int price = recipe.GetValue(sellValue: false);
        // The price is paid once, by the third unlock, so the gold equals it exactly.
        Assert.Equal(price, _stage.Game.Gold);
        Assert.Contains($"{price} gold", _stage.Feats.GetRewardDescription());
        // A noun behind the number would have to be bent.
        TermTables.CurrentLanguage = "Russian";
        _stage.Feats.UnlockRewards([recipe]);
        Assert.Contains($"Золото: {price}", _stage.Feats.GetRewardDescription());
    }
}
