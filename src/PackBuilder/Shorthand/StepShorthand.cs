using System.Text.RegularExpressions;
using Orvik.Qelm;
using static Rendmark.PackBuilder.Shorthand.QuestShorthand;

namespace Rendmark.PackBuilder.Shorthand;

/// <summary>Writes out the steps that every quest needs again and again as the nodes and actions that trees have.</summary>
internal sealed partial class StepShorthand(Markup quest, Complaints complaints)
{
    private const string EnemiesBefore = "EnemiesBefore";

    /// <summary>The index of whoever uses a thing that each hero can use once a round.</summary>
    private const string ThisHero = "ThisHero";

    /// <summary>The component that runs these steps.</summary>
    /// <param name="owner">The element that they stand in.</param>
    public List<Markup> Controller(Markup owner, IEnumerable<Markup> steps)
    {
        List<Markup> controller = owner.Write($"<DialogueTreeController><Tree><Slot/><Slot/></Tree></DialogueTreeController>",
            quest.Named("Speaker").SelectMany(speaker => speaker.Write($"<ActorRole name='{speaker["id"]}' actor='#{speaker["id"]}'/>")),
            steps.SelectMany(step => Expand(step, owner)));
        // The story screen has no way back to the board, and warns of a tree that offers one.
        controller[0].Descendants().FirstOrDefault(step => StoryScreen.Nodes.Any(node => node.Name == step.Name))
            ?.Default("backDisabled", "true");
        return controller;
    }

    private List<Markup> Expand(Markup step, Markup owner)
    {
        if (WriteOut(step.With(step.Children, "id", "next"), owner) is not { } written)
            return [NameSpeaker(step.With(step.Children.SelectMany(child => Expand(child, owner))))];
        written[0].Default("id", step["id"]);
        written[^1].Default("next", step["next"]);
        return [.. written.SelectMany(part => Expand(part, owner))];
    }

    /// <summary>Null for a step that is no shorthand.</summary>
    private List<Markup>? WriteOut(Markup step, Markup owner) => step.Name switch
    {
        "Rule" => [step.Write($"<MessageNode isTutorial='true'><Slot/></MessageNode>", step.Children)[0].Inherit(step)],
        "Watch" => [Watch(step)],
        "Lay" => [.. SetVisibility(step, isVisible: true), Watch(step, "what").Default("titleKey", "QUEST_LAY_OUT")],
        "Show" => SetVisibility(Only(step, "what"), isVisible: true),
        "Hide" => SetVisibility(Only(step, "what"), isVisible: false),
        "Exchange" => Exchange(Only(step, "what", "by")),
        "Stages" => Stages(Only(step, "variable", "what", "from", "adds")),
        "UseUp" => UseUp(Only(step, "what"), owner),
        "Mark" => Mark(step),
        "Spawn" => TurnOf(step) == null ? Spawn(step) : SpawnWithNextLine(step),
        "Count" => Count(Only(step, "variable", "is"), complaints.Require(step, "variable"), complaints.Require(step, "is")),
        "Goal" => Goal(Only(step, "key", "final")),
        "Tick" => Tick(Only(step, "by", "more")),
        "Once" => Once(Only(step, "name")),
        "OncePerHero" => OncePerHero(Only(step, "name", "key")),
        "Refuse" => Refuse(step),
        "Run" => Only(step, "script").Write($"<StartDialogueTreeNode dialogueTreeController='{complaints.Require(step, "script")}'/>"),
        "Win" => Only(step).Write($"<EndEncounter endQuest='true' isVictory='true'/><EndNode/>"),
        "Lose" => Only(step).Write($"<EndEncounter endQuest='true'/><EndNode/>"),
        _ => null,
    };

    private Markup Only(Markup step, params string[] attributes)
    {
        complaints.Allow(step, attributes);
        return step;
    }

