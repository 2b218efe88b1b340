namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// Heroes who walk a route together and keep to the table's rules as far as a test can: two actions each, and a Move for
/// every five cells between the things that they use. Every second hero attacks once a round. Nobody takes damage.
/// </summary>
public sealed class ScriptedParty(TablePlayer table, string route)
{
    private const int Actions = 2, MoveCells = 5;
    private const string Pause = "|", Fight = "!";

    private readonly Queue<string> _errands = new(route.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    /// <summary>How many cells of the route each hero has behind them.</summary>
    private readonly int[] _walked = new int[GameData.Game.ActivePlayerCount];

    private Cell3 _lastStop = Cell3.Nearest(Stage.FindAll<GameGrid>().Single(grid => grid.Object.Name == "start")
        .GridPositions[0].Position);
    private int _lengthSoFar;

    public IEnumerable<string> ErrandsLeft => _errands.Where(errand => errand is not (Pause or Fight) && !errand.EndsWith('?'));

    /// <summary>The next thing on the route, when it is on the board.</summary>
    private GameInteractable? Goal => _errands.TryPeek(out string? errand) && errand is not (Pause or Fight)
        && ((GameEntity)GameEntity.GetEntity(errand.TrimEnd('*', '?'))!).Get<GameInteractable>() is { Object.IsActive: true } thing
            ? thing
            : null;

    public void PlayRound()
    {
        int[] actions = [.. _walked.Select(_ => Actions)];
        for (int hero = 1; hero < actions.Length && !TablePlayer.IsOver; hero += 2)
        {
            if (!TablePlayer.Foes.Any()) break;
            table.Attack(hero);
            actions[hero]--;
        }
        while (!TablePlayer.IsOver && NextGoal() is { } goal && TryUse(goal, actions)) { }
        if (TablePlayer.IsOver) return;
        if (_errands.TryPeek(out string? errand) && errand is Pause or Fight) _errands.Dequeue();
        if (errand == Fight) AttackWithSpare(actions);
        if (TablePlayer.IsOver) return;
        for (int hero = 0; hero < actions.Length; hero++)
            _walked[hero] = Math.Min(_walked[hero] + actions[hero] * MoveCells, Goal is { } next ? LengthTo(next) : _lengthSoFar);
        table.EndRound();
    }

    private void AttackWithSpare(int[] actions)
    {
        int length = Goal is { } next ? LengthTo(next) : _lengthSoFar;
        for (int hero = 0; hero < actions.Length; hero++)
        {
            int moves = (Math.Max(0, length - 1 - _walked[hero]) + MoveCells - 1) / MoveCells;
            for (; actions[hero] > moves && !TablePlayer.IsOver && TablePlayer.Foes.Any(); actions[hero]--) table.Attack(hero);
        }
    }

    private GameInteractable? NextGoal()
    {
        while (_errands.TryPeek(out string? errand) && errand.EndsWith('?') && Goal == null) _errands.Dequeue();
        return Goal;
    }

    /// <summary>False when nobody can get there and use it in this round.</summary>
    private bool TryUse(GameInteractable goal, int[] actions)
    {
        int length = LengthTo(goal), use = goal.InteractableType == InteractableType.SightToken ? 0 : 1;
        // A thing is used from the cell beside it.
        int Cost(int hero) => (Math.Max(0, length - 1 - _walked[hero]) + MoveCells - 1) / MoveCells + use;
        int[] able = [.. Enumerable.Range(0, actions.Length).Where(hero => Cost(hero) <= actions[hero]).OrderBy(Cost)];
        if (able is not [int user, ..]) return false;
        actions[user] -= Cost(user);
        _walked[user] = Math.Max(_walked[user], length - 1);
        (_lengthSoFar, _lastStop) = (length, Cell3.Nearest(goal.Transform.Position));
        table.Use(user, goal);
        if (!_errands.Peek().Contains('*') || TablePlayer.IsOver || Goal == null) _errands.Dequeue();
        return true;
    }

    /// <summary>The step to another level counts twice.</summary>
    private int LengthTo(GameInteractable thing)
    {
        Cell3 cell = Cell3.Nearest(thing.Transform.Position);
        return _lengthSoFar + GameGridCoordinates.Get2DGridDistance(_lastStop, cell) + Math.Abs(cell.Y - _lastStop.Y);
    }
}
