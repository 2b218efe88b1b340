using System.Text.Json;

namespace Rendmark.Engine.Graphs;

/// <summary>
/// The variables of a blackboard as compact JSON, which saved games hold. Things of a scene have no place in a text:
/// the caller names them and finds them again. What has no name is left out, so a loaded scene keeps its own.
/// </summary>
public static class BlackboardText
{
    /// <summary>Never empty, even for a blackboard without variables.</summary>
    public static string Write(BlackboardSource source, Func<object, string?> nameThing) => Json.ToText(new StoredBlackboard
    {
        Name = source.Name,
        Variables = source.Variables.Select(variable => Store(variable, nameThing)).OfType<StoredVariable>().ToList(),
    });

    /// <summary>
    /// Writes the text's variables over those of the blackboard, and adds the others. False, and nothing changes,
    /// when the text can't be read.
    /// </summary>
    public static bool TryMerge(string text, BlackboardSource into, Func<string, object?> findThing)
    {
        StoredBlackboard stored;
        try
        {
            stored = Json.Read<StoredBlackboard>(text);
        }
        catch (JsonException)
        {
            return false;
        }
        foreach (StoredVariable variable in stored.Variables) Merge(variable, into, findThing);
        return true;
    }

    private static StoredVariable? Store(Variable variable, Func<object, string?> nameThing)
    {
        var stored = new StoredVariable
        {
            Name = variable.Name,
            Id = variable.Id,
            Type = TypeNames.NameOf(variable.Type),
            IsProtected = variable.IsProtected,
        };
        if (variable.Value is not IList list) return TryStore(variable.Value, nameThing, out stored.Value) ? stored : null;
        foreach (object? item in list)
        {
            if (!TryStore(item, nameThing, out object? storedItem)) return null;
            stored.Items.Add(storedItem);
        }
        return stored;
    }

    private static bool TryStore(object? value, Func<object, string?> nameThing, out object? stored)
    {
        stored = value switch
        {
            null or bool or int or float or string => value,
            Enum choice => Convert.ToInt32(choice, CultureInfo.InvariantCulture),
            Vector2 v => FormattableString.Invariant($"{v.X} {v.Y}"),
            Vector3 v => FormattableString.Invariant($"{v.X} {v.Y} {v.Z}"),
            _ => nameThing(value),
        };
        return stored != null || value == null;
    }

    private static void Merge(StoredVariable stored, BlackboardSource into, Func<string, object?> findThing)
    {
        Variable? known = into.GetVariable(stored.Name);
        Type? type = known?.Type ?? TypeNames.Find(stored.Type);
        if (type == null)
        {
            Log.Warning($"The variable {stored.Name} has the type {stored.Type}, which does not exist any more.");
            return;
        }
        object? value = ListForm.ItemOf(type) is { } itemType
            ? RestoreList(stored.Items, type, itemType, findThing)
            : Restore(stored.Value, type, findThing);
        if (known == null) into.AddVariable(new Variable(stored.Name, type, id: stored.Id) { IsProtected = stored.IsProtected });
        into.SetValue(stored.Name, value);
    }

    private static IList RestoreList(List<object?> items, Type type, Type itemType, Func<string, object?> findThing)
    {
        IList list = ListForm.Create(type, itemType, items.Count);
        for (int i = 0; i < items.Count; i++)
            if (ValueForms.TryConvert(Restore(items[i], itemType, findThing), itemType, out object? item)) list[i] = item;
        return list;
    }

    private static object? Restore(object? stored, Type type, Func<string, object?> findThing) =>
        stored is string name && type.IsAssignableTo(typeof(IDestroyable)) ? findThing(name) : stored;

    private sealed class StoredBlackboard
    {
        public string Name = "";
        public List<StoredVariable> Variables = [];
    }

    private sealed class StoredVariable
    {
        public string Name = "";
        public string Id = "";
        public string Type = "";
        public bool IsProtected;
        public object? Value;
        public List<object?> Items = [];
    }
}
