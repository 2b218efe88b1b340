/*
 * Fills one row of the campaign log from a quest, a narrative event or a city event. The three
 * SyncTo overloads all end in SetHead and SetLines and also write the outcome, so a row that is
 * filled again keeps nothing of its last entry. Texts come in as localization keys, and an empty
 * key stands for no text.
 */
namespace Orvik.Qelm.UI;

/// <summary>One quest or event in the campaign log.</summary>
public sealed class UICampaignLogEntry : Component
{
    public Graphic ImageBG = null!;
    public Label TextTitle = null!;
    public Label TextSummary = null!;
    public Label TextDate = null!;
    public Label TextEntryType = null!;
    public Label TextOutcome = null!;
    public PrefabPool PoolAdditionalEntries = null!;
    public Color QuestColor;
    public Color EventColor;

    public void SyncTo(QuestModel quest, bool isWon, string date)
    {
        SetHead(quest.NameKey, "UI_QUEST", date, QuestColor);
        TextOutcome.Text = TextOf(isWon ? "UI_LOG_WON" : "UI_LOG_LOST");
        SetLines(isWon ? quest.CampaignLogWonKey : quest.CampaignLogLostKey, GetKeysToSpawn(quest.CampaignLogExtraKeys));
    }

    public void SyncTo(NarrativeEventModel story, string date) => ImplEventSyncTo(story.NameKey, story.CampaignLogKeys, date);

    public void SyncTo(CityEventModel inCity, string date) => ImplEventSyncTo(inCity.TitleKey, inCity.CampaignLogKeys, date);

    /// <summary>
    /// Conditions are checked at the moment of the sync, so a row shows the state of the game at
    /// that time.
    /// </summary>
    private static List<string> GetKeysToSpawn(List<CampaignLogConditionalEntry> keys) =>
        [.. keys.Where(key => key.CheckIfConditionsAreMet()).Select(key => key.CampaignLogKey)];

    /// <summary>An event that has nothing to tell leaves its row blank.</summary>
    private void ImplEventSyncTo(string titleKey, List<CampaignLogConditionalEntry> logKeys, string date)
    {
        List<string> keys = GetKeysToSpawn(logKeys);
        TextOutcome.Text = "";
        if (keys.Count == 0) SetHead("", "", "", Color.White);
        else SetHead(titleKey, "UI_EVENT", date, EventColor);
        // A single met key becomes the summary; two or more all go below as additional entries,
        // with the summary switched off. Of three keys with one condition met, that one is the
        // summary; with two met, there are two entries.
        if (keys is [var only]) SetLines(only, []);
        else SetLines("", keys);
    }

    private void SetHead(string titleKey, string typeKey, string date, Color color) =>
        (TextTitle.Text, TextEntryType.Text, TextDate.Text, ImageBG.Color) = (TextOf(titleKey), TextOf(typeKey), date, color);

    private void SetLines(string summaryKey, List<string> extraKeys)
    {
        TextSummary.Text = TextOf(summaryKey);
        TextSummary.Object.IsSwitchedOn = summaryKey != "";
        // Entries from the last sync go back first, or the new ones would be added after them.
        PoolAdditionalEntries.ReturnAll();
        PoolAdditionalEntries.Object.IsSwitchedOn = extraKeys.Count > 0;
        foreach (string key in extraKeys) PoolAdditionalEntries.SpawnLast<UICampaignLogAdditionalEntry>().SyncTo(key);
    }

    private static string TextOf(string key) => key == "" ? "" : OrvikLocalization.Get(key);
}
