using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Security.Cryptography;
using System.Text;

namespace Rendmark.Workshop;

/// <summary>
/// A hash of the code of a type and of all that it uses in its own assembly. It tells the cache which models and pictures
/// an edit can have changed, so that one new model doesn't bake every board again.
/// </summary>
public static class CodeFingerprint
{
    private const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, (string Hash, HashSet<Type> Uses)> Read = new();

    private static readonly Dictionary<short, OperandType> Operands = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value, code => code.OperandType);

    public static string Of(params Type[] roots) =>
        Hash(string.Join(' ', FindUsed(roots).Select(type => Read[type].Hash).Order(StringComparer.Ordinal)));

    /// <summary>
    /// A hash of all that a library offers to others, and of the other libraries that it was built with. What nothing but
    /// these types uses is left out.
    /// </summary>
    public static string OfLibrary(Assembly library, params Type[] without)
    {
        IEnumerable<string> code = FindOffered(library, without).Select(type => Read[type].Hash);
        IEnumerable<string> others = library.GetReferencedAssemblies().Select(other => other.FullName);
        return Hash(string.Join(' ', code.Concat(others).Order(StringComparer.Ordinal)));
    }

    /// <summary>The types whose code counts: the roots, what they use, what that uses, and so on.</summary>
    public static HashSet<Type> FindUsed(params Type[] roots) => Follow(roots, []);

    /// <summary>The types that count for a library.</summary>
    public static HashSet<Type> FindOffered(Assembly library, params Type[] without) => Follow(library.GetExportedTypes(), without);

    private static HashSet<Type> Follow(IEnumerable<Type> roots, Type[] without)
    {
        var found = new HashSet<Type>();
        var waiting = new Stack<Type>(roots);
        while (waiting.TryPop(out Type? type))
        {
            if (without.Contains(type) || !found.Add(type)) continue;
            foreach (Type used in Read.GetOrAdd(type, ReadType).Uses) waiting.Push(used);
        }
        return found;
    }

    private static (string, HashSet<Type>) ReadType(Type type)
    {
        var text = new StringBuilder();
        List<MemberInfo?> named = [type, type.BaseType, .. type.GetInterfaces()];
        foreach (FieldInfo field in type.GetFields(Declared))
        {
            text.Append(field).Append(field.IsLiteral ? field.GetRawConstantValue() : null);
            named.Add(field.FieldType);
        }
        foreach (MethodBase method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            ReadMethod(method, text.Append(method), named);

        // The compiler keeps all constant arrays in one class, and names each after its contents.
        return (Hash($"{type} {type.BaseType} {text}"), [.. named.SelectMany(TypesIn).Where(used =>
            used.Module == type.Module && used.FullName?.StartsWith("<PrivateImplementationDetails>", StringComparison.Ordinal) == false)]);
    }

    /// <summary>Tokens are renumbered by any edit of the assembly, so the names that they stand for are taken.</summary>
    private static void ReadMethod(MethodBase method, StringBuilder text, List<MemberInfo?> named)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        Type[]? ofType = method.DeclaringType!.GetGenericArguments(), ofMethod = method.IsGenericMethod
            ? method.GetGenericArguments()
            : null;
        for (int at = 0; at < code.Length;)
        {
            short operation = code[at] == OpCodes.Prefix1.Value ? (short)(code[at++] << 8 | code[at++]) : code[at++];
            OperandType operand = Operands[operation];
            int length = LengthOf(operand, code, at);
            text.Append(' ').Append(operation).Append(':');
            if (operand == OperandType.InlineString) text.Append(method.Module.ResolveString(BitConverter.ToInt32(code, at)));
            else if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
            {
                MemberInfo member = method.Module.ResolveMember(BitConverter.ToInt32(code, at), ofType, ofMethod)!;
                text.Append(member.DeclaringType).Append(member);
                named.Add(member);
            }
            else text.Append(Convert.ToHexString(code, at, length));
            at += length;
        }
    }

    private static int LengthOf(OperandType operand, byte[] code, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
        _ => 4,
    };

    private static IEnumerable<Type> TypesIn(MemberInfo? member) => member switch
    {
        null or Type { IsGenericParameter: true } => [],
        Type { HasElementType: true } array => TypesIn(array.GetElementType()),
        Type { IsGenericType: true } generic => [generic.GetGenericTypeDefinition(), .. generic.GenericTypeArguments.SelectMany(TypesIn)],
        Type type => [type],
        MethodInfo { IsGenericMethod: true } method =>
            [.. TypesIn(method.DeclaringType), .. method.GetGenericArguments().SelectMany(TypesIn)],
        _ => TypesIn(member.DeclaringType),
    };

    private static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16];
}
