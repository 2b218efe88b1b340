using Raylib_cs;

namespace Rendmark.Engine.Sound;

/// <summary>A short clip on the device. It shares the samples, so that the same clip may overlap itself.</summary>
internal sealed class ShotVoice : SoundVoice
{
    private readonly Raylib_cs.Sound _alias;
    private bool _hasStarted;

    public ShotVoice(SoundClip clip, float volume, Raylib_cs.Sound sound) : base(clip, volume)
    {
        _alias = Raylib.LoadSoundAlias(sound);
        Raylib.SetSoundVolume(_alias, volume);
    }

    protected internal override void Release() => Raylib.UnloadSoundAlias(_alias);

    protected override void SetDeviceVolume(float loudness) => Raylib.SetSoundVolume(_alias, loudness);

    protected override void SetDeviceSounding(bool isSounding)
    {
        if (!isSounding) Raylib.PauseSound(_alias);
        else if (_hasStarted) Raylib.ResumeSound(_alias);
        else Raylib.PlaySound(_alias);
        _hasStarted = true;
    }
}
