/*
 * Posts the sound event that its parameter names; a null or empty name only logs a warning, and
 * either way the task ends.
 */
namespace Orvik.Core;

/// <summary>Posts a sound event.</summary>
public sealed class PlayAudio : ActionTask
{
    [Saved] private Parameter<string> _eventName = new();

    protected override void OnExecute()
    {
        if (string.IsNullOrEmpty(_eventName.Value)) OrvikDebug.LogWarning("Trying to play 'null' sound.");
        else AudioController.Post(_eventName.Value);
        EndAction();
    }
}
