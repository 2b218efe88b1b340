namespace Orvik.Qelm;

// How much an event adds to a feat, and what happens when that is enough.
public sealed partial class FeatsController
{
    /// <summary>Feats at their goal. They are completed once everything that goes on has ended.</summary>
    private readonly List<string> _pendingCompletedFeats = [];

    public void FinishCompletedFeats()
    {
        foreach (string featId in _pendingCompletedFeats)
            // A step back may have taken the last bit of progress away again.
            if (FindFeat(featId) is { } feat && GetProgressCount(feat) >= feat.Goal) FinishCompletedFeat(featId);
        _pendingCompletedFeats.Clear();
    }

    /// <summary>Counts the feat among the completed ones, and offers the next.</summary>
    public void FinishCompletedFeat(string featId)
    {
        if (_completedFeatIds.AddUniqueItem(featId) && FindFeat(featId) is { } feat) AddAvailableFeatsToPending(feat, null);
    }

    /// <summary>For developers, who can't wait.</summary>
    public void ManuallyCompleteFeat(FeatModel feat)
    {
        if (!TryGetProgress(feat.Id, out SerializedFeatProgress progress)) return;
        progress.Count = feat.Goal;
        ProgressFeat(progress, feat);
        FinishCompletedFeats();
    }

    private void OnProcessStackEmpty() => FinishCompletedFeats();

    private void CountAttack(SerializedFeatProgress progress, FeatModel feat, int roundCount, int damage,
        int weaknessDamage, int excessWeaknessDamage)
    {
        if (feat.MinimumDamage.Enable && damage < feat.MinimumDamage.Value) return;
        int amount = CountInRound(progress, feat, roundCount, feat.GoalIsTotalDamage.Enable ? damage : 1);
        if (feat.ExcessWeaknessDamage.Enable) amount = excessWeaknessDamage;
        else if (feat.WeaknessDamage.Enable) amount = weaknessDamage;
        Add(progress, feat, amount);
    }

    /// <summary>Gives what an event adds, as far as that depends on the other events of this round and of those before.</summary>
    /// <param name="progress">Also remembers the event.</param>
    /// <param name="feat">Whose progress it is.</param>
    /// <param name="roundCount">How often the event has happened in this round.</param>
    /// <param name="amount">What it adds if the rounds don't matter.</param>
    private static int CountInRound(SerializedFeatProgress progress, FeatModel feat, int roundCount, int amount)
    {
        if (feat.ForAmountOfRounds.Enable)
        {
            bool isFirst = !progress.RegisteredThisRound;
            progress.RegisteredThisRound = true;
            if (isFirst) progress.RoundStreakCount++;
            amount = isFirst && progress.RoundStreakCount >= feat.ForAmountOfRounds.Value ? 1 : 0;
        }
        if (!feat.AmountOfTimeDuringRound.Enable) return amount;
        if (feat.ForAmountOfRounds.Enable)
            OrvikDebug.LogWarning("'For X Rounds' & 'For X Times during a round' shouldn't be used together.");
        progress.CurrentRoundCount = roundCount;
        return roundCount == feat.AmountOfTimeDuringRound.Value ? 1 : 0;
    }

    /// <summary>The game's own records tell how often the hero has hit this enemy, or how many different ones.</summary>
    private static int GetRoundCount(SerializedFeatProgress progress, FeatModel feat, SerializedPlayer player, SerializedEnemy enemy)
    {
        if (!feat.SameEnemy.Enable) return progress.CurrentRoundCount + 1;
        string weapon = player.EquippedWeapon?.Id ?? "";
        return feat.SameEnemy.Value
            ? GameData.Game.FeatsData.GetAmountOfTimeEnemyAttackedWithWeapon(player.HeroId, weapon, enemy.GUID)
            : GameData.Game.FeatsData.GetAmountOfDifferentEnemyAttackedWithWeapon(player.HeroId, weapon);
    }

    private void Add(SerializedFeatProgress progress, FeatModel feat, int amount)
    {
        if (amount <= 0) return;
        progress.Count += amount;
        ProgressFeat(progress, feat);
    }

    private void ProgressFeat(SerializedFeatProgress progress, FeatModel feat)
    {
        // Until then the ring on the hero's card tells enough.
        if (progress.Count < feat.Goal) return;
        progress.Count = feat.Goal;
        _pendingCompletedFeats.AddUniqueItem(feat.Id);
        AudioController.Post(AudioConstants.FEAT_COMPLETE);
        if (feat.HeroSource is not { } hero) return;
        string key = feat.Rewards.OfType<XPCardModel>().Any() ? "UI_FEAT_FINISHED" : "UI_FEAT_FINISHED_RECIPE";
        string news = OrvikLocalization.Format(key, OrvikLocalization.Get(hero.KeyName), feat.GetLocalizedFeatName());
        UIGame.Instance.ShowNotification(news, NewsTiming.AfterStory);
    }
}