    /// <summary>A speaker's name is the title of what they say.</summary>
    private Markup NameSpeaker(Markup step)
    {
        if (step["actor"] is not { } actor) return step;
        Markup? speaker = quest.Named("Speaker").FirstOrDefault(known => known["id"] == actor);
        if (speaker == null) complaints.Report(step, $"No Speaker has the id \"{actor}\".");
        return step.Default("titleKey", speaker?["key"]);
    }

    /// <summary>A message at the edge, with the whole board beside it.</summary>
    private static Markup Watch(Markup step, params string[] used) =>
        BesideBoard(step.Write($"<MessageNode><Slot/></MessageNode>", step.Children)[0].Inherit(step, used));

    private static Markup BesideBoard(Markup message) =>
        message.Default("focusOn", "Other").Default("anchor", "Bottom").Default("focusTargetParam", "#rig");

    /// <summary>A piece brings its things along, and takes them with it.</summary>
    private List<Markup> SetVisibility(Markup step, bool isVisible, string attribute = "what", bool isAnimated = true)
    {
        IEnumerable<string> ids = Find(step, attribute, "Piece", "Thing").SelectMany(part =>
            part.Named("Thing").Where(thing => !isVisible || thing["hidden"] != "true").Prepend(part)).Select(part => "#" + part["id"]);
        return step.Write(
            $"<SetVisibilityBatch gameObjects='{string.Join(", ", ids)}' visible='{isVisible}' outline='false' animate='{isAnimated}'/>");
    }

    /// <summary>Shows a thing in another state: at once, or it would be gone for a moment.</summary>
    private List<Markup> Exchange(Markup step) =>
        [.. SetVisibility(step, isVisible: false, isAnimated: false), .. SetVisibility(step, isVisible: true, "by", isAnimated: false)];

    /// <summary>Shows the piece that a number has come to. With "adds", those before it stay.</summary>
    private List<Markup> Stages(Markup step)
    {
        string[] pieces = complaints.Require(step, "what").Split(',', StringSplitOptions.TrimEntries);
        if (!int.TryParse(step["from"] ?? "0", out int first)) complaints.Report(step, $"\"{step["from"]}\" is no whole number.");
        string variable = complaints.Require(step, "variable");

        List<Markup> Change(string name, string[] what) => what.Length == 0 ? [] : step.Write($"<{name} what='{string.Join(',', what)}'/>");
        List<Markup> Stage(int reached)
        {
            string[] shown = pieces[(step["adds"] == "true" ? 0 : Math.Max(reached - 1, 0))..reached];
            List<Markup> check = reached == 0 ? []
                : step.Write($"<CheckVariable variable='{variable}' comparison='GreaterOrEqual' value='{first + reached - 1}'/>");
            return step.Write($"<Branch><Slot/><Slot/><Slot/></Branch>", check, Change("Hide", [.. pieces.Except(shown)]),
                Change("Show", shown));
        }
        return step.Write($"<ConditionNode><Slot/></ConditionNode>", Enumerable.Range(0, pieces.Length + 1).Reverse().SelectMany(Stage));
    }

    private List<Markup> UseUp(Markup step, Markup owner)
    {
        Markup thing = step["what"] == null && owner.Name == "Thing" ? owner : Find(step, "what", "Thing").FirstOrDefault() ?? step;
        bool leavesSomething = thing.Named(BoardShorthand.Afterwards).Any();
        List<Markup> steps = step.Write(
            $"<SetVisibility gameObject='#{thing["id"]}' visible='false' animate='{!leavesSomething}' waitActionFinish='false'/>");
        if (!leavesSomething) return steps;
        return [.. steps, .. step.Write($"<SetVisibility gameObject='#{BoardShorthand.AfterwardsOf(thing)}' animate='false'/>")];
    }

    /// <summary>Marks the cells of a grid while a message says what to do there, or with <c>stays</c> from then on.</summary>
    private List<Markup> Mark(Markup step)
    {
        string cells = string.Join(", ", Find(step, "grid", nameof(GameGrid)).SelectMany(SceneShorthand.CellIds).Select(id => "#" + id));
        return step.Write($"<SetHighlightBatch gameObjects='{cells}'/><Slot/><Slot/>", [Watch(step, "grid", "stays")],
            step["stays"] == "true" ? [] : step.Write($"<SetHighlightBatch gameObjects='{cells}' isEnabled='false'/>"));
    }

