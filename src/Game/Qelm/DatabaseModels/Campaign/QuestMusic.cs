namespace Orvik.Qelm;

/// <summary>The moods of quest music.</summary>
public enum QuestMusic
{
    None = 0,
    Danger = 1,
    Desperation = 2,
    Mystery = 3
}
