namespace Orvik.Qelm.WorldMap;

/// <summary>Says what to do here; while an event of the city holds quests back, that it comes first.</summary>
public sealed class NextStepHint : Component
{
    public Label Text = null!;
    public string UsualKey = "";

    /// <summary>Takes the names of the events.</summary>
    public string EventKey = "";

    /// <summary>For when no quest will come any more.</summary>
    public string LastKey = "";

    /// <summary>In place of the usual one while the keys lead, where they do something else than the pointer.</summary>
    public string KeysKey = "";

    /// <summary>Follows the usual one while several story quests are open, since players ask which comes first.</summary>
    public string AnyOrderKey = "";

    private (int Waiting, int Completed, int Open, bool ByKeys, string? Language) _seen;

    protected override void OnUpdate()
    {
        if (GameData.Current is not { } game) return;
        var now = (game.ActiveCityEvents.Count, game.CompletedCityEventIds.Count, game.ActiveDestinationIds.Count,
            KeysKey != "" && EventSystem.Current is { ShowsSelection: true }, OrvikLocalization.GetCurrentLanguage());
        if (now == _seen) return;
        _seen = now;
        Write(game);
    }

    private void Write(SerializedGame game)
    {
        HashSet<string> awaited = [.. UserCollectionManager.GetQuestsByAct(true, game.CurrentAct)
            .Where(quest => quest.WaitsOnlyForCityEvents).SelectMany(quest => quest.RequiredCompletedCityEventIds)];
        // Once no story waits on the map, it goes on in the city.
        bool isAllHere = CountStoryQuests(game) == 0;
        string events = string.Join(", ", game.ActiveCityEvents.Where(waiting => isAllHere || awaited.Contains(waiting.ModelId))
            .Select(waiting => OrvikLocalization.Get(UserCollectionManager.GetCityEvent(waiting.ModelId, true)?.TitleKey ?? "")));
        string usual = OrvikLocalization.Get(game.IsStoryOver ? LastKey : _seen.ByKeys ? KeysKey : UsualKey);
        if (AnyOrderKey != "" && CountStoryQuests(game) > 1) usual += " " + OrvikLocalization.Get(AnyOrderKey);
        Text.Text = events == "" ? usual : OrvikLocalization.Format(EventKey, events);
    }

    private static int CountStoryQuests(SerializedGame game) => UserCollectionManager.GetQuestsByAct(true, game.CurrentAct)
        .Count(quest => quest.Type == QuestType.Main && game.ActiveDestinationIds.Contains(quest.Id));
}
