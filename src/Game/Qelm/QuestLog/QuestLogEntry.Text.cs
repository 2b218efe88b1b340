using System.Text;
using System.Text.RegularExpressions;

namespace Orvik.Qelm;

// An entry as players read it.
public sealed partial class QuestLogEntry
{
    public void ResolveDisplayMessage() => DisplayMessage = GetResolvedDisplayMessage();

    /// <summary>The text in the present language, with the arguments in place of {0}, {1} and so on, or all of them for {n}.</summary>
    public string GetResolvedDisplayMessage()
    {
        if (ExtraArgs == null && ActivationArgs == null) return MessageRequestUtils.ResolveTerm(MessageKey, null) ?? "";
        string message = OrvikLocalization.Get(MessageKey);
        var text = new StringBuilder();
        bool isPlace = false;
        foreach (char letter in message)
        {
            if (letter is UIConstants.ARG_START or UIConstants.ARG_END) isPlace = letter == UIConstants.ARG_START;
            else if (isPlace) text.Append(FillPlace(letter, message));
            else text.Append(letter);
        }
        return text.ToString();
    }

    [GeneratedRegex(@"<sprite=\d>")]
    private static partial Regex ColorMark();

    /// <summary>Where a colour mark touches the name.</summary>
    [GeneratedRegex(@"(?<=\S)(?=<sprite=\d>)|(?<=<sprite=\d>)(?=\S)")]
    private static partial Regex EdgeOfMark();

    [GeneratedRegex(@"[^\s()]+")]
    private static partial Regex Key();

    private string? FillPlace(char place, string message)
    {
        List<string> arguments = ExtraArgs ?? [];
        if (place == 'n')
            return string.Join('\n', arguments.Where(argument => argument.Length > 0).Select(argument => GetResolvedArgument(argument)));
        if (!char.IsAsciiDigit(place))
        {
            OrvikDebug.LogWarning($"Invalid expression index encountered. Illegal character: {place}\n<b>Key:</b> {MessageKey}\n"
                + $"<b>Message:</b> {message}\n<i>Skipping arg resolve...</i>");
            return null;
        }
        if (place - '0' < arguments.Count) return GetResolvedArgument(arguments[place - '0']);
        OrvikDebug.LogWarning($"Arg index out of range, skipping... Check for blank arguments being passed for key: {MessageKey}");
        return null;
    }

    private string GetResolvedArgument(string argument, bool isInnermost = false)
    {
        if (argument.Length == 0 || int.TryParse(argument, CultureInfo.InvariantCulture, out _)) return argument;
        string name = ColorMark().Replace(argument, "");
        if (name != argument) return ResolveColoredName(argument, name.Trim());

        string text = OrvikLocalization.Get(argument);
        bool takesArguments = !isInnermost && (TakesArguments(argument) || argument.Contains("TACTIC", StringComparison.Ordinal));
        return takesArguments ? FillWithActivationArgs(text) : text;
    }

    /// <summary>
    /// An enemy: the key of its name beside the colour of its figure. A character is called by its kind, with the key of
    /// its own name in brackets.
    /// </summary>
    private static string ResolveColoredName(string argument, string name)
    {
        if (name.Length == 0) return argument;
        string localized = Key().Replace(name, key => OrvikLocalization.Get(key.Value));
        string text = GetCurrentColorArrangementForArgument(argument, name).Replace(name, localized, StringComparison.Ordinal);
        return EdgeOfMark().Replace(text, "\u00a0");
    }

    /// <summary>Languages differ in whether the colour stands before the name, and the entry may come from another one.</summary>
    private static string GetCurrentColorArrangementForArgument(string argument, string name)
    {
        string mark = ColorMark().Match(argument).Value;
        return PersistentGameObject.Instance.CurrentLanguageSettings is { ShowColorBeforeEnemyName: true }
            ? argument.Replace(name + mark, mark + name, StringComparison.Ordinal)
            : argument.Replace(mark + name, name + mark, StringComparison.Ordinal);
    }

    private string FillWithActivationArgs(string localizedText)
    {
        for (int i = 0; i < (ActivationArgs?.Count ?? 0); i++)
            localizedText = localizedText.Replace($"{{{i}}}", GetResolvedArgument(ActivationArgs![i], isInnermost: true),
                StringComparison.Ordinal);
        return localizedText;
    }
}
