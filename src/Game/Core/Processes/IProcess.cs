namespace Orvik.Core;

/// <summary>
/// Something that takes the players through the game over many frames. The <see cref="ProcessingStack"/> runs one at a time.
/// </summary>
public interface IProcess
{
    /// <summary>
    /// The process becomes the current one. It resumes when it comes from the waiting ones, even if it never ran
    /// before, and when an undo brings it back.
    /// </summary>
    void OnProcessBegin(bool resume);

    /// <summary>A newer process takes over. Nothing may happen here until the next <see cref="OnProcessBegin"/>.</summary>
    void OnProcessPaused();

    /// <summary>The stack saw that the process has ended, and lets it go.</summary>
    void OnProcessFinished();

    /// <summary>All processes are dropped; this one must stop at once.</summary>
    void OnKill();

    /// <summary>A process that has this one as its parent has ended.</summary>
    void OnSubProcessFinished(IProcess subProcess);

    OnFinishedDelegate? OnProcessFinishedCallback { get; set; }

    IProcess? ParentProcess { get; set; }

    string Name { get; }

    /// <summary>Whom or what the process is about: a hero, an enemy. Whoever schedules it decides.</summary>
    object? Context { get; set; }

    /// <summary>The component that scheduled the process.</summary>
    Component? Controller { get; set; }

    /// <summary>Asked once a frame; false means that the process has ended.</summary>
    bool IsRunning { get; }

    /// <summary>True where players can be brought back to: an interruption then commits an undo step.</summary>
    bool CanYield { get; }

    /// <summary>False makes every new process wait until this one has ended.</summary>
    bool CanBeInterrupted { get; }

    /// <summary>Makes interruptions pass without an undo step and without a word to the interface.</summary>
    bool ForceYield { get; set; }
}
