namespace Orvik.Qelm;

/// <summary>What the records of a saved game share.</summary>
internal static class SavedRecords
{
    /// <summary>Tells of a field that nobody has filled. Lists may be empty, but arrays have a fixed size.</summary>
    public static void WarnIfAbsent(object record, ICollection? value, string name)
    {
        if (value is null or Array { Length: 0 })
            OrvikDebug.LogWarning($"{record.GetType().Name} - Attempting to serialize NULL field ({name}). This will result in reduced performance.");
    }

    /// <summary>Writes a field so that a step back can restore what it held. An equal value is no change.</summary>
    public static void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        GameData.Instance.SetDirty();
        field = value;
    }
}