    /// <summary>The whole board stays in sight, since the new enemies may stand far apart.</summary>
    private List<Markup> Spawn(Markup step)
    {
        string wanted = complaints.Require(step, "points");
        bool isCounted = wanted.StartsWith('{');
        string points = isCounted ? wanted : Shared("SpawnPoints");
        Markup spawn = step.Write($"""
            <SpawnRandomEnemies difficultyPoints="{points}" spawnGrids="{complaints.Require(step, "grid")}">
              <Criteria types="{complaints.Require(step, "types")}"/>
            </SpawnRandomEnemies>
            """)[0].Inherit(step, "points", "grid", "types");
        return [.. isCounted ? [] : Count(step, points, wanted), BesideBoard(spawn)];
    }

    /// <summary>
    /// Tells the next line each time, and the last one from then on. When the box has no figure left, nobody comes, and the
    /// line is kept for those who do.
    /// </summary>
    private List<Markup> SpawnWithNextLine(Markup step)
    {
        string[] keys = LinesOf(step);
        if (KeysOf(step) is [var first, _, ..] own && !own.SequenceEqual(keys))
            complaints.Report(step, $"Another Spawn that begins with {first} lists other lines.");
        string turn = Shared(TurnOf(step)!), before = Shared(EnemiesBefore);
        IEnumerable<Markup> lines = keys.SelectMany((key, index) => step.Write(
            $"<Branch><CheckVariable variable='{turn}' comparison='GreaterOrEqual' value='{index}'/><Slot/></Branch>",
            Spawn(step.With(step.Children, "key").Default("key", key))));
        return step.Write($"""
            <GetGameIntField field="EnemyCount" storeResult="{before}"/>
            <ConditionNode><Slot/></ConditionNode>
            <ConditionNode>
              <Branch>
                <CheckGameIntField field="EnemyCount" checkType="Greater" value="{before}"/>
                <SetVariable variable="{turn}" operation="Add" value="1"/>
              </Branch>
            </ConditionNode>
            """, lines.Reverse());
    }

    /// <summary>The numbers that a step needs, besides those that every quest has.</summary>
    public string[] NumbersOf(Markup step) => step.Name == "OncePerHero" ? [ThisHero, .. LastRoundsOf(step)]
        : TurnOf(step) is { } turn ? [turn, EnemiesBefore] : [];

    /// <summary>The variable that counts how often the lines of a Spawn were told; null if it has only one.</summary>
    private string? TurnOf(Markup step) => step.Name == "Spawn" && LinesOf(step) is [var first, _, ..] ? $"{first}_TURN" : null;

    /// <summary>Spawns that begin with the same line take turns together, and only one of them needs to list the others.</summary>
    private string[] LinesOf(Markup step) => quest.Descendants().Where(other => other.Name == "Spawn").Select(KeysOf)
        .Where(keys => keys[0] == KeysOf(step)[0]).MaxBy(keys => keys.Length)!;

    private static string[] KeysOf(Markup step) => (step["key"] ?? "").Split(',', StringSplitOptions.TrimEntries);

    /// <summary>Works out "4", "H" or "2H - 1", where H is the number of heroes.</summary>
    private List<Markup> Count(Markup step, string variable, string formula)
    {
        Match match = Formula().Match(formula.Replace(" ", ""));
        if (!match.Success) complaints.Report(step, $"\"{formula}\" is no number such as 4, H or 2H - 1.");
        Group perHero = match.Groups["perHero"], more = match.Groups["more"];
        string times = perHero switch { { Success: false } => "0", { Length: 0 } => "1", _ => perHero.Value };
        return step.Write($"""
            <ActionNode>
              <GetGameIntField field="PlayerCount" storeResult="{variable}"/>
              <SetVariable variable="{variable}" operation="Multiply" value="{times}"/>
              <SetVariable variable="{variable}" operation="Add" value="{(more.Success ? more.Value : "0")}"/>
            </ActionNode>
            """);
    }

