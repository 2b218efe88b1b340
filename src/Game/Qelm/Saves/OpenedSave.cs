namespace Orvik.Qelm;

/// <summary>The save with which a stretch of play began. Nobody has opened one when its times are 0.</summary>
/// <param name="LeftBehindTicks">The time of the last save that the players left behind for an older one.</param>
internal readonly record struct OpenedSave(long Timestamp, long LeftBehindTicks)
{
    public static OpenedSave Find(SerializedSaveData save, int slotIndex)
    {
        FileInfo[] saves = SlotFolders.GetSortedFiles(slotIndex, DataConstants.SAVE_FILE_EXT);
        long newest = saves.Select(SlotFolders.GetSaveTime).FirstOrDefault().Ticks;
        return new OpenedSave(save.Timestamp, newest > save.Timestamp ? newest : save.LeftBehindTicks);
    }
}
