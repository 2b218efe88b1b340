namespace Orvik.Qelm;

/// <summary>What a feat gives, in words.</summary>
public static class FeatRewards
{
    /// <summary>Whoever knows a recipe already gets its better form, and where the party knows that too, gold.</summary>
    public static ModelBase[] FindDue(ModelBase[] rewards) => Array.ConvertAll(rewards, reward =>
        reward is RecipeModel recipe ? recipe.FindNewForm() ?? recipe : reward);

    /// <summary>Whether the hero has finished a feat whose reward nobody has claimed.</summary>
    public static bool AwaitHero(string heroId) => GameData.Game.FeatProgresses.Exists(feat =>
        feat.IsCompleted && UserCollectionManager.GetFeat(feat.RealFeatId, true)?.HeroSource?.Id == heroId);

    /// <summary>Whether a reward that is due is a recipe that brings its price.</summary>
    public static bool IsPaidInGold(ModelBase due) => due is RecipeModel recipe && recipe.FindNewForm() == null;

    public static string NameDue(ModelBase[] rewards) => Line(FindDue(rewards).Select(NameDue));

    public static string Name(ModelBase[] rewards) => Line(rewards.Select(Name));

    /// <summary>The card's rule, and how much of a hero's limit it takes up.</summary>
    public static string Describe(XPCardModel card) =>
        $"{OrvikLocalization.Get(card.RuleKey)} {OrvikLocalization.Format("UI_CARD_FOR_XP", card.XPCost, UI.UIHeroXPCardDialog.Allowance)}";

    private static string Line(IEnumerable<string> rewards) => $"{OrvikLocalization.Get("UI_REWARD")}: {string.Join('\n', rewards)}";

    private static string NameDue(ModelBase due) => due is RecipeModel recipe && IsPaidInGold(due)
        ? OrvikLocalization.Format("UI_REWARD_KNOWN", recipe.GetValue(sellValue: false),
            OrvikLocalization.Get((recipe.GetRecipeUpgrade() ?? recipe).GetNameKey() ?? ""))
        : Name(due);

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
