namespace Orvik.Qelm;

// The last quest ends the campaign, where gold is worth nothing any more.
public sealed partial class UIQuestSummary
{
    /// <summary>Stands in place of the bars and of what was found.</summary>
    public SceneObject Farewell = null!;
    public SceneObject Gains = null!;
    public Label TextCampaign = null!;

    /// <summary>One for each hero of the campaign.</summary>
    public UIHeroDeeds[] HeroDeeds = [];

    private void ShowFarewell(bool isLastQuest)
    {
        (Farewell.IsSwitchedOn, Gains.IsSwitchedOn) = (isLastQuest, !isLastQuest);
        if (!isLastQuest) return;
        TextCompletion.Text = OrvikLocalization.Get("UI_CAMPAIGN_COMPLETE");
        TextHint.Text = OrvikLocalization.Get("UI_SUMMARY_HINT_END");
        // This quest isn't in the log yet.
        List<SerializedCampaignLogEntry> story = [.. GameData.Game.CampaignLogEntries, new("", LogEntryType.Quest)];
        // Entries of repaired saves have no date.
        int days = story.Select(entry => entry.DateCompleted).Where(date => date != "-").Distinct().Count();
        TextCampaign.Text = OrvikLocalization.Format("UI_SUMMARY_CAMPAIGN", story.Count(entry => entry.EntryType == LogEntryType.Quest),
            GameData.Game.RealCompletedFeats.Count, days);
    }
}
