using Orvik.Qelm.UI;
using Orvik.Qelm.WorldMap;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// What a party does with its first pay, from an empty data folder on. Everything is pressed, and the test puts nothing into
/// the game's records: only the luck of the rules comes from a seed.
/// </summary>
[Trait("Category", "Slow")]
public sealed class FirstPayTests : IDisposable
{
    /// <summary>Any other will do with which the shop has a recipe that the party can use, and what it lacks.</summary>
    private const int Luck = 5;

    private const string Lock = "STORY_QUEST_1", Quarry = "Thirty-One Springs";
    private const int ActionsInRound = 2;

    private readonly ShippedMap _game = new(ShippedQuest.FromTitle());

    /// <summary>What the party should have: gold under the empty id, and its materials.</summary>
    private readonly Dictionary<string, int> _ledger = [];

    private static ShopController Shop => Map.ShopController;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void It_becomes_a_piece_whose_ability_strikes_in_the_next_quest()
    {
        WinFirstQuest();
        (RecipeModel recipe, WeaponPartsModel piece) = BuyRecipe();
        Make(recipe);
        string[] cards = ClaimFeat();

        _game.Save();
        _game.Reload();
        _game.GoHome();
        CheckLedger();
        Assert.Equal([.. cards, piece.Id], [.. Campaign.UnlockedSkills, Campaign.FindWeaponFor(piece)!.GetPart(piece.Slot)!.Id]);

        GoToQuarry(OrvikLocalization.Get(UserCollectionManager.GetHeroModel(piece.GetHero())!.KeyName));
        Assert.True(StrikesWith(piece), $"{piece.Ability!.Id} never happened.");
        Assert.Empty(_game.Complaints);
    }

    private void WinFirstQuest()
    {
        // Two rounds of nothing but blows before each turn of the wheel complete a feat.
        Way way = QuestTable.Rows[Lock].Ways[0];
        way = way with { Route = way.Route.Replace(" Q01_WHEEL*", " !! !! Q01_WHEEL*") };
        _game.Table.Follow(way);
        _game.Table.Settle();
        CheckLedger();
        RandomGenerator.Rules.State = new RandomGenerator(Luck).State;
        var party = new ScriptedParty(_game.Table, way);
        party.PlayToEnd();

        _game.Engine.Step(60);
        foreach (UIItemMiniView gain in UIGame.Instance.QuestSummaryDialog.Object.FindAllBelow<UIItemMiniView>())
            if (gain.Details is GoldDetails or CraftingMaterialModel) Change(gain.Details, int.Parse(gain.TextQty!.Text, null));
        Assert.InRange(_ledger.Count, 3, 9);
        _game.LeaveQuest();
        _game.GoHome();
        CheckLedger();
    }

    /// <summary>Buys a recipe and what it lacks, and sells what it doesn't take if the pay is too small.</summary>
    private (RecipeModel Recipe, WeaponPartsModel Piece) BuyRecipe()
    {
        RecipeModel recipe = Shop.FeaturedItems.Keys.OfType<RecipeModel>().FirstOrDefault(IsWorthBuying)
            ?? throw new InvalidOperationException("The shop has no recipe for this party today: try another luck.");
        (CraftingMaterialModel Material, int Count)[] lacks = LacksOf(recipe);
        int price = recipe.GetValue(false) + lacks.Sum(lack => lack.Count * lack.Material.GetValue(false));

        Press("Shop", "Continue", "TabSell");
        foreach (CraftingMaterialModel spare in Campaign.CraftingMaterials.ConvertAll(held => held.Model!))
            while (Campaign.Gold < price && Campaign.GetCraftingMaterialAmount(spare) > Needed(recipe, spare)) Trade(spare, -1);
        Press("TabBuy");
        Trade(recipe, 1);
        foreach ((CraftingMaterialModel material, int count) in lacks) Trade(material, count);
        Press("Back");
        return (recipe, (WeaponPartsModel)ItemTexts.ProductOf(recipe));
    }

