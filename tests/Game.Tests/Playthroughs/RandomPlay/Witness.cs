using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Remembers the game at each snapshot and each save, and objects when Back or a load leads to a state that never was.</summary>
public sealed partial class Witness : Component
{
    private readonly List<string[]> _snapshots = [];
    private readonly List<string[]> _saves = [];
    private bool _isStepBegun;
    private string[]? _strangeInLoad;

    public List<string> Objections { get; } = [];

    public int UndoCount { get; private set; }

    public int LoadCount { get; private set; }

    protected override void OnCreated()
    {
        // A quest is saved as soon as its scene is open, which was before anybody watched.
        _saves.Add(Describe());
        UndoController.Instance.CaptureSnapshotFinished += () =>
        {
            _snapshots.Add(Describe());
            _isStepBegun = true;
        };
        UndoController.Instance.UndoFinished += () =>
        {
            UndoCount++;
            // What the players have put back into the box stays there.
            ObjectTo("Back", [.. FindStrange(_snapshots).Where(line => !line.StartsWith(nameof(SerializedGame.SpentConsumableIds)))]);
        };
    }

    protected override void OnUpdate()
    {
        // Back takes a step anew at once, so that what it gives, such as a treasure, must be what it gave at first.
        if (_isStepBegun) _snapshots.Add(Describe());
        _isStepBegun = false;

        // A save can follow another within a frame, so each frame of saving may show what the next load finds.
        SaveLoadController saves = SaveLoadController.Instance;
        if (saves.IsSaving && Describe() is var saved && !saved.SequenceEqual(_saves[^1])) _saves.Add(saved);

        // The story goes on before the load has ended, so it is enough that one of its frames shows the saved state.
        if (saves.IsLoading)
        {
            if (GameData.Current == null) return;
            string[] strange = FindStrange(_saves);
            if (_strangeInLoad == null || strange.Length <= _strangeInLoad.Length) _strangeInLoad = strange;
        }
        else if (_strangeInLoad != null)
        {
            LoadCount++;
            ObjectTo("A load", _strangeInLoad);
            _strangeInLoad = null;
        }
    }

    /// <summary>The record without its clocks, the variables and the quest log, a line for each value.</summary>
    private static string[] Describe() => GameData.Current is not { } game ? [] :
    [
        .. JsonNode.Parse(Json.ToText(game))!.AsObject().Where(field => field.Key != nameof(game.StoryData))
            .Select(field => $"{field.Key}: {Clocks().Replace(field.Value?.ToJsonString() ?? "", "")}"),
        .. GlobalBlackboards.All.OfType<Blackboard>().Where(IsKept)
            .Select(board => $"{board.Name}: {NewGuids().Replace(board.Serialize(), "null")}"),
        $"Log: {(GameController.Find() == null ? "" : game.MessageCache.GetText("", 0))}",
    ];

    /// <summary>A board without an entity only hands arguments to trees, and no save holds it.</summary>
    private static bool IsKept(Blackboard board) => !board.IgnoreSaveLoad && !board.IgnoreUndo && board.Get<GameEntity>() != null;

    /// <summary>The lines in which the present state differs from the known one that is most like it.</summary>
    private static string[] FindStrange(List<string[]> known)
    {
        string[] now = Describe();
        return known.Select(earlier => now.Except(earlier).ToArray()).MinBy(lines => lines.Length) ?? ["nothing was noted"];
    }

    private void ObjectTo(string cause, string[] strange)
    {
        if (strange.Length > 0) Objections.Add($"{cause} led to a state that never was:\n{string.Join('\n', strange)}");
    }

    /// <summary>Back lays an enemy out anew, and the story notes its new GUID.</summary>
    [GeneratedRegex("\"[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}\"")]
    private static partial Regex NewGuids();

    [GeneratedRegex("(TimeSinceLastSave|QuestTotalTime)[^,]*")]
    private static partial Regex Clocks();
}
