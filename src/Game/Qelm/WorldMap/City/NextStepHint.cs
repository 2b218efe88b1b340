namespace Orvik.Qelm.WorldMap;

/// <summary>Says what to do here; while an event of the city holds quests back, that it comes first.</summary>
public sealed class NextStepHint : Component
{
    public Label Text = null!;
    public string UsualKey = "";

    /// <summary>Takes the names of the events.</summary>
    public string EventKey = "";

    private (int Waiting, int Completed, int Open) _seen = (-1, 0, 0);

    protected override void OnEnabled() => PersistentGameObject.Instance.LanguageSwitched += Write;

    protected override void OnDisabled()
    {
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.LanguageSwitched -= Write;
    }

    protected override void OnUpdate()
    {
        if (GameData.Current is not { } game) return;
        var now = (game.ActiveCityEvents.Count, game.CompletedCityEventIds.Count, game.ActiveDestinationIds.Count);
        if (now == _seen) return;
        _seen = now;
        Write();
    }

    private void Write()
    {
        if (GameData.Current is not { } game) return;
        QuestModel[] heldBack = [.. UserCollectionManager.GetQuestsByAct(true, game.CurrentAct).Where(quest => quest.WaitsOnlyForCityEvents)];
        string[] events = [.. game.ActiveCityEvents.Select(waiting => UserCollectionManager.GetCityEvent(waiting.ModelId, true))
            .OfType<CityEventModel>().Where(story => Array.Exists(heldBack, quest => quest.RequiredCompletedCityEventIds.Contains(story.Id)))
            .Select(story => OrvikLocalization.Get(story.TitleKey))];
        Text.Text = events.Length == 0 ? OrvikLocalization.Get(UsualKey) : ItemTexts.Format(EventKey, string.Join(", ", events));
    }
}
