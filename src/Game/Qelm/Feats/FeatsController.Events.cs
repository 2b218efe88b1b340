namespace Orvik.Qelm;

// What happens in a quest that feats may count.
public sealed partial class FeatsController
{
    /// <summary>Whether the thing that a hero uses now was on fire before. The thing itself says so.</summary>
    public static bool InteratableWasOnFire { get; set; }

    /// <summary>To be called before the game's records of the round know the attack.</summary>
    public void ProgressEnemyAttacked(SerializedEnemy enemy, SerializedPlayer player, int damage,
        int weaknessDamage, int excessWeaknessDamage)
    {
        foreach ((SerializedFeatProgress progress, FeatModel feat) in GetOpenFeats(FeatTiming.PostHeroAttack,
            FeatTiming.AfterAttackOrInteract))
            if (IsOpenTo(feat, player.HeroId) && FeatFilters.CheckParameters(feat, player, enemy))
                CountAttack(progress, feat, progress.CurrentRoundCount + 1, damage, weaknessDamage, excessWeaknessDamage);
    }

    /// <summary>The same attack once more, after the game's own records of the round know it.</summary>
    public void ProgressEnemyAttackedPostRegister(SerializedEnemy enemy, SerializedPlayer player, int damage,
        int weaknessDamage, int excessWeaknessDamage)
    {
        foreach ((SerializedFeatProgress progress, FeatModel feat) in GetOpenFeats(FeatTiming.PostHeroAttackPostRegister))
            if (IsOpenTo(feat, player.HeroId) && FeatFilters.CheckParameters(feat, player, enemy))
                CountAttack(progress, feat, GetRoundCount(progress, feat, player, enemy), damage, weaknessDamage, excessWeaknessDamage);
    }

    /// <param name="enemy">Who is defeated.</param>
    /// <param name="player">By whom; null when it was no hero.</param>
    /// <param name="diedFromAffliction">A condition did it.</param>
    public void ProgressEnemyDefeated(SerializedEnemy enemy, SerializedPlayer? player, bool diedFromAffliction)
    {
        foreach ((SerializedFeatProgress progress, FeatModel feat) in GetOpenFeats(FeatTiming.EnemyDefeat))
            if ((player == null || IsOpenTo(feat, player.HeroId)) && FeatFilters.CheckParameters(feat, player, enemy)
                && FeatFilters.Passes(feat.DiedFromAffliction, diedFromAffliction))
                Add(progress, feat, CountInRound(progress, feat, progress.CurrentRoundCount + 1, 1));
    }

    /// <summary>To be called before the counts of the round begin anew.</summary>
    public void ProgressEndOfRound() => CountForOwners(FeatTiming.EndOfRound, null);

    public void ProgressHeroInjured(SerializedPlayer? player)
    {
        foreach ((SerializedFeatProgress progress, FeatModel feat) in GetOpenFeats(FeatTiming.HeroInjured))
            if (player != null && IsValidSource(feat, player.HeroId) && FeatFilters.CheckParameters(feat, player, null))
                Add(progress, feat, 1);
    }

    public void ProgressPostEnemyAttack(SerializedEnemy? enemy) => CountForOwners(FeatTiming.PostEnemyAttack, enemy);

    public void ProgressQuestCompleted(bool won) => CountForOwners(
        FeatTiming.EndOfQuest, null, feat => FeatFilters.Passes(feat.IsVictory, won));

    /// <param name="type">The kind of what the party gains.</param>
    /// <param name="hero">Who receives it; null for the whole party.</param>
    /// <param name="quantity">How many.</param>
    public void ProgressItemGain(ItemType type, HeroModel? hero, int quantity)
    {
        foreach ((SerializedFeatProgress progress, FeatModel feat) in GetOpenFeats(FeatTiming.ItemGain))
            if (IsOpenTo(feat, hero?.Id) && (!feat.ItemType.Enable || feat.ItemType.Value.Contains(type)))
                Add(progress, feat, quantity);
    }

    /// <summary>To be called before the game's own records know of it.</summary>
    /// <param name="player">Who used something on the board.</param>
    /// <param name="type">What it is.</param>
    /// <param name="guid">Which one.</param>
    /// <param name="isVisible">It still lies there.</param>
    /// <param name="isOnFire">It burns now.</param>
    public void ProgressInteraction(SerializedPlayer player, InteractableType type, string guid, bool isVisible, bool isOnFire)
    {
        bool wasOnFire = InteratableWasOnFire;
        InteratableWasOnFire = false;
        bool isKnown = GameData.Game.FeatsData.InteractablesInteracted.Contains(guid);
        foreach ((SerializedFeatProgress progress, FeatModel feat) in GetOpenFeats(FeatTiming.TokenInteraction,
            FeatTiming.AfterAttackOrInteract))
        {
            bool countsFire = wasOnFire && feat.InteractableType.Value == InteractableType.Fire;
            bool isRemoved = !isVisible || (countsFire && !isOnFire);
            // Heroes look at sight tokens all the time. Only a feat about them counts that.
            bool isRightType = feat.InteractableType.Enable
                ? countsFire || feat.InteractableType.Value == type
                : type != InteractableType.SightToken;
            if (isRightType && IsValidSource(feat, player.HeroId) && FeatFilters.CheckParameters(feat, player, null)
                && (isRemoved || !feat.RequireObjectRemove.Enable) && FeatFilters.Passes(feat.FirstTimeInteracted, !isKnown))
                Add(progress, feat, CountInRound(progress, feat, progress.CurrentRoundCount + 1, 1));
        }
    }

    /// <summary>The feats that the party's heroes are at and that count at such a moment.</summary>
    private IEnumerable<(SerializedFeatProgress Progress, FeatModel Feat)> GetOpenFeats(params FeatTiming[] timings)
    {
        foreach (SerializedFeatProgress progress in _featProgresses ?? [])
            if (FindFeat(progress.RealFeatId) is { } feat && !IsComplete(feat) && IsHeroInQuest(feat) && timings.Contains(feat.Timing)
                && progress.Count < feat.Goal)
                yield return (progress, feat);
    }

    /// <summary>Counts what is no hero's doing for the hero of each feat.</summary>
    private void CountForOwners(FeatTiming timing, SerializedEnemy? enemy, Func<FeatModel, bool>? condition = null)
    {
        foreach ((SerializedFeatProgress progress, FeatModel feat) in GetOpenFeats(timing))
            if (FeatFilters.CheckParameters(feat, GetPlayerOf(feat), enemy) && condition?.Invoke(feat) != false)
                Add(progress, feat, 1);
    }

    /// <summary>Whether the feat counts what this hero does; without a hero, what the whole party does.</summary>
    private static bool IsOpenTo(FeatModel feat, string? heroId) =>
        feat.AnyHero is { Enable: true, Value: true } || (heroId != null && IsValidSource(feat, heroId));
}
