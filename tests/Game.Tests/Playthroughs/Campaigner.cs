using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Plays a campaign by pointer: whatever waits in the city, then the stories on the map, then the next quest.</summary>
/// <param name="wins">False for a party that dawdles through every quest that may be lost, and gives the last answer to everything.</param>
public sealed class Campaigner(ShippedMap game, bool wins)
{
    private const int PartySize = 4, MostRounds = 20;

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
            game.EnterQuest();
        }
        game.SeeCredits();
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
        Way way = wins ? ways[0] : isFirstTry ? new Way("", Always: ways[0].Idly) : ways[1];
        game.Table.Habits.Clear();
        game.Table.Follow(way);
        return way;
    }

    /// <summary>True when that was the end of the act.</summary>
    private bool Play(QuestModel quest, Way way)
    {
        game.Table.Settle();
        Assert.Equal(quest.Id, Campaign.QuestId);
        RandomGenerator.Rules.State = new RandomGenerator(1).State;
        var party = new ScriptedParty(game.Table, way.Route);
        for (int round = 1; round <= MostRounds && !TablePlayer.IsOver; round++) party.PlayRound();

        bool isWon = UIGame.Instance.QuestSummaryDialog.VisualsWon.IsActive;
        Assert.Equal((quest.Id, true, way.Route != ""), (quest.Id, TablePlayer.IsOver, isWon));
        // An answer that this party wasn't asked for must not stand in the way of the next quest's.
        game.Table.Answers.Clear();
        return isWon && quest.RequireWin;
    }

    private QuestModel VisitCity()
    {
        game.GoHome();
        Shopper.GoRound();
        while (TryCityEvent() || TryStory()) game.GoHome();
        QuestModel? next = Destinations.OfType<QuestModel>().MinBy(quest => quest.RequireWin);
        if (next == null) ScreenWatch.Fail($"No quest is open after {string.Join(", ", _tried)}.\n{string.Join('\n', game.Complaints)}");
        return next!;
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
        if (wins) game.Table.Habits.Add($"{eventId}_CHOICE_1");
    }
}
