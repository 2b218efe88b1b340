using System.Reflection;

namespace Rendmark.Engine.Scenes;

/// <summary>
/// Copies a tree of objects with the saved fields of its components. References and event bindings inside the tree
/// point into the copy; references to assets and to anything outside stay.
/// </summary>
internal sealed class SceneCopier
{
    private readonly Dictionary<object, object> _twins = new(ReferenceEqualityComparer.Instance);

    public static SceneObject Copy(SceneObject original, SceneObject? parent, Vector3? position, Quaternion? rotation)
    {
        var copier = new SceneCopier();
        SceneObject copy = copier.CopyTree(original);
        copier.CopyFields();
        copy.Name = original.Name + "(Clone)";
        if (position is { } at) copy.Transform.LocalPosition = at;
        if (rotation is { } turned) copy.Transform.LocalRotation = turned;
        Stage.Add(copy, parent);
        return copy;
    }

    private SceneObject CopyTree(SceneObject original)
    {
        var copy = new SceneObject(original.Name, (Transform)Twin(original.Transform))
        {
            Tag = original.Tag,
            Layer = original.Layer,
            IsSwitchedOn = original.IsSwitchedOn,
        };
        _twins[original] = copy;
        foreach (Component component in original.Components)
            if (component != original.Transform && !component.IsDestroyed) copy.Add((Component)Twin(component));
        foreach (SceneObject child in original.Children)
            if (!child.IsDestroyed) CopyTree(child).SetParent(copy, keepWorldPlace: false);
        return copy;
    }

    private object Twin(object original)
    {
        object twin = Activator.CreateInstance(original.GetType(), nonPublic: true)!;
        _twins[original] = twin;
        return twin;
    }

    private void CopyFields()
    {
        foreach ((object original, object copy) in _twins.ToArray())
            if (original is Component) CopyFields(original, copy);
    }

    private void CopyFields(object original, object copy)
    {
        (original as IBeforeWriting)?.BeforeWriting();
        foreach (FieldInfo field in SavedFields.Of(original.GetType()))
        {
            if (field.FieldType.IsAssignableTo(typeof(Delegate))) continue;
            object? value = field.GetValue(original);
            if (value is SignalBase signal) ((SignalBase)field.GetValue(copy)!).CopyCalls(signal, FindTwin);
            else field.SetValue(copy, CopyValue(value));
        }
        (copy as IAfterReading)?.AfterReading();
    }

    private object? CopyValue(object? value)
    {
        if (value is null or string or Asset or Type || value.GetType().IsValueType) return value;
        if (value is SceneObject or Component) return FindTwin(value);
        if (_twins.TryGetValue(value, out object? known)) return known;
        switch (value)
        {
            case Array array:
                var copiedArray = (Array)array.Clone();
                _twins[value] = copiedArray;
                for (int i = 0; i < array.Length; i++) copiedArray.SetValue(CopyValue(array.GetValue(i)), i);
                return copiedArray;
            case IList list:
                var copiedList = (IList)Twin(value);
                foreach (object? item in list) copiedList.Add(CopyValue(item));
                return copiedList;
            case IDictionary table:
                var copiedTable = (IDictionary)Twin(value);
                foreach (DictionaryEntry entry in table) copiedTable.Add(entry.Key, CopyValue(entry.Value));
                return copiedTable;
            default:
                object record = Twin(value);
                CopyFields(value, record);
                return record;
        }
    }

    private object FindTwin(object original) => _twins.GetValueOrDefault(original, original);
}
