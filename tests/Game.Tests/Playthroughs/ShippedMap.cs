using Orvik.Qelm.UI;
using Orvik.Qelm.WorldMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The game from the built packs, from the end of the first quest on. Everything after that is pressed.</summary>
public sealed class ShippedMap : IDisposable
{
    private readonly ShippedQuest _quest;

    public ShippedMap(bool isWon = true) : this(new ShippedQuest(DataConstants.ACT_1_QUEST_ONE_ID), isWon) { }

    /// <summary>Takes the game over where it stands.</summary>
    public ShippedMap(ShippedQuest quest) => _quest = quest;

    public ShippedMap(ShippedQuest quest, bool isWon) : this(quest)
    {
        Table.Settle();
        ExpectLunch();
        EndQuest(isWon);
    }

    public static WorldMapSceneController Map => WorldMapSceneController.Instance;

    public static SerializedGame Campaign => GameData.Game;

    public Headless Engine => _quest.Engine;

    public TablePlayer Table => _quest.Table;

    public IEnumerable<string> Complaints => _quest.Complaints;

    private static bool IsQuiet => WorldMapSceneController.IsInitialized && Map.IsAtRest && !SaveLoadController.Instance.IsSaving
        && !SaveLoadController.Instance.IsLoading && !UIGame.Instance.TransitionerParent.IsActive;

    /// <summary>Ends the present quest where it stands, and goes from its summary to the map.</summary>
    public void EndQuest(bool isWon)
    {
        GameController.Instance.EndQuest(isWon);
        LeaveQuest();
    }

    public void LeaveQuest()
    {
        Table.SettleUntil(() => TablePlayer.IsOver);
        Table.Press(UIGame.Instance.QuestSummaryDialog.ButtonContinue.Object);
        PassLoadingScreen();
        Engine.StepUntil(() => !LevelLoader.Instance.IsLoading);
    }

    public void Press(params string[] things) => Table.Press(things);

    /// <summary>Answers whatever comes, until the party stands in the city with nothing more to hear.</summary>
    public void GoHome()
    {
        // The map's tree follows the end of an event by a frame.
        do
        {
            Table.SettleUntil(() => IsQuiet && Map.IsCityVisible);
            Engine.Step(2);
        }
        while (!IsQuiet);
        // A page that no press can close would lie over the map for good.
        Engine.StepUntil(() => !UIGame.Instance.StoryMessageDialog.IsVisible);
    }

    public void Rest() => Engine.StepUntil(() => IsQuiet, "the map to come to rest");

    /// <summary>Goes on until an event asks its question.</summary>
    public void MeetSomething() => Table.SettleUntil(() => PersistentGameObject.Instance.StoryMessages.IsShowingMessage);

    /// <summary>Has a road's event happen at home.</summary>
    /// <param name="answers">Parted by blanks. The first one's name begins with that of the event.</param>
    public void Meet(string answers)
    {
        Table.Answers.AddRange(answers.Split(' '));
        string id = answers[..answers.IndexOf("_CHOICE", StringComparison.Ordinal)];
        OrvikTools.InstantiateDTC(UserCollectionManager.GetTravelEvent(id, true)!.FindTree()!).Run();
        GoHome();
        Assert.Empty(Table.Answers);
    }

    /// <summary>Leaves the event that fits every road as the only one that can still happen.</summary>
    public static void ExpectLunch() =>
        Campaign.AvailableTravelEvents.ForEach(met => met.IsCompleted = met.TravelEventId != "TRAVEL_EVENT_01");

    public void WaitForAnswers() =>
        Engine.StepUntil(() => ScreenWatch.IsVisible(UIGame.Instance.StoryMessageDialog.ButtonChoices[0].Object));

    /// <summary>Goes back from a story's question. A press before that has been told would only hurry it.</summary>
    public void TurnBack()
    {
        WaitForAnswers();
        Press("Back");
        Rest();
    }

    public void Save()
    {
        Press("SubmenuOptionsButton");
        // The menu slides into place.
        Engine.Step(30);
        Press("Save");
        Engine.StepUntil(() => (IsQuiet || !WorldMapSceneController.IsInitialized) && !SaveLoadController.Instance.IsSaving
            && !UIGame.Instance.DialogSavingBlocker.IsVisible);
    }

