namespace Orvik.Qelm;

/// <summary>Keeps the dialogue trees that content hangs on certain moments of a quest.</summary>
public sealed class DialogueTreeControllerTimingManager
{
    private readonly Dictionary<DialogueTreeControllerTimingWindows, List<DialogueTreeControllerTiming>> _allRegisteredDTCs = [];
    private readonly Comparison<DialogueTreeControllerTiming> _comparisonPriority = (a, b) => b.Priority.CompareTo(a.Priority);

    public void Register(DialogueTreeControllerTiming timing)
    {
        if (!_allRegisteredDTCs.TryGetValue(timing.TimingWindow, out List<DialogueTreeControllerTiming>? timings))
            _allRegisteredDTCs[timing.TimingWindow] = timings = [];
        timings.Add(timing);
    }

    public void Unregister(DialogueTreeControllerTiming timing) =>
        _allRegisteredDTCs.GetValueOrDefault(timing.TimingWindow)?.Remove(timing);

    public void Reset() => _allRegisteredDTCs.Clear();

    public int GetCount(DialogueTreeControllerTimingWindows window) => GetDialogueTreeControllerTimings(window)?.Count ?? 0;

    public List<DialogueTreeControllerTiming>? GetDialogueTreeControllerTimings(DialogueTreeControllerTimingWindows window) =>
        _allRegisteredDTCs.GetValueOrDefault(window);

    /// <summary>
    /// Runs the tree of the highest priority at once. The others wait behind it, and run from the last to the second.
    /// </summary>
    public void Execute(DialogueTreeControllerTimingWindows window)
    {
        if (GetDialogueTreeControllerTimings(window) is not { } timings) return;
        timings.Sort(_comparisonPriority);
        DialogueTreeController[] trees = GetTrees(window).ToArray();
        for (int i = 0; i < trees.Length; i++)
            PersistentGameObject.Instance.ProcessStack.Schedule(trees[i], trees[i], startRunning: i == 0);
    }

    /// <summary>What there is to run. A timing without a tree counts for nothing: if it were the first, nobody would begin.</summary>
    public IEnumerable<DialogueTreeController> GetTrees(DialogueTreeControllerTimingWindows window) =>
        (GetDialogueTreeControllerTimings(window) ?? []).Select(timing => timing.Get<DialogueTreeController>())
            .OfType<DialogueTreeController>();
}
