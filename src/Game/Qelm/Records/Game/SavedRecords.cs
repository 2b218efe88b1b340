namespace Orvik.Qelm;

/// <summary>What the records of a saved game share.</summary>
internal static class SavedRecords
{
    /// <summary>Tells of a field that nobody has filled. Lists may be empty, but arrays have a fixed size.</summary>
    public static void WarnIfAbsent(object record, ICollection? value, string name)
    {
        if (value is null or Array { Length: 0 })
            OrvikDebug.LogWarning(
                $"{record.GetType().Name} - Attempting to serialize NULL field ({name}). This will result in reduced performance.");
    }

    /// <summary>Writes a field so that a step back can restore what it held. An equal value is no change.</summary>
    public static void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        GameData.Instance.SetDirty();
        field = value;
    }

    /// <summary>
    /// A step back makes all records anew; this is the present one for a hero or an enemy of before. Anything else, and
    /// whoever has left the game, stays what it is.
    /// </summary>
    public static object? GetPresent(object? record) => record switch
    {
        SerializedEnemy enemy => GameData.Current?.Enemies.Find(present => present.GUID == enemy.GUID) ?? enemy,
        SerializedPlayer player => GameData.Current?.GetPlayer(player.HeroId, activeOnly: false) ?? player,
        _ => record
    };
}