    /// <param name="item">What to press in the shop.</param>
    /// <param name="amount">Below 0 for a sale.</param>
    private void Trade(ItemModel item, int amount)
    {
        _game.Engine.Step(60);
        UIItemMiniView tile = Stage.FindAll<UIItemShopView>().First(view => view.IsModel(item) && ScreenWatch.IsVisible(view.Object));
        tile.Object.FindAbove<ScrollView>()!.BringIntoView(tile.RectTransform);
        _game.Table.Press(tile.Object);
        for (int more = 0; more < Math.Abs(amount) && item is CraftingMaterialModel; more++) Press("More");
        Press(amount < 0 ? "Sell" : "Purchase");
        _ledger[""] -= amount * item.GetValue(sellValue: amount < 0);
        if (item is CraftingMaterialModel) Change(item, amount);
        CheckLedger();
        _game.Engine.Step(60);
        Assert.Equal($"{Campaign.Gold}", Stage.FindAll<UIShopDialog>().Single().Purse.TextGold.Text);
    }

    private void Make(RecipeModel recipe)
    {
        Press("Workshop", "Continue", ItemTexts.NameOf(recipe), "Craft", "Equip", "Back");
        foreach (RecipeModel.MaterialCost cost in recipe.Ingredients) Change(cost.Material!, -cost.Qty);
        CheckLedger();
    }

    /// <summary>The first quest completes one. Gives the cards that the party has now.</summary>
    private string[] ClaimFeat()
    {
        FeatModel feat = UserCollectionManager.GetFeat(Campaign.FeatProgresses.Find(progress => progress.IsCompleted)!.RealFeatId, true)!;
        Press("SubmenuPartyButton", "Feats", "Claim", "First feat", "Back");
        Assert.DoesNotContain(Campaign.FeatProgresses, progress => progress.RealFeatId == feat.Id);
        Assert.Equal(feat.Rewards.Select(reward => reward.Id), Campaign.UnlockedSkills);
        return [.. Campaign.UnlockedSkills];
    }

    private void GoToQuarry(string hero)
    {
        _game.Prepare(Quarry, hero, hero == "Pellam" ? "Tessaly" : "Pellam");
        _game.Press("Set Out");
        _game.EnterQuest();
        RandomGenerator.Rules.State = new RandomGenerator(Luck).State;
    }

    /// <summary>Attacks as often as the rules allow, until the screen names the ability.</summary>
    private bool StrikesWith(WeaponPartsModel piece)
    {
        int weapon = Campaign.ActivePlayers[0].EquippedWeapons.ToList().FindIndex(held => held.GetPart(piece.Slot)!.Id == piece.Id);
        string call = OrvikLocalization.Format("WEAPON_ABILITY_TRIGGER", OrvikLocalization.Get(piece.Ability!.KeyName));
        bool isNamed = false;
        _game.Table.Looking = () => isNamed |= ScreenWatch.Find(call) != null;
        while (!isNamed && !TablePlayer.IsOver)
        {
            for (int action = 0; action < ActionsInRound && TablePlayer.Foes.Any() && !TablePlayer.IsOver; action++)
                _game.Table.Attack(0, weapon);
            if (!isNamed && !TablePlayer.IsOver) _game.Table.EndRound();
        }
        return isNamed;
    }

    private void Change(IItemDetails goods, int amount)
    {
        string id = goods is ItemModel item ? item.Id : "";
        _ledger[id] = _ledger.GetValueOrDefault(id) + amount;
    }

    private void CheckLedger() => Assert.Equal(
        _ledger.Where(entry => entry.Value != 0).OrderBy(entry => entry.Key),
        Campaign.CraftingMaterials.ToDictionary(held => held.Id, held => held.Qty).Append(new("", Campaign.Gold))
            .Where(entry => entry.Value != 0).OrderBy(entry => entry.Key));

    /// <summary>Gives panels and menus a second to slide into place before each press.</summary>
    private void Press(params string[] things)
    {
        foreach (string what in things)
        {
            _game.Engine.Step(60);
            _game.Press(what);
        }
    }

    private static bool IsWorthBuying(RecipeModel recipe) => ItemTexts.ProductOf(recipe) is WeaponPartsModel { Ability: not null } piece
        && !Campaign.UnavailableHeroes.Contains(UserCollectionManager.GetHeroId(piece.GetHero()))
        && LacksOf(recipe).All(lack => Shop.Materials.GetValueOrDefault(lack.Material) >= lack.Count);

    private static (CraftingMaterialModel Material, int Count)[] LacksOf(RecipeModel recipe) =>
    [
        .. recipe.Ingredients.Select(cost => (cost.Material!, cost.Qty - Campaign.GetCraftingMaterialAmount(cost.Material!)))
            .Where(lack => lack.Item2 > 0),
    ];

    private static int Needed(RecipeModel recipe, CraftingMaterialModel material) =>
        recipe.Ingredients.Where(cost => cost.Material == material).Sum(cost => cost.Qty);
}
