using System.Security.Cryptography;
using System.Text.Json;
using System.Text.RegularExpressions;
using ZorvathNet.AWS;
using ZorvathNet.Foundation;
using static CloudSaveConstants;

namespace Orvik.Core;

/// <summary>
/// The requests of one run of the cloud save. Records change only when the cloud has confirmed a request; one that
/// fails stays among the current ones. Once the run is over, whatever still arrives is dropped.
/// </summary>
public sealed partial class CloudTransfers(AWSConfiguration cloud) : IDisposable
{
    private static readonly KeyValuePair<string, string>[] Metadata = [new("x-amz-meta-title", "")];

    private readonly CancellationTokenSource _end = new();
    private readonly List<string> _currentRequests = [];
    private SyncProblem _problemHere;

    /// <summary>Whose cloud this is.</summary>
    public SlotOwner Account { get; } =
        new(cloud.IdentityId ?? "", CoreApplication.Instance.OAuthGate.UserDetails?.LoginName ?? "");

    public IReadOnlyList<string> CurrentRequests => _currentRequests;

    /// <summary>Meaningful while no request is under way.</summary>
    public SyncProblem Problem =>
        _problemHere != SyncProblem.None ? _problemHere : _currentRequests.Count > 0 ? SyncProblem.NoAnswer : SyncProblem.None;

    public bool HasFailed => Problem != SyncProblem.None;

    /// <summary>For what goes wrong on this side, such as a slot that can't be read.</summary>
    public void Note(SyncProblem problem) => _problemHere = problem;

    public void Dispose() => _ = _end.CancelAsync();

    /// <summary>False for a text that could lead out of its folder, here or in the cloud.</summary>
    public static bool IsPlainName(string? name) => name != null && PlainName().IsMatch(name);

    /// <summary>Fills in what the cloud holds now. What has failed before is forgotten, since all of it is to be tried again.</summary>
    public IEnumerator LearnRoutine(List<CloudSlotData> records, DeletedGUIDsOnCloud deleted)
    {
        _currentRequests.Clear();
        _problemHere = SyncProblem.None;
        string? deletedChecksum = null;
        yield return CoroutineListFilesOnS3Bucket((slots, checksum) =>
        {
            records.Clear();
            records.AddRange(slots);
            deletedChecksum = checksum;
        });
        deleted.GUIDs.Clear();
        if (HasFailed) OrvikDebug.LogError("An error occured when listing the files on the server, its not safe to sync. Sync stopped.");
        else if (deletedChecksum != null)
            yield return CoroutineDownloadDeletedGUIDsFileFromS3Bucket(deletedChecksum, list => deleted.GUIDs.AddRange(list.GUIDs));
    }

    /// <param name="onListed">Gets the slots, and the checksum of the list of deleted ones if there is one.</param>
    public IEnumerator CoroutineListFilesOnS3Bucket(Action<List<CloudSlotData>, string?> onListed)
    {
        List<CloudObject>? objects = null;
        _currentRequests.Add(CLOUD_REQUEST_LIST);
        yield return cloud.ListObjectsFromS3Async(listed => objects = listed, _end.Token);
        if (objects == null) yield break;
        _currentRequests.Remove(CLOUD_REQUEST_LIST);

        var slots = new List<CloudSlotData>();
        string? deletedGUIDs = null;
        foreach ((string key, string tag, _) in objects)
        {
            string[] parts = key.Split('/');
            if (parts is [_, CLOUD_DELETED_GUIDS]) deletedGUIDs = tag.Trim('"');
            else if (parts is [_, var guid, var name] && IsPlainName(guid) && IsPlainName(name) && LocalSlot.BelongsInSlot(name))
                CloudSaveTools.AddCloudSlotData(slots, guid, name, tag.Trim('"'), DataConstants.INVALID_SLOT_INDEX);
            else OrvikDebug.LogError($"Something went wrong while getting information from file with key: {key}");
        }
        onListed(slots, deletedGUIDs);
    }

    /// <param name="onArrived">Gets the content only if it is what the listing has promised.</param>
    public IEnumerator CoroutineDownloadFile(CloudSlotData record, CloudFileData file, Action<byte[]> onArrived) =>
        DownloadRoutine(PathOf(record, file.FileName), file.CheckSum, onArrived);

    /// <summary>Side by side, but the saves after all else: once a save is there, all that belongs to it is.</summary>
    public IEnumerator CoroutineUploadFiles(CloudSlotData record, IReadOnlyList<LocalFile> files)
    {
        foreach (LocalFile[] batch in files.Where(file => file.CanBeUploaded).GroupBy(file => file.IsSave)
            .OrderBy(kind => kind.Key).Select(Enumerable.ToArray))
        {
            yield return Task.WhenAll(batch.Select(file => Upload(record, file)));
            if (!batch.All(record.Holds)) yield break;
        }
    }

