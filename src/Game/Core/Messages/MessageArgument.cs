namespace Orvik.Core;

/// <summary>What stands in the place of {0}, {1} and so on in a text.</summary>
public sealed partial class MessageArgument : IOpenField
{
    public MessageArgumentTypes ArgType;

    /// <summary>
    /// A text, a parameter or a list of keys: see <see cref="GetObjectType"/>. Saved games hold the plain value of a
    /// parameter in its place.
    /// </summary>
    public object? Data;

    public MessageArgument() { }

    public MessageArgument(MessageArgumentTypes argType, object? data = null) =>
        (ArgType, Data) = (argType, data ?? GetDefaultData(argType));

    Type IOpenField.OpenType => GetObjectType(ArgType) ?? typeof(string);

    public bool UsesBlackboard => ArgType is not (MessageArgumentTypes.LocalizationKey or MessageArgumentTypes.RawText);

    public static Type? GetObjectType(MessageArgumentTypes argType) => argType switch
    {
        MessageArgumentTypes.LocalizationKey or MessageArgumentTypes.RawText => typeof(string),
        MessageArgumentTypes.VariableBoolean => typeof(Parameter<bool>),
        MessageArgumentTypes.VariableInt => typeof(Parameter<int>),
        MessageArgumentTypes.VariableString => typeof(Parameter<string>),
        MessageArgumentTypes.EntityName or MessageArgumentTypes.EnemyNameWithArticle => typeof(Parameter<string>),
        MessageArgumentTypes.ListOfKeys => typeof(ArgumentListOfKeysData),
        _ => null,
    };

    public static object? GetDefaultData(MessageArgumentTypes argType) =>
        GetObjectType(argType) is { } type && type != typeof(string) ? Activator.CreateInstance(type) : null;

    /// <summary>
    /// The argument as players read it, or as the quest log keeps it: there it is a key, which is looked up again
    /// when the log is read in another language.
    /// </summary>
    public string? ResolveArgument(bool returnAsKey, bool beginningOfSentence) => ArgType switch
    {
        MessageArgumentTypes.LocalizationKey => returnAsKey ? Data as string : Localize(Data as string),
        MessageArgumentTypes.RawText => Data as string,
        MessageArgumentTypes.VariableBoolean => PresentValue is true ? "true" : "false",
        MessageArgumentTypes.VariableInt => PresentValue is int number ? OrvikTools.GetNumeralString(number) : null,
        MessageArgumentTypes.VariableString => ResolveText(PresentValue as string, returnAsKey),
        MessageArgumentTypes.EntityName => NameEntity(PresentValue as string, returnAsKey),
        MessageArgumentTypes.EnemyNameWithArticle => NameEnemyWithArticle(PresentValue as string, beginningOfSentence),
        MessageArgumentTypes.ListOfKeys => ResolveDrawnKey(PresentValue as string, returnAsKey),
        _ => null,
    };

    /// <summary>A copy that outlives its tree: it keeps what a variable holds now, or the key that was drawn.</summary>
    public MessageArgument WithPresentValue() => new() { ArgType = ArgType, Data = PresentValue };

    private object? PresentValue => Data switch
    {
        Parameter parameter => parameter.AnyValue,
        ArgumentListOfKeysData list => list.SelectedKey,
        _ => Data,
    };

    /// <summary>A key without a text stands for itself.</summary>
    private static string? Localize(string? key)
    {
        if (key == null) return null;
        string? text = OrvikLocalization.Get(key, Settings.ShowMissingKeys);
        return string.IsNullOrEmpty(text) ? key : text;
    }

    private static string? ResolveText(string? text, bool returnAsKey) =>
        text != null && !returnAsKey && OrvikLocalization.Exists(text) ? OrvikLocalization.Get(text) : text;

    private static string? ResolveDrawnKey(string? key, bool returnAsKey)
    {
        if (returnAsKey) return key;
        return string.IsNullOrEmpty(key) ? "<Rand Key>" : OrvikLocalization.Get(key);
    }
}
