/*
 * Drives the game camera of a prepared stage through zooming, turning, gliding and resetting, and
 * checks where it ends up. The constructor puts it at (0, 10, -10), looking down by 45 degrees, so
 * the point it looks at is the origin. Tests either call the camera directly or feed it a mouse
 * wheel and fingers, then step frames, 60 to a second, where a movement takes time.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Board;

/// <summary>Where the camera may go, and that it finds its way back.</summary>
public sealed class CameraTests : IDisposable
{
    /// <summary>
    /// Field initializers run in order, so the stage stands before the next line asks the scene
    /// controller for its camera.
    /// </summary>
    private readonly QuestStage _stage = new();
    private readonly GameCamera _camera = GameSceneController.Instance.CameraEncounter;

    public CameraTests()
    {
        _camera.Transform.Position = new Vector3(0, 10, -10);
        _camera.Transform.LocalAngles = new Vector3(45, 0, 0);
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(0.7f, 0.2f, 0.75f, true)]       // as near as it may come
    [InlineData(0.75f, 0.1f, 0.75f, false)]     // already there
    [InlineData(0.1f, -0.5f, 0, true)]
    [InlineData(0, -0.1f, 0, false)]
    [InlineData(0.75f, 0, 0.75f, true)]         // no change still shows the present zoom
    public void Zoom_stays_within_its_limits(float from, float change, float to, bool isChanged)
    {
        _camera.ZoomPercent = from;
        // The parts of a tuple are evaluated from left to right, so the zoom is read after the
        // change. From 0.7, a change of 0.2 would give 0.9 and is held at 0.75.
        Assert.Equal((isChanged, to), (_camera.AdjustZoom(change), _camera.ZoomPercent));
    }

    [Theory]
    [InlineData(15)]
    [InlineData(144)]
    public void A_notch_of_the_wheel_zooms_alike_at_any_frame_rate(int framesPerSecond)
    {
        // Both sides step a single frame, of different length, and must zoom by the same amount.
        Assert.Equal(ZoomByOneNotch(Headless.Frame), ZoomByOneNotch(1f / framesPerSecond), 0.0001f);

        float ZoomByOneNotch(float frame)
        {
            (_camera.ZoomPercent, _camera.ZoomVelocity) = (0.3f, 0);
            Pointer.MoveTo(Screen.Size / 2);
            Pointer.TurnWheel(Pointer.WheelNotch);
            Application.Step(frame);
            // Without this check, a wheel that does nothing would also be alike at both rates.
            Assert.NotEqual(0.3f, _camera.ZoomPercent);
            return _camera.ZoomPercent;
        }
    }

    [Fact]
    public void Two_resting_fingers_turn_the_camera_back_each_time()
    {
        TouchScreen.IsSupported = true;
        // The second round shows that the gesture works again after the fingers were lifted.
        for (int hold = 0; hold < 2; hold++)
        {
            _camera.Orbit(40);
            foreach (TouchPhase phase in (TouchPhase[])[TouchPhase.Began, TouchPhase.Ended])
            {
                for (int finger = 0; finger < 2; finger++) TouchScreen.Put(finger, phase, Screen.Size / 2 + new Vector2(50 * finger, 0));
                _stage.Campaign.Engine.Step(150);
            }
            // A full turn is as good as none, so 0 and 360 both pass.
            Assert.Equal(0, MathF.Round(_camera.OrbitAngle) % 360);
        }
    }

    [Fact]
    public void Turning_goes_around_what_the_camera_looks_at()
    {
        _camera.OrbitAngle = 350;
        _camera.Orbit(30);
        // 350 and 30 make 380, which wraps around to 20.
        Assert.Equal(20, _camera.OrbitAngle, 0.001f);
        AssertNear(Vector3.Zero, _camera.GetFocalPoint());
        Assert.Equal(10, _camera.Transform.Position.Y, 0.001f);
    }

    [Fact]
    public void It_glides_to_its_goal_in_a_quarter_second_for_each_cell()
    {
        _camera.FocusOn(new Vector3(8, 0, 0));
        // Eight cells at a quarter second each take 2 seconds. After 114 frames, or 1.9 seconds,
        // the glide is still on, and after 126, or 2.1 seconds, it is over. The flag is true
        // during the glide, not after it.
        _stage.Campaign.Story.Engine.Step(114);
        Assert.True(_camera.IsOnFocus);
        _stage.Campaign.Story.Engine.Step(12);
        Assert.False(_camera.IsOnFocus);
        AssertNear(new Vector3(8, 0, 0), _camera.GetFocalPoint());
    }

    [Fact]
    public void The_whole_board_comes_back_however_near_the_camera_went()
    {
        Transform place = TestContent.ReadObject("<Object at='0 10 -10' turn='45 0 0'/>").Transform;
        _camera.ZoomPercent = 0.3f;
        // This reset, which takes no time, comes after the zoom was set to 0.3. The later one must
        // bring back that zoom together with the place.
        _camera.ResetOrientation(place, keepFocalPoint: false, duration: 0);
        _camera.Zoom(0.4f);
        _camera.Orbit(70);
        _camera.Move(new Vector2(3, 4));
        _camera.ResetOrientation(place, keepFocalPoint: false, duration: 0.5f);
        // 90 frames are 1.5 seconds, three times what the way back takes.
        _stage.Campaign.Engine.Step(90);
        Assert.Equal((0.3f, 0), (_camera.ZoomPercent, _camera.OrbitAngle));
        AssertNear(place.Position, _camera.Transform.Position);
    }

    [Fact]
    public void The_board_looks_the_same_after_a_look_at_the_enemies()
    {
        (Vector3 place, Quaternion turn) = (_camera.Transform.Position, _camera.Transform.Rotation);
        _camera.ZoomPercent = 0.3f;
        GameSceneController.Instance.View = GameView.Enemy;
        // The enemy view brings a zoom of its own, so the earlier 0.3 has to be remembered and
        // restored with the place, the turn and the zoom limit.
        Assert.Equal(0.65f, _camera.ZoomPercent);
        GameSceneController.Instance.View = GameView.Normal;
        Assert.Equal((place, turn, 0.3f, 0.8f),
            (_camera.Transform.Position, _camera.Transform.Rotation, _camera.ZoomPercent, _camera.ZoomFactorMax));
    }

    private static void AssertNear(Vector3 expected, Vector3 found) => Assert.InRange(Vector3.Distance(expected, found), 0, 0.001f);
}
