namespace Orvik.Qelm.UI;

/// <summary>The quests and events that the party has behind it, act by act, and how each of them ended.</summary>
public sealed class UICampaignLog : UIDialogAlpha
{
    private const string Won = "WIN";

    /// <summary>A tab for each act, in their order.</summary>
    public Toggle[] ButtonActs = [];

    public SceneObject TextNoEntries = null!;
    public ScrollView ScrollViewEntries = null!;
    public PrefabPool PoolCampaignEntries = null!;
    public SceneObject ButtonBack = null!;

    /// <summary>Stands in place of Back when the campaign is over, since it leads on.</summary>
    public SceneObject ButtonContinue = null!;

    private static readonly Act[] Acts = [Act.ActI, Act.ActII, Act.ActIII];

    public static bool IsQuestWon(QuestModel quest)
    {
        (GlobalBlackboard? board, string variable) = quest.Act switch
        {
            Act.ActI => (GameData.Act1BB, ParseQuestIdForAct1Blackboard(quest.Id)),
            Act.ActII => (GameData.Act2BB, ParseQuestIdForAct2Blackboard(quest.Id)),
            _ => (GameData.Act3BB, quest.Id),
        };
        return board?.GetVariable(variable)?.Value is Won;
    }

    public static string ParseQuestIdForAct1Blackboard(string questId) => questId switch
    {
        "SIDE_QUEST_1" => "Quest_S1",
        "SIDE_QUEST_2" => "Quest_S2",
        _ => questId.Replace("STORY_", "").Replace("QUEST", "Quest").Replace("_S", ""),
    };

    public static string ParseQuestIdForAct2Blackboard(string questId) => questId.Replace("ACT2_", "").Replace("QUEST", "Quest");

    public void SyncTo(List<SerializedCampaignLogEntry> entries, Act act)
    {
        PoolCampaignEntries.ReturnAll();
        // An act that is over is read as a story. In the present one, players look for what has just happened.
        bool isOver = act < GameData.Game.CurrentAct || GameData.Game.IsStoryOver;
        foreach (SerializedCampaignLogEntry entry in isOver ? entries : entries.AsEnumerable().Reverse()) AddRow(entry, act);
        TextNoEntries.IsSwitchedOn = PoolCampaignEntries.Count == 0;
        ScrollViewEntries.Position = Vector2.UnitY;
        for (int i = 0; i < ButtonActs.Length; i++)
        {
            ButtonActs[i].Object.IsSwitchedOn = Acts[i] <= GameData.Game.CurrentAct;
            ButtonActs[i].SetSilently(Acts[i] == act);
        }
    }

    /// <summary>The whole story, from the first page of the first act that the party has played.</summary>
    public void ShowStory(List<SerializedCampaignLogEntry> entries)
    {
        SyncTo(entries, Array.Find(Acts, act => act == GameData.Game.CurrentAct || entries.Exists(entry => FindModel(entry)?.Act == act)));
        (ButtonBack.IsSwitchedOn, ButtonContinue.IsSwitchedOn) = (false, true);
        Show();
    }

    /// <summary>To the next act, and from the last one out of the log.</summary>
    public void OnContinueClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        int next = Array.FindIndex(ButtonActs, act => act.IsOn) + 1;
        if (next < ButtonActs.Length && ButtonActs[next].Object.IsSwitchedOn) SyncTo(GameData.Game.CampaignLogEntries, Acts[next]);
        else Hide();
    }

    /// <summary>Also the tab that goes off calls this, before the other one has.</summary>
    public void OnActButtonClicked(int actIndex)
    {
        if (ButtonActs[actIndex].IsOn) SyncTo(GameData.Game.CampaignLogEntries, Acts[actIndex]);
    }

    protected override void OnTweenHideStart()
    {
        if (IsVisible) UIGame.Instance.HeroMenu.SetContentVisibility(true);
    }

    protected override void OnTweenHideFinished()
    {
        PoolCampaignEntries.ReturnAll();
        (ButtonBack.IsSwitchedOn, ButtonContinue.IsSwitchedOn) = (true, false);
        base.OnTweenHideFinished();
    }

    private static ModelBase? FindModel(SerializedCampaignLogEntry entry) => entry.EntryType switch
    {
        LogEntryType.Quest => UserCollectionManager.GetQuest(entry.EntryId, true),
        LogEntryType.Narrative => UserCollectionManager.GetNarrativeEvent(entry.EntryId, true),
        _ => UserCollectionManager.GetCityEvent(entry.EntryId, true),
    };

    private void AddRow(SerializedCampaignLogEntry entry, Act act)
    {
        ModelBase? model = FindModel(entry);
        if (model == null) OrvikDebug.LogWarning($"The campaign log skips {entry.EntryId}, which is not owned.");
        if (model?.Act != act) return;
        switch (model)
        {
            case QuestModel quest: NewRow().SyncTo(quest, IsQuestWon(quest), entry.LocalDate); break;
            case NarrativeEventModel { CampaignLogKeys.Count: > 0 } story: NewRow().SyncTo(story, entry.LocalDate); break;
            case CityEventModel { CampaignLogKeys.Count: > 0 } inCity: NewRow().SyncTo(inCity, entry.LocalDate); break;
        }
    }

    private UICampaignLogEntry NewRow() => PoolCampaignEntries.SpawnLast<UICampaignLogEntry>();
}
