namespace Orvik.Qelm;

/// <summary>What an item means to this party, which players would otherwise have to remember from screen to screen.</summary>
public static class ItemNotes
{
    /// <summary>More names than these would push the rest of the details out of sight.</summary>
    private const int MostRecipesNamed = 3;

    /// <summary>As many fit beside the shop's offer.</summary>
    private const int MostRecipesListed = 6;

    private static IEnumerable<RecipeModel> OpenRecipes =>
        GameData.Game.DiscoveredRecipes.Where(recipe => !recipe.Crafted).Select(recipe => recipe.Model).OfType<RecipeModel>();

    /// <summary>Which of the party's recipes take a material, and how much of it; for a recipe, what gold can't buy.</summary>
    public static IEnumerable<string> About(IItemDetails item) => item switch
    {
        CraftingMaterialModel material => UsesOf(material),
        RecipeModel recipe => LacksOf(recipe),
        _ => [],
    };

    /// <summary>What players should know before they pay.</summary>
    public static IEnumerable<string> ForBuyers(ItemModel item)
    {
        if (ItemTexts.ProductOf(item) is WeaponPartsModel part && FittedInPlaceOf(part) is { } fitted)
            yield return ItemTexts.Format("UI_NOTE_REPLACES", ItemTexts.NameOf(fitted));
        if (OpenRecipes.FirstOrDefault(recipe => recipe.CraftedItemId == item.Id) is { } own)
            yield return ListLacks(own, []) is var lacks and not "" ? ItemTexts.Format("UI_NOTE_RECIPE_LACKS", lacks)
                : OrvikLocalization.Get("UI_NOTE_RECIPE_HELD");
        IItemDetails product = ItemTexts.ProductOf(item);
        if (GameData.Game.UnavailableHeroes.Contains(UserCollectionManager.GetHeroId(product.GetHero())))
            yield return ItemTexts.Format("UI_NOTE_HERO_AWAY", ItemTexts.OwnerOf(product));
        foreach (string note in MustCome(UserCollectionManager.GetHeroId(product.GetHero()))) yield return note;
    }

    /// <summary>Which heroes the quests on the map ask for: all of them, or only this one.</summary>
    public static IEnumerable<string> MustCome(string? onlyHeroId = null) =>
        from id in GameData.Game.ActiveDestinationIds
        where UserCollectionManager.QuestExists(id)
        let quest = UserCollectionManager.GetQuest(id, false)
        from hero in quest.RequiredHeroes
        where onlyHeroId == null || hero == onlyHeroId
        select ItemTexts.Format("UI_NOTE_MUST_COME",
            OrvikLocalization.Get(UserCollectionManager.GetHero(hero, true)?.KeyName ?? ""), OrvikLocalization.Get(quest.NameKey));

    /// <summary>
    /// What a recipe takes, and how much of that the party has left for it. One that it doesn't have yet would stand in line with
    /// its others, and players should see so before they pay.
    /// </summary>
    public static IEnumerable<(ItemModel Item, int Required, int Left)> NeedsOf(RecipeModel recipe)
    {
        Dictionary<ItemModel, int> taken = [];
        if (!OpenRecipes.Contains(recipe))
            foreach (RecipeModel other in InOrder(OpenRecipes.Append(recipe)).TakeWhile(other => other != recipe)) Take(other, taken);
        return FindNeeds(recipe, taken);
    }

    /// <summary>Names the recipes that the party could make one after the other, with what it has now.</summary>
    public static List<string> MakeableTogether() =>
        [.. PlanRecipes().Where(plan => plan.Lacks == "").Select(plan => ItemTexts.NameOf(plan.Recipe))];

    /// <summary>What the party still lacks to make all of its recipes.</summary>
    public static IEnumerable<string> ShoppingList()
    {
        List<(RecipeModel Recipe, string Lacks)> lacking = PlanRecipes().FindAll(plan => plan.Lacks != "");
        foreach ((RecipeModel recipe, string lacks) in lacking.Take(MostRecipesListed))
            yield return $"<b>{ItemTexts.NameOf(recipe)}</b>: {lacks}";
        if (lacking.Count > MostRecipesListed) yield return ItemTexts.Format("UI_NOTE_MORE_RECIPES", lacking.Count - MostRecipesListed);
    }

