using System.Text.Json;

namespace Orvik.Qelm;

/// <summary>Takes whole slots to the cloud and from there. Whatever they replace stays until all of them has arrived.</summary>
internal sealed class SlotTransfers(CloudTransfers cloud)
{
    private const int CheckedLogBytes = 5000;

    /// <summary>Makes the cloud's copy the same as the slot. Its other files go only when all of the slot is there.</summary>
    public IEnumerator UploadRoutine(CloudSlotData record, LocalSlot slot)
    {
        record.IsSynced = false;
        yield return cloud.CoroutineUploadFiles(record, [.. slot.AllFiles.Where(file => !record.Holds(file))]);
        if (!slot.IsWhollyIn(record)) yield break;
        yield return cloud.CoroutineDeleteFiles(record, file => !slot.AllFiles.Any(local => local.Name == file.FileName));
        slot.Settle(record);
    }

    /// <summary>Makes the slot the same as the cloud's copy. A record without a slot gets a free one.</summary>
    public IEnumerator DownloadRoutine(CloudSlotData record) => GatherRoutine(record, _ =>
    {
        if (record.LocalSlotIndex < 0) record.LocalSlotIndex = SlotSwap.FindFreeIndex();
        SlotSwap.TakeIncoming(record.LocalSlotIndex);
    });

    /// <summary>Puts the cloud's copy together beside the slots.</summary>
    /// <param name="onWhole">Gets the folder once every file has arrived.</param>
    public IEnumerator GatherRoutine(CloudSlotData record, Action<string> onWhole)
    {
        if (record.MostRecentSave == null) yield break;
        string folder = SlotSwap.MakeIncoming();
        // The newest first: a damaged save takes its quest log with it.
        foreach (CloudFileData file in record.FilesData.OrderByDescending(file => file.FileName, StringComparer.Ordinal).ToArray())
        {
            string path = Path.Combine(folder, file.FileName);
            if (record.HasFileNamed(file.FileName)) yield return FetchRoutine(record, file, content => Files.Write(path, content));
            if (record.HasFileNamed(file.FileName) && !File.Exists(path)) yield break;
        }
        if (record.MostRecentSave == null) yield break;
        Task<LocalSlot?> reading = Task.Run(() => LocalSlot.Read(folder));
        yield return reading;
        if (reading.Result?.Settle(record) != true) throw new IOException($"The disk has not kept the files in {folder}.");
        cloud.Account.Write(folder);
        onWhole(folder);
    }

    /// <summary>Hands on a file that has arrived and is sound. One that is damaged in the cloud itself is deleted there.</summary>
    public IEnumerator FetchRoutine(CloudSlotData record, CloudFileData file, Action<byte[]> take)
    {
        byte[]? content = null;
        yield return cloud.CoroutineDownloadFile(record, file, arrived => content = arrived);
        if (content == null) yield break;
        if (ValidateDownloadedFile(file.FileName, content))
        {
            take(content);
            yield break;
        }
        if (IsWholeRecord(content))
        {
            // The failure also keeps later saves from here out of the cloud, where they would take this one's place.
            OrvikDebug.LogWarning($"{record.SlotGUID}/{file.FileName} stays in the cloud: it may come from another version of the game.");
            cloud.Note(SyncProblem.UnknownSave);
            yield break;
        }
        OrvikDebug.LogWarning($"Removing invalid file from the cloud: {record.SlotGUID}/{file.FileName}");
        string log = Path.ChangeExtension(file.FileName, DataConstants.QLOG_FILE_EXT);
        yield return cloud.CoroutineDeleteFiles(record, each => each == file || each.FileName == log);
    }

    private static bool ValidateDownloadedFile(string fileName, byte[] content) => Path.GetExtension(fileName) switch
    {
        // Reading passes over what it doesn't know, so a save in another form comes out empty.
        DataConstants.SAVE_FILE_EXT => CloudTransfers.ReadOrNone<SerializedSaveData>(content) is { Timestamp: > 0 },
        DataConstants.QLOG_FILE_EXT => !content.Take(CheckedLogBytes).Contains((byte)0),
        _ => true,
    };

    /// <summary>Damage breaks the form of a save. One that keeps its form and still can't be read isn't damaged.</summary>
    private static bool IsWholeRecord(byte[] content)
    {
        try
        {
            using var text = JsonDocument.Parse(new MemoryStream(content), new() { MaxDepth = int.MaxValue });
            return text.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
