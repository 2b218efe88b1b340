namespace Orvik.Qelm;

// Which feats a hero can take on next.
public sealed partial class FeatsController
{
    /// <summary>Puts up to two feats of the same hero on offer.</summary>
    /// <param name="feat">The feat that has ended.</param>
    /// <param name="skipFeatId">A feat that the players would rather replace than complete; it doesn't come again.</param>
    public void AddAvailableFeatsToPending(FeatModel feat, string? skipFeatId)
    {
        if (feat.HeroSource is { } hero)
        {
            Get2AvailableFeats(hero, out string? first, out string? second, skipFeatId);
            if (first != null) GameData.Game.PendingNewFeatIds.AddUniqueItem(first);
            if (second != null) GameData.Game.PendingNewFeatIds.AddUniqueItem(second);
        }
        UIGame.Instance.PartyMenu.ShowNewFeats(string.IsNullOrEmpty(skipFeatId));
    }

    public void Get2AvailableFeats(HeroModel hero, out string? featId1, out string? featId2, string? skipFeatId)
    {
        List<string> ids = GetAvailableFeats(hero, skipFeatId).Select(feat => feat.Id).ToList();
        featId1 = OrvikTools.GetRandomElement(ids, remove: true);
        featId2 = OrvikTools.GetRandomElement(ids);
    }

    public int GetTotalAvailableHeroFeats(HeroModel hero) => GetAvailableFeats(hero, null).Count();

    /// <summary>Whether the hero may take the feat on. One who is at it already may.</summary>
    public bool CheckFeatAvailability(HeroModel hero, FeatModel feat, string? skipFeatId) =>
        feat.Act <= GameData.Game.CurrentAct
        && IsValidSource(feat, hero.Id)
        && !IsComplete(feat)
        && feat.Id != skipFeatId
        && CompletedFeatsCountForHero(hero) >= feat.AmountCompletedRequired
        && feat.PrerequisiteFeats.All(IsComplete)
        && !feat.Rewards.OfType<LegendModel>().Any(IsOtherSideEarned);

    /// <summary>A hero earns one side of a legend. Which, is decided by the feat that is completed first.</summary>
    private bool IsOtherSideEarned(LegendModel legend) =>
        CompletedFeats.SelectMany(feat => feat.Rewards).OfType<LegendModel>().Any(earned => earned.Id == legend.FlipId);

    private IEnumerable<FeatModel> GetAvailableFeats(HeroModel hero, string? skipFeatId) =>
        UserCollectionManager.GetFeats(true).Where(feat => CheckFeatAvailability(hero, feat, skipFeatId));
}
