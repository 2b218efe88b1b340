namespace Rendmark.Look;

/// <summary>How far the day of the hearing has got.</summary>
public enum HearingHour
{
    Morning,
    Heard,
    Adjourned,
}