    /// <summary>All recipes, those first that lack the least. What one of them takes isn't there for the next.</summary>
    private static List<(RecipeModel Recipe, string Lacks)> PlanRecipes()
    {
        Dictionary<ItemModel, int> taken = [];
        List<(RecipeModel Recipe, string Lacks)> plan = [];
        foreach (RecipeModel recipe in InOrder(OpenRecipes))
        {
            plan.Add((recipe, ListLacks(recipe, taken)));
            Take(recipe, taken);
        }
        return plan;
    }

    private static IEnumerable<RecipeModel> InOrder(IEnumerable<RecipeModel> recipes) =>
        recipes.OrderBy(recipe => FindLacks(recipe, []).Sum(lack => lack.Amount));

    private static void Take(RecipeModel recipe, Dictionary<ItemModel, int> taken)
    {
        foreach ((ItemModel item, int required) in UICraftingComponentMiniView.IngredientsOf(recipe))
            taken[item] = taken.GetValueOrDefault(item) + required;
    }

    private static WeaponPartsModel? FittedInPlaceOf(WeaponPartsModel part) => part.Class == WeaponClasses.Rune ? null
        : GameData.Game.AllPlayers.Select(player => player.FindWeapon(part.Class)?.GetPart(part.Slot))
            .FirstOrDefault(fitted => fitted != null);

    private static IEnumerable<string> UsesOf(CraftingMaterialModel material)
    {
        List<string> uses =
        [
            .. from recipe in OpenRecipes
               from cost in recipe.Ingredients
               where cost.Material?.Id == material.Id
               select ItemTexts.Format("UI_NOTE_AMOUNT_FOR", cost.Qty, ItemTexts.NameOf(recipe)),
        ];
        if (uses.Count > MostRecipesNamed)
            uses = [.. uses[..MostRecipesNamed], ItemTexts.Format("UI_NOTE_MORE_RECIPES", uses.Count - MostRecipesNamed)];
        if (uses.Count > 0) yield return ItemTexts.Format("UI_NOTE_WANTED", string.Join(", ", uses));
    }

    private static IEnumerable<string> LacksOf(RecipeModel recipe)
    {
        foreach ((ItemModel item, int required, int left) in NeedsOf(recipe))
        {
            if (left >= required) continue;
            string name = ItemTexts.NameOf(item);
            if (UICraftingComponentMiniView.CountOwned(item) >= required) yield return ItemTexts.Format("UI_NOTE_CLAIMED", name);
            else if (item is not CraftingMaterialModel) yield return ItemTexts.Format("UI_NOTE_BASE_LACKING", name);
            if (item is CraftingMaterialModel material && !IsInStock(material)) yield return ItemTexts.Format("UI_NOTE_NOT_IN_STOCK", name);
        }
    }

    private static string ListLacks(RecipeModel recipe, Dictionary<ItemModel, int> taken) =>
        string.Join(", ", FindLacks(recipe, taken)
            .Select(lack => ItemTexts.Format("UI_NOTE_AMOUNT", lack.Amount, ItemTexts.NameOf(lack.Item))));

    private static IEnumerable<(ItemModel Item, int Amount)> FindLacks(RecipeModel recipe, Dictionary<ItemModel, int> taken) =>
        from need in FindNeeds(recipe, taken)
        where need.Left < need.Required
        select (need.Item, need.Required - need.Left);

    /// <param name="recipe">What is to be made.</param>
    /// <param name="taken">What of the party's things is meant for something else.</param>
    private static IEnumerable<(ItemModel Item, int Required, int Left)> FindNeeds(RecipeModel recipe, Dictionary<ItemModel, int> taken) =>
        from cost in UICraftingComponentMiniView.IngredientsOf(recipe)
        let left = UICraftingComponentMiniView.CountOwned(cost.Item) - taken.GetValueOrDefault(cost.Item)
        select (cost.Item, cost.Required, Math.Max(0, left));

    /// <summary>During a quest there is no shop, and nobody knows its next stock.</summary>
    private static bool IsInStock(CraftingMaterialModel material) => !WorldMapSceneController.IsInitialized
        || WorldMapSceneController.Instance.ShopController.Materials.GetValueOrDefault(material) > 0;
}
