/*
 * Builds and removes the entries of the round on show. OnSelectRound calls DestroyEntries and then
 * AddEntry for each message, which spawns copies of the prefabs under the master container. What
 * is spawned directly there is kept in one list, so that the next clearing finds it.
 */
namespace Orvik.Qelm;

// The entries of the round that is shown.
public sealed partial class UIQuestLog
{
    [Saved] private SceneObject _phaseEntryPrefab = null!;
    [Saved] private SceneObject _attackEntryPrefab = null!;
    [Saved] private SceneObject _standardTextContainerPrefab = null!;
    [Saved] private SceneObject _logTextObjectPrefab = null!;
    [Saved] private SceneObject _masterContainer = null!;

    private readonly List<SceneObject> _spawnedLogEntries = [];

    private void AddEntry(QuestLogEntry entry)
    {
        if (entry.EntryType == QuestEntryType.Phase)
        {
            SpawnEntry(_phaseEntryPrefab).Get<UILogPhaseEntry>()!.SetPhase(entry.ParsePhaseEntry());
            return;
        }
        entry.ResolveDisplayMessage();
        bool isStory = entry.EntryType == QuestEntryType.Story;
        SceneObject container = isStory ? _masterContainer
            : SpawnEntry(entry.EntryType == QuestEntryType.Attack ? _attackEntryPrefab : _standardTextContainerPrefab);
        SceneObject line = Spawn(_logTextObjectPrefab, container);
        line.Get<UILogTextObject>()!.SetText(entry.DisplayMessage, isItalic: isStory);
        // A story line has no container of its own, so it is listed itself. Other lines sit in a
        // container that SpawnEntry has already listed.
        if (isStory) _spawnedLogEntries.Add(line);
    }

    private SceneObject SpawnEntry(SceneObject template)
    {
        SceneObject entry = Spawn(template, _masterContainer);
        _spawnedLogEntries.Add(entry);
        return entry;
    }

    private void DestroyEntries()
    {
        foreach (SceneObject entry in _spawnedLogEntries) entry.Destroy();
        _spawnedLogEntries.Clear();
    }
}
