/*
 * Translates between HeroEnum values and hero ids, and finds the owned hero for a value. NONE or
 * an undefined value becomes an empty id, which finds no hero.
 */
namespace Orvik.Qelm;

// The heroes by the short names that cards and weapon parts use.
public static partial class UserCollectionManager
{
    /// <summary>
    /// The position is the enum's value, in both directions: 1 stands for HERO_DORRIN. Reordering
    /// only one side breaks the match.
    /// </summary>
    private static readonly string[] HeroIds =
        ["HERO_TESSALY", "HERO_DORRIN", "HERO_MERUVEL", "HERO_OSTRA", "HERO_PELLAM", "HERO_QUILLON"];

    public static string GetHeroId(HeroEnum hero) => Enum.IsDefined(hero) && hero != HeroEnum.NONE ? HeroIds[(int)hero] : "";

    public static HeroEnum GetHeroEnum(string? heroId)
    {
        int index = Array.IndexOf(HeroIds, heroId);
        if (index >= 0) return (HeroEnum)index;
        OrvikDebug.LogWarning("Hero enum not found for: " + heroId);
        return HeroEnum.NONE;
    }

    public static HeroModel? GetHeroModel(HeroEnum hero)
    {
        HeroModel? model = GetHero(GetHeroId(hero), ownedOnly: true);
        if (model == null) OrvikDebug.LogWarning("Skill is returning NULL hero");
        return model;
    }
}
