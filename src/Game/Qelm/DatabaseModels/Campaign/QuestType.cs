namespace Orvik.Qelm;

/// <summary>Whether a quest carries the campaign on.</summary>
public enum QuestType
{
    Main = 0,
    Side = 1
}
