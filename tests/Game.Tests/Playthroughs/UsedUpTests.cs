/*
 * Checks how players mark consumables as used up in the inventory, and what follows for the tiles,
 * for the consumables offered for rolls and for the button on a hero's page. Both tests settle a
 * quest for two heroes, change the stock through GameData.Game and then press buttons through the
 * table. A dialog that is still tweening is waited for before the next step that relies on it.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What players say in the inventory about the consumables that they have used.</summary>
[Trait("Category", "Slow")]
public sealed class UsedUpTests
{
    [Fact]
    public void Each_of_two_is_marked_and_unmarked_and_only_then_offered_again()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        ConsumableModel plum = UserCollectionManager.GetConsumable("CSM_PLUM", true)!;
        // The two plums come by different ways, one as a treasure and one as a plain consumable,
        // yet must count together as 2.
        GameData.Game.AddTreasureDuringQuest(new SerializedItem(plum), quest: false);
        GameData.Game.AddConsumable(plum, 1);
        UIInventoryDialog bag = UIGame.Instance.InventoryDialog;
        bag.Open();
        quest.Engine.StepUntil(() => !bag.IsTweening);
        bag.SelectItem(plum);

        // Mark 0 uses one more up and mark 1 takes one back, so the count runs 1, 2, 1, 2, 1, 0,
        // 1, 2. It has to end at 2 for the check after the rebuild.
        foreach ((int mark, int usedUp) in new[] { (0, 1), (0, 2), (1, 1), (0, 2), (1, 1), (1, 0), (0, 1), (0, 2) })
        {
            quest.Table.Press(bag.UsedUp[mark].Object);
            // At 0 the line must be missing altogether, not read "0 of 2".
            Assert.Equal(usedUp > 0, bag.Details.TextSelectedItemDescription.Text.Contains($"Used up: {usedUp} of 2"));
            Assert.Equal(2 - usedUp, bag.GroupConsumables.Views.Count(tile => tile.Fading!.Alpha == 1));
            Assert.Equal(usedUp < 2, ProvidedPages.ConsumablesForRolls().Contains(plum));
        }
        // Both tiles must still be faded after a rebuild, without another press.
        bag.Rebuild();
        Assert.All(bag.GroupConsumables.Views, tile => Assert.True(tile.Fading!.Alpha < 1));
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void The_page_of_a_hero_leads_to_the_consumables_while_there_are_any_left()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        UIGame hub = UIGame.Instance;
        SceneObject use = hub.HeroMenu.DialogHeroView.Get<UIUseConsumable>()!.ButtonUse.Object;
        quest.Table.Press(hub.HeroMenu.MiniViews[0].Object);
        Assert.False(use.IsSwitchedOn);

        foreach (string id in (string[])["CSM_DRY_SOCKS", "CSM_VIGOR_POTION"])
            GameData.Game.AddConsumable(UserCollectionManager.GetConsumable(id, true)!, 1);
        // One kind is spent and the other is left, so the button must still be there.
        GameData.Game.SpentConsumableIds.Add("CSM_DRY_SOCKS");
        quest.Table.Press(hub.HeroMenu.MiniViews[1].Object);
        quest.Engine.StepUntil(() => !hub.HeroMenu.DialogHeroView.IsTweening);
        quest.Table.Press(use);
        quest.Engine.StepUntil(() => !hub.InventoryDialog.IsTweening);
        Assert.True(hub.InventoryDialog.GroupConsumables.Tab!.IsOn);
        Assert.Equal("Use one up", hub.InventoryDialog.UsedUp[0].TextQuestion.Text);

        // Hidden without a tween, so the next press needs no wait.
        hub.InventoryDialog.Hide(tween: false);
        // Now both kinds are spent. They haven't been taken from the stock, yet the button must
        // go.
        GameData.Game.SpentConsumableIds.Add("CSM_VIGOR_POTION");
        quest.Table.Press(hub.HeroMenu.MiniViews[0].Object);
        Assert.False(use.IsSwitchedOn);
        Assert.Empty(quest.Complaints);
    }
}
