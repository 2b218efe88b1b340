namespace Orvik.Qelm;

/// <summary>How long a campaign has been played, and when and where it was left.</summary>
public sealed class SerializedStorySlot
{
    /// <summary>In seconds.</summary>
    public float TotalSlotTime;

    /// <summary>The local time, as <see cref="DateTime.Ticks"/>.</summary>
    public long LastPlayedTicks;

    /// <summary>The key of a name.</summary>
    public string LastKnownLocation = "";

    private float _startTime;

    /// <summary>The players sit down: time counts from now on.</summary>
    public void SetSlotStarted() => _startTime = Clock.Now;

    /// <summary>Adds what was played since the last call.</summary>
    public void SetTotalPlayedTime()
    {
        LastPlayedTicks = DateTime.Now.Ticks;
        TotalSlotTime += Clock.Now - _startTime;
        SetSlotStarted();
    }

    /// <summary>Undo makes a new record, but takes no time back.</summary>
    public void KeepTimesOf(SerializedStorySlot other) =>
        (TotalSlotTime, LastPlayedTicks, _startTime) = (other.TotalSlotTime, other.LastPlayedTicks, other._startTime);

    public void SetLastLocation(string key) => LastKnownLocation = key;
}
