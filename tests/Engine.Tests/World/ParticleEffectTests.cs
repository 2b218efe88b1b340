/*
 * Counts and places particles after a known number of frames, 60 to a second. Two tests collect
 * the particles of an effect into a shared buffer; the third reads the corners that an interface
 * image makes of them. Counts have a margin of one where births and deaths fall on the edge of a
 * frame.
 */
using Rendmark.Engine.Interface;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.World;

namespace Rendmark.Engine.Tests.World;

public sealed class ParticleEffectTests : IDisposable
{
    private readonly Headless _engine = new();
    /// <summary>
    /// Must be larger than the highest count expected, which is about 60.
    /// </summary>
    private readonly Particle[] _seen = new Particle[500];

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Particles_come_with_time_and_fly_on_after_a_stop()
    {
        ParticleEffect effect = Stage.Create("fire").Add(new ParticleEffect { Rate = 60, Life = new Vector2(1, 1) });
        _engine.Step(30);
        Assert.InRange(effect.Collect(_seen), 29, 31);
        _engine.Step(120);
        // With 60 births a second and a life of one second, the number settles at 60 however long
        // it runs.
        Assert.InRange(effect.Collect(_seen), 59, 61);

        effect.Stop();
        _engine.Step(30);
        // Half a second after the stop, the older half has died and the younger half is still
        // flying.
        Assert.InRange(effect.Collect(_seen), 29, 31);
        _engine.Step(31);
        Assert.Equal(0, effect.Collect(_seen));
        Assert.False(effect.IsPlaying);
    }

    [Fact]
    public void Coins_end_at_the_first_child()
    {
        ParticleEffect coins = Stage.Create("coins").Add(new ParticleEffect
        {
            Rate = 0,
            Burst = 20,
            Length = 0.1f,
            Life = new Vector2(1, 1),
            FliesToFirstChild = true,
            PlaysWhenActive = false,
        });
        Stage.Create("purse", coins.Object).Transform.LocalPosition = new Vector3(5, 3, 0);
        coins.Object.Transform.LocalPosition = new Vector3(1, 0, 0);
        // It neither plays by itself nor has been started, so there is nothing to collect yet.
        Assert.Equal(0, coins.Collect(_seen));

        coins.Play();
        // One frame before their life of 60 frames is over, the coins are still there and almost
        // at their goal.
        _engine.Step(59);
        Assert.Equal(20, coins.Collect(_seen));
        // Positions are in the world: the child at (5, 3, 0) under a parent at (1, 0, 0) stands at
        // (6, 3, 0).
        Assert.All(_seen[..20], coin => Assert.True(Vector3.Distance(coin.Position, new Vector3(6, 3, 0)) < 0.5f));
    }

    [Fact]
    public void In_the_interface_particles_fly_from_their_part_in_layout_units()
    {
        LayoutRect root = LayoutRect.Create("root");
        root.Object.Add<Canvas>();
        LayoutRect purse = LayoutRect.Create("purse", root.Object);
        purse.AnchoredPosition = new Vector2(300, -100);
        purse.Object.Add(new ParticleEffect { Rate = 0, Burst = 5, Length = 0.1f, Life = new(1, 1), Speed = new(100, 100), Spread = 0 });
        ParticleImage image = purse.Object.Add<ParticleImage>();
        _engine.Step(30);
        Shape shape = image.GetShape(1);
        // One square of four corners for each of the five particles.
        Assert.Equal(5 * 4, shape.Corners.Count);
        // Without spread they fly straight up, 100 units a second for half a second. The place is
        // relative to the part, so its own offset of (300, -100) does not appear.
        Assert.All(shape.Corners, corner => Assert.InRange(Vector2.Distance(corner.Place, new Vector2(0, 50)), 0, 3));

        _engine.Step(40);
        Assert.Empty(image.GetShape(1).Corners);
    }
}
