/*
 * Keeps one set of gains between two calls: Set fills it, and AddTo writes it into a saved game
 * and empties it. Items, recipes, feats, skills and variables are appended to what the game has,
 * while quests and experience replace its values. Upgrades also take their plain forms off the
 * game's offers.
 */
namespace Orvik.Qelm.Titlescene;

/// <summary>What a party brings along from an earlier act. The next campaign of a later one takes it all, once.</summary>
internal sealed class PriorCampaign
{
    private SerializedItem[] _items = [];
    private SerializedRecipe[] _recipes = [];
    private string[] _completedFeats = [];
    private SerializedFeatProgress[] _featProgresses = [];
    private string[] _skills = [];
    private Variable[] _actOneVariables = [];
    private List<string> _actOneQuests = [];
    /// <summary>
    /// Below zero there is nothing to bring; 0 is a real amount and overwrites the game's.
    /// </summary>
    private int _xp = -1;

    public void Set(
        SerializedItem[]? items, SerializedRecipe[]? recipes, string[]? completedFeats, SerializedFeatProgress[]? featProgresses,
        string[]? skills, Variable[]? actOneVariables, List<string>? actOneQuests, int xp)
    {
        (_items, _recipes, _completedFeats, _featProgresses) = (items ?? [], recipes ?? [], completedFeats ?? [], featProgresses ?? []);
        (_skills, _actOneVariables, _actOneQuests, _xp) = (skills ?? [], actOneVariables ?? [], actOneQuests ?? [], xp);
    }

    public void AddTo(SerializedGame game)
    {
        foreach (SerializedItem item in _items) Add(item, game);
        foreach (SerializedRecipe recipe in _recipes) Add(recipe, game);
        game.FeatProgresses.AddRange(_featProgresses);
        game.RealCompletedFeats.AddRange(_completedFeats);
        game.UnlockedSkills.AddRange(_skills);
        game.Act1BBVarsOverriden.AddRange(_actOneVariables);
        // The game gets this very list, not a copy. An empty one is skipped, as it would wipe the
        // quests that the game already has.
        if (_actOneQuests.Count > 0) game.CompletedDestinationIds = _actOneQuests;
        if (_xp >= 0) game.PartyXP = _xp;
        // Set puts new collections into the fields instead of clearing the old ones, so the quest
        // list just handed over keeps its content.
        Set(null, null, null, null, null, null, null, xp: -1);
    }

    /// <summary>Whoever has the better form of an item is not offered the plain one any more.</summary>
    private static void Add(SerializedItem item, SerializedGame game)
    {
        game.ItemInventory.Add(item);
        if (item.Model is not { IsUpgrade: true } upgrade) return;
        if (upgrade.BaseItemId != "") game.AvailableItemIds.Remove(upgrade.BaseItemId);
        else OrvikDebug.LogWarningFormat("BaseItemId is missing on Data Model with Id: '{0}'.", upgrade.Id);
    }

    private static void Add(SerializedRecipe recipe, SerializedGame game)
    {
        game.DiscoveredRecipes.Add(recipe);
        if (recipe.Model is not { IsUpgrade: true } upgrade) return;
        // An upgraded recipe withdraws two offers: the plain recipe and the plain item.
        game.AvailableRecipeIds.Remove(upgrade.BaseRecipeId);
        game.AvailableItemIds.Remove(upgrade.BaseItemId);
    }
}
