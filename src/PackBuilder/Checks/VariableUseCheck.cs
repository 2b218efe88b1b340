using System.Reflection;
using Orvik.Core;
using Orvik.Qelm;
using Orvik.Qelm.Tasks;

namespace Rendmark.PackBuilder;

/// <summary>
/// What is set must be read somewhere, or a choice never comes back; what is read must be set somewhere, or a moment
/// never comes.
/// </summary>
public sealed class VariableUseCheck(IReadOnlyList<ContentFile> files, Origins origins)
{
    /// <summary>The game's own code sets or reads these, whatever trees do with them.</summary>
    private static readonly HashSet<string> KnownToGame =
    [
        "@Act_1_BB/TutorialDT", "@Act_1_BB/LastQuest", "@Act_2_BB/LastQuest",
        "@Global_BB/AttackingHeroIndex", "@Global_BB/CampaignProgression", "@Global_BB/LootTarget", "@Global_BB/Loot_Small",
        "@Global_BB/MinimumTierSpawn", "@Global_BB/MaximumTierSpawn", "@Global_BB/ShopExtraSlots", "@Global_BB/UndyingSkullTypes",
        "Quest_BB/Round", "Quest_BB/EnemyPointBank", "Quest_BB/Clock", "Quest_BB/ClockLimit", "Quest_BB/TicksEachRound",
        "Quest_BB/CanWinBeforeTick", "Quest_BB/FirstRoundActions", "Quest_BB/HeldBackHero", "Quest_BB/BarCount", "Quest_BB/BarLimit",
        "Quest_BB/KeyOfBar", "Quest_BB/LosesFrom",
        // A <Quest> brings these along, whether or not it spawns, warns or has Day-Hires.
        "Quest_BB/SpawnPoints", "Quest_BB/ClockWarned", "Quest_BB/HirePaidInRound",
    ];

    // A variable of a tree belongs to that tree, and one of a quest to its scene.
    private readonly HashSet<(object Owner, string Name)> _read = [], _compared = [], _set = [];
    private readonly HashSet<string> _takenBack = [];

    public void Run()
    {
        foreach (ContentFile file in files)
            foreach (ContentPart part in file.Parts) Note(part, file);
        foreach (ContentFile file in files)
            foreach (ContentPart part in file.PartsOf<Variable>().Where(part => origins.FileOf(part.Thing) == file.Path))
                if (FindFault(part, file) is { } fault) origins.Report(part, fault);
    }

    private void Note(ContentPart part, ContentFile file)
    {
        switch (part.Thing)
        {
            case Parameter { VariableName: { Length: > 0 } name }:
                NoteParameter(KeyOf(name, part, file), part);
                break;
            case SubTreeVariable { Returns: true } passed:
                _takenBack.Add(passed.Variable);
                if (passed.Value.VariableName is { } taker) _set.Add(KeyOf(taker, part, file));
                break;
            case ActBlackboardCondition:
                string board = part["_act"] is Act.ActI ? DataConstants.BB_ACT_1 : DataConstants.BB_ACT_2;
                _compared.Add(("", $"{board}/{part["_bbKey"]}"));
                break;
            case GetFactionStanding:
                foreach (string reputation in (string[])part["_reputations"]!) _read.Add(("", $"{DataConstants.BB_ACT_2}/{reputation}"));
                break;
        }
    }

    private void NoteParameter((object, string) variable, ContentPart part)
    {
        FieldInfo? field = part.Owner?.Fields.FirstOrDefault(entry => entry.Value == part.Thing).Field;
        OutputAttribute? output = field?.GetCustomAttribute<OutputAttribute>();
        if (output != null) _set.Add(variable);
        if (output is not { IsRead: false }) (part.Owner?["variable"] == part.Thing ? _compared : _read).Add(variable);
    }

    private string? FindFault(ContentPart part, ContentFile file)
    {
        var variable = (Variable)part.Thing;
        bool isOfTree = part.Around<DialogueTree>() != null;
        string name = isOfTree ? variable.Name : $"{(part.Around<GlobalBlackboard>()?.Thing as GlobalBlackboard)?.Name}/{variable.Name}";
        (object Owner, string) key = KeyOf(name, part, file);
        bool isCompared = Has(_compared, key), isRead = isCompared || Has(_read, key), isSet = Has(_set, key);
        if (isOfTree) return isSet && !isRead && !_takenBack.Contains(name) ? $"{name} is set, and nothing reads it." : null;
        if (KnownToGame.Contains(name) || variable.Name.StartsWith("Quest_", StringComparison.Ordinal)) return null;
        if (!isRead) return $"Nothing reads {name}.";
        // A value that nobody changes may be shown or counted with, but a comparison with it has always the same outcome.
        bool isConstant = !isCompared && !Equals(variable.Value, new Variable("", variable.Type).Value);
        return isSet || isConstant ? null : $"{name} is read, and nothing sets it.";
    }

    /// <summary>What shared rules do with the quest's board they do in every quest.</summary>
    private static bool Has(HashSet<(object Owner, string Name)> uses, (object Owner, string Name) variable) =>
        uses.Contains(variable) || uses.Contains(("", variable.Name));

    private static (object Owner, string Name) KeyOf(string name, ContentPart part, ContentFile file)
    {
        if (!name.Contains('/')) return (part.Around<DialogueTree>()?.Thing ?? "", name);
        return (file.IsScene && name.StartsWith($"{DataConstants.BB_QUEST}/", StringComparison.Ordinal) ? file.Path : "", name);
    }
}
