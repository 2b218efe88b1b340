namespace Orvik.Qelm;

/// <summary>What an entry of the campaign log is about.</summary>
public enum LogEntryType
{
    Quest = 0,
    Narrative = 1,
    City = 2
}
