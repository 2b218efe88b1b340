namespace Orvik.Qelm;

/// <summary>
/// One full sync of the slots on the disk with those in the cloud. A copy that has only gone on from the other takes its
/// place. Where each has something of its own, the players choose one, and the other becomes a campaign of its own. A slot
/// whose files don't arrive stays as it is, and the others go on.
/// </summary>
internal sealed partial class SlotComparison(CloudTransfers cloud, List<CloudSlotData> records, DeletedGUIDsOnCloud deleted,
    CopyQuestion question, HomeQuestion homeQuestion, CloudNews news)
{
    private readonly SlotTransfers _transfers = new(cloud);

    /// <summary>The account's slots on the disk that haven't met their copy yet, with the header of their newest save.</summary>
    private readonly SortedDictionary<int, SerializedSaveDataInfo> _unmatched = [];

    /// <summary>
    /// The players were asked something. While they thought about it, another computer may have played on, so nothing is sent or
    /// deleted until the cloud was looked at again.
    /// </summary>
    private bool _isOutdated;

    public IEnumerator Run()
    {
        yield return CompareAllRoutine();
        while (_isOutdated)
        {
            _isOutdated = false;
            yield return cloud.LearnRoutine(records, deleted);
            if (!cloud.HasFailed) yield return CompareAllRoutine();
        }
    }

    private IEnumerator CompareAllRoutine()
    {
        SlotSwap.Tidy();
        _unmatched.Clear();
        homeQuestion.IsWaiting = false;
        yield return ClaimSlotsRoutine();
        if (_isOutdated) yield break;
        bool hasCloudData = records.Count > 0;
        yield return DeletedSlots.SettleRoutine(cloud, records, deleted, guid => _unmatched.Values.Any(header => header.SlotGUID == guid));
        if (cloud.HasFailed) yield break;
        // An empty cloud may be one that has lost its files: then the players say whether the last copy of a campaign goes.
        yield return RemoveLocalSlotsMarkedForDeletion(asksForEach: !hasCloudData);
        if (_isOutdated) yield break;
        if (!cloud.HasFailed) yield return ReviveRoutine();
        if (cloud.HasFailed) yield break;
        // What is only there comes first, so that a copy which is set aside gets no name that another has.
        foreach (CloudSlotData record in records.ToArray().OrderBy(each => _unmatched.Values.Any(slot => slot.SlotGUID == each.SlotGUID)))
        {
            yield return CompareRoutine(record);
            if (_isOutdated) yield break;
        }
        yield return UploadUnmatchedRoutine(tellsOfLimit: hasCloudData && !question.IsHurried);
    }

    /// <summary>
    /// Slots that no account has had become this one's if the players say so, even if the cloud has no room for them. Those of
    /// another are left alone, whatever this cloud holds of the same campaign.
    /// </summary>
    private IEnumerator ClaimSlotsRoutine()
    {
        foreach ((int index, SerializedSaveDataInfo header) in SaveLoadController.GetAllMostRecentSlotInfos(ignoreDebug: true))
        {
            string folder = SaveLoadController.GetSaveDirectory(index);
            SlotOwner? noted = SlotOwner.Read(folder), owner = noted;
            if (noted == null) SlotHome.Mark(folder);
            if (SlotHome.IsRefusedBy(folder, cloud.Account.Identity))
            {
                // The disk failed, or the program ended, after half of a refusal.
                if (noted?.Identity == cloud.Account.Identity) SlotOwner.Release(folder);
                continue;
            }
            // An earlier version of the game may have synced it without a note of the account. Whose it is, the cloud knows.
            bool isKnown = deleted.GUIDs.Contains(header.SlotGUID) || HasSaveInCloud(header.SlotGUID);
            if (noted is null or { Identity: "" } && isKnown) owner = cloud.Account;
            else if (noted == null) yield return AskWhoseRoutine(folder, header, () => owner = cloud.Account);
            if (owner?.Identity != cloud.Account.Identity) continue;
            if (noted != cloud.Account) cloud.Account.Write(folder);
            _unmatched[index] = header;
        }
    }

    private IEnumerator AskWhoseRoutine(string folder, SerializedSaveDataInfo header, Action claim)
    {
        homeQuestion.IsWaiting = true;
        if (question.IsHurried) yield break;
        _isOutdated = true;
        yield return homeQuestion.AskWhoseRoutine(header, isTheirs =>
        {
            if (isTheirs) claim();
            else SlotHome.Refuse(folder, cloud.Account.Identity);
        });
    }

    private bool IsOurs(int slotIndex) =>
        SlotOwner.Read(SaveLoadController.GetSaveDirectory(slotIndex))?.Identity == cloud.Account.Identity;

    private bool HasSaveInCloud(string slotGUID) => records.Exists(record => record.SlotGUID == slotGUID && record.MostRecentSave != null);

    /// <summary>
    /// A deleted campaign stays if it has been played on: elsewhere, so that it has saves in the cloud again, or here,
    /// in saves that whoever deleted it has never seen.
    /// </summary>
    private IEnumerator RemoveLocalSlotsMarkedForDeletion(bool asksForEach)
    {
        foreach ((int index, SerializedSaveDataInfo header) in _unmatched.ToArray())
        {
            if (!deleted.GUIDs.Contains(header.SlotGUID) || HasSaveInCloud(header.SlotGUID)) continue;
            Task<LocalSlot?> reading = Task.Run(() => LocalSlot.Read(SaveLoadController.GetSaveDirectory(index)));
            yield return reading;
            if (reading.Result == null) cloud.Note(SyncProblem.Disk);
            if (reading.Result is not { HasProgressOfItsOwn: false }) continue;
            bool isToGo = true, isAsked = asksForEach || SlotHome.Is(SaveLoadController.GetSaveDirectory(index));
            if (isAsked) yield return AskToDeleteRoutine(index, header, answer => isToGo = answer);
            if (!isToGo) continue;
            OrvikDebug.Log($"Slot GUID:{header.SlotGUID} (Local index {index}) was deleted on a different device, removing it locally.");
            SlotSwap.Delete(index);
            _unmatched.Remove(index);
            if (!isAsked) news.Add("UI_CLOUD_DELETED", header.PartyName);
        }
    }

    /// <summary>Until the players have answered, nothing happens to the campaign. Kept, it belongs to no account any more.</summary>
    private IEnumerator AskToDeleteRoutine(int index, SerializedSaveDataInfo header, Action<bool> answer)
    {
        string folder = SaveLoadController.GetSaveDirectory(index);
        _unmatched.Remove(index);
        answer(false);
        homeQuestion.IsWaiting = true;
        // Whatever goes up before the answer ends the doubt about an empty cloud, but not the need to ask.
        SlotHome.Mark(folder);
        if (question.IsHurried) yield break;
        _isOutdated = true;
        yield return homeQuestion.AskToDeleteRoutine(header, isToGo =>
        {
            answer(isToGo);
            if (isToGo) return;
            SlotHome.Refuse(folder, cloud.Account.Identity);
            SlotOwner.Release(folder);
        });
    }

    /// <summary>What lives on leaves the list of deleted campaigns, or a later sync would delete it with all its new progress.</summary>
    private IEnumerator ReviveRoutine()
    {
        SerializedSaveDataInfo[] kept = [.. _unmatched.Values.Where(header => deleted.GUIDs.Contains(header.SlotGUID))];
        if (deleted.GUIDs.RemoveAll(guid => HasSaveInCloud(guid) || kept.Any(header => header.SlotGUID == guid)) == 0) yield break;
        yield return cloud.CoroutineUploadDeletedGUIDsFileToS3Bucket(deleted);
        if (!cloud.HasFailed) Array.ForEach(kept, header => news.Add("UI_CLOUD_KEPT", header.PartyName));
    }

    private IEnumerator UploadUnmatchedRoutine(bool tellsOfLimit)
    {
        foreach ((int index, SerializedSaveDataInfo header) in _unmatched)
        {
            if (records.Count(record => record.LocalSlotIndex >= 0) >= DataConstants.MAX_SAVE_SLOT)
            {
                OrvikDebug.LogWarning("Too many local slots to sync on cloud.");
                if (tellsOfLimit) UITitlescreen.Instance.PanelZorvConnectUnableToSync.SetReason(tooManyLocal: false);
                yield break;
            }
            if (!CloudTransfers.IsPlainName(header.SlotGUID)) OrvikDebug.LogError($"Cannot find GUID for save file at index {index}");
            // A second slot of the same campaign stays here: its saves would mix with those of the first.
            else if (!records.Exists(record => record.SlotGUID == header.SlotGUID))
            {
                var record = new CloudSlotData(header.SlotGUID) { LocalSlotIndex = index };
                records.Add(record);
                yield return WithSlotRoutine(index, slot => _transfers.UploadRoutine(record, slot));
            }
        }
    }
}
