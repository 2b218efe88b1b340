namespace Orvik.Qelm;

/// <summary>
/// Something that happened in a quest. It keeps keys in place of texts, so that the log can be read in any language.
/// </summary>
public sealed partial class QuestLogEntry
{
    /// <summary>The entry of an enemy's turn. Its second argument is the text of the card.</summary>
    public const string EnemyAttackKey = "UI_LOG_ENEMYATTACK";

    /// <summary>The entry of what the players answered.</summary>
    public const string AnswerKey = "UI_LOG_ANSWER";

    private const int PlaceOfCard = 1;

    public int RoundId;

    /// <summary>The key of the text; for a change of phase the number of the <see cref="GamePhase"/>.</summary>
    public string MessageKey = "";

    /// <summary>What players read, once <see cref="ResolveDisplayMessage"/> was called.</summary>
    public string DisplayMessage = "";

    /// <summary>Keys and texts for the places in the text; null without any.</summary>
    public List<string>? ExtraArgs;

    /// <summary>The same for a text that one of the other arguments names: an enemy's activation, or an answer.</summary>
    public List<string>? ActivationArgs;

    public QuestEntryType EntryType;

    private QuestLogEntry() { }

    public QuestLogEntry(GamePhase phase)
        : this(((int)phase).ToString(CultureInfo.InvariantCulture), QuestEntryType.Phase, null, null) { }

    public QuestLogEntry(string messageKey, QuestEntryType entryType, List<string>? extraArgs, List<string>? activationArgs)
    {
        (MessageKey, EntryType, ExtraArgs, ActivationArgs) = (messageKey, entryType, extraArgs?.ToList(), activationArgs?.ToList());
        SetIdStamp();
    }

    /// <summary>The entry belongs to the present round.</summary>
    public void SetIdStamp() => RoundId = MasterMessageCache.GetCurrentRoundId();

    /// <summary>The key of whom this enemy turned to; null for an entry of anything else than its turn.</summary>
    public string? FindTargetOf(string? enemyKey) =>
        MessageKey == EnemyAttackKey && ExtraArgs is [string actor, _, string target, ..] && actor == enemyKey ? target : null;

    /// <summary>The phase that an entry of that kind tells; that of the heroes where it can't be read.</summary>
    public GamePhase ParsePhaseEntry() =>
        int.TryParse(MessageKey, CultureInfo.InvariantCulture, out int phase) ? (GamePhase)phase : GamePhase.Hero;
}
