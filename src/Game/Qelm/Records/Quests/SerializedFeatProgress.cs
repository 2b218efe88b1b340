namespace Orvik.Qelm;

/// <summary>How far a hero has come with a feat.</summary>
public sealed class SerializedFeatProgress
{
    /// <summary>Stands for no feat.</summary>
    public static readonly SerializedFeatProgress Invalid = new("", -1);

    /// <summary>The hash of the feat's id in saves before version 1.1.0; 0 or -1 in later ones.</summary>
    public int FeatId;

    public string RealFeatId = "";
    public int Count;
    public int CurrentRoundCount;

    /// <summary>So many rounds in a row brought progress.</summary>
    public int RoundStreakCount;

    public bool RegisteredThisRound;

    private SerializedFeatProgress() { }

    public SerializedFeatProgress(string featId, int count) => (RealFeatId, Count) = (featId, count);

    public bool IsCompleted => GameData.Current?.RealCompletedFeats.Contains(RealFeatId) == true;

    /// <summary>A round without progress ends a streak.</summary>
    public void EndOfRoundReset()
    {
        if (!RegisteredThisRound) RoundStreakCount = 0;
        RegisteredThisRound = false;
        CurrentRoundCount = 0;
    }

    /// <summary>The count stays: a feat can take several quests.</summary>
    public void EndOfQuestReset()
    {
        RegisteredThisRound = false;
        CurrentRoundCount = 0;
        RoundStreakCount = 0;
    }
}
