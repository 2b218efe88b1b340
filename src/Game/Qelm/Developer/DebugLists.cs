namespace Orvik.Qelm.Developer;

/// <summary>How the developers' panels fill their lists.</summary>
internal static class DebugLists
{
    public const string None = "NONE";

    /// <summary>The list stands on its first line afterwards, and tells nobody.</summary>
    public static void Fill(this DropDown list, IEnumerable<string> lines)
    {
        list.Clear();
        list.Add(lines);
    }

    /// <summary>A term that is missing shows as its key.</summary>
    public static string Localize(string? key) => OrvikLocalization.Get(key ?? "");
}
