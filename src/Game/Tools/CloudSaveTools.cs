using System.Security.Cryptography;
using ZorvathNet.AWS;

/// <summary>Compares, checks and lists the files that the disk and the cloud both hold.</summary>
public static class CloudSaveTools
{
    private const int CheckedCharacters = 5000;

    /// <summary>The cloud tells the same MD5 text for a file that was sent in one piece.</summary>
    public static string GetFileChecksum(string filePath)
    {
        using FileStream file = File.OpenRead(filePath);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    /// <summary>A text with NUL characters at its beginning is damaged.</summary>
    public static bool IsFileBinary(string filePath, int requiredConsecutiveNul)
    {
        using var text = new StreamReader(filePath);
        int inARow = 0;
        for (int i = 0; i < CheckedCharacters && text.Read() is >= 0 and int letter; i++)
        {
            inARow = letter == 0 ? inARow + 1 : 0;
            if (inARow >= requiredConsecutiveNul) return true;
        }
        return false;
    }

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(str))]
    public static string? ForceForwardSlashes(string? str) => str?.Replace('\\', '/');

    /// <summary>When a save was made, by its name; the zero date for another name.</summary>
    public static DateTime GetDateTimeFromFileName(string fileName)
    {
        string name = Path.GetFileNameWithoutExtension(fileName);
        if (DateTime.TryParseExact(name, CloudSaveConstants.CLOUD_DATETIME_FORMAT, CultureInfo.InvariantCulture,
                DateTimeStyles.None, out DateTime time)) return time;
        OrvikDebug.LogErrorFormat("Something went wrong while parsing datetime from the save file named: {0}", fileName);
        return default;
    }

    /// <summary>
    /// Notes a file under its slot. A file without a date in its name is left out, and an index below -1 leaves the
    /// slot's own as it is.
    /// </summary>
    public static void AddCloudSlotData(
        List<CloudSlotData> cloudSlotDatas, string saveGUID, string fileName, string formattedChecksum, int slotIndex)
    {
        DateTime lastTimeSaved = GetDateTimeFromFileName(fileName);
        if (lastTimeSaved == default) return;
        CloudSlotData? slot = cloudSlotDatas.Find(known => known.SlotGUID == saveGUID);
        if (slot == null)
        {
            slot = new CloudSlotData(saveGUID);
            cloudSlotDatas.Add(slot);
        }
        slot.AddFileData(fileName, formattedChecksum, lastTimeSaved);
        if (slotIndex >= -1) slot.LocalSlotIndex = slotIndex;
    }

    /// <summary>Describes the connection to the cloud for a log, without its token.</summary>
    public static string ToString(AWSConfiguration cloud) => string.Join('\n',
        $"IdentityId: {cloud.IdentityId}", "CognitoToken: [redacted]", $"IdentityPoolToken: {cloud.IdentityPoolId}",
        $"BucketName: {cloud.S3BucketName}", $"BucketRegion: {cloud.S3BucketRegionName}", $"IsS3ClientInit: {cloud.IsS3ClientInitialized}");

    /// <summary>A copy that shares no record and no list with the original; scene objects and assets stay the same.</summary>
    public static T DeepClone<T>(T obj) => RecordCopier.Copy(obj);

    /// <summary>Whether both hold the same elements equally often.</summary>
    public static bool EqualsIgnoringOrder<T>(IReadOnlyCollection<T>? collection, IReadOnlyCollection<T>? toCompare)
    {
        if (collection == null || toCompare == null) return collection == toCompare;
        var unmatched = new List<T>(toCompare);
        return collection.Count == toCompare.Count && collection.All(unmatched.Remove);
    }
}
