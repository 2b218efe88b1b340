/*
 * Drives a running game with seeded random input, one action per call to Act. Each call steps the
 * engine until something on screen takes the pointer, then takes the next step of an errand or
 * else lets a random roll choose between key, board, wheel, drag and click. Counts of earlier
 * clicks steer later ones, and an unfinished errand carries over to the next call. Input is noted
 * before it is sent, so the log ends with the action that was under way when something failed.
 */
using System.Diagnostics;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// Presses, drags and types whatever the screen offers, so new screens need no new code. It prefers what it has tried least,
/// and is sometimes hasty: it presses twice, or into a fade. Now and then it goes on an errand that chance would seldom finish.
/// </summary>
public sealed class RandomPlayer(Headless engine, int seed)
{
    private const int RememberedActions = 25;

    /// <summary>
    /// Real time, measured by a stopwatch rather than in engine steps.
    /// </summary>
    private static readonly TimeSpan ErrandPatience = TimeSpan.FromSeconds(1.5);

    /// <summary>
    /// Return stands twice, so it comes up in 2 of 12 picks.
    /// </summary>
    private static readonly Key[] Keys =
        [Key.Return, Key.Return, Key.Escape, Key.Space, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down, Key.Digit1, Key.Digit2, Key.K];

    private static readonly string[] Words = ["Nine Chairs", "a/b|c@d", "<b>Ёж", " ", "breath"];

    /// <summary>The texts or names to press, each as soon as it is offered. One that isn't is passed over.</summary>
    private static readonly string[][] Errands =
    [
        ["SubmenuOptionsButton", "SaveAndQuit", "continue", "Understood", "Load", "Ground", "Load"],
        ["Load", "Ground", "Load"],
        ["SubmenuOptionsButton", "Settings", "English", "Русский"],
        ["SubmenuOptionsButton", "Settings", "Русский", "English"],
    ];

    private readonly TestPlayer _hands = new(engine);
    /// <summary>
    /// Choices all draw from this one sequence, so an added or reordered draw changes what a seed
    /// plays from there on.
    /// </summary>
    private readonly Random _chance = new(seed);
    /// <summary>
    /// Clicks per NameOf path. Errands, drags and keys don't count, and a double press counts once.
    /// </summary>
    private readonly Dictionary<string, int> _tries = [];
    private readonly Queue<string> _actions = [];
    private Queue<string> _errand = [];

    public string LastActions => string.Join('\n', _actions);

    /// <summary>How many different things it has pressed.</summary>
    public int TriedCount => _tries.Count;

    /// <summary>Fails at a dead end: when nothing is offered any more.</summary>
    public void Act()
    {
        List<SceneObject> offers = [];
        engine.StepUntil(() => (offers = FindOffers()).Count > 0, "anything to press");
        if (!GoOnErrand(offers)) ActByChance(offers);
    }

    private bool GoOnErrand(List<SceneObject> offers)
    {
        // An errand starts only if its first step is on offer now; otherwise the turn is left to
        // chance.
        if (_errand.Count == 0 && _chance.NextDouble() < 0.15 && Pick(Errands) is var errand && FindOffered(errand[0], offers) != null)
            _errand = new Queue<string>(errand);
        if (!_errand.TryDequeue(out string? next)) return false;
        var waited = Stopwatch.StartNew();
        SceneObject? wanted = null;
        // The offers are searched afresh each time, as the last step may still be changing the
        // screen. When patience runs out, the step is dropped but still uses up the turn.
        engine.StepUntil(() => (wanted = FindOffered(next, FindOffers())) != null || waited.Elapsed > ErrandPatience);
        if (wanted != null) ClickAt(ScreenWatch.PlaceOf(wanted), $"{next}, on an errand");
        engine.Step(60);
        return true;
    }

    /// <summary>
    /// The name may belong to a label inside a button or to a parent of it, so being nested with an
    /// offer is enough.
    /// </summary>
    private static SceneObject? FindOffered(string what, List<SceneObject> offers) =>
        ScreenWatch.Find(what) is { Transform: LayoutRect } found && TablePlayer.TakesClicks(found)
            && offers.Exists(offer => ScreenWatch.AreNested(offer, found)) ? found : null;

    /// <summary>
    /// A roll whose branch has nothing to drag falls through: with only a slider draggable, 0.16
    /// drags it, but 0.3 ends in a click. Clicks go to the lowest weighted count: an untried thing
    /// scores 0.3 to just under 3.3, so one clicked 30 times, at 3.3 or more, can't beat it.
    /// </summary>
    private void ActByChance(List<SceneObject> offers)
    {
        List<SceneObject> draggable = offers.FindAll(thing => thing.Components.Any(part => part is IPointerDrag));
        double roll = _chance.NextDouble();
        if (roll < 0.06) PressKey();
        else if (roll < 0.12) ClickAt(Pick(FindBoardPlaces()), "the board");
        else if (roll < 0.14) TurnWheel(Pick(offers));
        else if (roll < 0.18 && draggable.Count > 0) Drag(Pick(draggable), offers);
        else if (roll < 0.5 && draggable.FindAll(IsCarried) is [_, ..] carried) Drag(Pick(carried), offers);
        else Click(offers.MinBy(thing => (_tries.GetValueOrDefault(NameOf(thing)) + 3) * (0.1 + _chance.NextDouble()))!);
        engine.Step(_chance.NextDouble() < 0.25 ? _chance.Next(8) : 40);
    }

    /// <summary>All that takes the pointer just now, but for the way out of the program.</summary>
    private static List<SceneObject> FindOffers() => ScreenWatch.ListVisible().FindAll(thing =>
        NameOf(thing) != "QuitWarning/Slab/yes" && thing.Components.Any(part => part is IPointerClick or IPointerPress or IPointerDrag)
        && thing.Get<Control>() is not { IsUsable: false } && thing.Transform is LayoutRect
        && HitTest.Foremost(ScreenWatch.PlaceOf(thing)) is { } hit && ScreenWatch.AreNested(thing, hit.Object));

    /// <summary>All that has a collider, and one place anywhere.</summary>
    private List<Vector2> FindBoardPlaces()
    {
        // This first place keeps the list from being empty, which Pick could not handle.
        List<Vector2> places = [new(_chance.Next(Screen.Width), _chance.Next(Screen.Height))];
        if (!GameSceneController.IsInitialized) return places;
        Camera camera = GameSceneController.Instance.CameraEncounter.Camera;
        places.AddRange(Stage.FindAll<BoxCollider>().Select(body => camera.ToScreen(body.Bounds.Center))
            .Select(at => new Vector2(at.X, at.Y)));
        return places;
    }

    private static bool IsCarried(SceneObject thing) =>
        !thing.Components.Any(part => part is ScrollView or ScrollBar or Slider or TextField);

    /// <summary>
    /// Things with equal names down these three levels share one count.
    /// </summary>
    private static string NameOf(SceneObject thing) => $"{thing.Parent?.Parent?.Name}/{thing.Parent?.Name}/{thing.Name}";

    private T Pick<T>(IReadOnlyList<T> choices) => choices[_chance.Next(choices.Count)];

    private void Click(SceneObject thing)
    {
        // Name and kind are read before the click, which may change the scene.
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
        // The upper bound is exclusive, so this gives -5 to 5 notches, zero included.
        Pointer.TurnWheel(_chance.Next(-5, 6) * Pointer.WheelNotch);
    }

    private void Note(string action)
    {
        _actions.Enqueue(action);
        if (_actions.Count > RememberedActions) _actions.Dequeue();
    }
}
