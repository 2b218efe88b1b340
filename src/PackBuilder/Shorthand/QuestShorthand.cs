/*
 * Builds one scene out of a quest by filling the slots of a fixed skeleton with lists of elements.
 * The fields read the code and size and prepare the helpers before Expand runs; Expand then
 * gathers the rig, the variables, the trees and the board. Steps inside a tree go through
 * StepShorthand.Controller, which writes out their shorthands. Trees find each other by id, as in
 * #goal and #countdown, and share state through blackboard variables, so a name used in a tree
 * must also be declared in Variables. Problems go to the shared Complaints, and the expansion
 * continues.
 */
using Orvik.Core;
using Orvik.Qelm;

namespace Rendmark.PackBuilder.Shorthand;

/// <summary>Turns a &lt;Quest&gt; into the scene that the game loads: the shared rig and rules, its trees and its board.</summary>
internal sealed class QuestShorthand(Markup quest, Complaints complaints)
{
    /// <summary>
    /// Children with these names are picked up by Named in the methods below. Any other child goes
    /// to BoardShorthand, so a new kind of rule has to be listed here, or it would be treated as
    /// part of the board too.
    /// </summary>
    private static readonly string[] RuleElements =
        ["Variable", "Light", "Speaker", "Setup", "Countdown", "EachRound", "Round", "When", "Script", "Won", "Lost"];

    private readonly string _code = complaints.Require(quest, "code");
    /// <summary>
    /// Without a size, or with one that can't be read, the board is 12 by 8; only the latter is
    /// reported.
    /// </summary>
    private readonly Cell _size = complaints.Read(quest, "size", new Cell(12, 8));
    private readonly StepShorthand _steps = new(quest, complaints);
    /// <summary>
    /// Follows the EachRound steps at once, in the quest as written, because it looks for shorthand
    /// names such as Tick and Win, which are gone once the steps are written out.
    /// </summary>
    private readonly RoundForesight _rounds = new(quest);

    /// <summary>
    /// Cells count from 0, so the middle lies at half of the last index: a size of 12 by 8 gives
    /// 5.5 and 3.5. The Y of the size becomes the Z of the scene.
    /// </summary>
    private Vector3 Centre => new((_size.X - 1) / 2f, 0, (_size.Y - 1) / 2f);

    public Markup Expand()
    {
        complaints.Allow(quest, "code", "size", "height", "outcome");
        // A wrong count is only reported. Trees still makes one object with the id setup for each
        // Setup there is, while the board refers to a single #setup.
        if (quest.Named("Setup").Count() != 1) complaints.Report(quest, "A quest needs one Setup.");
        List<Markup> board = [.. quest.Children.Where(child => !RuleElements.Contains(child.Name))];
        // Slots are filled in the order in which they stand in the text, whatever their depth, so
        // the four lists at the end must keep that order: copies and rig, variables, trees, board.
        // Write formats numbers with the invariant culture, which keeps 5.5 from becoming "5,5".
        // The index 0 takes the Scene, the only outermost element.
        return quest.Write($"""
            <Scene>
              <Copy of="@Global"/>
              <Copy of="@Act_1"/>
              <Slot/>
              <Copy of="@Game Defaults DTs"/>
              <Object name="Quest">
                <GlobalBlackboard><Slot/></GlobalBlackboard>
                <GameController encounters="#encounter" spreadsBases="true"/>
                <GameEntity guid="{_code}_QUEST"/>
              </Object>
              <Object name="Trees"><Slot/></Object>
              <Object name="Board">
                <BakedLight/>
                <GameEncounter id="encounter" setupTree="#setup" timersTreeOverride="#timers" boundsOrigin="{Centre.X} 0 {Centre.Z}"/>
                <Table size="{_size.X} {_size.Y}"/>
                <Slot/>
              </Object>
            </Scene>
            """, [.. SecondAct(), .. Rig()], Variables(), Trees(), new BoardShorthand(_code, _steps, complaints).Expand(quest, _size, board))[0];
    }

