namespace Orvik.Qelm;

/// <summary>What the party did in the present quest, for the screen at its end.</summary>
public sealed partial class SerializedQuestSummary : IAfterReading
{
    private const int ActionKinds = 3;

    /// <summary>Gold gained less gold lost, so below 0 for a quest that took more than it gave.</summary>
    public int ObtainedGold;

    /// <summary>The time of the scene up to which <see cref="QuestTotalTime"/> is counted.</summary>
    public float TimeSinceLastSave;

    /// <summary>In seconds, over all sittings.</summary>
    public float QuestTotalTime;

    public int CurrentRound;

    /// <summary>Each item once, with its number at the same place of the next list.</summary>
    public List<string> ObtainedTreasureIDs = [];

    public List<int> ObtainedTreasureQty = [];

    /// <summary>Attacks by <see cref="WeaponClasses"/>, runes left out.</summary>
    public int[] CoreWeaponClassUsage = new int[(int)WeaponClasses.Rune];

    /// <summary>Attacks with runes by the attacker's place in the party.</summary>
    public int[] UniqueWeaponClassUsage = new int[GameConstants.MAX_NUMBER_HEROES];

    /// <summary>How far the feats of each hero in the party were when the quest began.</summary>
    public float[] StartingFeatPoints = new float[GameConstants.MAX_NUMBER_HEROES];

    public List<string> CompletedFeatsInQuest = [];

    /// <summary>By <see cref="ActionIconType"/>.</summary>
    public int[] ActionsPerformed = new int[ActionKinds];

    /// <summary>Gold that the quest took: it is missing from <see cref="ObtainedGold"/>.</summary>
    public int PaidGold;

    /// <summary>Heroes who can be chosen from now on.</summary>
    public List<string> JoinedHeroIds = [];

    /// <summary>The counters are reached by number, so a file must not leave one out.</summary>
    void IAfterReading.AfterReading()
    {
        Lengthen(ref CoreWeaponClassUsage, (int)WeaponClasses.Rune);
        Lengthen(ref UniqueWeaponClassUsage, GameConstants.MAX_NUMBER_HEROES);
        Lengthen(ref ActionsPerformed, ActionKinds);
    }

    private static void Lengthen<T>(ref T[] counters, int least) => Array.Resize(ref counters, Math.Max(counters.Length, least));
}
