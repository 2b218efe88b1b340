namespace ZorvathNet.AWS;

/// <summary>A file in the cloud, as a listing tells of it.</summary>
/// <param name="Key">The player's identity, a slash and the file's path.</param>
/// <param name="ETag">The MD5 of the content in double quotes.</param>
public sealed record CloudObject(string Key, string ETag, long Size);