    private List<Markup> SecondAct() =>
        quest["outcome"]?.Contains("@Act_2", StringComparison.Ordinal) == true ? quest.Write($"<Copy of='@Act_2'/>") : [];

    private List<Markup> Rig()
    {
        // Half the board's diagonal and 0.5 more, so that the radius grows with the board. For 12
        // by 8 the diagonal is 14.42, which makes 7.71 and, with 9.5 added, 17.21.
        float pool = new Vector2(_size.X, _size.Y).Length() / 2 + 0.5f;
        // Each Light becomes another change of the lamp, placed behind the computed one and
        // carrying the author's attributes. The height is added only if the quest has one.
        return quest.Write($"""
            <Copy of="@Quest Rig" id="rig" at="{Centre.X} 0 {Centre.Z}" size="{_size.X} {_size.Y}">
              <Change part="lamp" pool="{pool} {pool + 9.5f}"/>
              <Slot/>
            </Copy>
            """, quest.Named("Light").Select(light => light.Write($"<Change part='lamp'/>")[0].Inherit(light)))
            .ConvertAll(rig => rig.Default("height", quest["height"]));
    }

    /// <summary>
    /// Declares the fixed variables first, then those that the steps call for, the bar's and the
    /// author's own. Once, OncePerHero and Spawn may be nested in other steps, hence the search
    /// through all descendants. Several steps can share a name, and Distinct keeps it from being
    /// declared twice: two Spawns with the key "A, B" both need A_TURN and EnemiesBefore, which
    /// appear once each. Without a Countdown the limit is 0.
    /// </summary>
    private List<Markup> Variables() => quest.Write($"""
        <Variable name="Round" type="int"/>
        <Variable name="EnemyPointBank" type="int"/>
        <Variable name="SpawnPoints" type="int"/>
        <Variable name="HirePaidInRound" type="int"/>
        <Variable name="Goal" type="string"/>
        <Variable name="Clock" type="int"/>
        <Variable name="ClockWarned" type="int"/>
        <Variable name="ClockLimit" type="int" value="{quest.Named("Countdown").FirstOrDefault()?["limit"] ?? "0"}"/>
        <Variable name="KeyOfBar" type="string" value="{quest.Named("Countdown").FirstOrDefault()?["key"]}"/>
        <Variable name="TicksEachRound" type="bool" value="{_rounds.IsSureToTick}"/>
        <Variable name="CanWinBeforeTick" type="bool" value="{_rounds.CanWinFirst}"/>
        <Slot/>
        """, quest.Descendants().Where(step => step.Name == "Once").Select(once => once["name"]).Distinct()
        .SelectMany(name => quest.Write($"<Variable name='{name}' type='bool'/>"))
        .Concat(quest.Descendants().SelectMany(_steps.NumbersOf).Distinct()
            .SelectMany(name => quest.Write($"<Variable name='{name}' type='int'/>")))
        .Concat(quest.Named("Countdown").SelectMany(Bar)).Concat(quest.Named("Variable")));

    private List<Markup> Bar(Markup countdown)
    {
        if (countdown["bar"] is not { } variable) return [];
        // All is also true for an empty list, so a quest without any Variable gets this report
        // too.
        if (quest.Named("Variable").All(declared => declared["name"] != variable))
            complaints.Report(countdown, $"The quest has no Variable {variable} for its bar.");
        // Only a Countdown with a bar gets here, so barLimit is required of no other.
        return countdown.Write($"""
            <Variable name="BarCount" type="string" value="{variable}"/>
            <Variable name="BarLimit" type="int" value="{complaints.Require(countdown, "barLimit")}"/>
            """);
    }

