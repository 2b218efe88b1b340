/*
 * Checks how PrefabPool hands out copies, takes them back at once or after a delay, and grows.
 * Make builds a pool on the stage with the wanted size, and enumerating the pool yields the copies
 * that are in use.
 */
namespace Rendmark.Game.Tests.Tools;

public sealed class PrefabPoolTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    private static PrefabPool Make(int size, bool grows)
    {
        var template = new SceneObject("row");
        // A scale other than the usual 1 shows whether a returned copy gets the template's scale
        // back.
        template.Transform.LocalScale = new Vector3(2);
        var owner = new SceneObject("pool");
        PrefabPool pool = owner.Add<PrefabPool>();
        (pool.Prefab, pool.Size, pool.GrowIfEmpty) = (template, size, grows);
        Stage.Add(owner);
        return pool;
    }

    [Fact]
    public void An_empty_pool_refuses_until_a_copy_comes_back()
    {
        PrefabPool pool = Make(2, grows: false);
        SceneObject first = pool.Spawn(Vector3.One, active: true)!;
        first.Transform.LocalScale = Vector3.One;
        pool.Spawn(Vector3.One, active: true);

        Assert.Null(pool.Spawn<Transform>(active: true));
        Assert.Equal("Unable to spawn obj. Insufficient available", Assert.Single(_engine.Entries).Text);
        pool.Return(first);
        // A second return of the same copy must not make it available twice: below, one spawn
        // succeeds and the next gives null.
        pool.Return(first);
        Assert.Equal((false, Vector3.Zero, new Vector3(2)),
            (first.IsActive, first.Transform.LocalPosition, first.Transform.LocalScale));
        Assert.Same(first, pool.Spawn(Vector3.Zero, active: false));
        Assert.False(first.IsActive);
        Assert.Null(pool.Spawn(Vector3.Zero, active: false));
    }

    [Fact]
    public void A_growing_pool_doubles()
    {
        PrefabPool pool = Make(3, grows: true);
        for (int i = 0; i < 7; i++) pool.Spawn(Vector3.Zero, active: true);
        // The size goes from 3 to 6 to 12, as the seventh copy no longer fits into 6.
        Assert.Equal((7, 12, 12), (pool.Count, pool.Size, pool.Object.Children.Count));
    }

    [Fact]
    public void A_late_return_never_takes_a_copy_from_its_next_user()
    {
        PrefabPool pool = Make(1, grows: false);
        SceneObject copy = pool.Spawn(Vector3.Zero, active: true)!;
        pool.Return(copy, 0.5f);
        // This overtakes the delayed return, which must then lapse; otherwise it would take the
        // copy from the spawn below.
        pool.ReturnAll();
        Assert.Same(copy, pool.Spawn(Vector3.Zero, active: true));
        _engine.Step(60);
        Assert.Equal([copy], pool);

        pool.Return(copy, 0.5f);
        // 20 frames must fall short of the half second, and 40 must exceed it.
        _engine.Step(20);
        Assert.Single(pool);
        _engine.Step(20);
        Assert.Empty(pool);
    }
}
