/*
 * Turns a list of finds into crafting materials, adds them to the game and lists them in the haul.
 * For each entry GiveLoot picks a loot model, counts the find, lets Draw choose up to two
 * materials and spend the entry's points on them through Fill, and books the result in Give. A
 * failure at one entry ends the whole call, while what earlier entries gave stays. The counters
 * LootRemaining and LootUncommon live in the game, so they carry over from one call to the next.
 */
namespace Orvik.Qelm;

/// <summary>
/// Draws the crafting materials of finds. Over some finds, as many uncommon ones come up as the campaign means to give.
/// </summary>
internal sealed class LootDraw(Haul haul, string giver)
{
    private const int FindsOfWindow = 10;
    /// <summary>
    /// Chance that the next piece is the common one, rolled only while the points allow either.
    /// </summary>
    private const float CommonBesideUncommon = 0.95f;
    private const float SecondOfCommon = 0.61f;

    public void GiveLoot(LootEntry[] entries)
    {
        if (GameData.GlobalBB is not { } global)
        {
            OrvikDebug.LogError("Unable to find Global_BB blackboard, skipping...");
            return;
        }
        // Worked out once, before the loop moves the counters, so the entries of one call share
        // the same chance.
        float uncommonChance = GameData.Game.GetUncommonMaterialPercent(global.GetValue<int>("LootTarget"));
        foreach (LootEntry entry in entries)
        {
            if (ChooseLoot(entry) is not { } loot)
            {
                OrvikDebug.LogError($"{giver}: No eligible loot. Skipping...");
                return;
            }
            // Has to come before Draw: a new window sets LootUncommon to 0, which would wipe out
            // an uncommon find that Draw had just counted.
            CountFind();
            if (Draw(loot, entry.RewardPoints.Value, uncommonChance) is not { } materials) return;
            Give(loot, materials);
        }
    }

    private LootModel? ChooseLoot(LootEntry entry)
    {
        if (entry.IsRandom) return OrvikTools.GetRandomElement(entry.Criteria.GetFilteredLoots());
        if (entry.IsExplicitLoot.Value) return OrvikTools.GetRandomElement(entry.ExplicitLoot);
        if (string.IsNullOrEmpty(entry.AssociatedEnemyGUID.Value)) OrvikDebug.LogError($"{giver}: Enemy GUID must not be null.");
        return OrvikTools.GetRandomElement((GameEntity.GetEntity(entry.AssociatedEnemyGUID.Value) as SerializedEnemy)?.Model?.DefaultLoot);
    }

    private static void CountFind()
    {
        if (GameData.Game.LootRemaining != 0) GameData.Game.LootRemaining--;
        else (GameData.Game.LootRemaining, GameData.Game.LootUncommon) = (FindsOfWindow, 0);
    }

    private static OrderedDictionary<CraftingMaterialModel, int>? Draw(LootModel loot, int budget, float uncommonChance)
    {
        if (uncommonChance > RandomGenerator.Rules.Float(0, 1))
        {
            GameData.Game.LootUncommon++;
            CraftingMaterialModel? common = DrawMaterial(isCommon: true), uncommon = DrawMaterial(isCommon: false);
            // The common material may be null here; Fill then spends all the points on the
            // uncommon one.
            if (uncommon != null)
                return Fill(budget, uncommon, common, uncommon, () => RandomGenerator.Rules.Float(0, 1) < CommonBesideUncommon);
            OrvikDebug.LogError($"Loot {loot} doesn't have any uncommon materials. Skipping...");
            return null;
        }
        // Nothing here keeps the two draws apart. If both give the same model, Fill counts it
        // under one key and Give uses the text for a single material.
        CraftingMaterialModel? first = DrawMaterial(isCommon: true), second = DrawMaterial(isCommon: true);
        if (first == null || second == null)
        {
            OrvikDebug.LogError($"Loot {loot} doesn't have any common materials. Skipping...");
            return null;
        }
        // A coin decides the first piece. After that the first material needs a roll above 0.61,
        // so the second is favoured while both can be paid for.
        return Fill(budget, OrvikTools.GetRandomBool() ? first : second, first, second, () =>
            RandomGenerator.Rules.Float(0, 1) > SecondOfCommon);

        CraftingMaterialModel? DrawMaterial(bool isCommon) => loot.GetRandomCraftingMaterial(isCommon, int.MaxValue);
    }

    /// <summary>Takes one in any case, and then as much as the points allow. Chance decides only where both can be had.</summary>
    private static OrderedDictionary<CraftingMaterialModel, int> Fill(
        int budget, CraftingMaterialModel start, CraftingMaterialModel? a, CraftingMaterialModel b, Func<bool> drawsA)
    {
        var taken = new OrderedDictionary<CraftingMaterialModel, int>();
        CraftingMaterialModel? next = start;
        while (next != null)
        {
            // Keys keep the order in which they were first taken, so the start material is at
            // index 0, which Give relies on.
            taken[next] = taken.GetValueOrDefault(next) + 1;
            budget -= CostOf(next);
            // With 5 points, a costing 2, b costing 3 and b as start, 2 points are left: only a
            // fits, so it is taken without a roll. Then 0 are left and the loop ends with one of
            // each.
            bool canTakeA = a != null && budget >= CostOf(a), canTakeB = budget >= CostOf(b);
            next = canTakeA && (!canTakeB || drawsA()) ? a : canTakeB ? b : null;
        }
        return taken;

        // A worthless material would never use the points up.
        static int CostOf(CraftingMaterialModel material) => Math.Max(1, material.Value);
    }

    /// <summary>
    /// Needs one or two materials, which Fill ensures by taking the start piece even when it costs
    /// more than the budget.
    /// </summary>
    private void Give(LootModel loot, OrderedDictionary<CraftingMaterialModel, int> materials)
    {
        foreach ((CraftingMaterialModel material, int count) in materials)
        {
            GameData.Game.GainMaterial(material, count);
            haul.Gained.Add(new InventoryChange(material, count));
        }
        string name = OrvikLocalization.Get(loot.KeyName);
        (CraftingMaterialModel first, int firstCount) = materials.GetAt(0);
        if (materials.Count == 1)
        {
            haul.AppendTreasure(OrvikLocalization.Format("DEFAULT_MATERIAL_LIST_SINGLE",
                firstCount, NameOf(first), name),
                isPhysical: false);
            return;
        }
        (CraftingMaterialModel second, int secondCount) = materials.GetAt(1);
        // The later material is named first, so after an uncommon draw the common one leads the
        // sentence.
        haul.AppendTreasure(OrvikLocalization.Format("DEFAULT_MATERIAL_LIST_DOUBLE",
            secondCount, NameOf(second), firstCount, NameOf(first), name), isPhysical: false);

        static string NameOf(CraftingMaterialModel material) => OrvikLocalization.Get(material.KeyName);
    }
}
