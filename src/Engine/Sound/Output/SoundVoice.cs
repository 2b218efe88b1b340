namespace Rendmark.Engine.Sound;

/// <summary>One clip that plays. This one only keeps the books; those of a device are heard too.</summary>
public class SoundVoice(SoundClip clip, float volume)
{
    private bool _isSounding;

    public SoundClip Clip => clip;

    /// <summary>Seconds into the clip.</summary>
    public float Time { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            if (volume == value) return;
            volume = value;
            SetDeviceVolume(value);
        }
    }

    public bool IsPaused { get; set; }

    public bool HasEnded { get; internal set; }

    /// <summary>Brings the device in line. All voices do so together, so that those which start at once stay together.</summary>
    internal void Follow(bool isSuspended)
    {
        bool shouldSound = !IsPaused && !isSuspended;
        if (shouldSound == _isSounding) return;
        _isSounding = shouldSound;
        SetDeviceSounding(shouldSound);
    }

    internal void Advance(float seconds)
    {
        if (!_isSounding) return;
        FeedDevice();
        Time += seconds;
        if (Time < clip.Seconds) return;
        if (clip.Loops) Time %= clip.Seconds;
        else HasEnded = true;
    }

    protected internal virtual void Release() { }

    protected virtual void SetDeviceVolume(float loudness) { }

    protected virtual void SetDeviceSounding(bool isSounding) { }

    protected virtual void FeedDevice() { }
}
