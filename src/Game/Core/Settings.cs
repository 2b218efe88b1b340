/*
 * Holds the player's choices in static fields that Load fills from the preferences and Save copies
 * back. A change to a field counts at once for whoever reads it next, but reaches the preferences
 * only through Save. Load has to come first: until then the fields hold their initial values.
 */
namespace Orvik.Core;

/// <summary>What the player chose about play and sound; the whole game reads these fields directly.</summary>
public static class Settings
{
    public const int DefaultVolume = 50;

    public static bool SkipAnimations;
    public static bool AutoContinue;
    public static bool SkipIntroSequences;
    public static bool ShowMissingKeys = true;
    public static bool InvertX;
    public static bool InvertY;

    // Volumes from 0 to 100
    public static int MusicVolSlider;
    public static int SFXVolSlider;
    public static int VoiceVolSlider;

    public static void Load()
    {
        // The frame rate comes from the graphic settings, and Save here doesn't write it.
        Display.FrameRate = GraphicSettings.TargetFrameRate;
        // Skipped animations last for one run: a player who meets the game anew sees them.
        SkipAnimations = false;
        AutoContinue = OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_AUTO_CONTINUE, false);
        SkipIntroSequences = OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_SKIP_INTRO_SEQUENCES, false);
        ShowMissingKeys = OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_SHOW_MISSING_KEYS, true);
        InvertX = OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_INVERT_X, false);
        // With nothing kept this becomes true, although the field starts as false, so the value
        // before Load differs from the default after it.
        InvertY = OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_INVERT_Y, true);
        // The volumes are taken as they are kept, with no clamping to the range here.
        MusicVolSlider = OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_MUSIC_VOLUME, DefaultVolume);
        SFXVolSlider = OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_SFX_VOLUME, DefaultVolume);
        VoiceVolSlider = OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_VOICE_VOLUME, DefaultVolume);
    }

    /// <summary>
    /// Called before Load, this would replace the kept choices with the initial values, such as 0
    /// for the three volumes.
    /// </summary>
    public static void Save()
    {
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_NO_ANIM, SkipAnimations);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_AUTO_CONTINUE, AutoContinue);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_SKIP_INTRO_SEQUENCES, SkipIntroSequences);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_SHOW_MISSING_KEYS, ShowMissingKeys);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_INVERT_X, InvertX);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_INVERT_Y, InvertY);
        OrvikPlayerPrefs.SetInt(PlayerPrefConstants.PREF_MUSIC_VOLUME, MusicVolSlider);
        OrvikPlayerPrefs.SetInt(PlayerPrefConstants.PREF_SFX_VOLUME, SFXVolSlider);
        OrvikPlayerPrefs.SetInt(PlayerPrefConstants.PREF_VOICE_VOLUME, VoiceVolSlider);
    }
}
