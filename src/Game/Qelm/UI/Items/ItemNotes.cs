namespace Orvik.Qelm;

/// <summary>What an item means to this party, which players would otherwise have to remember from screen to screen.</summary>
public static class ItemNotes
{
    /// <summary>More names than these would push the rest of the details out of sight.</summary>
    private const int MostRecipesNamed = 3;

    /// <summary>As many fit beside the shop's offer.</summary>
    private const int MostRecipesListed = 6;

    /// <summary>The party's recipes for things that it doesn't have yet.</summary>
    private static IEnumerable<RecipeModel> OpenRecipes => GameData.Game.DiscoveredRecipes.Where(recipe => !recipe.Crafted)
        .Select(recipe => recipe.Model).OfType<RecipeModel>().Where(recipe => !IsOwned(recipe));

    /// <summary>
    /// Which of the party's recipes take a material, and how much of it; for a recipe, what it replaces and what gold can't buy.
    /// </summary>
    public static IEnumerable<string> About(IItemDetails item) => item switch
    {
        CraftingMaterialModel material => UsesOf(material),
        RecipeModel recipe => [.. Replaced(recipe), .. LacksOf(recipe)],
        _ => [],
    };

    /// <summary>What players should know before they pay.</summary>
    public static IEnumerable<string> ForBuyers(ItemModel item)
    {
        if (item is WeaponPartsModel part && FittedInPlaceOf(part) is { } fitted)
            yield return OrvikLocalization.Format("UI_NOTE_REPLACES", ItemTexts.NameOf(fitted), ItemTexts.DescribePart(fitted));
        if (OpenRecipes.FirstOrDefault(recipe => recipe.CraftedItemId == item.Id) is { } own)
            yield return ListLacks(own) is var lacks and not "" ? OrvikLocalization.Format("UI_NOTE_RECIPE_LACKS", lacks)
                : OrvikLocalization.Get("UI_NOTE_RECIPE_HELD");
        IItemDetails product = ItemTexts.ProductOf(item);
        if (GameData.Game.IsForHeroAway(item))
            yield return OrvikLocalization.Format("UI_NOTE_HERO_AWAY", ItemTexts.OwnerOf(product));
        foreach (string note in MustCome(UserCollectionManager.GetHeroId(product.GetHero()))) yield return note;
    }

    /// <summary>Which heroes the quests on the map ask for: all of them, or only this one.</summary>
    public static IEnumerable<string> MustCome(string? onlyHeroId = null) =>
        from id in GameData.Game.ActiveDestinationIds
        where UserCollectionManager.QuestExists(id)
        let quest = UserCollectionManager.GetQuest(id, false)
        from hero in quest.RequiredHeroes
        where onlyHeroId == null || hero == onlyHeroId
        select OrvikLocalization.Format("UI_NOTE_MUST_COME",
            OrvikLocalization.Get(UserCollectionManager.GetHero(hero, true)?.KeyName ?? ""), OrvikLocalization.Get(quest.NameKey));

    /// <summary>Whether the party has what the recipe makes, wherever that came from.</summary>
    public static bool IsOwned(RecipeModel recipe) => GameData.Game.GetDiscoveredItem(recipe.CraftedItemId) != null;

    /// <summary>Whether the workshop could make the recipe now, if nothing else were made before.</summary>
    public static bool IsMakeable(RecipeModel recipe) => !FindLacks(recipe).Any();

    /// <summary>Names the recipes that the workshop could make now, each by itself.</summary>
    public static IEnumerable<string> ListMakeable() => OpenRecipes.Where(IsMakeable).Select(recipe => ItemTexts.NameOf(recipe));

    /// <summary>With many recipes there is room for one line only. Each recipe tells the rest.</summary>
    public static string TellContested() => ListContested().Any() ? OrvikLocalization.Get("UI_NOTE_SHARED") : "";

    /// <summary>What the party has enough of for each of its recipes, but not for all of them: two recipes are named.</summary>
    /// <param name="wanted">A recipe that the party may not have yet, and the only one to tell about; without it, all are.</param>
    public static IEnumerable<string> ListContested(RecipeModel? wanted = null)
    {
        IEnumerable<RecipeModel> makeable = OpenRecipes.Where(recipe => recipe != wanted && IsMakeable(recipe));
        if (wanted != null) makeable = makeable.Prepend(wanted);
        ILookup<bool, (string Item, string[] Recipes)> contests = (
            from recipe in makeable
            from cost in UICraftingComponentMiniView.IngredientsOf(recipe)
            group (Name: ItemTexts.NameOf(recipe), cost.Required, IsWanted: recipe == wanted) by cost.Item into uses
            where uses.Sum(use => use.Required) > UICraftingComponentMiniView.CountOwned(uses.Key)
            where wanted == null || uses.Any(use => use.IsWanted)
            select (Item: ItemTexts.NameOf(uses.Key), Recipes: uses.Select(use => use.Name).ToArray()))
            .ToLookup(contest => contest.Recipes.Length == 2);
        foreach ((string item, string[] recipes) in contests[true])
            yield return OrvikLocalization.Format("UI_NOTE_EITHER", item, recipes[0], recipes[1]);
        if (contests[false].Any())
            yield return OrvikLocalization.Format("UI_NOTE_NOT_FOR_ALL",
                string.Join(", ", contests[false].Select(contest => contest.Item)));
    }

