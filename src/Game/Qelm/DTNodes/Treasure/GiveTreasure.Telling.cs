/*
 * Turns a filled haul into what the players read and hear, and passes the gains on to feats and to
 * an output variable. The methods read _haul, so they must run after Give. WriteMessage changes
 * _message in place: the first argument stays the author's introduction, the second is replaced by
 * the newly built text.
 */
namespace Orvik.Qelm;

// How a treasure is told.
public sealed partial class GiveTreasure
{
    private void WriteMessage()
    {
        // Place 0 is for the introduction and place 1 for the treasure. Filling up with empty
        // texts makes both indexes below valid.
        List<MessageArgument> arguments = _message.Arguments ??= [];
        while (arguments.Count < 2) arguments.Add(new MessageArgument(MessageArgumentTypes.RawText, ""));
        _message.Key = _haul.IsSingle ? "DEFAULT_GET_TREASURE_SINGLE" : "DEFAULT_GET_TREASURE_MULTI";
        // The introduction is a key, or a variable that holds one.
        if (arguments[0].ArgType != MessageArgumentTypes.VariableString) arguments[0].ArgType = MessageArgumentTypes.LocalizationKey;
        // Resolved here only because the haul must know whether there is an introduction and how
        // it ends, to decide on a blank line between.
        string? key = arguments[0].ResolveArgument(returnAsKey: true, beginningOfSentence: true);
        string introduction = string.IsNullOrEmpty(key) ? "" : OrvikLocalization.Get(key);
        arguments[1] = new MessageArgument(MessageArgumentTypes.RawText, _haul.BuildTreasureMessage(introduction, DescribeRemoval()));
    }

    private string? DescribeRemoval() => _isRemoveEntityEnabled && GameEntity.Exists(_entityGUID.Value)
        ? OrvikLocalization.Format("REMOVE_ENTITY",
            GameEntity.GetEntity(_entityGUID.Value)!.GetNameLocalized(ignoreIsNamedSyntax: false))
        : null;

    private void OutputFirstKey()
    {
        // Without a gain the variable keeps the value it had.
        if (_outputFirstKey != null && _haul.Gained.Count > 0) _outputFirstKey.Value = _haul.Gained[0].Item.GetNameKey();
        if (_haul.Gained.Count > 1)
            OrvikDebug.LogWarning("Output first key option selected, but multiple items are gained. Possible loss of information.");
    }

    /// <summary>Whoever found the treasure is glad of it. Without a hero, a sound tells what it is.</summary>
    private void PlaySound(HeroModel? hero)
    {
        // For a single legend the hero on the card speaks instead of the finder.
        if (hero != null && _isLegendEnabled && _haul.IsSingle)
            hero = _explicitLegend == null ? null : UserCollectionManager.GetHeroModel(_explicitLegend.Hero);
        // Without a blackboard the index is -1, for which ElementAtOrDefault gives null. The sound
        // then goes by kind: recipe before gold, and gold before the generic one.
        hero ??= GameData.Game.ActivePlayers.ElementAtOrDefault(GameData.GlobalBB?.GetValue<int>("AttackingHeroIndex") ?? -1)?.Model;
        AudioController.Post(hero?.GenerateHeroBarkEventString(HeroModel.HeroVoiceBarkType.GetTreasure)
            ?? (_isRecipesEnabled ? "Reward_Recipe" : _isGoldEnabled ? "Reward_Gold" : "Reward_Generic"));
    }

    /// <summary>
    /// Runs even when no message is shown. Gains for which GetItemType has no type, such as gold,
    /// are passed over.
    /// </summary>
    private void ProgressFeats(HeroModel? hero)
    {
        foreach ((IItemDetails item, int qty) in _haul.Gained)
            if (GetItemType(item) is { } type) PersistentGameObject.Instance.FeatController.ProgressItemGain(type, hero, qty);
    }

    private static ItemType? GetItemType(IItemDetails item) => item switch
    {
        ArmorModel => ItemType.Armor,
        ConsumableModel => ItemType.Consumable,
        CraftingMaterialModel => ItemType.Material,
        RecipeModel => ItemType.Recipe,
        TrinketModel => ItemType.Trinket,
        WeaponPartsModel => ItemType.WeaponPart,
        _ => null
    };
}
