using System.Reflection;

namespace Rendmark.Engine.Storage;

/// <summary>
/// Copies records with all lists and records inside them, by their saved fields. Scene objects, components and
/// assets stay what they are, unless a copy of them is known.
/// </summary>
public sealed class RecordCopier
{
    private readonly Dictionary<object, object> _twins = new(ReferenceEqualityComparer.Instance);

    /// <summary>A copy that shares no record and no list with the original.</summary>
    public static T Copy<T>(T value) => (T)new RecordCopier().CopyValue(value)!;

    /// <summary>Makes an empty twin, which stands for the original in all that is copied from now on.</summary>
    internal object Twin(object original)
    {
        object twin = Activator.CreateInstance(original.GetType(), nonPublic: true)!;
        Know(original, twin);
        return twin;
    }

    internal void Know(object original, object twin) => _twins[original] = twin;

    internal void CopyFields(object original, object copy)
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
        if (value is null or string or Type || value.GetType().IsValueType) return value;
        if (value is SceneObject or Component) return FindTwin(value);
        if (_twins.TryGetValue(value, out object? known)) return known;
        switch (value)
        {
            case Asset asset:
                return asset.InCopy(this);
            case Array array:
                var copiedArray = (Array)array.Clone();
                Know(value, copiedArray);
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
