namespace Orvik.Qelm;

/// <summary>What the heroes of the party wear and wield that can act by itself.</summary>
public static class PartyGear
{
    /// <summary>The trinkets that act when this hero does.</summary>
    public static List<TrinketModel> GetActiveTrinket(this SerializedGame game, string playerHeroId)
    {
        var acting = new List<TrinketModel>();
        foreach (SerializedPlayer player in game.ActivePlayers)
            if (player.EquippedTrinket is { hasLogic: true } trinket && (trinket.isGlobal || player.HeroId == playerHeroId))
                acting.Add(trinket);
        return acting;
    }

    /// <summary>Whether someone in the party wears such a trinket.</summary>
    public static bool GetEquippedTrinketOnActive(this SerializedGame game, TrinketModel.TrinketAbilityType abilityType,
        out bool isUpgraded)
    {
        SerializedPlayer? wearer = game.ActivePlayers.Find(player => player.HasTrinketEquipped(abilityType));
        isUpgraded = wearer?.EquippedTrinket?.IsUpgrade == true;
        return wearer != null;
    }

    /// <summary>The screen never learns who wears it.</summary>
    public static IEnumerable<ArmorModel> GetArmor(this SerializedGame game) =>
        game.ItemInventory.Select(item => item.Model).OfType<ArmorModel>();

    /// <summary>Everything in the party that can have an ability of its own. Empty slots count as empty entries.</summary>
    public static List<ItemModel?> GetActiveHeroesWeaponPartsAndTrinkets(this SerializedGame game)
    {
        var found = new List<ItemModel?>();
        foreach (SerializedPlayer player in game.ActivePlayers)
        {
            foreach (SerializedWeapon weapon in player.EquippedWeapons) found.AddRange([weapon.PartB, weapon.PartC]);
            if (player.EquippedTrinket is { } trinket) found.Add(trinket);
        }
        return found;
    }
}
