/*
 * Writes a value into the agent's blackboard under a name read on execution.
 */
namespace Orvik.Core;

/// <summary>Writes a variable of another tree.</summary>
public sealed class SetOtherDialogueTreeVariable : ActionTask<DialogueTreeController>
{
    public Parameter<string> targetVariableName = new();
    public Parameter<object> newValue = new();

    public override string Info => $"<b>{Agent?.Name ?? "NULL"}.{targetVariableName}</b> = {newValue}";

    protected override void OnExecute()
    {
        // Without a name, an agent or a blackboard nothing is written, yet the task still ends.
        if (targetVariableName.Value is { } name) Agent?.Blackboard?.SetValue(name, newValue.Value);
        EndAction();
    }
}
