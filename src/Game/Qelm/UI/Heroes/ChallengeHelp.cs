namespace Orvik.Qelm;

/// <summary>What a hero brings along that counts for a challenge.</summary>
public static class ChallengeHelp
{
    /// <summary>Null for a hero who has nothing but the dice.</summary>
    public static string? Tell(SerializedPlayer hero)
    {
        List<string> help = [];
        List<CompanionModel> companions = hero.Model == null ? [] : UserCollectionManager.GetCompanions(hero.Model, true);
        foreach (CompanionModel companion in companions)
        {
            if (companion.ChallengeDice > 0 && GameData.Game.UnlockedCompanions.Contains(companion.Id))
                help.Add(OrvikLocalization.Format("UI_HELP_DICE", OrvikLocalization.Get(companion.KeyName), companion.ChallengeDice));
        }
        if (hero.HasTrinketEquipped(TrinketModel.TrinketAbilityType.LuckyCharm))
            help.Add(OrvikLocalization.Format("UI_HELP_CHARM", FindMostOfCharm(hero)));
        return help.Count == 0 ? null : string.Join('\n', help);
    }

    /// <summary>How many successes the hero's lucky charm can add.</summary>
    public static int FindMostOfCharm(SerializedPlayer hero) => hero.EquippedTrinket is { IsUpgrade: true } ? 3 : 2;
}
