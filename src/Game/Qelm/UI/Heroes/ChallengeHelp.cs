/*
 * Builds a challenge hint line by line in a fixed order: who rolls, dice from companions, the
 * lucky charm, then cards; a source that gives nothing adds no line.
 */
namespace Orvik.Qelm;

/// <summary>Who rolls in a challenge, and what that hero brings along for it.</summary>
public static class ChallengeHelp
{
    public static string Tell(SerializedPlayer hero)
    {
        List<string> help = [OrvikLocalization.Format("UI_HERO_ROLLS", OrvikLocalization.Get(hero.Model?.KeyName ?? ""))];
        // Without a model there are no companions to ask, but the charm and the cards are still
        // looked at.
        List<CompanionModel> companions = hero.Model == null ? [] : UserCollectionManager.GetCompanions(hero.Model, true);
        foreach (CompanionModel companion in companions)
        {
            // Both conditions must hold: a companion with 0 dice gets no line, nor does one that
            // isn't unlocked in this game.
            if (companion.ChallengeDice > 0 && GameData.Game.UnlockedCompanions.Contains(companion.Id))
                help.Add(OrvikLocalization.Format("UI_HELP_DICE", OrvikLocalization.Get(companion.KeyName), companion.ChallengeDice));
        }
        if (hero.HasTrinketEquipped(TrinketModel.TrinketAbilityType.LuckyCharm))
            help.Add(OrvikLocalization.Format("UI_HELP_CHARM", FindMostOfCharm(hero)));
        string cards = string.Join(ItemTexts.NameSeparator, ProvidedPages.ConsumablesForRolls().Select(ItemTexts.NameOf));
        if (cards != "") help.Add(OrvikLocalization.Format("UI_YOUR_CARDS", cards));
        return string.Join('\n', help);
    }

    /// <summary>How many successes the hero's lucky charm can add.</summary>
    public static int FindMostOfCharm(SerializedPlayer hero) => hero.EquippedTrinket is { IsUpgrade: true } ? 3 : 2;
}
