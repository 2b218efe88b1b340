/*
 * Runs one coroutine inside the real program and passes when its output holds no errors. Play
 * begins a campaign and waits until saving is possible, which marks the heroes' turn. It then
 * zooms and pushes the board by touch, turns it and switches sight lines on and off, and finally
 * puts an enemy on it. The steps share one running game, so each starts from the camera and board
 * the one before it left.
 */
using System.Collections;

namespace Rendmark.Game.Tests.Play;

/// <summary>The real program with the content that ships: players look at the board of the first quest from all sides.</summary>
[Trait("Category", "Slow")]
public sealed class BoardTests : IDisposable
{
    private static readonly Cell3 Towpath = new(4, 0, 1);

    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-board").FullName;

    private static GameSceneController Board => GameSceneController.Instance;

    private static GameCamera Rig => Board.CameraEncounter;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [LinuxFact]
    public void The_board_turns_and_shows_what_can_be_seen_and_who_the_enemies_are() =>
        Assert.Empty(RealGame.ErrorsOf(RealGame.Play(Play, _folder, size: "1920x1080")));

    public static IEnumerator Play()
    {
        yield return JourneyTests.BeginCampaign();
        yield return Road.FollowUntil(() => SaveLoadController.CanSave, "the heroes' turn");
        yield return Touch();
        yield return LookAround();
        yield return LookAtEnemies();
    }

    private static IEnumerator Touch()
    {
        // The strokes below begin around the middle of the screen, so nothing of the interface may
        // lie there.
        yield return Hand.WaitUntil(() => !EventSystem.IsOverInterface(Screen.Size / 2), "the bare board");
        float zoom = Rig.ZoomPercent;
        // Two fingers start 0.04 apart on each axis and end 0.3 apart. The wait accepts a change
        // of zoom in either direction.
        yield return Fingers.Stroke((new(0.48f, 0.48f), new(0.35f, 0.35f)), (new(0.52f, 0.52f), new(0.65f, 0.65f)));
        yield return Hand.WaitUntil(() => MathF.Abs(Rig.ZoomPercent - zoom) > 0.1f, "a pinch to bring the board closer");

        Vector3 focus = Rig.GetFocalPoint();
        yield return Fingers.Stroke((new(0.5f, 0.5f), new(0.35f, 0.5f)));
        yield return Hand.WaitUntil(() => Vector3.Distance(Rig.GetFocalPoint(), focus) > 1, "a finger to push the board");
    }

    private static IEnumerator LookAround()
    {
        Rig.OrbitTo(120, 0.5f);
        // Passing 90 is enough, so the turn towards 120 may still be under way afterwards.
        yield return Hand.WaitUntil(() => Rig.OrbitAngle > 90, "the board to turn");

        Board.IsLosEnabled = true;
        // Worked out after the turn, because the cell's place on the screen depends on the camera.
        Vector3 seen = Rig.Camera.ToScreen(Towpath.ToVector());
        Board.InputSystem.Press(new Vector2(seen.X, seen.Y), true);
        Board.InputSystem.Press(new Vector2(seen.X, seen.Y), false);
        Assert.InRange(Board.PoolGridHighlights!.Count, 50, Board.AllGameGridCoords.Count);
        Board.IsLosEnabled = false;
        UIGame.Instance.QuestControls.OnCellNamesClicked();
        Assert.Empty(Board.PoolGridHighlights);
    }

    private static IEnumerator LookAtEnemies()
    {
        EnemyModel model = UserCollectionManager.GetEnemy("ENEMY_REANIMATE_CORE", true)!;
        // Loading has to end before an enemy is made from the model.
        yield return GameController.Instance.CoroutineLoadEnemy(model);
        SerializedEnemy enemy = GameController.Instance.AddEnemy(GameController.Instance.CreateEnemy(model, model.Tiers[0]));
        Board.View = GameView.Enemy;
        yield return Hand.WaitFor(enemy.GetLocalizedNameNoColor());
    }
}
