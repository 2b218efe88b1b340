using System.Reflection;

namespace Rendmark.Engine.Scenes;

/// <summary>
/// A call that a scene binds to a signal: a public method of a component, with nothing, with a constant written in
/// the scene, or with the signal's own value.
/// </summary>
public sealed class BoundCall
{
    private readonly MethodInfo _method;
    private readonly object? _constant;
    private readonly bool _takesValue;

    private BoundCall(object target, MethodInfo method, object? constant)
    {
        Target = target;
        _method = method;
        _constant = constant;
        _takesValue = constant == null && method.GetParameters().Length == 1;
    }

    public object Target { get; }

    public string MethodName => _method.Name;

    /// <summary>Finds the method by name; null when no public method of the target fits.</summary>
    public static BoundCall? Find(object target, string methodName, object? constant, Type? valueType)
    {
        Type? wanted = constant?.GetType() ?? valueType;
        MethodInfo? simple = null;
        foreach (MethodInfo method in target.GetType().GetMethods())
        {
            if (method.Name != methodName) continue;
            ParameterInfo[] parameters = method.GetParameters();
            if (parameters.Length == 0 && constant == null) simple = method;
            if (parameters.Length == 1 && wanted != null && parameters[0].ParameterType.IsAssignableFrom(wanted))
                return new BoundCall(target, method, constant);
        }
        return simple == null ? null : new BoundCall(target, simple, null);
    }

    internal BoundCall For(object target) => new(target, _method, _constant);

    internal void Invoke(object? value)
    {
        if (Target is IDestroyable { IsDestroyed: true }) return;
        object?[]? arguments = _constant != null ? [_constant] : _takesValue ? [value] : null;
        _method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }
}
