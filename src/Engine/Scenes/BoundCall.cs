using System.Reflection;

namespace Rendmark.Engine.Scenes;

/// <summary>
/// A call that a scene binds to a signal: a public method of a component, with nothing, with a constant written in
/// the scene, or with the signal's own value. A method that returns steps runs as a routine of its component.
/// </summary>
public sealed class BoundCall
{
    private readonly MethodInfo _method;
    private readonly object? _constant;
    private readonly bool _takesValue;
    private readonly object?[] _defaults;

    private BoundCall(object target, MethodInfo method, object? constant, bool takesValue)
    {
        Target = target;
        _method = method;
        _constant = constant;
        _takesValue = takesValue;
        _defaults = Array.ConvertAll(method.GetParameters(), parameter => parameter.DefaultValue);
    }

    public object Target { get; }

    public string MethodName => _method.Name;

    /// <summary>
    /// Finds the method by name; null when no public method of the target fits. Parameters that have defaults may
    /// be left out.
    /// </summary>
    public static BoundCall? Find(object target, string methodName, object? constant, Type? valueType)
    {
        Type? wanted = constant?.GetType() ?? valueType;
        MethodInfo? simple = null;
        foreach (MethodInfo method in ListMethods(target, methodName))
        {
            ParameterInfo[] parameters = method.GetParameters();
            if (constant == null && parameters.All(parameter => parameter.IsOptional)) simple ??= method;
            if (wanted != null && parameters.Length > 0 && parameters[0].ParameterType.IsAssignableFrom(wanted)
                && parameters.Skip(1).All(parameter => parameter.IsOptional))
                return new BoundCall(target, method, constant, takesValue: constant == null);
        }
        return simple == null ? null : new BoundCall(target, simple, null, takesValue: false);
    }

    /// <summary>The public methods of this name. Looking at all that a component has would take far longer.</summary>
    internal static IEnumerable<MethodInfo> ListMethods(object target, string name) => target.GetType()
        .GetMember(name, MemberTypes.Method, BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static).Cast<MethodInfo>();

    /// <summary>The same call in a copy of the scene.</summary>
    internal BoundCall For(Func<object, object> findTwin) =>
        new(findTwin(Target), _method, _constant == null ? null : findTwin(_constant), _takesValue);

    internal void Invoke(object? value)
    {
        if (Target is IDestroyable { IsDestroyed: true }) return;
        object?[] arguments = _defaults;
        if (_takesValue || _constant != null)
        {
            arguments = [.. _defaults];
            arguments[0] = _constant ?? value;
        }
        object? result = _method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        if (result is IEnumerator steps && Target is Component owner) owner.Start(steps, MethodName);
    }
}
