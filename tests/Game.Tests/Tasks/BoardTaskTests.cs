/*
 * Runs tasks on a small scene read from XML and compares textual snapshots of the board. Begin
 * builds the scene, runs the earlier steps in one tree, starts the tested tree and returns the
 * snapshot taken at the message "Before."; GoOn answers that message, steps the engine and returns
 * the lines that are new. Look makes the snapshots, so a change for which it prints no line goes
 * unnoticed. The helpers share _board and the global GameSceneController, so Begin has to run
 * before the others.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Tasks;

/// <summary>What content can do to the board, and that Back takes it back.</summary>
public sealed class BoardTaskTests : IDisposable
{
    /// <summary>
    /// Crate, door and cell stand at different X values because the snapshot prints blocked cells
    /// by X alone: "blocked 1 3" means the cells of crate and door. Moving a thing here changes the
    /// expected texts of the tests.
    /// </summary>
    private const string Things = """
        <Object id="crate" at="1 0 1">
          <GameVisibility fX_Fire="#flames" blockingPositions="#crate"/><GameObjectOutline outlineGameObjects="#outline"/>
          <GameInteractable/><GameEntity guid="CRATE"/>
          <Object id="flames" active="false"/><Object id="outline" active="false"/>
        </Object>
        <Object id="ghost" at="2 0 2"><GameVisibility animHide="AlphaMesh"/><MeshRenderer/></Object>
        <Object id="door" at="3 0 3" active="false"><GameVisibility blockingPositions="#door"/></Object>
        <Object id="cell" at="5 0 4" turn="0 90 0"/>
        <Object id="mark" active="false"/>
        <Object name="marks"><PrefabPool prefab="#mark" size="2" growIfEmpty="true"/></Object>
        """;

    private const string Outline = "<SetOutline gameObject='#crate'/>", Remap = "<RemapUI from='HUD_End' to='MSG_Continue'/>";

    private readonly QuestStage _stage = new();
    private readonly QuestPlayer _players;
    /// <summary>
    /// Set by Begin and not by the constructor, so Part and Look fail before Begin has run.
    /// </summary>
    private SceneObject _board = null!;

    public BoardTaskTests()
    {
        _stage.AddEncounter();
        _stage.Quest.BeginEncounter(isResuming: false, 0);
        _players = new QuestPlayer(_stage);
        // Ten up, ten back and tilted by 45 degrees, the camera has its line of sight meet the
        // ground at the origin. Focusing on the cell therefore gives a new focus line, "focus 5
        // 4".
        Board.CameraEncounter.Transform.Position = new Vector3(0, 10, -10);
        Board.CameraEncounter.Transform.LocalAngles = new Vector3(45, 0, 0);
        Board.DefaultEncounterCameraTransformNormalView = TestContent.ReadObject("<Object turn='45 0 0'/>").Transform;
    }

    private static GameSceneController Board => GameSceneController.Instance;

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The second value lists the new snapshot lines in the order in which Look prints them. In the
    /// last row the crate is visible already and gets no line of its own, but its outline appears
    /// and its cell is blocked beside that of the door. The optional third value prepares a state
    /// for the task to reverse: without a fire lit earlier, putting it out would change no line and
    /// the result would be empty.
    /// </summary>
    [Theory]
    [InlineData("<GetGameObjectWithGUID objectGUID='CRATE' resultGameObject='{Result}'/>", "result crate")]
    [InlineData("<GetGUIDFromGameObject gameobject='#crate' resultGUID='{Result}'/>", "result CRATE")]
    [InlineData("<MoveTo transformToMove='#crate' transformTarget='#cell'/>", "crate at 5 4, crate turned 90")]
    [InlineData("<MoveTo transformToMove='#crate' transformTarget='#cell' duration='1' usetargetRotation='false'/>", "crate at 5 4")]
    [InlineData("<MoveAllTo transformsToMove='#crate' transformsTarget='#cell'/>", "crate at 5 4, crate turned 90")]
    [InlineData("<SetFire gameVisiblity='#crate'/>", "flames shown")]
    [InlineData("<SetFireList gameVisibilities='#crate' onFire='false'/>", "flames hidden", "<SetFire gameVisiblity='#crate'/>")]
    [InlineData("<SetGridBlocked coordinate='#cell' isBlocked='true'/>", "blocked 5")]
    [InlineData("<SetHighlight gameObject='#cell'/>", "marks 1")]
    [InlineData("<SetHighlightBatch gameObjects='#cell, #crate' isEnabled='false'/>", "marks 0", "<SetHighlight gameObject='#cell'/>")]
    [InlineData("<SetInteractable thisGameObject='false' gameObject='#flames' flags='DuringMessage'/>", "usable DuringMessage")]
    [InlineData(Outline, "outline shown")]
    [InlineData("<SetOutlineBatch gameObjects='#crate, #cell'/>", "outline shown")]
    [InlineData("<ClearHighlights/>", "outline hidden", Outline)]
    [InlineData("<SetVisibility gameObject='#door'/>", "door shown, blocked 3")]
    [InlineData("<SetVisibility gameObject='#ghost' visible='false'/>", "ghost hidden, alpha 0")]
    [InlineData("<SetVisibilityBatch gameObjects='#door, #crate'/>", "door shown, outline shown, blocked 1 3")]
    public void A_task_changes_the_board_until_Back(string task, string change, string earlier = "")
    {
        string[] before = Begin(task, earlier);
        Assert.Equal(change, GoOn(before));
        _players.Back();
        Assert.Equal(before, Look());
        // Doing the task again after Back must give the same change, which shows that the undo
        // left nothing behind to disturb a second run.
        Assert.Equal(change, GoOn(before));
        Assert.Empty(_stage.Campaign.Complaints);
    }

    /// <summary>The camera is the players' own, and what is no state of the game has no undo.</summary>
    [Theory]
    [InlineData("<FocusCameraOn transformTarget='#cell'/>", "focus 5 4")]
    [InlineData("<FocusCameraOn overrideRotation='true' rotation='90' overrideZoom='true' zoom='0.2'/>", "orbit 90, zoom 0.2")]
    [InlineData("<ResetCamera/>", "orbit 0", "<FocusCameraOn overrideRotation='true' rotation='90'/>")]
    [InlineData(Remap, "end acts as MSG_Continue")]
    [InlineData("<ResetUIRemapping element='HUD_End'/>", "end acts as HUD_End", Remap)]
    [InlineData("<ShowNotification key='News!'/>", "news True")]
    public void A_task_changes_what_players_see(string task, string change, string earlier = "")
    {
        Assert.Equal(change, GoOn(Begin(task, earlier)));
        Assert.Empty(_stage.Campaign.Complaints);
    }

    [Theory]
    [InlineData("<CheckEntityEquals gameObject='#crate' guid='CRATE'/>", true)]
    [InlineData("<CheckEntityEquals gameObject='#cell' guid='CRATE'/>", false)]
    [InlineData("<CheckEntityExists guid='CRATE'/>", true)]
    [InlineData("<CheckEntityExists guid='BARREL'/>", false)]
    [InlineData("<CheckVisibility gameObject='#cell'/>", true)]
    [InlineData("<CheckVisibility gameObject='#door'/>", false)]
    public void A_condition_asks_the_board(string condition, bool holds)
    {
        // The answer is read from the flames: the branch lights them only if the condition holds.
        // Otherwise the snapshot stays as it was and GoOn returns an empty string.
        string[] before = Begin($"<ConditionNode><Branch>{condition}<SetFire gameVisiblity='#crate'/></Branch></ConditionNode>");
        Assert.Equal(holds ? "flames shown" : "", GoOn(before));
    }

    [Fact]
    public void Back_to_a_moment_when_a_thing_was_vanishing_leaves_it_gone()
    {
        // The task does not wait for the hiding to finish before the tree goes on to "Between.".
        // Answering that leads to "After.", and Back returns to "Between.", a moment that lies
        // behind the hiding, so the crate must stay hidden and not reappear.
        GoOn(Begin("<SetVisibility gameObject='#crate' visible='false' waitActionFinish='false'/><MessageNode key='Between.'/>"));
        _players.Answer();
        _players.Back();
        Assert.Equal("Between.", _players.Question);
        Assert.Contains("crate hidden", Look());
    }

    /// <summary>Goes to the message before the task. What comes earlier is done by a tree of its own, beyond the reach of Back.</summary>
    private string[] Begin(string task, string earlier = "")
    {
        // Both trees are part of the scene, so their steps can refer to its things by "#id".
        // Result is declared up front because Look reads that variable even for tasks that never
        // set it.
        _board = TestContent.ReadObject($"""
            <Object>{Things}
              <Object name="earlier"><DialogueTreeController><Tree>{earlier}</Tree></DialogueTreeController></Object>
              <Object name="tree"><DialogueTreeController><Tree>
                <Variable name="Result" type="object"/><MessageNode key="Before."/>{task}<MessageNode key="After."/>
              </Tree></DialogueTreeController></Object>
            </Object>
            """);
        // Enters the three cells under coordinates worked out from their positions. This needs the
        // finished scene and has to come before the trees run, since their tasks work on these
        // cells.
        foreach (SceneObject thing in (SceneObject[])[Part("crate"), Part("door"), Part("cell")])
            Board.AllGameGridCoords[GameGridCoordinates.GetGridCoords(thing.Transform.Position)] = thing.Add<GameGridCoordinates>();
        Board.PoolGridHighlights = Part("marks").Get<PrefabPool>();
        Part("earlier").Get<DialogueTreeController>()!.Run();
        // The earlier tree must be through before the tested one starts. Otherwise its changes
        // could arrive after the first snapshot and be taken for those of the task.
        _stage.Campaign.Engine.StepUntil(() => !_stage.Campaign.Story.Stack.IsProcessing);
        Part("tree").Get<DialogueTreeController>()!.Run();
        return Look();
    }

    /// <summary>What has changed once the task is done.</summary>
    private string GoOn(string[] before)
    {
        // Only one answer is given, so the tree goes as far as its next message. Except keeps the
        // lines missing from the old snapshot, in their new order: when "flames hidden" becomes
        // "flames shown", just the latter is returned.
        _players.Answer();
        _stage.Campaign.Engine.Step(30);
        return string.Join(", ", Look().Except(before));
    }

    /// <summary>
    /// Inactive things have to be included, since door, flames and outline start switched off. An
    /// unknown name makes First throw.
    /// </summary>
    private SceneObject Part(string name) =>
        _board.FindAllBelow<Transform>(includeInactive: true).First(part => part.Object.Name == name).Object;

    /// <summary>
    /// Each line carries its own label, so that equal values of different things are not mixed up
    /// when snapshots are compared. Positions and angles are rounded to whole numbers, which keeps
    /// small floating-point errors from counting as changes, and blocked cells are sorted so that
    /// their order does not matter.
    /// </summary>
    private string[] Look()
    {
        // The variable may hold a scene object, printed by its name, or a plain value such as a
        // GUID, printed as it is.
        object? result = Part("tree").Get<DialogueTreeController>()!.Blackboard!.Source.GetVariable("Result")!.Value;
        GameCamera camera = Board.CameraEncounter;
        string[] things = ["crate", "ghost", "door", "flames", "outline"];
        return
        [
            .. things.Select(name => $"{name} {(Part(name).IsSwitchedOn ? "shown" : "hidden")}"),
            $"crate at {Place(Part("crate").Transform.Position)}",
            $"crate turned {(int)MathF.Round(Part("crate").Transform.WorldAngles.Y)}",
            $"usable {Part("crate").Get<GameInteractable>()!.Flags}", $"alpha {Part("ghost").Get<Renderer>()!.Color.A}",
            $"blocked {string.Join(' ', Board.DynamicBlockedCoordinates.Select(cell => cell.X).Order())}",
            $"marks {Board.PoolGridHighlights!.Object.Children.Count(mark => mark.IsSwitchedOn)}",
            $"result {(result as SceneObject)?.Name ?? result}",
            $"focus {Place(camera.GetFocalPoint())}", $"orbit {(int)MathF.Round(camera.OrbitAngle) % 360}",
            FormattableString.Invariant($"zoom {camera.ZoomPercent:0.0}"),
            $"end acts as {UIGame.Instance.GetRemap(UIElement.HUD_End)}", $"news {ScreenWatch.Find("News!") != null}",
        ];

        // Leaves out the height: the cell at 5 0 4 becomes "5 4".
        static string Place(Vector3 at) => $"{(int)MathF.Round(at.X)} {(int)MathF.Round(at.Z)}";
    }
}
