namespace Orvik.Qelm;

/// <summary>
/// Counts the heroes' feats, offers new ones and hands out the rewards. It keeps nothing of its own that a save would
/// need: the lists that it changes are those of the current game.
/// </summary>
public sealed partial class FeatsController
{
    private readonly EarnedRewards _rewards = new();
    private List<SerializedFeatProgress>? _featProgresses;
    private List<string> _completedFeatIds = [];

    /// <summary>Logs what is counted.</summary>
    public static bool IsLoggingEnabled { get; set; }

    public bool IsListening => _featProgresses != null;

    /// <summary>To be called whenever the game's lists are new: at its start, after a load and after a step back.</summary>
    public void Initialize(List<SerializedFeatProgress> featProgresses, List<string> completedFeats)
    {
        (_featProgresses, _completedFeatIds) = (featProgresses, completedFeats);
        InteratableWasOnFire = false;
        ProcessingStack stack = PersistentGameObject.Instance.ProcessStack;
        stack.ProcessStackEmpty -= OnProcessStackEmpty;
        stack.ProcessStackEmpty += OnProcessStackEmpty;
    }

    /// <summary>Forgets all feats, also those of the current game.</summary>
    public void Reset()
    {
        _featProgresses?.Clear();
        _completedFeatIds.Clear();
        _pendingCompletedFeats.Clear();
    }

    public bool IsComplete(FeatModel feat) => CheckIfFeatIsComplete(feat.Id);

    public bool CheckIfFeatIsComplete(string featId) => _completedFeatIds.Contains(featId);

    public bool TryGetProgress(string featId, out SerializedFeatProgress progress)
    {
        progress = _featProgresses?.Find(known => known.RealFeatId == featId) ?? SerializedFeatProgress.Invalid;
        return progress != SerializedFeatProgress.Invalid;
    }

    /// <summary>Below 0 for a feat that nobody is at.</summary>
    public int GetProgressCount(FeatModel feat) => TryGetProgress(feat.Id, out SerializedFeatProgress progress) ? progress.Count : -1;

    /// <summary>The completed feats as if they were still counted, in the order of their completion.</summary>
    public List<SerializedFeatProgress> GetCompletedFeats() =>
        CompletedFeats.Select(feat => new SerializedFeatProgress(feat.Id, feat.Goal)).ToList();

    public bool HasHeroCompletedAFeat(string heroId) => CompletedFeats.Any(feat => IsValidSource(feat, heroId));

    public int CompletedFeatsCountForHero(HeroModel hero) => CompletedFeats.Count(feat => IsValidSource(feat, hero.Id));

    public bool IsHeroInQuest(FeatModel feat) => GetPlayerOf(feat) != null;

    public static bool IsValidSource(FeatModel feat, string heroId) => feat.HeroSource?.Id == heroId;

    public void AddNewFeat(string featId)
    {
        if (!TryGetProgress(featId, out _)) _featProgresses?.Add(new SerializedFeatProgress(featId, 0));
    }

    public void RemoveFeatFromInProgress(string featId)
    {
        if (TryGetProgress(featId, out SerializedFeatProgress progress)) _featProgresses!.Remove(progress);
        else if (IsLoggingEnabled) OrvikDebug.LogWarningFormat("Could not find feat id {0} to remove from the feat progresses.", featId);
    }

    public void UnlockRewards(IEnumerable<ModelBase> rewards) => _rewards.Unlock(rewards);

    public void UnlockReward(IFeatReward? reward) => _rewards.Unlock(reward);

    /// <summary>Names the last reward; empty when there was none.</summary>
    public string GetRewardDescription() => _rewards.Describe();

    private IEnumerable<FeatModel> CompletedFeats => _completedFeatIds.Select(FindFeat).OfType<FeatModel>();

    private static FeatModel? FindFeat(string featId) => UserCollectionManager.GetFeat(featId, true);

    private static SerializedPlayer? GetPlayerOf(FeatModel feat) =>
        GameData.Game.ActivePlayers.Find(player => IsValidSource(feat, player.HeroId));
}
