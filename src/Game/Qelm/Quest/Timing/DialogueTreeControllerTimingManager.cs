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
        bool isFirst = true;
        foreach (DialogueTreeController tree in timings.Select(timing => timing.Get<DialogueTreeController>()).OfType<DialogueTreeController>().ToArray())
        {
            // If nobody began at once, whoever waits for the moment to pass would wait for ever.
            PersistentGameObject.Instance.ProcessStack.Schedule(tree, tree, startRunning: isFirst);
            isFirst = false;
        }
    }
}
