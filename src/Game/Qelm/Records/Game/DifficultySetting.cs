namespace Orvik.Qelm;

/// <summary>How hard the players want their campaign to be.</summary>
public enum DifficultySetting
{
    Journey = 0,
    Standard = 1,
    Heroic = 2,
    Warfare = 3
}
