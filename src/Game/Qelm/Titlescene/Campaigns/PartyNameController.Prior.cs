namespace Orvik.Qelm.Titlescene;

// What a party brings along from an earlier act. The next campaign of a later one takes it all, once.
public sealed partial class PartyNameController
{
    private SerializedItem[]? _campaignPriorInventory;
    private SerializedRecipe[]? _campaignPriorRecipes;
    private string[]? _campaignPriorFeatsCompleted;
    private SerializedFeatProgress[]? _campaignPriorFeatProgresses;
    private string[]? _campaignPriorSkillsUnlocked;
    private Variable[]? _campaignPriorAct1BBOverrides;
    private List<string>? _act1QuestsCompleted;
    /// <summary>
    /// Negative means that no experience is carried over; 0 is a real value and overwrites the
    /// game's own.
    /// </summary>
    private int _xpOverrideValue = -1;

    /// <summary>
    /// Replaces all the stored values at once, so a null argument drops what an earlier call had
    /// left there.
    /// </summary>
    public void ApplyPriorInformationToSerializedGame(
        SerializedItem[]? items, SerializedRecipe[]? recipes, string[]? completedFeats, SerializedFeatProgress[]? featProgresses,
        string[]? skills, Variable[]? actOneVariables, List<string>? actOneQuests, int xp)
    {
        (_campaignPriorInventory, _campaignPriorRecipes) = (items, recipes);
        (_campaignPriorFeatsCompleted, _campaignPriorFeatProgresses, _campaignPriorSkillsUnlocked) =
            (completedFeats, featProgresses, skills);
        (_campaignPriorAct1BBOverrides, _act1QuestsCompleted, _xpOverrideValue) = (actOneVariables, actOneQuests, xp);
    }

    internal void AddPriorInformationToSerializedGame(SerializedGame game)
    {
        foreach (SerializedItem item in _campaignPriorInventory ?? []) Add(item, game);
        foreach (SerializedRecipe recipe in _campaignPriorRecipes ?? []) Add(recipe, game);
        game.FeatProgresses.AddRange(_campaignPriorFeatProgresses ?? []);
        game.RealCompletedFeats.AddRange(_campaignPriorFeatsCompleted ?? []);
        game.UnlockedSkills.AddRange(_campaignPriorSkillsUnlocked ?? []);
        game.Act1BBVarsOverriden.AddRange(_campaignPriorAct1BBOverrides ?? []);
        // Unlike the lists above, the quests replace the game's completed destinations instead of
        // joining them; null or an empty list leaves those as they are.
        if (_act1QuestsCompleted is { Count: > 0 } quests) game.CompletedDestinationIds = quests;
        if (_xpOverrideValue >= 0) game.PartyXP = _xpOverrideValue;
        // Clears the store, with -1 for the experience, so that a second campaign does not receive
        // the same things again.
        ApplyPriorInformationToSerializedGame(null, null, null, null, null, null, null, xp: -1);
    }

    /// <summary>Whoever has the better form of an item is not offered the plain one any more.</summary>
    private static void Add(SerializedItem item, SerializedGame game)
    {
        game.ItemInventory.Add(item);
        if (item.Model is not { IsUpgrade: true } upgrade) return;
        if (upgrade.BaseItemId != "") game.AvailableItemIds.Remove(upgrade.BaseItemId);
        else OrvikDebug.LogWarningFormat("BaseItemId is missing on Data Model with Id: '{0}'.", upgrade.Id);
    }

    /// <summary>
    /// An upgraded recipe takes two things off offer, the plain recipe and the plain item, while a
    /// recipe that is no upgrade is only added to the discovered ones.
    /// </summary>
    private static void Add(SerializedRecipe recipe, SerializedGame game)
    {
        game.DiscoveredRecipes.Add(recipe);
        if (recipe.Model is not { IsUpgrade: true } upgrade) return;
        game.AvailableRecipeIds.Remove(upgrade.BaseRecipeId);
        game.AvailableItemIds.Remove(upgrade.BaseItemId);
    }
}
