namespace Orvik.Qelm;

/// <summary>What a feat gives, in words.</summary>
public static class FeatRewards
{
    /// <summary>Whoever knows a recipe already gets its better form.</summary>
    public static ModelBase[] FindDue(ModelBase[] rewards) => Array.ConvertAll(rewards, reward =>
        reward is RecipeModel recipe && GameData.Game.GetDiscoveredRecipe(recipe) != null ? recipe.GetRecipeUpgrade() ?? recipe : reward);

    /// <summary>Whether the hero has finished a feat whose reward nobody has claimed.</summary>
    public static bool AwaitHero(string heroId) => GameData.Game.FeatProgresses.Exists(feat =>
        feat.IsCompleted && UserCollectionManager.GetFeat(feat.RealFeatId, true)?.HeroSource?.Id == heroId);

    public static string Name(ModelBase[] due) => $"{OrvikLocalization.Get("UI_REWARD")}: {string.Join('\n', due.Select(Name))}";

    private static string Name(ModelBase reward)
    {
        (string? name, string kind) = reward switch
        {
            RecipeModel recipe => (recipe.GetNameKey(), "UI_RECIPE"),
            CompanionModel => (reward.Id, "UI_COMPANION"),
            LegendModel => (reward.Id, "UI_LEGEND"),
            _ => (reward.Id, "UI_SKILL"),
        };
        return $"{OrvikLocalization.Get(name ?? "")} <b>{OrvikLocalization.Get(kind)}</b>";
    }
}
