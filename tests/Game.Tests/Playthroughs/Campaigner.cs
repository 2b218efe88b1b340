using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Plays a campaign by pointer: whatever waits in the city, then the stories on the map, then the next quest.</summary>
/// <param name="wins">False for a party that dawdles through every quest that may be lost, and gives the last answer to everything.</param>
/// <param name="lastSupper">How it wins the very last quest, in which everything that it has done comes back.</param>
public sealed class Campaigner(ShippedMap game, bool wins, Way? lastSupper = null)
{
    private const int PartySize = 4, CostOfBuilding = 30;

    private const string LastSupper = "ACT2_QUEST_11", Invitation = "SS07_DEATH_AND_BETRAYAL";

    private static readonly string[] Heroes = ["HERO_TESSALY", "HERO_PELLAM", "HERO_MERUVEL", "HERO_QUILLON", "HERO_DORRIN", "HERO_OSTRA"];

    private readonly HashSet<string> _tried = [];

    public Shopper Shopper { get; } = new(game);

    private static IEnumerable<IDestination> Destinations => Campaign.ActiveDestinationIds.Select(id => Map.GetDestination(id)!);

    /// <summary>From the opening of the act's first quest to the credits behind its last.</summary>
    public void PlayAct()
    {
        QuestModel quest = UserCollectionManager.GetQuest(Campaign.QuestId, true)!;
        Way way = Expect(quest);
        while (!Play(quest, way))
        {
            game.LeaveQuest();
            quest = VisitCity();
            game.Prepare(OrvikLocalization.Get(quest.NameKey), ChooseHeroes(quest));
            way = Expect(quest);
            game.Press("Set Out");
            game.EnterQuest(way.Seed);
        }
        game.SeeCredits();
    }

    /// <summary>Fails when a quest or an event of these acts was never opened.</summary>
    public static void CheckNothingIsLeft(params Act[] acts)
    {
        static IEnumerable<string> Ids(IEnumerable<ModelBase> models) => models.Select(model => model.Id);
        foreach (Act act in acts)
        {
            Assert.Empty(Ids(UserCollectionManager.GetQuestsByAct(true, act)).Except(Campaign.CompletedDestinationIds));
            Assert.Empty(Ids(UserCollectionManager.GetNarrativeEventsByAct(true, act)).Except(Campaign.CompletedNarrativeEventIds));
            Assert.Empty(Ids(UserCollectionManager.GetCityEventsByAct(true, act)).Except(Campaign.CompletedCityEventIds));
        }
    }

    /// <param name="marks">What the campaign must remember, as in "Q1_Odo=BROKEN, Tide=0".</param>
    public static void CheckMarks(string marks)
    {
        foreach ((string name, string value) in ShippedQuest.ReadMarks(marks))
            Assert.Equal((name, value), (name, $"{ShippedQuest.Mark(name).Value}"));
    }

    /// <summary>After the credits, the party stands in its city again.</summary>
    public void ComeBack()
    {
        int slot = SaveLoadController.GetExistingIndexes(ignoreDebug: true).Single();
        game.Load(_ => SaveLoadController.Instance.QuickLoadGame(slot));
        game.GoHome();
    }

    private static string[] ChooseHeroes(QuestModel quest)
    {
        // Everybody gets a turn, so that all their lines are heard.
        int turn = Campaign.CompletedDestinationIds.Count;
        return [.. Heroes.Select((_, i) => Heroes[(i + turn) % Heroes.Length]).Except(quest.RequiredHeroes)
            .Where(hero => !Campaign.UnavailableHeroes.Contains(hero))
            .Take(PartySize - quest.RequiredHeroes.Length).Select(OrvikLocalization.Get)];
    }

    /// <summary>A party that dawdles loses an act's last quest once, and then has to win it.</summary>
    private Way Expect(QuestModel quest)
    {
        Way[] ways = QuestTable.Rows[quest.Id].Ways;
        bool isFirstTry = _tried.Add(quest.Id);
        Assert.True(isFirstTry || (quest.RequireWin && !wins), $"{quest.Id} comes again.");
        Way best = lastSupper != null && quest.Id == LastSupper ? lastSupper : ways[wins ? 0 : 1];
        Way way = wins || !isFirstTry ? best : new Way("", Always: ways[0].Idly);
        game.Table.Habits.Clear();
        game.Table.Follow(way);
        // A question that this party isn't asked must not stand in the way of the other answers.
        game.Table.Habits.AddRange(game.Table.Answers);
        return way;
    }

    /// <summary>True when that was the end of the act.</summary>
    private bool Play(QuestModel quest, Way way)
    {
        game.Table.Settle();
        Assert.Equal(quest.Id, Campaign.QuestId);
        var party = new ScriptedParty(game.Table, way);
        party.PlayToEnd();

        bool isWon = UIGame.Instance.QuestSummaryDialog.VisualsWon.IsActive;
        Assert.Equal((quest.Id, true, way.Route != ""), (quest.Id, TablePlayer.IsOver, isWon));
        // An answer that this party wasn't asked for must not stand in the way of the next quest's.
        game.Table.Answers.Clear();
        return isWon && quest.RequireWin;
    }

    private QuestModel VisitCity()
    {
        game.GoHome();
        if (Campaign.CurrentAct == Act.ActII && Campaign.Gold >= CostOfBuilding + Shopper.Savings) TryBuild();
        Shopper.GoRound();
        while (TryCityEvent() || TryStory()) game.GoHome();
        QuestModel? next = Destinations.OfType<QuestModel>().MinBy(quest => quest.RequireWin);
        if (next == null) ScreenWatch.Fail($"No quest is open after {string.Join(", ", _tried)}.\n{string.Join('\n', game.Complaints)}");
        return next!;
    }

    /// <summary>Clears one of the Citadel's houses of its dust sheet, as long as there is one.</summary>
    private void TryBuild()
    {
        string sheet = OrvikLocalization.Get("UI_BUILDING_SLOT_EMPTY");
        if (ScreenWatch.Find(sheet) == null) return;
        game.Table.Habits.Clear();
        game.Table.Habits.AddRange(Enumerable.Range(1, 3).Select(slot => $"UI_BUILDING_SLOT_{slot}_{(wins ? 'A' : 'B')}"));
        game.Press(sheet);
        game.GoHome();
    }

    private bool TryCityEvent()
    {
        if (Campaign.ActiveCityEvents is not [var waiting, ..]) return false;
        Assert.True(_tried.Add(waiting.ModelId), $"{waiting.ModelId} comes again.");
        MakeUpMind(waiting.ModelId);
        game.Press(OrvikLocalization.Get(UserCollectionManager.GetCityEvent(waiting.ModelId, true)!.TitleKey));
        return true;
    }

    private bool TryStory()
    {
        if (Destinations.FirstOrDefault(place => place is NarrativeEventModel) is not { } story) return false;
        Assert.True(_tried.Add(story.Id), $"{story.Id} comes again.");
        MakeUpMind(story.Id);
        game.Press("To the Map", OrvikLocalization.Get(story.NameKey), "Travel");
        return true;
    }

    private void MakeUpMind(string eventId)
    {
        game.Table.Habits.Clear();
        if (wins || eventId == Invitation) game.Table.Habits.Add($"{eventId}_CHOICE_1");
        game.Table.Habits.Add(wins ? $"{Invitation}_DORRIN" : $"{Invitation}_TESSALY");
    }
}
