namespace Orvik.Core;

/// <summary>Why a run of the cloud save did not do all that it should.</summary>
public enum SyncProblem
{
    None,

    /// <summary>A request found no answer in time, or a refusal.</summary>
    NoAnswer,

    /// <summary>The disk here did not take or give a file.</summary>
    Disk,

    /// <summary>The cloud holds a save that only another version of the game can read.</summary>
    UnknownSave,
}
