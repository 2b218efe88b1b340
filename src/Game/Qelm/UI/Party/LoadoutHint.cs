namespace Orvik.Qelm.UI;

/// <summary>What players should know before they set out: what waits in their bags, and what the screen never asks.</summary>
public static class LoadoutHint
{
    /// <param name="introductionKey">What the screen is for.</param>
    /// <param name="contentedKey">What to say when nothing better lies unused; empty for nothing.</param>
    public static string Write(string introductionKey, string contentedKey = "")
    {
        SerializedGame game = GameData.Game;
        string unused = FindUnused(game) ?? contentedKey;
        string armor = string.Join(", ", game.ItemInventory.Select(item => item.Model).OfType<ArmorModel>().Select(ItemTexts.NameOf));
        return string.Join(' ', new[]
        {
            OrvikLocalization.Get(introductionKey), unused == "" ? "" : OrvikLocalization.Get(unused),
            armor == "" ? "" : ItemTexts.Format("UI_LOADOUT_ARMOR", armor),
        }.Where(sentence => sentence != ""));
    }

    /// <summary>The key of what is best told first.</summary>
    private static string? FindUnused(SerializedGame game)
    {
        if (game.ActivePlayers.Exists(player => FeatRewards.AwaitHero(player.HeroId))) return "UI_LOADOUT_FEATS";
        if (game.ActivePlayers.Exists(player => player.EquippedWeapons.Exists(weapon => SpareParts.ExistFor(player, weapon))))
            return "UI_LOADOUT_PIECES";
        return UITrinketCallout.IsAnyLeft && game.ActivePlayers.Exists(player => player.EquippedTrinket == null)
            ? "UI_LOADOUT_TRINKETS" : null;
    }
}
