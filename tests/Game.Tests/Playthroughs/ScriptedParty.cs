namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// Heroes who walk a route together and keep to the table's rules as far as a test can: two actions each, and a Move for
/// every five cells between the things that they use. Every second hero attacks once a round. Nobody takes damage.
/// From a "&amp;" on they part, and each walks ahead to an errand of their own.
/// </summary>
public sealed class ScriptedParty(TablePlayer table, Way way)
{
    /// <summary>A quest that lasts longer has no clock.</summary>
    public const int MostRounds = 20;

    private const int Actions = 2, MoveCells = 5;
    private const char Until = ':';
    private const string Pause = "|", Fight = "!", FightOn = "!!", Part = "&";

    private readonly Queue<string> _errands = new(RouteOf(way).Split(' ', StringSplitOptions.RemoveEmptyEntries));

    /// <summary>How many cells of the route each hero has behind them.</summary>
    private readonly int[] _walked = new int[GameData.Game.ActivePlayerCount];

    /// <summary>Who has used the thing that each can use once a round.</summary>
    private readonly HashSet<int> _hadTheirGo = [];

    private Cell3 _lastStop = StartOf(0);
    private int _lengthSoFar;

    /// <summary>Where each hero stands, once they have parted.</summary>
    private Cell3[]? _places;

    public IEnumerable<string> ErrandsLeft => Things.Where(errand => !errand.EndsWith('?'));

    private IEnumerable<string> Things => _errands.Where(IsThing);

    /// <summary>The next thing on the route, when it is on the board.</summary>
    private GameInteractable? Goal => _errands.TryPeek(out string? errand) && IsThing(errand)
        && Find(errand).Get<GameInteractable>() is { Object.IsActive: true } thing
            ? thing
            : null;

    /// <summary>Until the quest is over, or goes on for too long.</summary>
    public void PlayToEnd()
    {
        for (int round = 1; round <= MostRounds && !TablePlayer.IsOver; round++) PlayRound();
    }

    public void PlayRound()
    {
        int[] actions = [.. _walked.Select(_ => Actions)];
        _hadTheirGo.Clear();
        for (int hero = 1; way.Chooses == null && hero < actions.Length && !TablePlayer.IsOver; hero += 2)
        {
            if (!TablePlayer.Foes.Any()) break;
            table.Attack(hero);
            actions[hero]--;
        }
        while (!TablePlayer.IsOver && NextGoal() is { } goal && TryUse(goal, actions)) { }
        if (TablePlayer.IsOver) return;
        if (_errands.TryPeek(out string? errand) && LastsOneRound(errand)) _errands.Dequeue();
        if (errand is Fight or FightOn || way.Chooses != null || IsOnceEach(errand))
            AttackWithSpare(actions, keepsMoves: errand != FightOn && !IsUntil(errand));
        if (TablePlayer.IsOver) return;
        WalkAhead(actions);
        for (int hero = 0; hero < actions.Length; hero++)
            _walked[hero] = Math.Min(_walked[hero] + actions[hero] * MoveCells, Goal is { } next ? LengthTo(next) : _lengthSoFar);
        table.EndRound();
    }

    private void AttackWithSpare(int[] actions, bool keepsMoves)
    {
        int Spare(int hero) => Math.Max(0, actions[hero] - (keepsMoves ? MovesAhead(hero) : 0));
        for (int hero = 0; hero < actions.Length; hero++)
            for (; Spare(hero) > 0 && !TablePlayer.IsOver && TablePlayer.Foes.Any(); actions[hero]--)
            {
                if (way.Chooses == null)
                    table.Attack(hero, TablePlayer.Foes.OrderBy(foe => way.OnceEach != null && foe.WasAttackedThisRound));
                else if (way.Chooses([.. TablePlayer.Foes], Enumerable.Range(0, actions.Length).Sum(Spare)) is { } foe)
                    table.Attack(hero, [foe, .. TablePlayer.Foes]);
                else return;
            }
    }

    private bool LastsOneRound(string errand) => errand is Pause or Fight || errand == FightOn && way.Chooses == null;

