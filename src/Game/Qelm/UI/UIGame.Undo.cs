namespace Orvik.Qelm;

// Undo brings back the flags, the objective and which controls were hidden.
public sealed partial class UIGame : IHistoryKeeper
{
    private History<Snapshot>? _history;

    public string Name => Object.Name;

    /// <summary>After everyone else.</summary>
    public int Priority => -1;

    public IHistory History => _history ??= new History<Snapshot>(Capture, Restore, EqualityComparer<Snapshot>.Create(AreEqual));

    /// <summary>To be called before a change that undo is to take back.</summary>
    public void SetDirty() => UndoController.Enrol(this);

    private Snapshot Capture() => new(Flags, Objective.Shown, [.. _globalHiddenElements], OrvikLocalization.GetCurrentLanguage());

    private void Restore(Snapshot snapshot)
    {
        Flags = snapshot.Flags;
        Objective.Show(snapshot.Objective);
        if (snapshot.Language != OrvikLocalization.GetCurrentLanguage()) Objective.Localize();
        ClearAllHiddenElements();
        foreach (UIElement element in snapshot.Hidden) SetGlobalVisibility(element, false);
    }

    private static bool AreEqual(Snapshot a, Snapshot b) =>
        a.Flags == b.Flags && a.Objective == b.Objective && new ListContentsEqualityComparer<UIElement>().Equals(a.Hidden, b.Hidden);

    private readonly record struct Snapshot(UIFlags Flags, GameObjectiveData Objective, UIElement[] Hidden, string? Language);
}
