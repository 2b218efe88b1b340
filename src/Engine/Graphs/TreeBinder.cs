/*
 * Walks down from a part of a tree by recursion: collections are taken item by item, a parameter
 * ends its path, and tasks and other objects are searched through their fields. FindFields picks
 * those fields by reflection, and Known keeps them by type for later walks.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Rendmark.Engine.Graphs;

/// <summary>Tells every task of a tree where it stands, and every parameter whose variables it means.</summary>
internal static class TreeBinder
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Known = new();

    public static void Bind(object? part, DialogueTree tree)
    {
        switch (part)
        {
            case null:
                return;
            case Parameter parameter:
                // Hands over the blackboard that the tree has now, so the tree needs its own
                // before the walk.
                parameter.Bind(tree.Blackboard);
                return;
            case IEnumerable parts:
                foreach (object? item in parts) Bind(item, tree);
                return;
            case TreeTask task:
                task.Tree = tree;
                break;
        }
        foreach (FieldInfo field in Known.GetOrAdd(part.GetType(), FindFields)) Bind(field.GetValue(part), tree);
        if (part is ISubParameters parameters) Bind(parameters.GetSubParameters(), tree);
        if (part is ISubTasks tasks) Bind(tasks.GetSubTasks(), tree);
    }

    /// <summary>
    /// A List&lt;TreeTask&gt; passes by its type argument. An array of tasks or a list of records
    /// doesn't, so their contents have to come through ISubTasks or ISubParameters.
    /// </summary>
    private static FieldInfo[] FindFields(Type type) => Array.FindAll(SavedFields.Of(type), field =>
        IsBound(field.FieldType) || (field.FieldType.IsGenericType && Array.Exists(field.FieldType.GenericTypeArguments, IsBound)));

    private static bool IsBound(Type type) => type.IsAssignableTo(typeof(Parameter)) || type.IsAssignableTo(typeof(TreeTask));
}
