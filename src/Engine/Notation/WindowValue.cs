using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>One field or property with its values for the common window and for a tall or small one.</summary>
public sealed class WindowValue
{
    [Saved] private object _target = null!;
    [Saved] private string _name = "";
    [Saved] private object? _common;
    [Saved] private object? _tall;
    [Saved] private object? _small;

    private WindowValue() { }

    /// <summary>The member's present value is the one for the common window.</summary>
    internal WindowValue(object target, string name)
    {
        _target = target;
        _name = name;
        _common = Property is { CanRead: true } property ? property.GetValue(target) : Field.GetValue(target);
    }

    private PropertyInfo? Property => _target.GetType()
        .GetProperty(_name, BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase);

    private FieldInfo Field => SavedFields.Find(_target.GetType(), _name)!;

    internal bool IsFor(object target, string name) => _target == target && _name == name;

    internal void Set(string shape, object? value)
    {
        if (shape == "tall") _tall = value;
        else _small = value;
    }

    internal void Apply()
    {
        object? value = Screen.IsPortrait && _tall != null ? _tall : Screen.IsSmall && _small != null ? _small : _common;
        // A property knows what else must change with it.
        if (Property is { CanWrite: true } property)
        {
            property.SetValue(_target, value);
            return;
        }
        Field.SetValue(_target, value);
        (_target as IAfterReading)?.AfterReading();
    }
}
