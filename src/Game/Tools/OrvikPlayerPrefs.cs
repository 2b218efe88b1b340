/// <summary>The player's preferences. Each value is on the disk when its setter returns.</summary>
public static class OrvikPlayerPrefs
{
    private const string kErrorNullKey = "Key cannot be null/empty";

    public static bool SetInt(string? key, int data)
    {
        if (!IsValid(key)) return false;
        PreferenceStore.Instance.Set(key, data);
        return PreferenceStore.Instance.Save();
    }

    public static bool SetFloat(string? key, float data)
    {
        if (!IsValid(key)) return false;
        PreferenceStore.Instance.Set(key, data);
        return PreferenceStore.Instance.Save();
    }

    public static bool SetString(string? key, string data)
    {
        if (!IsValid(key)) return false;
        PreferenceStore.Instance.Set(key, data);
        return PreferenceStore.Instance.Save();
    }

    public static bool SetBool(string? key, bool data) => SetInt(key, data ? 1 : 0);

    // A missing key is an error and gives the empty value, not the caller's default.
    public static int GetInt(string? key, int defaultValue) =>
        IsValid(key) ? PreferenceStore.Instance.Get(key, defaultValue) : 0;

    public static float GetFloat(string? key, float defaultValue) =>
        IsValid(key) ? PreferenceStore.Instance.Get(key, defaultValue) : 0;

    public static string? GetString(string? key, string? defaultValue) =>
        IsValid(key) ? PreferenceStore.Instance.Get(key, defaultValue) : null;

    public static bool GetBool(string? key, bool defaultValue) => GetInt(key, defaultValue ? 1 : 0) == 1;

    public static bool HasKey(string? key) => !string.IsNullOrEmpty(key) && PreferenceStore.Instance.Has(key);

    /// <summary>The removal reaches the disk with the next value that is set.</summary>
    public static void DeleteKey(string? key)
    {
        if (!string.IsNullOrEmpty(key)) PreferenceStore.Instance.Delete(key);
    }

    private static bool IsValid([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] string? key)
    {
        if (!string.IsNullOrEmpty(key)) return true;
        OrvikDebug.LogError(kErrorNullKey);
        return false;
    }
}