    /// <summary>What the party still lacks for those of its recipes that can't be made now, the nearest first.</summary>
    public static string TellShopping() =>
        string.Join('\n', ShoppingList()) is var lacks and not "" ? OrvikLocalization.Format("UI_NOTE_SHOPPING", lacks) : "";

    private static IEnumerable<string> ShoppingList()
    {
        List<RecipeModel> lacking = [.. OpenRecipes.Where(recipe => !IsMakeable(recipe))
            .OrderBy(recipe => FindLacks(recipe).Sum(lack => lack.Amount))];
        foreach (RecipeModel recipe in lacking.Take(MostRecipesListed))
            yield return $"<b>{ItemTexts.NameOf(recipe)}</b>: {ListLacks(recipe)}";
        if (lacking.Count > MostRecipesListed)
            yield return OrvikLocalization.Format("UI_NOTE_MORE_RECIPES", lacking.Count - MostRecipesListed);
    }

    private static IEnumerable<string> Replaced(RecipeModel recipe)
    {
        if (ItemTexts.ProductOf(recipe) is WeaponPartsModel part && FittedInPlaceOf(part) is { } fitted && fitted != part)
            yield return OrvikLocalization.Format("UI_NOTE_IN_PLACE_OF", ItemTexts.NameOf(fitted), ItemTexts.WeaponFor(part));
    }

    private static WeaponPartsModel? FittedInPlaceOf(WeaponPartsModel part) => part.Class == WeaponClasses.Rune ? null
        : GameData.Game.AllPlayers.Select(player => player.FindWeapon(part.Class)?.GetPart(part.Slot))
            .FirstOrDefault(fitted => fitted != null);

    private static IEnumerable<string> UsesOf(CraftingMaterialModel material)
    {
        List<(int Qty, string Recipe)> uses =
        [
            .. from recipe in OpenRecipes
               from cost in recipe.Ingredients
               where cost.Material?.Id == material.Id
               select (cost.Qty, ItemTexts.NameOf(recipe)),
        ];
        if (uses.Count == 0) yield break;
        // The name of a single other recipe takes no more room than the words for others.
        int shown = uses.Count == MostRecipesNamed + 1 ? uses.Count : MostRecipesNamed;
        IEnumerable<string> named = uses.Take(shown).Select(use => OrvikLocalization.Format("UI_NOTE_AMOUNT_FOR", use.Qty, use.Recipe));
        if (uses.Count > shown)
            named = named.Append(OrvikLocalization.Format("UI_NOTE_AMOUNT_FOR_OTHERS", uses.Skip(shown).Sum(use => use.Qty)));
        yield return OrvikLocalization.Format("UI_NOTE_WANTED", string.Join(", ", named));
    }

    private static IEnumerable<string> LacksOf(RecipeModel recipe)
    {
        if (IsOwned(recipe)) yield return OrvikLocalization.Get("UI_NOTE_OWNED");
        List<string> inStock = [];
        foreach ((ItemModel item, int _) in FindLacks(recipe))
        {
            string name = ItemTexts.NameOf(item);
            if (item is not CraftingMaterialModel material) yield return OrvikLocalization.Format("UI_NOTE_BASE_LACKING", name);
            else if (!IsInStock(material)) yield return OrvikLocalization.Format("UI_NOTE_NOT_IN_STOCK", name);
            else if (WorldMapSceneController.IsInitialized) inStock.Add(name);
        }
        if (inStock.Count > 0) yield return OrvikLocalization.Format("UI_NOTE_IN_STOCK", string.Join(", ", inStock));
        if (!IsMakeable(recipe)) yield break;
        foreach (string contest in ListContested(recipe)) yield return contest;
    }

    private static string ListLacks(RecipeModel recipe) => string.Join(", ", FindLacks(recipe)
        .Select(lack => OrvikLocalization.Format("UI_NOTE_AMOUNT", lack.Amount, ItemTexts.NameOf(lack.Item))));

    private static IEnumerable<(ItemModel Item, int Amount)> FindLacks(RecipeModel recipe) =>
        from cost in UICraftingComponentMiniView.IngredientsOf(recipe)
        let lack = cost.Required - UICraftingComponentMiniView.CountOwned(cost.Item)
        where lack > 0
        select (cost.Item, lack);

    /// <summary>During a quest there is no shop, and nobody knows its next stock.</summary>
    private static bool IsInStock(CraftingMaterialModel material) => !WorldMapSceneController.IsInitialized
        || WorldMapSceneController.Instance.ShopController.Materials.GetValueOrDefault(material) > 0;
}
