/*
 * Moves an object with the main camera's tag through a volume and compares the list of crossings
 * with the expected one. The volume's two events write "in" and "out" into that list, and a step
 * of the engine after each move lets the volume notice it.
 */
using Rendmark.Engine.Scenes;
using Rendmark.Engine.World;

namespace Rendmark.Engine.Tests.World;

public sealed class TriggerVolumeTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly List<string> _crossings = [];
    private readonly TriggerVolume _volume;
    private readonly SceneObject _eye = Stage.Create("eye");

    public TriggerVolumeTests()
    {
        // A size of 2 around the origin reaches from -1 to 1, so 0.9 is inside and 3 is outside.
        _volume = Stage.Create("arch").Add(new TriggerVolume { Size = new Vector3(2) });
        _volume.Entered.Add(_ => _crossings.Add("in"));
        _volume.Left.Add(_ => _crossings.Add("out"));
        _eye.Tag = "MainCamera";
        _eye.Add<BoxCollider>();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Each_crossing_is_told_once()
    {
        // Only three moves cross the border: -3 to -0.9, 0.9 to 3, and 4 to 0.
        foreach (float x in new[] { -3f, -0.9f, 0, 0.9f, 3, 4, 0 }) MoveTo(x);
        Assert.Equal(["in", "out", "in"], _crossings);
    }

    [Fact]
    public void Others_do_not_count()
    {
        _eye.Tag = "";
        MoveTo(0);
        Assert.Empty(_crossings);
    }

    [Fact]
    public void Who_is_inside_leaves_when_either_is_switched_off()
    {
        MoveTo(0);
        _volume.Object.IsSwitchedOn = false;
        // No frame runs between off and on, yet an "out" is expected. The switch itself must tell
        // it, and the next step then finds the eye inside again.
        _volume.Object.IsSwitchedOn = true;
        _engine.Step();
        _eye.IsSwitchedOn = false;
        _engine.Step();
        Assert.Equal(["in", "out", "in", "out"], _crossings);
    }

    private void MoveTo(float x)
    {
        _eye.Transform.Position = new Vector3(x, 0, 0);
        _engine.Step();
    }
}
