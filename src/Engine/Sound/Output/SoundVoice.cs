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

    /// <summary>True when the device has to be told of a start or a pause.</summary>
    internal bool MustFollow(bool isSuspended) => _isSounding == (IsPaused || isSuspended);

    internal void Follow(bool isSuspended)
    {
        if (!MustFollow(isSuspended)) return;
        _isSounding = !_isSounding;
        SetDeviceSounding(_isSounding);
    }

    internal void Advance(float seconds)
    {
        if (!_isSounding) return;
        Time += seconds;
        if (Time < clip.Seconds) return;
        if (clip.Loops) Time %= clip.Seconds;
        else HasEnded = true;
    }

    protected internal virtual void Release() { }

    protected virtual void SetDeviceVolume(float loudness) { }

    protected virtual void SetDeviceSounding(bool isSounding) { }
}
