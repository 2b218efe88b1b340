using System.Security.Cryptography;
using System.Text;

namespace Orvik.Core;

/// <summary>The manifests that need no server: the one that came with the program, and the newest that this version has seen.</summary>
public static class LocalManifests
{
    // One reference, since two threads may look at the manifests at once.
    private static ParsedText? s_parsed;

    private static string Key => PlayerPrefConstants.PREF_CURRENT_VERSION_CACHED_MANIFEST;

    private static string ChecksumKey => Key + "_CHECKSUM";

    /// <summary>The kept one counts only when it is newer: the program may have been replaced since.</summary>
    public static PackManifest? ReadNewest() => FindNewest(FindKept());

    /// <summary>The same on another thread. The preferences belong to this one.</summary>
    public static Task<PackManifest?> ReadNewestAsync()
    {
        KeptText kept = FindKept();
        return Task.Run(() => FindNewest(kept));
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
    public static PackManifest? ReadKept() => Read(FindKept());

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
        ParsedText? known = s_parsed;
        if (known?.Text != text) s_parsed = known = new ParsedText(text, PackManifest.Parse(text));
        return known.Manifest;
    }

    private static PackManifest? FindNewest(KeptText keptText)
    {
        (PackManifest? kept, PackManifest? shipped) = (Read(keptText), ReadShipped());
        return shipped == null || kept?.ContentVersion > shipped.ContentVersion ? kept : shipped;
    }

    private static KeptText FindKept() => new(OrvikPlayerPrefs.GetString(Key, "")!, OrvikPlayerPrefs.GetString(ChecksumKey, "")!);

    private static PackManifest? Read(KeptText kept)
    {
        if (kept.Text.Length == 0) return null;
        if (kept.Checksum == ChecksumOf(kept.Text)) return Parse(kept.Text);
        OrvikDebug.LogWarning("The kept manifest is damaged.", AssetBundleLoader.TAG_LOG);
        return null;
    }

    private static string ChecksumOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private sealed record ParsedText(string Text, PackManifest Manifest);

    private readonly record struct KeptText(string Text, string Checksum);
}
