/*
 * Checks how UndoController stores and takes back the state of its handlers, first with a simple
 * Counter and then with a real Blackboard. A handler enrols before its first change, which puts
 * its starting value into its history. Commit then captures and records the state of a finished
 * step. PerformUndo goes back one entry, UndoAll to the first.
 */
namespace Rendmark.Game.Tests.Trees;

public sealed class UndoTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly List<string> _undone = [];

    public UndoTests() => Stage.Create("root").Add<UndoController>().IsListening = true;

    public void Dispose() => _engine.Dispose();

    private sealed class Counter(string name, int priority, List<string> undone) : IUndoHandler
    {
        private readonly SmartStack<int> _history = new();
        private int _pending;

        public int Value { get; private set; }
        public string Name => name;
        public int Priority => priority;
        public bool IgnoreUndo { get; set; }

        /// <summary>
        /// Enrol has to come before the write, or the history would begin with the new value and
        /// the old one could not be brought back.
        /// </summary>
        public void Set(int value)
        {
            UndoController.Enrol(this);
            Value = value;
        }

        public int GetHistoryCount() => _history.Count;
        /// <summary>
        /// Capturing and recording are two steps: the value waits in _pending until OnRecordUndo
        /// pushes it.
        /// </summary>
        public void OnCaptureSnapshot() => _pending = Value;
        public void OnRecordUndo() => _history.Push(_pending);
        public void OnClearSnapshot() => _pending = -1;
        public void OnClearHistory() => _history.Clear();

        public void OnUndo()
        {
            undone.Add(name);
            Value = _history.Pop();
        }

        /// <summary>
        /// Drops all entries but the oldest and lets OnUndo take that one. With a history of 0, 1,
        /// 2, 3 it discards three and returns to 0. It needs at least one entry.
        /// </summary>
        public void OnUndoAll()
        {
            _history.Pop(_history.Count - 1);
            OnUndo();
        }
    }

    private static void Commit()
    {
        UndoController.Instance.CaptureSnapshot();
        UndoController.Instance.RecordUndo();
    }

    /// <summary>
    /// The low counter holds 0 and 1 after the commit, the high one only the 0 it enrolled with.
    /// The first undo therefore empties the high one, which is unregistered, and the second moves
    /// the low one alone: three calls in all.
    /// </summary>
    [Fact]
    public void Steps_go_back_by_priority_and_whoever_is_at_its_beginning_leaves()
    {
        Counter low = new("low", -1, _undone), high = new("high", 100, _undone);
        low.Set(1);
        Commit();
        high.Set(1);
        low.Set(2);

        UndoController.Instance.PerformUndo();
        Assert.Equal(["high", "low"], _undone);
        Assert.Equal((0, 1), (high.Value, low.Value));
        Assert.Equal((false, true), (UndoController.Instance.IsRegistered(high), UndoController.Instance.IsRegistered(low)));

        UndoController.Instance.PerformUndo();
        Assert.Equal(0, low.Value);
        Assert.Equal(3, _undone.Count);
    }

    [Fact]
    public void Everything_can_go_back_at_once()
    {
        var counter = new Counter("counter", 0, _undone);
        for (int i = 1; i < 4; i++)
        {
            counter.Set(i);
            Commit();
        }
        UndoController.Instance.UndoAll();
        Assert.Equal((0, 0, false), (counter.Value, counter.GetHistoryCount(), UndoController.Instance.IsRegistered(counter)));
    }

    [Fact]
    public void A_handler_without_history_is_passed_over_with_a_warning()
    {
        var counter = new Counter("counter", 0, _undone);
        // Register, unlike Enrol, adds the handler without storing a first value, so its history
        // stays empty.
        UndoController.Instance.Register(counter);
        UndoController.Instance.PerformUndo();
        Assert.Empty(_undone);
        Assert.Contains(_engine.Entries, entry => entry.Severity == LogSeverity.Warning && entry.Text.Contains(
            "counter: Trying to undo when history is empty. This handler will be skipped."));
    }

    [Fact]
    public void A_failing_handler_leaves_no_flag_behind()
    {
        var broken = new Counter("broken", 0, _undone);
        broken.Set(1);
        // The exception comes from a listener in the middle of the capture. The flag must be down
        // again even then.
        UndoController.Instance.CaptureSnapshotFinished += () => throw new InvalidOperationException();
        Assert.Throws<InvalidOperationException>(UndoController.Instance.CaptureSnapshot);
        Assert.False(UndoController.Instance.IsPerformingCaptureSnapshot);
    }

    [Fact]
    public void A_blackboard_enrols_with_its_first_write_and_keeps_what_lists_held()
    {
        Blackboard board = Stage.Create("board").Add<Blackboard>();
        // Writing to the source goes round the enrolment, so these values are the state from
        // before the first step.
        board.Source.SetValue("Friends", new List<string> { "Ostra" });
        board.Source.SetValue("Sticks", 1);
        Assert.Equal("board_BB", board.Name);

        board.SetValue("Sticks", 2);
        board.GetValue<List<string>>("Friends")!.Add("Pellam");
        Commit();
        // Empties the live list after the commit. The undo still finds both names, so the snapshot
        // must hold a list of its own.
        board.GetValue<List<string>>("Friends")!.Clear();

        UndoController.Instance.PerformUndo();
        Assert.Equal(["Ostra", "Pellam"], board.GetValue<List<string>>("Friends")!);
        UndoController.Instance.PerformUndo();
        Assert.Equal(["Ostra"], board.GetValue<List<string>>("Friends")!);
        Assert.Equal(1, board.GetValue<int>("Sticks"));
        Assert.True(UndoController.Instance.IsRegistered(board));
    }
}
