/*
 * Checks the sums that join anchors, offsets, pivot and world position, once from the parent's
 * size down to the children and once from a world position back to the anchored one.
 */
namespace Rendmark.Engine.Tests.Interface;

public sealed class LayoutRectTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Hangs_on_its_anchors_while_the_parent_grows()
    {
        LayoutRect parent = LayoutRect.Create("Parent");
        parent.Size = new(400, 200);
        LayoutRect corner = LayoutRect.Create("Corner", parent.Object);
        // Anchor and pivot both sit at the upper right corner, (300, 150) from the middle of the
        // grown parent. Adding (-10, -20) gives (290, 130).
        corner.AnchorMin = corner.AnchorMax = corner.Pivot = Vector2.One;
        corner.AnchoredPosition = new(-10, -20);
        LayoutRect filling = LayoutRect.Create("Filling", parent.Object);
        filling.Fill(left: 10, top: 20, right: 30, bottom: 40);

        parent.Size = new(600, 300);

        Assert.Equal(new Vector3(290, 130, 0), corner.LocalPosition);
        Assert.Equal(new Vector3(290, 130, 0), corner.Position);
        // 600 - 10 - 30 = 560 and 300 - 20 - 40 = 240. OffsetMin holds left and bottom, OffsetMax
        // right and top, which are negative when they point inwards.
        Assert.Equal(new Vector2(560, 240), filling.Size);
        Assert.Equal(new Vector2(10, 40), filling.OffsetMin);
        Assert.Equal(new Vector2(-30, -20), filling.OffsetMax);
        var corners = new Vector3[4];
        filling.GetWorldCorners(corners);
        // The corners run from the lower left over the upper left and upper right to the lower
        // right.
        Assert.Equal([new(-290, -110, 0), new(-290, 130, 0), new(270, 130, 0), new(270, -110, 0)], corners);
    }

    [Fact]
    public void Setting_a_position_in_the_world_moves_the_anchored_one()
    {
        LayoutRect parent = LayoutRect.Create("Parent");
        parent.Size = new(400, 200);
        parent.LocalScale = new(2);
        LayoutRect child = LayoutRect.Create("Child", parent.Object);
        child.AnchorMin = child.AnchorMax = Vector2.Zero;

        // The parent's scale of 2 halves this to (50, 25, 2). Counted from the lower left anchor
        // at (-200, -100), that is (250, 125).
        child.Position = new(100, 50, 4);

        Assert.Equal(new Vector2(250, 125), child.AnchoredPosition);
        Assert.Equal(2, child.LocalPosition.Z);
    }
}
