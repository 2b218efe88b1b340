/*
 * Names the beats by numbers without gaps, because AudioHelper takes value minus one as position
 * in its keys; a new beat needs its key at that place.
 */
namespace Orvik.Qelm;

/// <summary>Short music for a moment of the story.</summary>
public enum EmotionalBeat
{
    None = 0,
    Adventurous = 1,
    Fear = 2,
    Grief = 3,
    Tension = 4,
    Warmth = 5,
    Wonderment = 6,
    TESSALYAMBIENT = 7,
    TESSALYLOW = 8,
    DORRINAMBIENT = 9,
    DORRINLOW = 10,
    MERUVELLOW = 11,
    MERUVELHIGH = 12,
    OSTRAAMBIENT = 13,
    OSTRALOW = 14,
    PELLAMAMBIENT = 15,
    PELLAMLOW = 16,
    QUILLONAMBIENT = 17,
    QUILLONLOW = 18
}
