namespace Orvik.Qelm;

/// <summary>A scene that waits for the party somewhere in the city.</summary>
public sealed class SerializedCityEvent
{
    public string ModelId = "";
    public Vector2 Position;

    private SerializedCityEvent() { }

    public SerializedCityEvent(string id, float x, float y) => (ModelId, Position) = (id, new Vector2(x, y));
}
