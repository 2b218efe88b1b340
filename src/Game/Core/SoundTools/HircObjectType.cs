namespace Orvik.Core.SoundTools;

/// <summary>The kinds of object in a sound bank's hierarchy. The dumps hold these names, spelled as here.</summary>
public enum HircObjectType : byte
{
    Settings = 1,
    Sound = 2,
    EventAction = 3,
    Event = 4,
    SequenceContainer = 5,
    SwitchContainer = 6,
    ActorMixer = 7,
    AudioBus = 8,
    BlendContainer = 9,
    MusicSegment = 10,
    MusicTrack = 11,
    MusicSwitchContainer = 12,
    MusicPlaylistContainer = 13,
    Attenuation = 14,
    DialogueEvent = 15,
    MotionBus = 16,
    MotionFX = 17,
    Effect = 18,
    AuxillaryBus = 20,
}
