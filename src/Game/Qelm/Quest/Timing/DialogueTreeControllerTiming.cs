/*
 * Enters itself with the timing manager on its first frame and leaves when destroyed. In between,
 * the manager's Execute finds it by its window, sorts by priority and schedules the tree on the
 * same object.
 */
namespace Orvik.Qelm;

/// <summary>Runs the tree of its object at a certain moment of the quest.</summary>
public sealed class DialogueTreeControllerTiming : Component
{
    /// <summary>The highest goes first.</summary>
    public int Priority;

    /// <summary>
    /// Must stay the same once registered: Unregister looks only in the list of the present value,
    /// and would leave the entry behind in the old one.
    /// </summary>
    public DialogueTreeControllerTimingWindows TimingWindow;

    public static string DTCTimingWindowToString(DialogueTreeControllerTimingWindows window) =>
        Enum.IsDefined(window) ? window.ToString() : "Unknown Timing Window";

    protected override void OnFirstFrame()
    {
        PersistentGameObject.Instance.DtcTimingManager.Register(this);
        OrvikDebug.LogFormat("Registering {0} for Timing Window {1}", Object.Name, DTCTimingWindowToString(TimingWindow));
    }

    protected override void OnDestroyed()
    {
        if (!PersistentGameObject.IsInitialized) return;
        PersistentGameObject.Instance.DtcTimingManager.Unregister(this);
        OrvikDebug.LogFormat("Unregistering {0} from {1} Timing Window", Object.Name, DTCTimingWindowToString(TimingWindow));
    }
}
