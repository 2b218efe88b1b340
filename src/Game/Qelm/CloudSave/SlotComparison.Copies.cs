namespace Orvik.Qelm;

// One campaign of which the cloud has a copy: which of the two goes on.
internal sealed partial class SlotComparison
{
    /// <summary>What the players have said in this sync, by the newest save here and that in the cloud.</summary>
    private readonly Dictionary<(string Local, string InCloud), bool?> _answers = [];

    /// <summary>Campaigns about which the players were asked in this sync.</summary>
    private readonly HashSet<string> _asked = [];

    private IEnumerator CompareRoutine(CloudSlotData record)
    {
        (int index, SerializedSaveDataInfo? header) = _unmatched.FirstOrDefault(slot => slot.Value.SlotGUID == record.SlotGUID);
        if (header == null)
        {
            OrvikDebug.Log($"Slot ID: {record.SlotGUID} exist on the server, but not locally. "
                + "Did the user delete this file while offline? Ask them.");
            yield return _transfers.DownloadRoutine(record);
            if (record.LocalSlotIndex >= 0 && DeletedSlots.TakeNote(record.SlotGUID, cloud.Account)
                && SaveLoadController.GetMostRecentSaveInfo(record.LocalSlotIndex) is { } returned)
                news.Add("UI_CLOUD_CAME_BACK", returned.PartyName);
            yield break;
        }
        _unmatched.Remove(index);
        record.LocalSlotIndex = index;
        yield return WithSlotRoutine(index, slot => ReconcileRoutine(record, slot, header));
    }

    private IEnumerator WithSlotRoutine(int index, Func<LocalSlot, IEnumerator> work)
    {
        string folder = SaveLoadController.GetSaveDirectory(index);
        Task<LocalSlot?> reading = Task.Run(() => LocalSlot.Read(folder));
        yield return reading;
        if (reading.Result is { } slot) yield return work(slot);
        else cloud.Note(SyncProblem.Disk);
    }

    private IEnumerator ReconcileRoutine(CloudSlotData record, LocalSlot slot, SerializedSaveDataInfo header)
    {
        bool isSynced = slot.Settle(record);
        OrvikDebug.Log($"{(isSynced ? "All files are" : "Files are not")} synced for slot {record.LocalSlotIndex}");
        if (isSynced) yield break;

        if (record.MostRecentSave?.CheckSum != slot.MostRecentSave.CheckSum && slot.Continues(record))
        {
            yield return _transfers.UploadRoutine(record, slot);
            yield break;
        }
        SerializedSaveDataInfo? cloudSave = null;
        while (cloudSave == null && record.MostRecentSave is { } newest && newest.CheckSum != slot.MostRecentSave.CheckSum)
        {
            yield return _transfers.FetchRoutine(record, newest, content => cloudSave = SaveReader.ReadWithProgress(content));
            if (cloudSave == null && record.HasFileNamed(newest.FileName)) yield break;
        }
        if (cloudSave != null) yield return DecideRoutine(record, slot, header, cloudSave);
        else if (record.MostRecentSave != null) yield return CompleteRoutine(record, slot);
        else yield return _transfers.UploadRoutine(record, slot);
    }

    /// <summary>Both sides end with the same save, as after a transfer that broke off: each gets what it lacks.</summary>
    private IEnumerator CompleteRoutine(CloudSlotData record, LocalSlot slot)
    {
        yield return cloud.CoroutineUploadFiles(record, [.. slot.AllFiles.Where(file => !record.HasFileNamed(file.Name))]);
        if (!slot.Settle(record) && slot.AllFiles.All(file => record.HasFileNamed(file.Name)))
            yield return _transfers.DownloadRoutine(record);
    }

    private IEnumerator DecideRoutine(
        CloudSlotData record, LocalSlot slot, SerializedSaveDataInfo header, SerializedSaveDataInfo cloudSave)
    {
        (LocalFile local, CloudFileData inCloud) = (slot.MostRecentSave, record.MostRecentSave!);
        // Two computers may both have set the same copy aside. Otherwise equal times prove nothing: a clock was put back.
        bool isSameTwin = cloudSave.Timestamp == header.Timestamp && cloudSave.IsSetAside && header.IsSetAside;
        if (isSameTwin || cloudSave.Timestamp >= header.Timestamp && slot.IsContinuedBy(record)
            || WasSetAside(record.SlotGUID, local.Name, local.CheckSum))
            yield return FollowRoutine(record, header.PartyName, SlotTwin.FindGUID(record.SlotGUID, local.CheckSum));
        else if (WasSetAside(record.SlotGUID, inCloud.FileName, inCloud.CheckSum)) yield return SupersedeRoutine(record, slot);
        else yield return AskRoutine(record, slot, header, cloudSave);
    }

