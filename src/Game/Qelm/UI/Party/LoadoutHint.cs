namespace Orvik.Qelm.UI;

/// <summary>What players should know before they set out: what waits in their bags, and what the screen never asks.</summary>
public static class LoadoutHint
{
    /// <param name="introductionKey">What the screen is for.</param>
    /// <param name="contentedKey">What to say when nothing better lies unused; empty for nothing.</param>
    public static string Write(string introductionKey, string contentedKey = "")
    {
        SerializedGame game = GameData.Game;
        string pieces = game.ActivePlayers.Exists(player => player.EquippedWeapons.Exists(weapon => SpareParts.ExistFor(player, weapon)))
            ? "UI_LOADOUT_PIECES"
            : HasSpareTrinket(game) ? "UI_LOADOUT_TRINKETS" : contentedKey;
        string armor = string.Join(ItemTexts.NameSeparator,
            game.ItemInventory.Select(item => item.Model).OfType<ArmorModel>().Select(TellGuardDice));
        return string.Join(' ', new[]
        {
            OrvikLocalization.Get(introductionKey), pieces == "" ? "" : OrvikLocalization.Get(pieces), TellOfAlternatives(game),
            armor == "" ? "" : ItemTexts.Format("UI_LOADOUT_ARMOR", armor),
        }.Where(sentence => sentence != ""));
    }

    /// <summary>No mark points at them, since a mark for a mere choice would never go away.</summary>
    private static string TellOfAlternatives(SerializedGame game) =>
        game.ActivePlayers.Exists(player => SpareParts.FindAlternatives(player).Any()) ? OrvikLocalization.Get("UI_LOADOUT_OTHERS") : "";

    private static string TellGuardDice(ArmorModel armor) =>
        ItemTexts.Format("UI_LOADOUT_ARMOR_DICE", ItemTexts.NameOf(armor), armor.GuardDice);

    private static bool HasSpareTrinket(SerializedGame game) =>
        UITrinketCallout.IsAnyLeft && game.ActivePlayers.Exists(player => player.EquippedTrinket == null);
}