    /// <summary>
    /// The trees for timers, goal, Won and Lost are made even if the quest has no steps for them.
    /// The countdown tree exists only with a Countdown, which is why a Tick without one is
    /// reported. In the timers, the steps of EachRound run before those of a particular Round.
    /// </summary>
    private IEnumerable<Markup> Trees() =>
    [
        .. quest.Named("Speaker").SelectMany(Speaker),
        .. quest.Named("Setup").SelectMany(setup =>
            Tree(setup, "setup", [.. setup.Write($"<ApplyActBBOverridenValues/>"), .. setup.Children,
                .. setup.Write($"<StartCurrentEncounterAfterSetup/>")])),
        .. Tree(quest, "timers", [.. quest.Named("EachRound").SelectMany(each => each.Children),
            .. quest.Named("Round").SelectMany(Round)]),
        .. Tree(quest, "goal", Goals()),
        .. quest.Named("Countdown").SelectMany(countdown => Tree(countdown, "countdown", Countdown(countdown))),
        .. quest.Named("Script").SelectMany(Script),
        .. quest.Named("When").SelectMany(when => Moment(when, complaints.Require(when, "moment"), when.Children)),
        .. Ending("Won", "PreWin", DataConstants.ACTBB_QUEST_WIN),
        .. Ending("Lost", "PreLose", DataConstants.ACTBB_QUEST_LOSE),
    ];

    private List<Markup> Speaker(Markup speaker)
    {
        complaints.Allow(speaker, "id", "key", "portrait", "change", "changedPortrait");
        string id = complaints.Require(speaker, "id"), portrait = complaints.Require(speaker, "portrait");
        // The attribute change decides the kind of actor; only a changing one must have a
        // changedPortrait.
        if (speaker["change"] is not { } change) return speaker.Write($"<DialogueActor id='{id}' name='{id}' portrait='{portrait}'/>");
        return speaker.Write($"""
            <ChangingActor id='{id}' name='{id}' portrait='{portrait}' change='{change}'
                           changedPortrait='{complaints.Require(speaker, "changedPortrait")}'/>
            """);
    }

    /// <summary>
    /// The id is what other elements refer to with a leading #, so renaming one means changing
    /// those references, such as the #goal and #countdown that StepShorthand writes. The source
    /// lends its line to everything made here.
    /// </summary>
    private List<Markup> Tree(Markup source, string id, IEnumerable<Markup> steps) =>
        source.Write($"<Object id='{id}' name='{_code} {id}'><Slot/></Object>", _steps.Controller(source, steps));

    /// <summary>An enemy finds a tree that replaces one of its own by the GUID.</summary>
    private List<Markup> Script(Markup script) => script.Write($"<Object id='{complaints.Require(script, "id")}'><Slot/><Slot/></Object>",
        script["guid"] is { } guid ? script.Write($"<GameEntity guid='{guid}'/>") : [], _steps.Controller(script, script.Children));

    private List<Markup> Moment(Markup source, string moment, IEnumerable<Markup> steps)
    {
        // Won and Lost come through here as well, so they may also set a priority; it is 0 if left
        // out.
        complaints.Allow(source, "moment", "priority");
        return source.Write($"""
            <Object name="{moment}">
              <DialogueTreeControllerTiming timingWindow="{moment}" priority="{source["priority"] ?? "0"}"/>
              <Slot/>
            </Object>
            """, _steps.Controller(source, steps));
    }

    /// <summary>
    /// The branch checks the round's number, and there is no default branch, so in other rounds
    /// these steps are passed over.
    /// </summary>
    private List<Markup> Round(Markup round) => round.Write($"""
        <ConditionNode>
          <Branch><CheckVariable variable="{Shared("Round")}" value="{complaints.Require(round, "number")}"/><Slot/></Branch>
        </ConditionNode>
        """, round.Children);

    /// <summary>Shows the present goal anew, with the clock as {0} of {1}.</summary>
    private IEnumerable<Markup> Goals() => quest.Descendants().Where(step => step.Name == "Goal" && step["key"] != null)
        .DistinctBy(goal => goal["key"]).SelectMany(goal => goal.Write($"""
            <ConditionNode>
              <Branch>
                <CheckVariable variable="{Shared("Goal")}" value="{goal["key"]}"/>
                <SetObjective key="{goal["key"]}" finalObjective="{goal["final"] ?? "false"}">
                  <MessageArgument argType="VariableInt" data="{Shared("Clock")}"/>
                  <MessageArgument argType="VariableInt" data="{Shared("ClockLimit")}"/>
                  <Slot/>
                </SetObjective>
              </Branch>
            </ConditionNode>
            """, goal.Children));

