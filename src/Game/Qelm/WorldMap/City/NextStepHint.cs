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

    private (int Waiting, int Completed, int Open, string? Language) _seen;

    protected override void OnUpdate()
    {
        if (GameData.Current is not { } game) return;
        var now = (game.ActiveCityEvents.Count, game.CompletedCityEventIds.Count, game.ActiveDestinationIds.Count,
            OrvikLocalization.GetCurrentLanguage());
        if (now == _seen) return;
        _seen = now;
        Write(game);
    }

    private void Write(SerializedGame game)
    {
        HashSet<string> awaited = [.. UserCollectionManager.GetQuestsByAct(true, game.CurrentAct)
            .Where(quest => quest.WaitsOnlyForCityEvents).SelectMany(quest => quest.RequiredCompletedCityEventIds)];
        string events = string.Join(", ", game.ActiveCityEvents.Where(waiting => awaited.Contains(waiting.ModelId))
            .Select(waiting => OrvikLocalization.Get(UserCollectionManager.GetCityEvent(waiting.ModelId, true)?.TitleKey ?? "")));
        Text.Text = events == "" ? OrvikLocalization.Get(game.IsStoryOver ? LastKey : UsualKey) : ItemTexts.Format(EventKey, events);
    }
}
