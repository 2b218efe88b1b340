using System.Security.Cryptography;
using System.Text;

namespace Orvik.Core;

/// <summary>The manifests that need no server: the one that came with the program, and the newest that this version has seen.</summary>
public static class LocalManifests
{
    private static (string Text, PackManifest Manifest)? s_parsed;

    private static string Key => PlayerPrefConstants.PREF_CURRENT_VERSION_CACHED_MANIFEST;

    private static string ChecksumKey => Key + "_CHECKSUM";

    /// <summary>The kept one counts only when it is newer: the program may have been replaced since.</summary>
    public static PackManifest? ReadNewest()
    {
        (PackManifest? kept, PackManifest? shipped) = (ReadKept(), ReadShipped());
        return shipped == null || kept?.ContentVersion > shipped.ContentVersion ? kept : shipped;
    }

    public static PackManifest? ReadShipped()
    {
        try
        {
            return Parse(File.ReadAllText(Path.Combine(Folders.ShippedPacks, PackManifest.FileName)));
        }
        catch (Exception error) when (error is FormatException || Files.IsDiskError(error))
        {
            return null;
        }
    }

    /// <summary>One that has changed since it was kept counts as none, and gets replaced.</summary>
    public static PackManifest? ReadKept()
    {
        if (OrvikPlayerPrefs.GetString(Key, "") is not { Length: > 0 } text) return null;
        if (OrvikPlayerPrefs.GetString(ChecksumKey, "") == ChecksumOf(text)) return Parse(text);
        OrvikDebug.LogWarning("The kept manifest is damaged.", AssetBundleLoader.TAG_LOG);
        return null;
    }

    /// <summary>Keeps a manifest for starts without a server, unless a newer one is kept already. Gives back the one that stays.</summary>
    public static PackManifest Keep(string text)
    {
        PackManifest manifest = Parse(text);
        if (ReadKept() is { } kept && kept.ContentVersion > manifest.ContentVersion) return kept;
        // Both reach the disk in one write.
        PreferenceStore.Instance.Set(ChecksumKey, ChecksumOf(text));
        OrvikPlayerPrefs.SetString(Key, text);
        return manifest;
    }

    /// <summary>During a start the same manifest is looked at from several sides.</summary>
    public static PackManifest Parse(string text)
    {
        if (s_parsed?.Text != text) s_parsed = (text, PackManifest.Parse(text));
        return s_parsed.Value.Manifest;
    }

    private static string ChecksumOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
