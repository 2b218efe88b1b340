namespace Orvik.Qelm;

/// <summary>A travel event that the party can still meet, or has met.</summary>
public sealed class SerializedTravelEvent : IAfterReading
{
    public string TravelEventId = "";
    public bool HasPriority;
    public bool IsCompleted;
    public int Delay;

    private SerializedTravelEvent() { }

    public SerializedTravelEvent(TravelEventModel model) => (TravelEventId, Model) = (model.Id, model);

    public TravelEventModel? Model { get; private set; }

    /// <summary>Stories that this campaign does not have stand in nobody's way.</summary>
    public bool AreRequiredEventsCompleted => Model == null || Array.TrueForAll(Model.RequiredCompletedStories, required =>
        GameData.Current?.GetTravelEvent(required) is null or { IsCompleted: true });

    public void Clear() => (TravelEventId, Model) = ("", null);

    void IAfterReading.AfterReading() => Model = TravelEventId == "" ? null : UserCollectionManager.GetTravelEvent(TravelEventId, true);
}
