namespace Orvik.Core;

/// <summary>Counts the bytes of a download and how fast they come.</summary>
public sealed class Progress
{
    private const long SampleTime = 1000;

    private ulong _totalSize;
    private ulong _completedSize;
    private float _speed;

    // Two samples, so that the speed is that of the last one to two seconds.
    private long _lastTime;
    private long _lastValue;
    private long _lastTime2;
    private long _lastValue2;

    public Progress() : this(0, 0) { }

    public Progress(ulong totalSize, ulong completedSize)
    {
        _totalSize = totalSize;
        _completedSize = completedSize;
        _lastTime = _lastTime2 = Now;
        _lastValue = _lastValue2 = (long)completedSize;
    }

    public ulong TotalSize { get => _totalSize; set => _totalSize = value; }

    public ulong CompletedSize
    {
        get => _completedSize;
        set
        {
            _completedSize = value;
            OnUpdate();
        }
    }

    /// <summary>The part that is done, from 0 to 1.</summary>
    public float Value => _totalSize == 0 ? 0 : (float)_completedSize / _totalSize;

    private static long Now => DateTime.UtcNow.Ticks / TimeSpan.TicksPerMillisecond;

    public void OnUpdate()
    {
        long now = Now;
        if (now - _lastTime >= SampleTime)
        {
            (_lastTime2, _lastValue2) = (_lastTime, _lastValue);
            (_lastTime, _lastValue) = (now, (long)_completedSize);
        }
        _speed = now == _lastTime2 ? 0 : ((long)_completedSize - _lastValue2) / ((now - _lastTime2) / 1000f);
    }

    public float GetTotalSize(UNIT unit) => _totalSize * FactorOf(unit);

    public float GetCompletedSize(UNIT unit) => _completedSize * FactorOf(unit);

    /// <summary>For one second.</summary>
    public float GetSpeed(UNIT unit) => _speed * FactorOf(unit);

    private static float FactorOf(UNIT unit) => unit switch
    {
        UNIT.KB => 1f / (1 << 10),
        UNIT.MB => 1f / (1 << 20),
        UNIT.GB => 1f / (1 << 30),
        _ => 1,
    };
}
