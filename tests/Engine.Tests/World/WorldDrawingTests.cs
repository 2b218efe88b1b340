/*
 * Runs the jobs of WorldInWindow in a child program and passes when it ends with 0. The tests only
 * name their job; what went wrong stands in the child's error stream.
 */
namespace Rendmark.Engine.Tests.World;

[Trait("Category", "Window")]
public sealed class WorldDrawingTests
{
    [LinuxFact]
    public void Things_are_drawn_where_the_camera_says_that_they_are() => Run(nameof(WorldInWindow.FindThings));

    [LinuxFact]
    public void Still_things_hide_what_lies_behind_them_until_they_move() => Run(nameof(WorldInWindow.HideBehindStillThings));

    [LinuxFact]
    [Trait("Category", "Slow")]
    public void Scenes_come_and_go_without_leaving_anything_on_the_graphics_card() => Run(nameof(WorldInWindow.ChangeScenes));

    private static void Run(string job) => Assert.Equal(0, ChildProgram.RunOnScreen(nameof(WorldInWindow), job));
}