    /// <summary>The cloud's copy takes the slot's place. If the one from here lives on as a twin, its players have to know.</summary>
    private IEnumerator FollowRoutine(CloudSlotData record, string partyName, string twinGUID)
    {
        yield return _transfers.DownloadRoutine(record);
        if (record.IsSynced && SaveLoadController.GetAllMostRecentSlotInfos(ignoreDebug: true).Values
            .FirstOrDefault(slot => slot.SlotGUID == twinGUID) is { } twin) news.Add("UI_CLOUD_CHOSEN", partyName, twin.PartyName);
    }

    /// <summary>
    /// The players have decided about this copy before, perhaps on another computer: it is a campaign of its own by now, or
    /// was one until they deleted it. A transfer that broke off may have left that without its newest save, which then is only here.
    /// </summary>
    private bool WasSetAside(string slotGUID, string newestSave, string checkSum)
    {
        string twin = SlotTwin.FindGUID(slotGUID, checkSum);
        return deleted.GUIDs.Contains(twin)
            || records.Exists(each => each.SlotGUID == twin && HasReached(each.MostRecentSave?.FileName))
            || SaveLoadController.GetAllMostRecentSlotInfos(ignoreDebug: true).Any(slot => slot.Value.SlotGUID == twin
                && IsOurs(slot.Key)
                && SaveLoadController.GetMostRecentSaveFilePath(slot.Key, out string? path) && HasReached(Path.GetFileName(path)));

        bool HasReached(string? save) => string.CompareOrdinal(save, newestSave) >= 0;
    }

    private IEnumerator AskRoutine(CloudSlotData record, LocalSlot slot, SerializedSaveDataInfo header, SerializedSaveDataInfo cloudSave)
    {
        string twinName = SlotTwin.FindName(header.PartyName);
        (string, string) copies = (slot.MostRecentSave.CheckSum, record.MostRecentSave!.CheckSum);
        if (!_answers.TryGetValue(copies, out bool? keepsLocal))
        {
            SerializedSaveDataInfo? localSave = SaveReader.ReadWithProgress(File.ReadAllBytes(slot.MostRecentSave.Path));
            yield return question.AskRoutine(record, localSave ?? header, cloudSave, twinName, hasChanged: !_asked.Add(record.SlotGUID),
                answer => (_answers[copies], _isOutdated) = (answer, true));
            if (_isOutdated) yield break;
        }
        if (keepsLocal == null) (record.DisputedSave, record.LocalSlotIndex) = (cloudSave, DataConstants.INVALID_SLOT_INDEX);
        else if (keepsLocal.Value) yield return KeepLocalRoutine(record, slot, twinName);
        else yield return KeepCloudRoutine(record, slot, twinName);
    }

    private IEnumerator KeepLocalRoutine(CloudSlotData record, LocalSlot slot, string twinName)
    {
        string? twin = null;
        yield return _transfers.GatherRoutine(record, folder => twin = folder);
        if (twin == null) yield break;
        string twinGUID = SlotTwin.FindGUID(record.SlotGUID, record.MostRecentSave!.CheckSum);
        yield return OnDiskRoutine(() => SlotTwin.Separate(twin, twinGUID, twinName));
        int index = SlotSwap.FindFreeIndex();
        SlotSwap.TakeIncoming(index);
        AddUnmatched(index);
        yield return SupersedeRoutine(record, slot);
    }

    private IEnumerator SupersedeRoutine(CloudSlotData record, LocalSlot slot)
    {
        // Should the upload break off, the next sync need not ask again.
        slot.Supersede(record.MostRecentSave!);
        yield return _transfers.UploadRoutine(record, slot);
    }

    private IEnumerator KeepCloudRoutine(CloudSlotData record, LocalSlot slot, string twinName)
    {
        bool hasArrived = false;
        yield return _transfers.GatherRoutine(record, _ => hasArrived = true);
        if (!hasArrived) yield break;
        string twinGUID = SlotTwin.FindGUID(record.SlotGUID, slot.MostRecentSave.CheckSum);
        yield return OnDiskRoutine(() => SlotSwap.MakeTwin(record.LocalSlotIndex, twinGUID, twinName));
        AddUnmatched(SlotSwap.TakeTwin());
        SlotSwap.TakeIncoming(record.LocalSlotIndex);
    }

    /// <summary>Lets a new slot go up with those that the cloud doesn't know.</summary>
    private void AddUnmatched(int index)
    {
        if (SaveLoadController.GetMostRecentSaveInfo(index) is { } header) _unmatched[index] = header;
    }

    /// <summary>Work with large files, beside the frames. Its error ends the sync.</summary>
    private static IEnumerator OnDiskRoutine(Action work)
    {
        Task task = Task.Run(work);
        yield return task;
        task.GetAwaiter().GetResult();
    }
}
