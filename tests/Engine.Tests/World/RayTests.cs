/*
 * Shoots rays at boxes and a triangle and compares hits with distances worked out by hand. Most
 * tests share one ray that starts at z = -10 and runs along positive Z, so a box of size 1 at the
 * origin is met after 9.5. The tests cover turning, scaling and parents, the filters by layer,
 * length and switch, the order of several hits, and the exact shape of a mesh.
 */
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Values;
using Rendmark.Engine.World;

namespace Rendmark.Engine.Tests.World;

public sealed class RayTests : IDisposable
{
    private static readonly Ray Forward = new(new Vector3(0, 0, -10), Vector3.UnitZ);

    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_box_is_met_where_it_stands_turned_and_scaled()
    {
        Transform box = PlaceBox(Vector3.Zero).Transform;
        Assert.Equal(9.5f, Distance(Forward), 4);

        box.LocalAngles = new Vector3(0, 45, 0);
        // Turned by 45 degrees, the box points an edge at the ray. That edge is half a diagonal
        // from the middle, 0.707, so the distance is 9.293.
        Assert.Equal(10 - MathF.Sqrt(0.5f), Distance(Forward), 4);

        box.LocalScale = new Vector3(4, 1, 4);
        Assert.Equal(10 - 4 * MathF.Sqrt(0.5f), Distance(Forward), 4);

        SceneObject parent = Stage.Create("parent");
        // The box keeps its local place, so it follows the parent when that moves 5 away, and the
        // distance grows by 5.
        box.Object.SetParent(parent, keepWorldPlace: false);
        parent.Transform.LocalPosition = new Vector3(0, 0, 5);
        Assert.Equal(15 - 4 * MathF.Sqrt(0.5f), Distance(Forward), 4);
    }

    [Fact]
    public void Only_what_is_on_and_on_a_wanted_layer_is_met()
    {
        BoxCollider box = PlaceBox(Vector3.Zero);
        box.Object.Layer = 9;
        Assert.True(Rays.TryHit(Forward, 40, 1 << 9, out RayHit hit));
        Assert.Equal(new Vector3(0, 0, -0.5f), hit.Point);
        // This mask holds all layers but 9, the one the box is on.
        Assert.False(Rays.TryHit(Forward, 40, ~(1 << 9), out _));
        // The face is 9.5 away, just beyond a ray of 9.4.
        Assert.False(Rays.TryHit(Forward, 9.4f, 1 << 9, out _));

        box.Enabled = false;
        Assert.False(Rays.TryHit(Forward, 40, Rays.AllLayers, out _));
        box.Enabled = true;
        box.Object.IsSwitchedOn = false;
        Assert.False(Rays.TryHit(Forward, 40, Rays.AllLayers, out _));
        box.Object.IsSwitchedOn = true;
        box.Object.Destroy();
        _engine.Step();
        Assert.False(Rays.TryHit(Forward, 40, Rays.AllLayers, out _));
    }

    [Fact]
    public void The_buffer_holds_the_nearest_hits_in_order()
    {
        // Placed out of order on purpose. Five boxes lie ahead and the buffer takes four, so the
        // one at z = 8, met at 17.5, has to drop out.
        foreach (int z in new[] { 8, 2, 6, 0, 4, -10 }) PlaceBox(new Vector3(0, 0, z));
        var hits = new RayHit[4];
        Assert.Equal(4, Rays.Cast(Forward, 100, Rays.AllLayers, hits));
        // The box around the ray's own start is not met.
        Assert.Equal([9.5f, 11.5f, 13.5f, 15.5f], hits.Select(hit => hit.Distance));
    }

    /// <summary>
    /// Scaled by 2 and moved by 10, the triangle has its corners at (10, 0), (12, 0) and (10, 2).
    /// The point (10.5, 0.5) is (0.25, 0.25) in the mesh, with a sum below 1, and so inside. The
    /// point (11.5, 1.5) is (0.75, 0.75), with a sum of 1.5, and so outside, though within the
    /// bounding box.
    /// </summary>
    [Theory]
    [InlineData(10.5f, 0.5f, -1, 1, true)]
    [InlineData(10.5f, 0.5f, 1, -1, true)]      // from behind
    [InlineData(10.5f, 0.5f, -1, -1, false)]    // it lies behind the ray
    [InlineData(11.5f, 1.5f, -1, 1, false)]     // in the box's empty corner
    [InlineData(0.2f, 0.2f, -1, 1, false)]      // where it would be without its object
    public void A_mesh_is_met_only_where_it_has_a_triangle(float x, float y, float z, float direction, bool isHit)
    {
        MeshVertex[] corners = [new(), new() { Position = Vector3.UnitX }, new() { Position = Vector3.UnitY }];
        MeshRenderer shape = Stage.Create("shape").Add<MeshRenderer>();
        shape.Mesh = new Mesh(corners, [0, 1, 2]);
        shape.Transform.LocalPosition = new Vector3(10, 0, 0);
        shape.Transform.LocalScale = new Vector3(2, 2, 2);
        Assert.Equal(isHit, shape.IsHitBy(new Ray(new Vector3(x, y, z), new Vector3(0, 0, direction))));
    }

    private static BoxCollider PlaceBox(Vector3 position)
    {
        SceneObject made = Stage.Create("thing");
        made.Transform.LocalPosition = position;
        return made.Add<BoxCollider>();
    }

    /// <summary>
    /// A miss gives 0, which none of the expected distances equals, so it fails the comparison.
    /// </summary>
    private static float Distance(Ray ray) => Rays.TryHit(ray, 100, Rays.AllLayers, out RayHit hit) ? hit.Distance : 0;
}
