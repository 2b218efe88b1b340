namespace Rendmark.Engine.Scenes;

/// <summary>
/// The program as the engine sees it: a row of frames. The window runs them, and so do tests and tools without one.
/// </summary>
public static class Application
{
    /// <summary>Set once, before anything is torn down.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Makes the calling thread the game's thread and starts with an empty stage.</summary>
    public static void Start()
    {
        MainThread.Adopt();
        IsQuitting = false;
        FrameLists.Clear();
    }

    /// <summary>One whole frame, always in this order; drawing follows.</summary>
    public static void Step(float seconds)
    {
        Clock.Advance(seconds);
        Devices.BeginFrame();
        MainThread.RunQueue();
        EventSystem.RunCurrent();
        Tween.AdvanceAll(Clock.FrameTime);
        FrameLists.RunUpdates();
        RoutineRunner.RunWaiting();
        Animator.AdvanceAll();
        FrameLists.RunLateUpdates();
        TriggerVolume.CheckAll();
        Settle();
        RoutineRunner.RunFrameEnd();
        Settle();
        Sounds.Update(Clock.RealFrameTime);
    }

    /// <summary>Asks for the end of the program; the running frame is finished first.</summary>
    public static void Quit()
    {
        if (IsQuitting) return;
        Stage.Notify(FrameHooks.Quit);
        // Deleted preferences wait for the next save, and this may be the last.
        PreferenceStore.Instance.Save();
        IsQuitting = true;
    }

    /// <summary>Takes everything down. <see cref="Start"/> can follow.</summary>
    public static void End()
    {
        Quit();
        Stage.Clear();
        Sounds.Clear();
        Tween.Clear();
        Devices.Clear();
        RoutineRunner.Clear();
        FrameLists.Clear();
        TermTables.Clear();
        MainThread.Release();
    }

    public static void TellFocus(bool hasFocus) => Stage.Notify(FrameHooks.Focus, hasFocus);

    public static void TellPause(bool isPaused) => Stage.Notify(FrameHooks.Pause, isPaused);

    /// <summary>Routines that waited for the end of the frame find all sizes valid.</summary>
    private static void Settle()
    {
        Stage.CarryOutDestroys();
        Canvas.FollowScreen();
        LayoutRect.LayOutAll();
    }
}