    /// <summary>Whether a fight that lasts as long as it takes has come to its end.</summary>
    private bool IsFoughtOut(string errand) => IsUntil(errand)
        ? table.Read.Exists(text => text.Contains(OrvikLocalization.Get(errand.TrimEnd(Until))))
        : errand == FightOn && !LastsOneRound(errand) && !TablePlayer.Foes.Any();

    private bool IsOnceEach(string? errand) => errand != null && errand.TrimEnd('*', '?') == way.OnceEach;

    private static bool IsUntil(string? errand) => errand?.EndsWith(Until) == true;

    private int MovesAhead(int hero) => MovesFor(Goal is { } next ? WayTo(next, hero) : _lengthSoFar - _walked[hero]);

    private static string RouteOf(Way way) => GameData.Game.ActivePlayerCount == 2 && way.Pair is { } route ? route : way.Route;

    private static Cell3 StartOf(int hero) =>
        Cell3.Nearest(Stage.FindAll<GameGrid>().Single(grid => grid.Object.Name == "start").GridPositions[hero].Position);

    private static bool IsThing(string errand) => errand is not (Pause or Fight or FightOn or Part) && !IsUntil(errand);

    private static GameEntity Find(string errand) => (GameEntity)GameEntity.GetEntity(errand.TrimEnd('*', '?'))!;

    private void WalkAhead(int[] actions)
    {
        if (_places == null || !Things.Any()) return;
        Cell3[] goals = [.. Things.Select(errand => Cell3.Nearest(Find(errand).Transform.Position))];
        for (int hero = 0; hero < actions.Length; hero++)
        {
            Cell3 way = goals[hero % goals.Length] - _places[hero];
            int cells = actions[hero] * MoveCells, x = Math.Clamp(way.X, -cells, cells);
            cells -= Math.Abs(x);
            int z = Math.Clamp(way.Z, -cells, cells);
            _places[hero] += new Cell3(x, cells > Math.Abs(z) ? way.Y : 0, z);
        }
    }

    private GameInteractable? NextGoal()
    {
        while (_errands.TryPeek(out string? errand) && (errand == Part || errand.EndsWith('?') && Goal == null || IsFoughtOut(errand)))
        {
            _errands.Dequeue();
            if (errand == Part) _places = [.. _walked.Select((_, hero) => _lengthSoFar == 0 ? StartOf(hero) : _lastStop)];
        }
        return Goal;
    }

    /// <summary>False when nobody can get there and use it in this round.</summary>
    private bool TryUse(GameInteractable goal, int[] actions)
    {
        int length = LengthTo(goal), use = goal.InteractableType == InteractableType.SightToken ? 0 : 1;
        int Cost(int hero) => MovesFor(WayTo(goal, hero)) + use;
        bool isOnceEach = IsOnceEach(_errands.Peek());
        int[] able = [.. Enumerable.Range(0, actions.Length)
            .Where(hero => Cost(hero) <= actions[hero] && !(isOnceEach && _hadTheirGo.Contains(hero))).OrderBy(Cost)];
        if (able is not [int user, ..]) return false;
        if (isOnceEach) _hadTheirGo.Add(user);
        actions[user] -= Cost(user);
        _walked[user] = Math.Max(_walked[user], length - 1);
        (_lengthSoFar, _lastStop) = (length, Cell3.Nearest(goal.Transform.Position));
        if (_places != null) _places[user] = _lastStop;
        table.Use(user, goal);
        if (!_errands.Peek().Contains('*') || TablePlayer.IsOver || Goal == null) _errands.Dequeue();
        return true;
    }

    private int WayTo(GameInteractable goal, int hero) => _places == null
        ? LengthTo(goal) - _walked[hero]
        : GetLength(_places[hero], Cell3.Nearest(goal.Transform.Position));

    /// <summary>A thing is used from the cell beside it.</summary>
    private static int MovesFor(int cells) => (Math.Max(0, cells - 1) + MoveCells - 1) / MoveCells;

    private int LengthTo(GameInteractable thing) => _lengthSoFar + GetLength(_lastStop, Cell3.Nearest(thing.Transform.Position));

    /// <summary>The step to another level counts twice.</summary>
    private static int GetLength(Cell3 from, Cell3 to) => GameGridCoordinates.Get2DGridDistance(from, to) + Math.Abs(to.Y - from.Y);
}
