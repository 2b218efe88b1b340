/*
 * Collects the eligible consumables in a pool once, then serves the requested pairs from it in
 * order. A random pair draws from the pool; an explicit one gives its own model, or a draw if that
 * model isn't eligible. What is given goes to the game, the quest summary and the haul, while
 * pairs left without a consumable are counted and told in one backup text.
 */
namespace Orvik.Qelm;

/// <summary>Hands out consumables that the party has none of yet.</summary>
internal sealed class ConsumableDraw
{
    /// <summary>Heals too well for players who are still learning.</summary>
    private const string VigorPotion = "CSM_VIGOR_POTION";

    private readonly Haul _haul;
    private readonly List<ConsumableModel> _pool;

    public ConsumableDraw(Haul haul, HeroModel? hero, bool isUpgrade)
    {
        _haul = haul;
        // The flag selects either upgrades or plain forms, not a mix. A consumable limited to
        // certain heroes gets in only if this hero is among them.
        _pool = UserCollectionManager.GetConsumablesFiltered(ownedOnly: true, includeUpgrades: isUpgrade, includeNonUpgrades: !isUpgrade)
            .Cast<ConsumableModel>()
            .Where(consumable => IsEligible(consumable)
                && (consumable.LimitedHeroesId.Count == 0 || consumable.LimitedHeroesId.Contains(hero?.Id ?? "")))
            .ToList();
    }

    public void Give(ConsumablePair[] pairs)
    {
        int missing = 0;
        foreach (ConsumablePair pair in pairs)
        {
            if (Choose(pair) is { } consumable) Give(consumable, pair.Qty);
            else missing++;
        }
        if (missing == 1) _haul.AddBackup(OrvikLocalization.Get("CONSUMABLE_BACKUP"));
        if (missing > 1)
            _haul.AddBackup(OrvikLocalization.Format("CONSUMABLE_BACKUP_MULTIPLE", missing));
    }

    private ConsumableModel? Choose(ConsumablePair pair)
    {
        if (pair.IsRandom)
        {
            // A draw takes its result out of the pool, so each rejected potion makes the pool
            // smaller and the loop must end.
            ConsumableModel? drawn = Draw();
            while (drawn?.Id == VigorPotion && GameData.Game.QuestId == DataConstants.ACT_1_QUEST_ONE_ID && _pool.Count > 1) drawn = Draw();
            return drawn;
        }
        // Eligibility is asked again here because earlier pairs may have changed what the party
        // holds. A missing model is not eligible either and leads to a draw.
        if (IsEligible(pair.Model)) return pair.Model;
        OrvikDebug.LogWarning($"Consumable {pair.Model} is not eligible to be given. A random consumable will be awarded instead.");
        return Draw();
    }

    private ConsumableModel? Draw() => OrvikTools.GetRandomElement(_pool, remove: true);

    private void Give(ConsumableModel consumable, int qty)
    {
        GameData.Game.AddConsumable(consumable, qty);
        GameData.Game.QuestSummary.AddToObtainedItems(consumable.Id, qty);
        _haul.AddWithRule(consumable, qty, ItemTexts.Count(qty, consumable), isPhysical: true);
    }

    private static bool IsEligible(ConsumableModel? consumable)
    {
        if (consumable == null) return false;
        // An upgrade is barred while the party holds its plain form: with one plain potion in
        // hand, IsEligible is false for the plain one, and so for the upgrade.
        if (consumable is { IsUpgrade: true, BaseItemId: not "" } && UserCollectionManager.GetItem(consumable.BaseItemId, true) is { } plain
            && !(plain is ConsumableModel plainConsumable ? IsEligible(plainConsumable) : GameData.Game.GetItem(plain) == null))
            return false;
        // A record with a quantity of 0 counts as having none.
        return GameData.Game.GetConsumableItem(consumable, questOnly: true) is null or { Qty: 0 }
            && GameData.Game.GetConsumableItem(consumable, questOnly: false) is null or { Qty: 0 };
    }
}
