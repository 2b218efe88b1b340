namespace Orvik.Qelm;

/// <summary>
/// Remembers the campaigns that were deleted here while the cloud could not be told. The next full sync deletes their
/// copies there, unless somebody has played on elsewhere: then the campaign comes back. Of one that is settled only the id
/// stays, so that the players are told should another computer bring it back.
/// </summary>
internal static class DeletedSlots
{
    /// <summary>Stands before the account of a campaign. Earlier versions of the game noted none.</summary>
    private const string OwnerMark = "owner=";

    /// <summary>A line for each campaign: its id, its account, and the checksums of the files that the player had here.</summary>
    private static string NotePath => Path.Combine(SaveLoadController.GetSaveDirectoryParent(), "deleted.txt");

    /// <summary>The account that is signed in still has copies in the cloud of what was deleted here.</summary>
    public static bool AreAnyWaiting
    {
        get
        {
            try
            {
                string? account = SlotOwner.Present?.Identity;
                return Read().Any(line => line.Any(IsOwner) && !IsForOther(line, account));
            }
            catch (Exception error) when (Files.IsDiskError(error))
            {
                return false;
            }
        }
    }

    /// <summary>
    /// Called before the slot goes. A full disk shall keep nobody from making room. Who deletes a campaign that waits here for
    /// somebody else says nothing about its copies. Of one that the cloud never had, a copy that turns up there later was carried to
    /// another computer by hand, and is to stay.
    /// </summary>
    /// <param name="isInCloud">The copies there are still to go.</param>
    /// <returns>Whether the next full sync deletes them.</returns>
    public static bool Note(int slotIndex, bool isInCloud)
    {
        string folder = SaveLoadController.GetSaveDirectory(slotIndex);
        if (SaveLoadController.GetSaveSlotGUID(slotIndex) is not { } slotGUID || !CloudTransfers.IsPlainName(slotGUID)
            || !SlotOwner.IsPresent(folder) || LocalSlot.Read(folder) is not { HasEverAgreed: true } slot) return false;
        try
        {
            string? account = SlotOwner.Present?.Identity;
            Replace(slotGUID, account, isInCloud ? [slotGUID, OwnerMark + account, .. slot.History] : [slotGUID]);
            return isInCloud;
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            OrvikDebug.LogError($"The deletion of slot {slotIndex} can't be kept for the cloud. {error.Message}");
            return false;
        }
    }

    /// <param name="isHere">Whether a slot on the disk has that id, as after a folder was put back.</param>
    public static IEnumerator SettleRoutine(CloudTransfers cloud, List<CloudSlotData> records, DeletedGUIDsOnCloud deleted,
        Func<string, bool> isHere)
    {
        string account = cloud.Account.Identity;
        // Who deletes a campaign that waits here for somebody else doesn't mean their own copy of it.
        foreach (string[] line in Read().Where(line => line.Length > 1 && !IsForOther(line, account)))
        {
            string slotGUID = line[0];
            CloudSlotData? record = records.Find(each => each.SlotGUID == slotGUID);
            // The copy may lie in the cloud of another account, or another computer may send it again.
            if (record == null && !deleted.GUIDs.Contains(slotGUID) && !isHere(slotGUID)) continue;
            if (record?.MostRecentSave is { } newest && !isHere(slotGUID))
            {
                if (line.Contains(newest.CheckSum)) yield return DeleteRoutine(cloud, records, deleted, record);
                else OrvikDebug.Log($"Slot GUID:{slotGUID} was deleted here, but played on elsewhere. It comes back.");
                if (cloud.HasFailed) yield break;
            }
            Replace(slotGUID, account, isHere(slotGUID) ? null : [slotGUID]);
        }
    }

    /// <summary>True, once, for a campaign that was deleted here and in the cloud.</summary>
    public static bool TakeNote(string slotGUID, SlotOwner account)
    {
        bool wasDeleted = Read().Any(line => line is [var deleted] && deleted == slotGUID);
        if (wasDeleted) Replace(slotGUID, account.Identity, null);
        return wasDeleted;
    }

    /// <summary>
    /// At sign-out: who signs in next may have copies of the same campaigns, and has deleted nothing. What the cloud has yet to hear
    /// of waits for its account.
    /// </summary>
    public static void Forget()
    {
        try
        {
            if (File.Exists(NotePath)) Write(Read().Where(line => line.Any(IsOwner)));
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            OrvikDebug.LogError($"The deletions kept for the cloud can't be forgotten. {error.Message}");
        }
    }

    private static IEnumerator DeleteRoutine(CloudTransfers cloud, List<CloudSlotData> records, DeletedGUIDsOnCloud deleted,
        CloudSlotData record)
    {
        yield return cloud.CoroutineDeleteFiles(record, _ => true);
        if (cloud.HasFailed) yield break;
        records.Remove(record);
        deleted.GUIDs.AddUniqueItem(record.SlotGUID);
        yield return cloud.CoroutineUploadDeletedGUIDsFileToS3Bucket(deleted);
    }

    private static string[][] Read() => !File.Exists(NotePath) ? []
        : [.. File.ReadLines(NotePath).Where(line => line != "").Select(line => line.Split(' '))];

    private static bool IsOwner(string part) => part.StartsWith(OwnerMark, StringComparison.Ordinal);

    private static bool IsForOther(string[] line, string? account) => line.Any(part => IsOwner(part) && part != OwnerMark + account);

    /// <summary>Two accounts may have copies of one campaign. What waits for the other stays.</summary>
    private static void Replace(string slotGUID, string? account, string[]? note) =>
        Write(Read().Where(line => line[0] != slotGUID || IsForOther(line, account)).Concat(note == null ? [] : [note]));

    private static void Write(IEnumerable<string[]> lines) =>
        Files.Write(NotePath, string.Concat(lines.Select(line => string.Join(' ', line) + "\n")));
}
