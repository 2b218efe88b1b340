using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>One field or property with its values for a tall or small window, and the common one, which it begins with.</summary>
public sealed class WindowValue
{
    [Saved] private object _target = null!;
    [Saved] private string _name = "";
    [Saved] private object? _common;
    [Saved] private object? _tall;
    [Saved] private object? _small;
    [Saved] private bool _isReplaced;

    private WindowValue() { }

    /// <summary>The member's present value is the one for the common window.</summary>
    internal WindowValue(object target, string name)
    {
        (_target, _name) = (target, name);
        // A property may answer with what is shown just now, as the size of a text does.
        _common = SavedFields.Find(target.GetType(), name) is { } field ? field.GetValue(target) : Property!.GetValue(target);
    }

    private PropertyInfo? Property => _target.GetType()
        .GetProperty(_name, BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase);

    internal bool IsFor(object target, string name) => _target == target && _name == name;

    internal void Set(string shape, object? value)
    {
        if (shape == "tall") _tall = value;
        else _small = value;
    }

    internal void Apply()
    {
        object? other = Screen.IsPortrait && _tall != null ? _tall : Screen.IsSmall ? _small : null;
        // Most windows have the common shape, and so nothing to change at the start.
        if (other == null && !_isReplaced) return;
        _isReplaced = other != null;
        Put(other ?? _common);
    }

    private void Put(object? value)
    {
        // A property knows what else must change with it.
        if (Property is { CanWrite: true } property)
        {
            property.SetValue(_target, value);
            return;
        }
        SavedFields.Find(_target.GetType(), _name)!.SetValue(_target, value);
        (_target as IAfterReading)?.AfterReading();
    }
}
