namespace Orvik.Qelm;

// An entry as a line of the log file: 3|UI_LOG_HEROATTACK|0|HERO_OSTRA|5
public sealed partial class QuestLogEntry
{
    /// <summary>A field with nothing in it would be passed over, and the arguments behind it move up.</summary>
    private const string EmptyMark = "{EMPTY}";

    // Players name their party as they like, so signs that part a line are written by name inside an argument.
    private static readonly (string Sign, string Name)[] Signs =
        [($"{UIConstants.LOG_SEPARATION_KEY}", "{BAR}"), ($"{UIConstants.ACTIVATION_SEPARATION_KEY}", "{AT}")];

    /// <summary>One line with its end.</summary>
    public string GetCompressedMessage()
    {
        IEnumerable<string> arguments = (ExtraArgs ?? []).Select(CompressArgument);
        string line = string.Join(UIConstants.LOG_SEPARATION_KEY, [ToText(RoundId), MessageKey, ToText((int)EntryType), .. arguments]);
        return line.Replace(UIConstants.LINE_BREAK, UIConstants.LINE_BREAK_SUB_KEY, StringComparison.Ordinal) + UIConstants.LINE_BREAK;
    }

    /// <summary>Null for a line that belongs to no round.</summary>
    public static QuestLogEntry? DecompressMessage(string compressedMessage)
    {
        string[] fields = compressedMessage.Replace(UIConstants.LINE_BREAK_SUB_KEY, UIConstants.LINE_BREAK, StringComparison.Ordinal)
            .Split(UIConstants.LOG_SEPARATION_KEY);
        if (!int.TryParse(fields[0], CultureInfo.InvariantCulture, out int round))
        {
            OrvikDebug.LogWarning($"Incorrect log entry Round ID format (not an int): {fields[0]}");
            return null;
        }
        var entry = new QuestLogEntry { RoundId = round };
        for (int i = 1; i < fields.Length; i++)
        {
            if (fields[i].Length > 0) entry.SetValueByIndex(i, fields[i]);
            else if (i < fields.Length - 1) OrvikDebug.LogWarning($"Blank log arg value encountered. Idx: {i} Key: {entry.MessageKey}");
        }
        return entry;
    }

    private static string ToText(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static QuestEntryType ParseQuestEntryType(string value)
    {
        if (int.TryParse(value, CultureInfo.InvariantCulture, out int type)) return (QuestEntryType)type;
        OrvikDebug.LogWarning($"Failed to parse int log entry type from value: {value}");
        return QuestEntryType.Standard;
    }

    private void SetValueByIndex(int index, string value)
    {
        switch (index)
        {
            case 1:
                MessageKey = value;
                break;
            case 2:
                EntryType = ParseQuestEntryType(value);
                break;
            default:
                string[] arguments = value.Split(UIConstants.ACTIVATION_SEPARATION_KEY);
                (ExtraArgs ??= []).Add(Unescape(arguments[0]));
                if (arguments.Length > 1) (ActivationArgs ??= []).AddRange(arguments.Skip(1).Select(Unescape));
                break;
        }
    }

    /// <summary>The arguments of an argument's own text stand right behind its key.</summary>
    private string CompressArgument(string argument)
    {
        IEnumerable<string> more = TakesArguments(argument) ? ActivationArgs ?? [] : [];
        return string.Join(UIConstants.ACTIVATION_SEPARATION_KEY, more.Prepend(argument).Select(Escape));
    }

    /// <summary>
    /// Whether this argument is the text that <see cref="ActivationArgs"/> are for: an answer, or an enemy's activation. The texts of the
    /// enemies' cards begin with ACT_, those of the shared rules hold the whole word, and those that a quest gives its own enemies go by
    /// their place in the entry.
    /// </summary>
    private bool TakesArguments(string argument) =>
        argument.StartsWith("ACT_", StringComparison.Ordinal) || argument.Contains("ACTIVATION", StringComparison.Ordinal)
        || MessageKey == AnswerKey || (MessageKey == EnemyAttackKey && ExtraArgs?.IndexOf(argument) == PlaceOfCard);

    private static string Escape(string text) => text == "" ? EmptyMark
        : Signs.Aggregate(text, (escaped, sign) => escaped.Replace(sign.Sign, sign.Name, StringComparison.Ordinal));

    private static string Unescape(string text) => text == EmptyMark ? ""
        : Signs.Aggregate(text, (plain, sign) => plain.Replace(sign.Name, sign.Sign, StringComparison.Ordinal));
}