    /// <summary>All that the campaign log says about the present act.</summary>
    public string[] ReadCampaignLog()
    {
        Press("SubmenuOptionsButton");
        Engine.Step(30);
        Press("CampaignLog");
        Engine.Step(60);
        UICampaignLog log = UIGame.Instance.CampaignLog;
        string[] lines = [.. log.ScrollViewEntries.Object.FindAllBelow<Label>().Select(label => label.Text)];
        Press("Back");
        Engine.StepUntil(() => !log.IsVisible);
        return lines;
    }

    /// <summary>From the city to the moment before the party leaves.</summary>
    public void Prepare(string quest, params string[] heroes)
    {
        Press("To the Map", quest, "Choose the Party");
        // Whoever went there before, and lost, stands ready again.
        IReadOnlyList<HeroModel> ready = UIGame.Instance.DestinationDetails.ParentHeroSelection.Party;
        Press([.. heroes.Except(ready.Select(hero => OrvikLocalization.Get(hero.KeyName))), "Confirm"]);
    }

    /// <summary>Answers whatever comes on the way, and begins the quest with the same luck each time.</summary>
    public void EnterQuest(int seed = 1)
    {
        ReachQuest(seed);
        Table.Settle();
    }

    /// <summary>The same, up to the first page of its story.</summary>
    public void ReachQuest(int seed = 1)
    {
        Table.SettleUntil(() => LevelLoader.Instance.IsLoading);
        Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput, "the loading screen");
        _quest.Begin(seed);
    }

    /// <summary>Takes up the newest save from the title, as after a closed window.</summary>
    public void Reload() => Load(slot => SaveLoadController.Instance.QuickLoadGame(slot));

    public void Load(Action<int> load)
    {
        int slot = GameData.Instance.CurrentSaveIndex;
        OpenTitle();
        load(slot);
        FinishLoading();
    }

    public void OpenTitle()
    {
        LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: false, enableCredits: false);
        Engine.StepUntil(() => !LevelLoader.Instance.IsLoading);
    }

    public void PressOnTitle(params string[] things) => _quest.PressOnTitle(things);

    public void FinishLoading()
    {
        PassLoadingScreen();
        Engine.StepUntil(() => !SaveLoadController.Instance.IsLoading);
    }

    /// <summary>Takes the party to the Citadel, as if the second act's first quest were behind it.</summary>
    public void MoveToSecondAct()
    {
        Campaign.CampaignId = DataConstants.ACT_2_CAMPAIGN_ID;
        Campaign.InitiateCampaignTransfer(UserCollectionManager.GetCampaign(Campaign.CampaignId, true)!, []);
        Campaign.CompletedDestinationIds.Add(Campaign.CurrentDestinationId = DataConstants.ACT_2_QUEST_ONE_ID);
        LevelLoader.Instance.LoadWorldMap(Campaign, displayGameFact: true, isReload: false, fromLoadGame: false, endGameTempLoad: false);
        PassLoadingScreen();
    }

    /// <summary>From the summary of an act's last quest.</summary>
    public void SeeCredits()
    {
        Table.SettleUntil(() => TablePlayer.IsOver);
        Table.Press(UIGame.Instance.QuestSummaryDialog.ButtonContinue.Object);
        if (Campaign.IsStoryOver)
        {
            UICampaignLog log = UIGame.Instance.CampaignLog;
            Engine.StepUntil(() => log is { IsVisible: true, IsTweening: false });
            while (log is { IsVisible: true, IsTweening: false }) Table.Press(log.ButtonContinue);
        }
        Engine.StepUntil(() => LevelLoader.CurrentScene == Scene.Titlescene, "the title");
        Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput || !LevelLoader.Instance.IsLoading);
        if (LevelLoader.Instance.IsLoading) PassLoadingScreen();
        Engine.StepUntil(() => !LevelLoader.Instance.IsLoading && TitlesceneController.Instance.CreditsScreen.Object.IsActive);
    }

    public void Dispose() => _quest.Dispose();

    private void PassLoadingScreen()
    {
        Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput, "the loading screen");
        Table.Press(UIGame.Instance.LoadingScreen.ButtonLoadingContinue.Object);
    }
}
