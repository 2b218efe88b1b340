namespace Orvik.Qelm;

/// <summary>Holds the current game.</summary>
public sealed partial class GameData : SingletonBehaviour<GameData>
{
    private SerializedGame? _data;

    public SerializedGame? Data => _data;

    /// <summary>The current game, also where the service itself may be missing.</summary>
    public static SerializedGame? Current => IsInitialized ? Instance._data : null;

    /// <summary>Makes a game the current one, or ends it.</summary>
    public void SetData(SerializedGame? data, bool isLoading) => _data = data;
}
