namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// Presses, drags and types whatever the screen offers, and knows no screen by name. It prefers what it has tried least,
/// and is sometimes hasty: it presses twice, or into a fade.
/// </summary>
public sealed class RandomPlayer(Headless engine, int seed)
{
    private const int RememberedActions = 25;

    private static readonly Key[] Keys =
        [Key.Return, Key.Return, Key.Escape, Key.Space, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down, Key.Digit1, Key.Digit2, Key.K];

    private static readonly string[] Words = ["Nine Chairs", "a/b|c@d", "<b>Ёж", " ", "breath"];

    private readonly TestPlayer _hands = new(engine);
    private readonly Random _chance = new(seed);
    private readonly Dictionary<string, int> _tries = [];
    private readonly Queue<string> _actions = [];

    public string LastActions => string.Join('\n', _actions);

    /// <summary>How many different things it has pressed.</summary>
    public int TriedCount => _tries.Count;

    /// <summary>Fails at a dead end: when nothing is offered any more.</summary>
    public void Act()
    {
        List<SceneObject> offers = [];
        engine.StepUntil(() => (offers = FindOffers()).Count > 0, "anything to press");
        List<SceneObject> draggable = offers.FindAll(thing => thing.Components.Any(part => part is IPointerDrag));
        double roll = _chance.NextDouble();
        if (roll < 0.06) PressKey();
        else if (roll < 0.12) ClickAt(Pick(FindBoardPlaces()), "the board");
        else if (roll < 0.14) TurnWheel(Pick(offers));
        else if (roll < 0.45 && draggable.Count > 0) Drag(Pick(draggable), offers);
        else Click(offers.MinBy(thing => (_tries.GetValueOrDefault(NameOf(thing)) + 3) * (0.1 + _chance.NextDouble()))!);
        engine.Step(_chance.NextDouble() < 0.25 ? _chance.Next(8) : 40);
    }

    private static List<SceneObject> FindOffers() => ScreenWatch.ListVisible().FindAll(thing =>
        thing.Components.Any(part => part is IPointerClick or IPointerPress or IPointerDrag)
        && thing.Get<Control>() is not { IsUsable: false } && thing.Transform is LayoutRect
        && HitTest.Foremost(ScreenWatch.PlaceOf(thing)) is { } hit && ScreenWatch.AreNested(thing, hit.Object));

    /// <summary>All that has a collider, and one place anywhere.</summary>
    private List<Vector2> FindBoardPlaces()
    {
        List<Vector2> places = [new(_chance.Next(Screen.Width), _chance.Next(Screen.Height))];
        if (!GameSceneController.IsInitialized) return places;
        Camera camera = GameSceneController.Instance.CameraEncounter.Camera;
        places.AddRange(Stage.FindAll<Collider>().Select(body => camera.ToScreen(body.Bounds.Center))
            .Select(at => new Vector2(at.X, at.Y)));
        return places;
    }

    private static string NameOf(SceneObject thing) => $"{thing.Parent?.Parent?.Name}/{thing.Parent?.Name}/{thing.Name}";

    private T Pick<T>(IReadOnlyList<T> choices) => choices[_chance.Next(choices.Count)];

    private void Click(SceneObject thing)
    {
        string name = NameOf(thing);
        _tries[name] = _tries.GetValueOrDefault(name) + 1;
        bool isField = thing.Get<TextField>() != null;
        ClickAt(ScreenWatch.PlaceOf(thing), name);
        if (!isField) return;
        string word = Pick(Words);
        Note($"type {word}");
        _hands.Type(word);
    }

    private void ClickAt(Vector2 place, string what)
    {
        int presses = _chance.NextDouble() < 0.15 ? 2 : 1;
        Note($"click {what} at {place:0}{(presses == 2 ? " twice" : "")}");
        for (int i = 0; i < presses; i++) _hands.ClickAt(place);
    }

    private void Drag(SceneObject thing, List<SceneObject> offers)
    {
        List<SceneObject> targets = offers.FindAll(other => other.Components.Any(part => part is IPointerDrop));
        Vector2 end = targets.Count > 0 && _chance.NextDouble() < 0.5 ? ScreenWatch.PlaceOf(Pick(targets)) : Pick(FindBoardPlaces());
        Note($"drag {NameOf(thing)} to {end:0}");
        _hands.DragBetween(ScreenWatch.PlaceOf(thing), end);
    }

    private void PressKey()
    {
        Key key = Pick(Keys);
        Note($"key {key}");
        _hands.Press(key);
    }

    private void TurnWheel(SceneObject over)
    {
        Note($"wheel over {NameOf(over)}");
        Pointer.MoveTo(ScreenWatch.PlaceOf(over));
        Pointer.TurnWheel(_chance.Next(-5, 6) * Pointer.WheelNotch);
    }

    private void Note(string action)
    {
        _actions.Enqueue(action);
        if (_actions.Count > RememberedActions) _actions.Dequeue();
    }
}
