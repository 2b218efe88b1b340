namespace Orvik.Qelm.Titlescene;

// While players look at the title, another computer may play on with a campaign or delete it. So every way into one looks at the
// cloud first. What that has changed about the copies here has to be read before, and would be gone with the title.
public sealed partial class LoadCampaignController
{
    private Routine? _opening;

    /// <summary>The saves of these slots that can be read.</summary>
    public static async Task<List<SerializedSaveDataInfo>> ReadSavesAsync(List<int> slots) =>
        [.. (await Task.WhenAll(slots.Select(SaveLoadController.GetSaveIndexInfoAsync))).SelectMany(saves => saves ?? [])];

    /// <summary>Goes on with a campaign from its newest save, wherever that was made. The main menu does so too.</summary>
    public void Open(SerializedSaveDataInfo newest) => LookFirst(newest, Continue, OpenRoutine);

    /// <summary>Goes on from a save that the players have picked out of all that they saw.</summary>
    private void OpenPicked(SerializedSaveDataInfo save) => LookFirst(save, LoadIfOwned, OpenPickedRoutine);

    private void LookFirst(SerializedSaveDataInfo save, Action<SerializedSaveDataInfo> open, Func<SerializedSaveDataInfo, IEnumerator> look)
    {
        if (_opening is { IsRunning: true }) return;
        // This account's cloud knows nothing of what belongs to another.
        bool mayHaveChanged = save.Index != DataConstants.DEBUG_SAVE_INDEX && CloudSaveController.CanGlance
            && SlotOwner.FindAbsent(SaveLoadController.GetSaveDirectory(save.Index)) == null;
        if (mayHaveChanged) _opening = Title.Start(look(save));
        else open(save);
    }

    /// <summary>The campaign stays the one that was chosen, also when a newer save of another comes.</summary>
    private IEnumerator OpenRoutine(SerializedSaveDataInfo chosen)
    {
        yield return CloudSaveController.Instance.GlanceRoutine();
        if (CloudSaveController.Instance.HasNewsToRead) yield break;
        Task<List<SerializedSaveDataInfo>> reading = ReadSavesAsync(SaveLoadController.GetExistingIndexes(ignoreDebug: true));
        yield return reading;
        // None is left when the campaign was deleted elsewhere; the menu shows it.
        // Two slots can hold the same one, as after a folder was copied.
        if (reading.Result.Where(save => save.SlotGUID == chosen.SlotGUID)
            .MaxBy(save => (save.Index == chosen.Index, save.Timestamp)) is { } newest) Continue(newest);
    }

    /// <summary>If the campaign has gone on elsewhere, its players may want another save by now.</summary>
    private IEnumerator OpenPickedRoutine(SerializedSaveDataInfo picked)
    {
        // By name: players also pick an older save because the newest one can't be read.
        SaveLoadController.GetMostRecentSaveFilePath(picked.Index, out string? lastSeen);
        yield return CloudSaveController.Instance.GlanceRoutine();
        if (CloudSaveController.Instance.HasNewsToRead) yield break;
        // The list behind is filled anew first, and closes whatever lies over it.
        yield return Wait.Frame;
        SaveLoadController.GetMostRecentSaveFilePath(picked.Index, out string? newest);
        if (newest == lastSeen && File.Exists(picked.FileName)) LoadIfOwned(picked);
        else UIGame.Instance.ShowNotification(OrvikLocalization.Format("UI_CLOUD_GONE_ON", picked.PartyName));
    }
}
