namespace Orvik.Core;

/// <summary>Sorts handlers with the highest priority first.</summary>
public sealed class UndoHandlerComparer : IComparer<IUndoHandler>
{
    public int Compare(IUndoHandler? a, IUndoHandler? b) => b!.Priority.CompareTo(a!.Priority);
}
