namespace Orvik.Qelm;

/// <summary>Holds the current game and the slot that it is saved to.</summary>
public sealed partial class GameData : SingletonBehaviour<GameData>
{
    [Saved] private int _currentSaveIndex = -1;

    private SerializedGame? _data;

    /// <summary>None on the title screen.</summary>
    public SerializedGame? Data => _data;

    /// <summary>The current game, also where the service itself may be missing.</summary>
    public static SerializedGame? Current => IsInitialized ? Instance._data : null;

    /// <summary>The current game, for code that runs only while there is one.</summary>
    public static SerializedGame Game => Instance._data!;

    public int CurrentSaveIndex
    {
        get => _currentSaveIndex;
        set => _currentSaveIndex = value;
    }

    /// <summary>
    /// Makes a game the current one, or ends it. A game that is not being loaded from a save begins a new quest.
    /// </summary>
    public void SetData(SerializedGame? data, bool isLoading)
    {
        _data = data;
        if (data == null) _currentSaveIndex = DataConstants.DEBUG_SAVE_INDEX;
        else if (isLoading) data.QuestSummary.TimeSinceLastSave = 0;
        else data.QuestSummary.ResetForQuestStart(data.GetActivePlayersFeatProgresses());

        ProcessingStack stack = PersistentGameObject.Instance.ProcessStack;
        stack.ProcessScheduled -= SetDirty;
        if (data != null) stack.ProcessScheduled += SetDirty;
    }
}
