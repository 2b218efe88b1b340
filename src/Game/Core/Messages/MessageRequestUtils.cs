using System.Text;

namespace Orvik.Core;

/// <summary>Turns the keys of messages into texts, and says where the camera looks meanwhile.</summary>
public static class MessageRequestUtils
{
    private const float FocusBelowMessage = 5;
    private const float FocusAboveMessage = -7;

    private static readonly StringBuilder s_builder = new(512);

    /// <summary>
    /// The text of a term with its arguments in place of {0} to {9}. A place that nothing can fill disappears. Null
    /// when there is no such term.
    /// </summary>
    public static string? ResolveTerm(
        string term, List<MessageArgument>? arguments, bool colorArguments = false, bool chooseRandomKeys = false)
    {
        string? text = OrvikLocalization.Get(term, Settings.ShowMissingKeys);
        if (string.IsNullOrEmpty(text)) return null;
        if (chooseRandomKeys)
            foreach (ArgumentListOfKeysData list in ListsOfKeys(arguments)) list.ChooseKey();

        s_builder.Clear();
        for (int i = 0; i < text.Length; i++)
        {
            // The closing brace is sought behind the one digit.
            int end = text[i] == '{' && i + 2 < text.Length ? text.IndexOf('}', i + 2) : -1;
            if (end < 0)
            {
                s_builder.Append(text[i]);
                continue;
            }
            AppendArgument(arguments, (int)char.GetNumericValue(text[i + 1]), colorArguments);
            i = end;
        }
        return s_builder.ToString();
    }

    /// <summary>Whether there is such a term, with an argument for each of its places, from {0} to {9}.</summary>
    public static bool CanFill(string term, List<MessageArgument> arguments)
    {
        if (!OrvikLocalization.Exists(term)) return false;
        string text = OrvikLocalization.Get(term);
        for (int place = arguments.Count; place < 10; place++)
            if (text.Contains($"{{{place}", StringComparison.Ordinal)) return false;
        return true;
    }

    /// <summary>What the camera looks at while the message shows; null to leave it alone.</summary>
    public static Transform? GetMessageFocusTarget(IMessageRequest request) => request.Settings.FocusOn switch
    {
        MessageCameraFocus.Self => request.Actor?.Transform,
        MessageCameraFocus.Other => request.Settings.FocusTargetParam?.Value,
        _ => null,
    };

    /// <summary>How far from the middle of the screen the camera's goal stands, clear of the message.</summary>
    public static Vector2 GetMessageFocusOffset(IMessageRequest request) => request.Settings.Anchor switch
    {
        MessageAnchors.Top => new Vector2(0, FocusBelowMessage),
        MessageAnchors.Bottom or MessageAnchors.Centered => new Vector2(0, FocusAboveMessage),
        _ => Vector2.Zero,
    };

    /// <summary>The parameters inside a request, which its tree binds to its variables.</summary>
    public static IEnumerable<Parameter> GetDefaultSubParameters(IMessageRequest? request)
    {
        if (request == null) yield break;
        yield return request.Settings.FocusTargetParam;
        foreach (MessageArgument argument in request.Arguments ?? [])
        {
            if (argument.Data is Parameter parameter) yield return parameter;
            if (argument.Data is not ArgumentListOfKeysData list) continue;
            yield return list.Keys;
            yield return list.RestrictedKey;
            yield return list.RemovedKeys;
        }
    }

    /// <summary>Once a message is answered: keeps the keys drawn for it from coming again too soon.</summary>
    public static void UpdateArguments(List<MessageArgument>? arguments)
    {
        foreach (ArgumentListOfKeysData list in ListsOfKeys(arguments)) list.UpdateRestrictions();
    }

    private static IEnumerable<ArgumentListOfKeysData> ListsOfKeys(List<MessageArgument>? arguments) =>
        (arguments ?? []).Select(argument => argument.Data).OfType<ArgumentListOfKeysData>();

    private static void AppendArgument(List<MessageArgument>? arguments, int index, bool isColored)
    {
        if (arguments == null || index < 0 || index >= arguments.Count) return;
        if (arguments[index]?.ResolveArgument(returnAsKey: false, IsBeginningOfSentence()) is not { } text) return;
        if (isColored) text = $"<b><color=#{GetDarkColor(index)}ff>{text}</color></b>";
        s_builder.Append(text);
    }

    private static string GetDarkColor(int index)
    {
        Color color = OrvikTools.GetArgColor(index);
        return $"{Halve(color.R):X2}{Halve(color.G):X2}{Halve(color.B):X2}";

        static int Halve(float channel) => (int)MathF.Round(channel * byte.MaxValue / 2);
    }

    /// <summary>Looks at the last two characters that players see, so tags don't count.</summary>
    private static bool IsBeginningOfSentence()
    {
        int seen = 0;
        for (int i = s_builder.Length - 1; i >= 0 && seen < 2; i--)
        {
            if (s_builder[i] == '>' && FindTagStart(i) is >= 0 and var start) i = start;
            else if (s_builder[i] is '.' or '\n' or ':') return true;
            else seen++;
        }
        return seen < 2;
    }

    /// <summary>Where the tag with this end begins; -1 when the character closes none.</summary>
    private static int FindTagStart(int end)
    {
        int start = -1;
        for (int i = end - 1; i >= 0 && s_builder[i] != '>'; i--)
            if (s_builder[i] == '<') start = i;
        return start;
    }
}
