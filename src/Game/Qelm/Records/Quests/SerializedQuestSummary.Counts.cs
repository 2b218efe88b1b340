/*
 * Changes the counters of the quest summary while a quest runs. ResetForQuestStart empties them
 * and stores the feat progress to compare with; after that the AddTo methods count attacks, items
 * and feats, and SetQuestTime adds the time passed since its last call. Item ids and quantities
 * lie in two parallel lists, so each change must keep their places aligned.
 */
namespace Orvik.Qelm;

// How the statistics grow.
public sealed partial class SerializedQuestSummary
{
    public void Clear()
    {
        // Its field initializers supply new zeroed arrays of the right lengths, so arrays handed
        // out earlier are not overwritten.
        var empty = new SerializedQuestSummary();
        (ObtainedGold, PaidGold, TimeSinceLastSave, QuestTotalTime, CurrentRound) = (0, 0, 0, 0, 0);
        ObtainedTreasureIDs.Clear();
        ObtainedTreasureQty.Clear();
        CoreWeaponClassUsage = empty.CoreWeaponClassUsage;
        UniqueWeaponClassUsage = empty.UniqueWeaponClassUsage;
        StartingFeatPoints = empty.StartingFeatPoints;
        CompletedFeatsInQuest = [];
        JoinedHeroIds = [];
        ActionsPerformed = empty.ActionsPerformed;
    }

    /// <summary>Takes the feat progress of each hero in the party, to tell later what the quest has added.</summary>
    public void ResetForQuestStart(float[] featProgresses)
    {
        // Must come first, because Clear also replaces StartingFeatPoints.
        Clear();
        StartingFeatPoints = featProgresses;
    }

    /// <summary>Brings the total up to date.</summary>
    public void SetQuestTime()
    {
        // Adds only the time since the last mark: with a total of 100, a mark of 40 and a scene
        // time of 55, the total becomes 115 and the mark 55.
        QuestTotalTime += Clock.SceneTime - TimeSinceLastSave;
        TimeSinceLastSave = Clock.SceneTime;
    }

    public void SetQuestCurrentRound(int round) => CurrentRound = round;

    public void AddToWeaponClassUsed(WeaponClasses weaponClass, int heroIndex)
    {
        // Runes are counted by hero and other weapons by class. The core array ends just before
        // Rune, and a place outside the chosen array, such as hero index -1, is not counted.
        bool isRune = weaponClass == WeaponClasses.Rune;
        int[] usage = isRune ? UniqueWeaponClassUsage : CoreWeaponClassUsage;
        int place = isRune ? heroIndex : (int)weaponClass;
        if (place >= 0 && place < usage.Length) usage[place]++;
    }

    public void AddToObtainedItems(string itemID, int qty)
    {
        int index = ObtainedTreasureIDs.IndexOf(itemID);
        if (index >= 0)
        {
            ObtainedTreasureQty[index] += qty;
            return;
        }
        ObtainedTreasureIDs.Add(itemID);
        ObtainedTreasureQty.Add(qty);
    }

    public void RemoveFromObtainedItems(string itemID, int qty)
    {
        // Taking as many as are noted, or more, drops the entry, so no quantity falls to 0 or
        // below here: 5 taken from 2 leaves none, 1 taken leaves 1.
        int index = ObtainedTreasureIDs.IndexOf(itemID);
        if (index < 0) OrvikDebug.LogWarningFormat("Trying to remove item id ({0}) not received during the current quest", itemID);
        else if (qty < ObtainedTreasureQty[index]) ObtainedTreasureQty[index] -= qty;
        else
        {
            ObtainedTreasureIDs.RemoveAt(index);
            ObtainedTreasureQty.RemoveAt(index);
        }
    }

    public void AddToCompletedFeatInQuest(string featId) => CompletedFeatsInQuest.AddUniqueItem(featId);
}
