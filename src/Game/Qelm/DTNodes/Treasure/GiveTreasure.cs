/*
 * Puts each enabled kind of treasure into one Haul, then tells the players about all of it in a
 * single message. The replay begins before execution; OnExecute checks the condition, gives,
 * reports to feats and shows the message. Once that is finished, new weapon parts are offered for
 * fitting one after another, and only then does the base class end the step. A pause while the
 * step is running undoes the gains through the game's history. Where nothing could be given, gold
 * takes its place.
 */
namespace Orvik.Qelm;

/// <summary>
/// Gives the party what it has found or earned: all at once, with one message. After Back, the same treasure is found again.
/// </summary>
public sealed partial class GiveTreasure : MessageNode
{
    private readonly RandomReplay _replay = new();
    private Haul _haul = new(isSingle: false);

    protected override void OnBeforeExecute()
    {
        // Comes before OnExecute, where the draws are made, so that they fall within the replay.
        _replay.Begin();
        GameData.Instance.SetDirty();
        base.OnBeforeExecute();
    }

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (_conditionalEnabled && !_conditionalTo.Value)
        {
            Continue();
            return NodeStatus.Optional;
        }
        HeroModel? hero = ((Tree.Owner as IProcess)?.Context as SerializedPlayer)?.Model;
        // Every execution starts with a new haul; otherwise the gains of an earlier run would be
        // told and counted again.
        _haul = new Haul(IsSingleTreasure);
        // Give fails only with an empty haul, so there is nothing to tell or to count.
        if (!Give(hero))
        {
            OrvikDebug.LogError("_explicitGold was null");
            Continue();
            return NodeStatus.Success;
        }
        // The output and the feats come before the silent exit, because they are due even without
        // a message.
        if (_outputKeyEnabled) OutputFirstKey();
        ProgressFeats(hero);
        if (_doNotShowMessage)
        {
            Continue();
            return NodeStatus.Success;
        }
        if (_haul.Gained.Count > 0) PlaySound(hero);
        WriteMessage();
        UIGame.Instance.InventoryChangedCallout.SyncTo([.. _haul.Gained], null);
        UIGame.Instance.InventoryChangedCallout.Object.IsSwitchedOn = true;
        return base.OnExecute(agent, blackboard);
    }

    protected override void OnMessageFinished()
    {
        UIGame.Instance.InventoryChangedCallout.CloseCallout();
        OfferToFit(first: 0);
    }

    protected override void OnMessageUndo()
    {
        UIGame.Instance.InventoryChangedCallout.CloseCallout();
        base.OnMessageUndo();
    }

    /// <summary>Something else comes first. Then the step is taken anew, so what it gave is taken back for now.</summary>
    protected override void OnGraphPaused()
    {
        // Only a step that is still running is taken anew. A finished one keeps what it gave.
        if (Status != NodeStatus.Running) return;
        UIGame.Instance.InventoryChangedCallout.Object.IsSwitchedOn = UIGame.Instance.PieceFound.Object.IsSwitchedOn = false;
        GameData data = GameData.Instance;
        // The order matters: Undo takes the gains back first, and only then is the state captured
        // and recorded. Captured earlier, it would still contain the treasure, and the repeated
        // step would add it a second time.
        data.History.ClearSnapshot();
        data.History.Undo();
        _replay.Interrupt();
        data.History.Capture();
        data.History.Record();
        SerializedEnemy.RefreshAllViews();
    }

    protected override void OnReset() => _replay.Forget();

    /// <summary>
    /// Between quests the party may be past the armory already, so it can fit a new weapon part on the spot. Only then is the
    /// treasure's step over, and Back takes the part off again with the treasure.
    /// </summary>
    /// <param name="first">The place among the gains from which on none has been offered yet.</param>
    private void OfferToFit(int first)
    {
        // With gains of gold, part, armor, part, the search from 0 finds 1, the one from 2 finds
        // 3, and the one from 4 finds nothing and ends the step. A start equal to the count is
        // allowed, so next + 1 can't go too far. Away from the world map the step ends at once.
        int next = WorldMapSceneController.IsInitialized ? _haul.Gained.FindIndex(first, CanBeFitted) : -1;
        if (next < 0) base.OnMessageFinished();
        else UIGame.Instance.PieceFound.Play((ItemModel)_haul.Gained[next].Item, IfWaiting(() => OfferToFit(next + 1)));

        static bool CanBeFitted(InventoryChange gain) => gain.Item is WeaponPartsModel part && GameData.Game.FindWeaponFor(part) != null;
    }

    /// <summary>False when there is nothing to give, not even gold.</summary>
    private bool Give(HeroModel? hero)
    {
        // Both locals can be changed by FallBackOnGold, which is why gold is given only after
        // items, consumables and recipes. The amount is read even when the gold switch is off, as
        // the fallback builds on it.
        int gold = _explicitGold?.Value ?? 0;
        bool givesGold = _isGoldEnabled;
        if (_isLootEnabled) new LootDraw(_haul, $"{Tree.Agent?.Object.Name} - {GetType().Name}").GiveLoot(_lootEntries);
        if (_isRawMaterialEnabled) GiveRawMaterials();
        if (_isItemEnabled)
        {
            GiveItems();
            string backup = _isRandomItem ? OrvikLocalization.Get("NO_ITEM_BACKUP")
                : OrvikLocalization.Format("NO_GIFT_BACKUP", string.Join(", ", ExplicitItems.Select(ItemTexts.NameOf)));
            // Only a single treasure falls back here. With several kinds, a later one may still
            // fill the haul, so that case waits for the check at the end.
            if (_haul is { IsSingle: true, IsEmpty: true } && !FallBackOnGold(backup)) return false;
        }
        if (_isConsumablesEnabled) new ConsumableDraw(_haul, hero, _isConsumableUpgrade.Value).Give(_consumablePairs);
        if (_isRecipesEnabled)
        {
            GiveRecipe();
            if (_haul is { IsSingle: true, IsEmpty: true } && !FallBackOnGold(OrvikLocalization.Get("NO_RECIPE_BACKUP"))) return false;
        }
        if (givesGold) GiveGold(gold);
        if (_isSkillEnabled) GiveCards(_explicitSkill, _explicitSkills, GameData.Game.UnlockedSkills);
        if (_isLegendEnabled) GiveCards(_explicitLegend, _explicitLegends, GameData.Game.UnlockedLegends);
        if (_isCompanionEnabled) GiveCards(_explicitCompanion, _explicitCompanions, GameData.Game.UnlockedCompanions);
        // Reached with an empty haul when, for example, all the cards were unlocked already. Gold
        // can't be given twice, since giving it above would have filled the haul.
        if (!_haul.IsEmpty) return true;
        if (!FallBackOnGold(OrvikLocalization.Get("NO_ITEM_BACKUP"))) return false;
        GiveGold(gold);
        return true;

        // Tells the reason and switches gold on. With 50 set and a small loot of 20 the party gets
        // 70; without a blackboard it gets just the 50.
        bool FallBackOnGold(string reason)
        {
            _haul.AddBackup(reason);
            if (_explicitGold == null) return false;
            gold += GameData.GlobalBB?.GetValue<int>("Loot_Small") ?? 0;
            return givesGold = true;
        }
    }

    private void GiveRawMaterials()
    {
        IReadOnlyList<CraftingMaterialModel> all = UserCollectionManager.GetCraftingMaterials(true);
        foreach (RawMaterialPair pair in _rawMaterialPairs)
        {
            // An index outside the list gives null, which is logged below like a missing model.
            // Only that pair is skipped.
            CraftingMaterialModel? material = pair.IsRandom ? all.ElementAtOrDefault(OrvikTools.GetRandomIndex(all)) : pair.Model;
            if (material == null)
            {
                OrvikDebug.LogError("Unable to add NULL consumable.");
                continue;
            }
            GameData.Game.GainMaterial(material, pair.Qty);
            _haul.Add(material, pair.Qty, ItemTexts.Count(pair.Qty, material));
        }
    }

    /// <summary>
    /// The single item comes first, and OfType drops the empty places.
    /// </summary>
    private IEnumerable<ItemModel> ExplicitItems => _explicitItems.Prepend(_explicitItem).OfType<ItemModel>();

    private void GiveItems()
    {
        var draw = new ItemDraw(_haul);
        if (_isRandomItem) draw.GiveRandomItem(new ItemChoice(_isItemFiltered, _itemTypeFilter, _weaponClassFilter));
        else draw.GiveItems([.. ExplicitItems]);
    }

    private void GiveRecipe()
    {
        var draw = new ItemDraw(_haul);
        var choice = new ItemChoice(_isRecipeFiltered, _recipeTypeFilter, _weaponClassRecipeFilter);
        // Without an explicit recipe nothing is added, and a single treasure then falls back on
        // gold.
        if (_isRandomRecipe) draw.GiveRandomRecipe(choice);
        else draw.GiveRecipe(_explicitRecipe);
    }

    private void GiveGold(int amount)
    {
        // An amount of 0 is added to the haul as well, which is then no longer empty.
        GameData.Game.ChangeGoldDuringQuest(amount);
        var gold = new GoldDetails(amount);
        _haul.Add(gold, amount, ItemTexts.Count(amount, gold));
    }

    /// <summary>
    /// The list passed in is the game's own, so adding the id to it is what unlocks the card.
    /// </summary>
    private void GiveCards(XPCardModel? single, XPCardModel?[] several, List<string> unlocked)
    {
        foreach (XPCardModel card in several.Prepend(single).OfType<XPCardModel>())
        {
            // A card that is named twice in the settings is refused the second time, so it is told
            // only once.
            if (!unlocked.AddUniqueItem(card.Id))
            {
                OrvikDebug.LogWarning(card.Name + " is already in inventory.");
                continue;
            }
            string name = OrvikLocalization.Get(card.Id);
            string hero = OrvikLocalization.Get(UserCollectionManager.GetHeroId(card.Hero) + "_NAME");
            _haul.Add(new XPCardDetails(name, card.Hero), 1, $"{name} ({hero})", isPhysical: true);
        }
    }
}