    /// <summary>One after the other, until one fails. The oldest go first, so what stays is the campaign's latest state.</summary>
    public IEnumerator CoroutineDeleteFiles(CloudSlotData record, Func<CloudFileData, bool> isToGo)
    {
        foreach (CloudFileData file in record.FilesData.Where(isToGo).OrderBy(file => file.LastTimeSaved).ToArray())
        {
            string path = PathOf(record, file.FileName);
            Action complete = Begin(CLOUD_REQUEST_DELETE + path, () => record.RemoveFileData(file.FileName));
            yield return cloud.DeleteObjectFromS3Async(path, complete, _end.Token);
            if (record.HasFileNamed(file.FileName)) yield break;
            OrvikDebug.Log($"Deleted {path} from the cloud");
        }
    }

    /// <summary>A list that arrives but makes no sense counts as an empty one.</summary>
    public IEnumerator CoroutineDownloadDeletedGUIDsFileFromS3Bucket(string checksum, Action<DeletedGUIDsOnCloud> onArrived) =>
        DownloadRoutine(CLOUD_DELETED_GUIDS, checksum, content =>
            onArrived(ReadOrNone<DeletedGUIDsOnCloud>(content) is { GUIDs: not null } list ? list : new()));

    public IEnumerator CoroutineUploadDeletedGUIDsFileToS3Bucket(DeletedGUIDsOnCloud list)
    {
        string file = Path.Combine(Folders.Data, Path.GetRandomFileName());
        IOUtility.WriteJsonToFile(list, file, prettyPrint: true, append: false);
        Task upload = cloud.UploadObjectToS3Async(file, CLOUD_DELETED_GUIDS, Begin(CLOUD_REQUEST_UPLOAD + CLOUD_DELETED_GUIDS),
            Metadata, _end.Token);
        yield return upload.ContinueWith(_ => File.Delete(file), TaskScheduler.Default);
    }

    /// <summary>Reads the list anew, since other computers may have changed it after the last full sync.</summary>
    public IEnumerator AddToDeletedRoutine(string slotGUID)
    {
        var deleted = new DeletedGUIDsOnCloud();
        yield return LearnRoutine([], deleted);
        if (HasFailed) yield break;
        deleted.GUIDs.AddUniqueItem(slotGUID);
        yield return CoroutineUploadDeletedGUIDsFileToS3Bucket(deleted);
    }

    /// <summary>Null for a text that is no such record.</summary>
    public static T? ReadOrNone<T>(byte[] content) where T : class
    {
        try
        {
            return Json.Read<T>(content);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static string PathOf(CloudSlotData record, string fileName) =>
        string.Format(CultureInfo.InvariantCulture, CLOUD_PATH_FORMAT, record.SlotGUID, fileName);

    [GeneratedRegex(@"\A[\w-]+(\.\w+)?\z")]
    private static partial Regex PlainName();

    /// <summary>Notes a request, and returns its completion.</summary>
    private Action Begin(string request, Action? onSuccess = null)
    {
        _currentRequests.Add(request);
        return () =>
        {
            _currentRequests.Remove(request);
            onSuccess?.Invoke();
        };
    }

    private async Task Upload(CloudSlotData record, LocalFile file)
    {
        string path = PathOf(record, file.Name);
        OrvikDebug.Log($"Uploading save index {record.LocalSlotIndex}, path:{file.Path}");
        await cloud.UploadObjectToS3Async(file.Path, path, Begin(CLOUD_REQUEST_UPLOAD + path, Note), Metadata, _end.Token);
        // A save made meanwhile has driven it out. That is no failure, and the sync of that save sends what there is then.
        if (!File.Exists(file.Path)) _currentRequests.Remove(CLOUD_REQUEST_UPLOAD + path);

        void Note()
        {
            record.RemoveFileData(file.Name);
            record.AddFileData(file.Name, file.CheckSum, CloudSaveTools.GetDateTimeFromFileName(file.Name));
        }
    }

    private IEnumerator DownloadRoutine(string path, string checksum, Action<byte[]> onArrived)
    {
        // The bytes are read once, so that an error of the disk can never pass for a damaged file in the cloud.
        byte[]? content = null;
        Action complete = Begin(CLOUD_REQUEST_DOWNLOAD + path);
        yield return cloud.DownloadObjectFromS3Async(path, file =>
        {
            content = File.ReadAllBytes(file);
            File.Delete(file);
        }, _end.Token);
        if (content == null || Convert.ToHexStringLower(MD5.HashData(content)) != checksum) yield break;
        complete();
        onArrived(content);
    }
}
