namespace Orvik.Qelm.UI;

/// <summary>Applies a volume slider, which is known by its name, and stores its value whenever it changes.</summary>
public sealed class ChangeVolumeLevels : Component
{
    public Slider ThisSlider = null!;

    /// <summary>The last value applied, from 0 to 100.</summary>
    [NotSaved] public int MasterVolume;

    /// <summary>Layouts bind the slider's change to this.</summary>
    public void SetVolumeLevel()
    {
        MasterVolume = (int)ThisSlider.Value;
        (string Level, string Preference)? volume = ThisSlider.Object.Name switch
        {
            "MusicVol_Slider" => (AudioConstants.MusicVolume, PlayerPrefConstants.PREF_MUSIC_VOLUME),
            "SFXVol_Slider" => (AudioConstants.SFXVolume, PlayerPrefConstants.PREF_SFX_VOLUME),
            "VoiceVol_Slider" => (AudioConstants.HeroVoiceVolume, PlayerPrefConstants.PREF_VOICE_VOLUME),
            _ => null,
        };
        if (volume is not { } known) return;
        Sounds.SetVolume(known.Level, MasterVolume);
        OrvikPlayerPrefs.SetInt(known.Preference, MasterVolume);
    }
}
