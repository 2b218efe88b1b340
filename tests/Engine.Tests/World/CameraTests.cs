/*
 * Checks the camera's arithmetic between world, viewport and screen, and how the main camera is
 * found. One camera stands at the origin and looks along positive Z until a test turns it, so
 * expected values can be worked out by hand. The cases run with and without perspective where both
 * must agree.
 */
using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Values;
using Rendmark.Engine.World;

namespace Rendmark.Engine.Tests.World;

public sealed class CameraTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly Camera _camera = Stage.Create("eye").Add<Camera>();

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Right_is_right_up_is_up_and_forward_is_deep(bool isOrthographic)
    {
        _camera.IsOrthographic = isOrthographic;
        Vector3 middle = _camera.ToViewport(new Vector3(0, 0, 10));
        // The viewport runs from 0 to 1, so its middle is 0.5. Z is the depth along the view in
        // world units, and it turns negative behind the camera.
        Assert.Equal(new Vector3(0.5f, 0.5f, 10), middle);
        Assert.True(_camera.ToViewport(new Vector3(1, 0, 10)).X > 0.5f);
        Assert.True(_camera.ToViewport(new Vector3(0, 1, 10)).Y > 0.5f);
        Assert.Equal(-3, _camera.ToViewport(new Vector3(1, 1, -3)).Z);

        // A positive yaw turns forward towards right.
        _camera.Transform.LocalAngles = new Vector3(0, 90, 0);
        // After a quarter turn the camera looks along positive X, so a point 5 to the right now
        // lies 5 deep.
        Assert.Equal(5, _camera.ToViewport(new Vector3(5, 0, 0)).Z, 4);
    }

    [Theory]
    [InlineData(false, 0f)]
    [InlineData(true, 0f)]
    [InlineData(false, 0.2f)]
    public void A_ray_through_a_point_of_the_screen_leads_back_to_it(bool isOrthographic, float shift)
    {
        _camera.IsOrthographic = isOrthographic;
        _camera.Shift = new Vector2(shift, -shift);
        _camera.Transform.Position = new Vector3(3, 12, -9);
        _camera.Transform.LocalAngles = new Vector3(46, -16, 0);
        foreach (Vector2 point in new Vector2[] { new(0, 0), new(960, 540), new(1800, 30) })
        {
            // The distance of 17 is arbitrary: a point anywhere on the ray must land on the pixel
            // that the ray came from.
            Vector3 seen = _camera.ToScreen(_camera.ScreenRay(point).At(17));
            Assert.Equal(point.X, seen.X, 0.05f);
            Assert.Equal(point.Y, seen.Y, 0.05f);
        }
    }

    [Fact]
    public void An_orthographic_camera_shows_its_size_above_and_below()
    {
        _camera.IsOrthographic = true;
        _camera.OrthographicSize = 4;
        // The size is half of the visible height. With 4, the point 4 up and 4 times the aspect to
        // the right is the upper right corner of the screen.
        Assert.Equal(new Vector3(Screen.Width, Screen.Height, 1), _camera.ToScreen(new Vector3(4 * _camera.Aspect, 4, 1)));
    }

    [Fact]
    public void The_main_camera_is_the_running_one_with_the_tag()
    {
        Assert.Null(Camera.Main);
        _camera.Object.Tag = "MainCamera";
        Assert.Same(_camera, Camera.Main);
        _camera.Enabled = false;
        Assert.Null(Camera.Main);
    }
}
