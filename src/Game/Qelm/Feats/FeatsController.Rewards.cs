/*
 * Hands out feat rewards and builds the text that names them. UnlockRewards empties the two lists
 * and passes each reward to UnlockReward, which picks the path by type: cards enter the game's
 * unlocked lists, recipes its treasure. Both paths add a line to a list and show the callout.
 * BuildTreasureMessage reads the lists, which keep their lines until the next UnlockRewards.
 */
using System.Globalization;
using System.Text;

namespace Orvik.Qelm;

// What a completed feat gives to its hero and the party.
public sealed partial class FeatsController
{
    private const string TAG_LOG = DebugConstants.TAG_LOG_FEAT_CONTROLLER;

    /// <summary>The cards of the last reward, which players take from the box.</summary>
    private readonly StringBuilder _sbPhysicalList = new();

    /// <summary>The recipes of the last reward, which only the program holds.</summary>
    private readonly StringBuilder _sbDigitalList = new();

    public void UnlockRewards(IEnumerable<ModelBase> rewards)
    {
        // Cleared here and not in UnlockReward, so a batch adds up; a direct call of UnlockReward
        // adds to the text already there.
        _sbPhysicalList.Clear();
        _sbDigitalList.Clear();
        // OfType silently drops nulls and models that are no IFeatReward, so they never reach the
        // error below.
        foreach (IFeatReward reward in rewards.OfType<IFeatReward>()) UnlockReward(reward);
    }

    public void UnlockReward(IFeatReward? reward)
    {
        switch (reward)
        {
            case SkillModel skill: UnlockCard(skill, Game.UnlockedSkills); break;
            case LegendModel legend: UnlockCard(legend, Game.UnlockedLegends); break;
            case CompanionModel companion: UnlockCard(companion, Game.UnlockedCompanions); break;
            case RecipeModel recipe: UnlockRecipe(recipe); break;
            default: OrvikDebug.LogError($"Unable to unlock {reward}", TAG_LOG); break;
        }
    }

    public string GetRewardDescription() => BuildTreasureMessage();

    /// <summary>Names the last reward; empty when there was none.</summary>
    public string BuildTreasureMessage()
    {
        string physical = Format("GAIN_PHYSICAL_TREASURE", _sbPhysicalList);
        string digital = Format("GAIN_DIGITAL_TREASURE", _sbDigitalList);
        // With one part empty, plain joining gives the other part without blank lines, or "" if
        // both are empty.
        return physical != "" && digital != "" ? $"{physical}\n\n{digital}" : physical + digital;
    }

    private void UnlockCard(XPCardModel card, List<string> unlocked)
    {
        unlocked.AddUniqueItem(card.Id);
        string hero = OrvikLocalization.Get($"{UserCollectionManager.GetHeroId(card.Hero)}_NAME");
        AppendTreasure($"{OrvikLocalization.Get(card.Id)} ({hero})", isPhysical: true);
        ShowGain(new XPCardDetails(card.KeyName, card.Hero));
    }

    /// <summary>A recipe that the party knows becomes its better form.</summary>
    private void UnlockRecipe(RecipeModel recipe)
    {
        // An unknown recipe is gained itself, a known one yields its upgrade. If there is no
        // upgrade, or the party has that too, nothing is added, named or shown.
        RecipeModel? gained = Game.GetDiscoveredRecipe(recipe) == null ? recipe : recipe.GetRecipeUpgrade();
        if (gained == null || Game.GetDiscoveredRecipe(gained) != null) return;
        Game.AddTreasureDuringQuest(new SerializedRecipe(gained), quest: true);
        AppendTreasure(gained.GetFormattedRecipeName(), isPhysical: false);
        ShowGain(gained);
        Game.QuestSummary.AddToObtainedItems(gained.Id, 1);
    }

    private void AppendTreasure(string text, bool isPhysical) =>
        (isPhysical ? _sbPhysicalList : _sbDigitalList).Append("\n  - ").Append(text);

    private static void ShowGain(IItemDetails item)
    {
        UIInventoryChangedCallout callout = UIGame.Instance.InventoryChangedCallout;
        callout.SyncTo([new InventoryChange(item, 1)], null);
        callout.Object.IsSwitchedOn = true;
    }

    /// <summary>
    /// An empty list gives "" so that its heading doesn't stand alone.
    /// </summary>
    private static string Format(string key, StringBuilder list) =>
        list.Length == 0 ? "" : string.Format(CultureInfo.InvariantCulture, OrvikLocalization.Get(key), list);
}
