/*
 * Builds the lists of asset packs for a quest and for the world map. Both start from a fixed set,
 * then add what the party and the owned collection call for. The fixed packs and that of the act
 * are listed even when loaded already, while those of heroes, weapons and enemies go through Add,
 * which drops loaded ones.
 */
namespace Orvik.Qelm;

/// <summary>The packs that a scene needs beside its own.</summary>
internal static class ScenePacks
{
    public static string[] ListForQuest(QuestModel quest, SerializedGame game)
    {
        List<string> packs =
        [
            DataConstants.GAMEREQ_AB_NAME, DataConstants.UITEXTURES_AB_NAME, DataConstants.SHARED_MATERIALS_AB_NAME,
            DataConstants.DATABASE_AB_NAME,
            "qelm/act1", DataConstants.ITEMS_AB_NAME, DataConstants.RULES_AB_NAME, "qelm/enemies/_portraits",
        ];
        // The first act's pack is in the fixed set, so only a quest of another act adds one, named
        // after the campaign's act.
        if (quest.Act != Act.ActI) packs.AddUniqueItem("qelm/" + game.CurrentAct.AsString()!.ToLowerInvariant());
        foreach (SerializedPlayer player in game.AllPlayers) Add(packs, player.Model?.DataAssetBundleName);
        foreach (WeaponModel weapon in UserCollectionManager.GetWeapons(ownedOnly: true)) Add(packs, weapon.DataAssetBundleName);
        // Enemies of owned products count whether or not the game has them in play.
        foreach (ProductModel product in UserCollectionManager.GetProducts(ownedOnly: true))
            foreach (EnemyModel? enemy in product.Enemies) Add(packs, enemy?.DataAssetBundleName);
        return [.. packs];
    }

    public static string[] ListForMap(SerializedGame game)
    {
        string act = game.CurrentAct.AsString()!.ToLowerInvariant();
        List<string> packs =
        [
            DataConstants.ITEMS_AB_NAME, DataConstants.RULES_AB_NAME, "qelm/travelevents", "qelm/cityevents", "qelm/narrativeevents",
            DataConstants.GAMEREQ_AB_NAME, DataConstants.UITEXTURES_AB_NAME, DataConstants.AB_STORY_MSG_CHARACTERS,
            "qelm/" + act, "qelm/worldmap/" + act,
        ];
        foreach (HeroModel hero in game.AllPlayers.Select(player => player.Model).OfType<HeroModel>())
        {
            Add(packs, hero.DataAssetBundleName);
            foreach (WeaponModel weapon in hero.StartingWeapons) Add(packs, weapon.DataAssetBundleName);
        }
        // Owned weapons add their packs here only if they are runes; others come in just as a
        // hero's starting weapons.
        foreach (WeaponModel weapon in UserCollectionManager.GetWeapons(ownedOnly: true))
            if (weapon.Class == WeaponClasses.Rune) Add(packs, weapon.DataAssetBundleName);
        return [.. packs];
    }

    private static void Add(List<string> packs, string? pack)
    {
        // A missing model gives a null name, which ends here, so callers need not check.
        if (!string.IsNullOrEmpty(pack) && !PersistentGameObject.Instance.ABLoader.IsLoaded(pack)) packs.AddUniqueItem(pack);
    }
}
