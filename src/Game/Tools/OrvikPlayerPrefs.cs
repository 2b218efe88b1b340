/// <summary>The player's preferences by their keys.</summary>
public static class OrvikPlayerPrefs
{
    private static readonly Dictionary<string, int> Numbers = [];

    public static bool SetInt(string key, int data)
    {
        Numbers[key] = data;
        return true;
    }

    public static int GetInt(string key, int defaultValue) => Numbers.GetValueOrDefault(key, defaultValue);

    public static bool SetBool(string key, bool data) => SetInt(key, data ? 1 : 0);

    public static bool GetBool(string key, bool defaultValue) => GetInt(key, defaultValue ? 1 : 0) == 1;
}
