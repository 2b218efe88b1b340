namespace Orvik.Core;

/// <summary>What the player chose about play and sound; the whole game reads these fields directly.</summary>
public static class Settings
{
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
}
