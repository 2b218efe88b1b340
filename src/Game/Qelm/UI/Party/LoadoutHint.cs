namespace Orvik.Qelm.UI;

/// <summary>What players should know before they set out: what waits in their bags, and what the screen never asks.</summary>
public static class LoadoutHint
{
    /// <summary>One line on what to press, with the most useful advice of several, and one on the armour.</summary>
    /// <param name="introductionKey">What the screen is for.</param>
    /// <param name="contentedKey">What to say when nothing else lies unused; empty for nothing.</param>
    public static string Write(string introductionKey, string contentedKey = "")
    {
        SerializedGame game = GameData.Game;
        string adviceKey = FindAdvice(game) ?? contentedKey;
        string advice = adviceKey == "" ? "" : $" {OrvikLocalization.Get(adviceKey)}";
        string armor = string.Join(ItemTexts.NameSeparator, game.GetArmor().Select(TellGuardDice));
        string hint = OrvikLocalization.Get(introductionKey) + advice;
        return armor == "" ? hint : $"{hint}\n{OrvikLocalization.Format("UI_LOADOUT_ARMOR", armor)}";
    }

    private static string? FindAdvice(SerializedGame game)
    {
        if (game.ActivePlayers.Exists(player => player.EquippedWeapons.Exists(weapon => SpareParts.ExistFor(player, weapon))))
            return "UI_LOADOUT_PIECES";
        if (HasSpareTrinket(game)) return "UI_LOADOUT_TRINKETS";
        // No mark points at them, since a mark for a mere choice would never go away.
        return game.ActivePlayers.Exists(player => SpareParts.FindAlternatives(player).Any()) ? "UI_LOADOUT_OTHERS" : null;
    }

    private static string TellGuardDice(ArmorModel armor) =>
        OrvikLocalization.Format("UI_LOADOUT_ARMOR_DICE", ItemTexts.NameOf(armor), armor.GuardDice);

    private static bool HasSpareTrinket(SerializedGame game) =>
        UITrinketCallout.IsAnyLeft && game.ActivePlayers.Exists(player => player.EquippedTrinket == null);
}
