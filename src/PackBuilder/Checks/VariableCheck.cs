/*
 * Goes through the parts of one content file and reports names of variables that lead nowhere, and
 * fixed texts that the type of their variable can't take. Both tests rest on Find, which seeks a
 * name with a slash on the global blackboards and a plain name on those around the part. The
 * global boards of all given files are gathered when the check is made, and each Run uses them.
 */
using Orvik.Core;

namespace Rendmark.PackBuilder;

/// <summary>Every variable that a tree names must be declared, and what it is compared with or set to must be of its type.</summary>
public sealed class VariableCheck(IReadOnlyList<ContentFile> files, Origins origins)
{
    private readonly ILookup<string, GlobalBlackboard> _boards =
        files.SelectMany(file => file.All<GlobalBlackboard>()).ToLookup(board => board.Name);

    public void Run(ContentFile file)
    {
        foreach (ContentPart part in file.Parts)
        {
            if (part.Thing is Parameter { VariableName: { Length: > 0 } name } && FindFault(name, part, file) is { } fault)
                origins.Report(part, fault);
            if (part.Thing is CheckVariable or SetVariable) CheckValue(part, file);
        }
    }

    private string? FindFault(string name, ContentPart part, ContentFile file)
    {
        if (Find(name, part, file) != null) return null;
        // Only the first slash divides: "A/b/c" means "b/c" on the board "A". A plain name outside
        // a tree passes without a report.
        if (name.Split('/', 2) is not [var board, var variable])
            return part.Around<DialogueTree>() == null ? null : $"The tree declares no variable \"{name}\".";
        return _boards.Contains(board) ? $"The blackboard {board} has no variable \"{variable}\"." : $"There is no blackboard {board}.";
    }

    private void CheckValue(ContentPart task, ContentFile file)
    {
        if (task["variable"] is not Parameter { VariableName: { } name } || Find(name, task, file) is not { } variable) return;
        // The text is tried on a fresh variable of the same type, so the declared one keeps its
        // value.
        if (task["value"] is Parameter { VariableName: null, AnyValue: string text } && !new Variable(name, variable.Type).TrySet(text))
            origins.Report(task, $"\"{text}\" is no {variable.Type.Name}, which {name} holds.");
    }

    private Variable? Find(string name, ContentPart part, ContentFile file)
    {
        if (name.Split('/', 2) is [var board, var variable])
            return BoardsCalled(board, file).Select(found => found.GetVariable(variable)).FirstOrDefault(found => found != null);
        // A blackboard lent by the tree's owner decides alone: if it lacks the name, the tree's
        // own board isn't asked.
        if (part.Around<DialogueTreeOwner>()?["blackboard"] is IBlackboard lent) return lent.Source.GetVariable(name);
        return (part.Around<DialogueTree>()?.Thing as DialogueTree)?.LocalBlackboard.GetVariable(name);
    }

    /// <summary>Each quest has a "Quest_BB" of its own. A template doesn't know its scene, so for it any of them will do.</summary>
    private IEnumerable<GlobalBlackboard> BoardsCalled(string name, ContentFile file) =>
        file.IsScene && file.All<GlobalBlackboard>().FirstOrDefault(board => board.Name == name) is { } own ? [own] : _boards[name];
}
