/*
 * Connects signals to methods named in text. Bind splits the text into calls and leaves each with
 * the scope until the end, when BindCall takes it apart, follows the id and tries the possible
 * targets in turn. MakeCall asks BoundCall for a fitting method, and the first one found is bound.
 */
using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>
/// Binds "#dialog.OnCloseClicked" to a signal. Behind the method may stand one constant in brackets; several calls
/// are separated by semicolons.
/// </summary>
internal static class SignalBinder
{
    public static void Bind(SignalBase signal, FieldInfo field, string text, ContentScope scope)
    {
        // The type of the value that the signal sends, taken from its first type argument; null
        // for a signal without one.
        Type? valueType = field.FieldType.IsGenericType ? field.FieldType.GenericTypeArguments[0] : null;
        // The id may belong to an element further down the file, so binding waits. Empty entries
        // are dropped, which lets BindCall look at the first character without a check.
        foreach (string call in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            scope.AtEnd(() => BindCall(signal, valueType, call, scope));
    }

    private static void BindCall(SignalBase signal, Type? valueType, string call, ContentScope scope)
    {
        int dot = call.IndexOf('.'), bracket = call.IndexOf('(');
        // In "#dialog.Show(3)" the dot is at 7 and the bracket at 12, which gives the id "dialog",
        // the method "Show" and the constant "3". A bracket before the dot or without a closing
        // one at the end is refused.
        if (call[0] != '#' || dot < 0 || (bracket >= 0 && (bracket < dot || call[^1] != ')')))
        {
            scope.Report($"\"{call}\" binds nothing; write \"#id.Method\" or \"#id.Method(constant)\".");
            return;
        }
        if (scope.Follow(call[1..dot], typeof(object)) is not { } named) return;

        string method = bracket < 0 ? call[(dot + 1)..] : call[(dot + 1)..bracket];
        string? constant = bracket < 0 ? null : call[(bracket + 1)..^1].Trim();
        foreach (object target in TargetsOf(named))
        {
            if (MakeCall(target, method, constant, valueType, scope) is not { } bound) continue;
            signal.Bind(bound);
            return;
        }
        scope.Report($"\"{call[..dot]}\" has no public method {method} that fits.");
    }

    /// <summary>An id can stand for an object: any of its components may have the method.</summary>
    private static IEnumerable<object> TargetsOf(object named)
    {
        SceneObject? owner = named as SceneObject ?? (named as Component)?.Object;
        // The named thing comes first, so its own method wins over one of the same name in a
        // neighbouring component or the object.
        return owner == null ? [named] : [named, .. owner.Components, owner];
    }

    private static BoundCall? MakeCall(object target, string name, string? constant, Type? valueType, ContentScope scope)
    {
        // Without brackets the method may take the signal's value, so its type is passed. Empty
        // brackets give an empty constant, and then neither a value nor a type is passed.
        if (string.IsNullOrEmpty(constant)) return BoundCall.Find(target, name, null, constant == null ? valueType : null);
        foreach (MethodInfo method in BoundCall.ListMethods(target, name))
        {
            if (method.GetParameters() is not [var parameter]) continue;
            BoundCall? bound = null;
            // The parameter's type decides how the constant is read, and single quotes around a
            // text are taken off. If nothing is read, bound stays null and BindCall goes on to the
            // next target.
            scope.Read(constant.Trim('\''), parameter.ParameterType, value => bound = BoundCall.Find(target, name, value, null));
            return bound;
        }
        return null;
    }
}