    /// <summary>Runs after each tick. A warning comes once, also when the clock has jumped past its count.</summary>
    private List<Markup> Countdown(Markup countdown)
    {
        complaints.Allow(countdown, "key", "limit", "bar", "barLimit");
        // These two calls serve only to report what is missing; Variables reads the values itself.
        complaints.Require(countdown, "key");
        complaints.Require(countdown, "limit");
        // Anything but an At is reported and then left out, since only the At elements are written
        // below.
        foreach (Markup other in countdown.Children.Where(child => child.Name != "At"))
            complaints.Report(other, "The steps of a Countdown stand in <At count=...>.");
        // The first branch has no steps and catches warnings already told. With counts 5 and 8, a
        // clock that jumps from 4 to 9 tells both and leaves ClockWarned at 8. The At elements
        // must stand in rising order: if 8 came first, ClockWarned would be 8 and the warning for
        // 5 would be skipped. They run after the check for Lose, which ends the tree, so a clock
        // at its limit brings none. Only one of the reads of count uses Require, which gives a
        // single report.
        IEnumerable<Markup> warnings = countdown.Named("At").SelectMany(at => at.Write($"""
            <ConditionNode>
              <Branch><CheckVariable variable="{Shared("ClockWarned")}" comparison="GreaterOrEqual" value="{at["count"]}"/></Branch>
              <Branch>
                <CheckVariable variable="{Shared("Clock")}" comparison="GreaterOrEqual" value="{complaints.Require(at, "count")}"/>
                <SetVariable variable="{Shared("ClockWarned")}" value="{at["count"]}"/>
                <Slot/>
              </Branch>
            </ConditionNode>
            """, at.Children));
        // Players would take "13 of 12" for a mistake.
        return countdown.Write($"""
            <ConditionNode>
              <Branch>
                <CheckVariable variable="{Shared("Clock")}" comparison="Greater" value="{Shared("ClockLimit")}"/>
                <SetVariable variable="{Shared("Clock")}" value="{Shared("ClockLimit")}"/>
              </Branch>
            </ConditionNode>
            <Goal/>
            <ConditionNode>
              <Branch><CheckVariable variable="{Shared("Clock")}" comparison="GreaterOrEqual" value="{Shared("ClockLimit")}"/><Lose/></Branch>
            </ConditionNode>
            <Slot/>
            """, warnings);
    }

    /// <summary>
    /// The campaign learns how the quest ended before the quest's own last words. Each loss raises the tide, and with it the
    /// fog on the map.
    /// </summary>
    private List<Markup> Ending(string name, string moment, string result)
    {
        // A quest without such an element gets an empty one, so that its outcome is still
        // recorded.
        Markup ending = quest.Named(name).FirstOrDefault() ?? new Markup(name, quest.Line);
        // Without an outcome there is no campaign variable to set, and only the quest's own steps
        // remain.
        if (quest["outcome"] is not { } outcome) return Moment(ending, moment, ending.Children);
        string[] path = outcome.Trim('{', '}').Split('/');
        return Moment(ending, moment, ending.Write($"""
            <SetVariable variable="{outcome}" value="{result}"/>
            <SetVariable variable="{In(path[0], "LastQuest")}" value="{path[^1]}"/>
            <SetVariable variable="{In(DataConstants.BB_ACT_1, "Tide")}" operation="Add" value="{(name == "Lost" ? 1 : 0)}"/>
            <Slot/>
            """, ending.Children));
    }

    /// <summary>How a tree names a variable of the quest.</summary>
    public static string Shared(string variable) => In(DataConstants.BB_QUEST, variable);

    /// <summary>
    /// Gives the form {blackboard/variable}, with the braces included. Other code relies on it:
    /// Spawn takes points that start with a brace for a variable, and RoundForesight drops the
    /// closing brace to match every name that begins with Clock.
    /// </summary>
    private static string In(string blackboard, string variable) => $"{{{blackboard}/{variable}}}";
}
