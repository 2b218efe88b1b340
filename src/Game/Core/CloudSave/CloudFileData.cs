namespace Orvik.Core;

/// <summary>A file of a save slot as the cloud knows it.</summary>
/// <param name="FileName">Without folders.</param>
/// <param name="CheckSum">MD5 of the content as 32 lower-case hexadecimal digits.</param>
/// <param name="LastTimeSaved">Read from the file's name.</param>
public sealed record CloudFileData(string FileName, string CheckSum, DateTime LastTimeSaved);