    /// <summary>Without a key, the present goal is shown with the present numbers.</summary>
    private static List<Markup> Goal(Markup step) => step.Write($"<Slot/><Run script='#goal'/>",
        step["key"] is { } key ? step.Write($"<SetVariable variable='{Shared("Goal")}' value='{key}'/>") : []);

    /// <summary>The steps in it tell why the clock moves, beside its new count. What that count brings comes after them.</summary>
    private List<Markup> Tick(Markup step)
    {
        if (!quest.Named("Countdown").Any()) complaints.Report(step, "A Tick needs a Countdown.");
        IEnumerable<Markup> moves = ((string?[])[step["by"] ?? "1", step["more"]]).OfType<string>()
            .SelectMany(steps => step.Write($"<SetVariable variable='{Shared("Clock")}' operation='Add' value='{steps}'/>"));
        List<Markup> reasons = step.Children.Count == 0 ? [] : step.Write($"<Goal/><Slot/>", step.Children);
        return step.Write($"<Slot/><Slot/><Run script='#countdown'/>", moves, reasons);
    }

    private List<Markup> Once(Markup step)
    {
        string done = Shared(complaints.Require(step, "name"));
        return step.Write($"""
            <ConditionNode>
              <Branch><CheckVariable variable="{done}" value="false"/><SetVariable variable="{done}" value="true"/><Slot/></Branch>
            </ConditionNode>
            """, step.Children);
    }

    /// <summary>Whoever comes again in the same round reads why not, and has done nothing.</summary>
    private List<Markup> OncePerHero(Markup step)
    {
        complaints.Require(step, "name");
        string refusal = complaints.Require(step, "key");
        return step.Write($"""
            <GetPlayerIntField field="Index" resultInt="{Shared(ThisHero)}"/>
            <ConditionNode><Slot/></ConditionNode>
            """, LastRoundsOf(step).SelectMany((lastRound, hero) => step.Write($"""
                <Branch>
                  <CheckVariable variable="{Shared(ThisHero)}" value="{hero}"/>
                  <ConditionNode>
                    <Branch>
                      <CheckVariable variable="{Shared(lastRound)}" value="{Shared("Round")}"/>
                      <Refuse key="{refusal}"/>
                    </Branch>
                  </ConditionNode>
                  <SetVariable variable="{Shared(lastRound)}" value="{Shared("Round")}"/>
                </Branch>
                """)));
    }

    /// <summary>A use that comes to nothing costs no action.</summary>
    private static List<Markup> Refuse(Markup step)
    {
        List<Markup> steps = step.Write($"<BlockInteractionFeatProgress/><MessageNode><Slot/></MessageNode><EndNode/>", step.Children);
        steps[1].Inherit(step);
        return steps;
    }

    /// <summary>The variables that hold the round in which each hero last got past the step.</summary>
    private static IEnumerable<string> LastRoundsOf(Markup step) =>
        Enumerable.Range(0, GameConstants.MAX_NUMBER_HEROES).Select(hero => step["name"] + hero);

    /// <summary>The elements of the quest that an attribute names, as in "#south, #lock".</summary>
    private IEnumerable<Markup> Find(Markup step, string attribute, params string[] kinds)
    {
        foreach (string reference in complaints.Require(step, attribute).Split(',', StringSplitOptions.TrimEntries))
        {
            if (quest.Descendants().FirstOrDefault(part => kinds.Contains(part.Name) && "#" + part["id"] == reference) is { } found)
                yield return found;
            else complaints.Report(step, $"\"{reference}\" is no {string.Join(" or ", kinds)} of this quest.");
        }
    }

    [GeneratedRegex(@"^(?=.)((?<perHero>\d*)H)?(?<more>(^|[+-])\d+)?$")]
    private static partial Regex Formula();
}
