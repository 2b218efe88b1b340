using System.Text.Json.Nodes;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Remembers the game at each snapshot and each save, and objects when Back or a load leads to a state that never was.</summary>
public sealed class Witness : Component
{
    private readonly List<string[]> _snapshots = [];
    private readonly List<string[]> _saves = [];
    private bool _wasSaving;
    private bool _isLoadChecked;

    public List<string> Objections { get; } = [];

    public int UndoCount { get; private set; }

    public int LoadCount { get; private set; }

    protected override void OnCreated()
    {
        UndoController.Instance.CaptureSnapshotFinished += () => _snapshots.Add(Describe());
        UndoController.Instance.UndoFinished += () =>
        {
            UndoCount++;
            Compare("Back", _snapshots);
        };
    }

    protected override void OnUpdate()
    {
        SaveLoadController saves = SaveLoadController.Instance;
        if (saves.IsSaving && !_wasSaving) _saves.Add(Describe());
        _wasSaving = saves.IsSaving;

        if (!saves.IsLoading) _isLoadChecked = false;
        else if (!_isLoadChecked && UIGame.Instance.LoadingScreen.IsWaitingForInput && !saves.ErrorOccurred)
        {
            _isLoadChecked = true;
            LoadCount++;
            Compare("A load", _saves);
        }
    }

    /// <summary>The record without its clock, the variables and the quest log, a line for each value.</summary>
    private static string[] Describe() => GameData.Current is not { } game ? [] :
    [
        .. JsonNode.Parse(Json.ToText(game))!.AsObject().Where(field => field.Key != nameof(game.StoryData))
            .Select(field => $"{field.Key}: {field.Value?.ToJsonString()}"),
        .. GlobalBlackboards.All.OfType<Blackboard>().Where(board => !board.IgnoreSaveLoad && !board.IgnoreUndo)
            .Select(board => $"{board.Name}: {board.Serialize()}"),
        $"Log: {game.MessageCache.GetText("", 0)}",
    ];

    private void Compare(string cause, List<string[]> known)
    {
        string[] now = Describe();
        string[] strange = known.Select(earlier => now.Except(earlier).ToArray()).MinBy(lines => lines.Length) ?? ["nothing was noted"];
        if (strange.Length > 0) Objections.Add($"{cause} led to a state that never was:\n{string.Join('\n', strange)}");
    }
}
