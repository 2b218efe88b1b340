/*
 * Pins down the conventions of angles and the behaviour of the seeded random generator. The angle
 * tests turn a forward vector or convert there and back. The generator tests compare draws and
 * states, so they fail if the algorithm or the number of steps per draw changes.
 */
using System.Numerics;
using Rendmark.Engine.Values;

namespace Rendmark.Engine.Tests.Values;

public sealed class ValueTests
{
    /// <summary>
    /// Forward is +Z. A roll about that axis leaves it where it is.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]     // a positive yaw turns forward towards right
    [InlineData(90, 0, 0, 0, -1, 0)]    // a positive pitch looks down
    [InlineData(0, 0, 90, 0, 0, 1)]
    public void Angles_turn_forward_in_a_left_handed_space(float x, float y, float z, float fx, float fy, float fz)
    {
        Vector3 forward = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new(x, y, z)));
        Assert.True(Vector3.Distance(forward, new(fx, fy, fz)) < 1e-5f, $"{forward}");
    }

    /// <summary>
    /// Negative angles come back as their positive equal, so -10 would read 350. Straight up or
    /// down, yaw and roll turn about the same axis; the whole turn is then given to yaw, and roll
    /// is 0.
    /// </summary>
    [Theory]
    [InlineData(10, 200, 30)]
    [InlineData(350, 0, 359)]
    [InlineData(90, 40, 0)]
    [InlineData(270, 300, 0)]
    public void Angles_read_back_from_0_to_360(float x, float y, float z)
    {
        Vector3 back = Angles.FromRotation(Angles.ToRotation(new(x, y, z)));
        Assert.True(Vector3.Distance(back, new(x, y, z)) < 0.1f, $"{back}");
    }

    [Fact]
    public void The_sequence_of_a_seed_never_changes()
    {
        var dice = new RandomGenerator(42);
        int[] drawn = [.. Enumerable.Range(0, 6).Select(_ => dice.Int(1, 7))];
        Assert.Equal(ExpectedDraws, drawn);
    }

    private static readonly int[] ExpectedDraws = [5, 3, 3, 2, 6, 3];

    [Fact]
    public void A_state_set_again_repeats_all_later_draws_and_each_draw_is_one_step()
    {
        var dice = new RandomGenerator(7);
        // The state is a snapshot: later draws do not change it, so it can be set again more than
        // once.
        RandomState start = dice.State;
        float[] first = [dice.Int(0, 9), dice.Float(0, 1)];
        dice.State = start;
        float[] second = [dice.Int(0, 9), dice.Float(0, 1)];
        Assert.Equal(first, second);

        dice.State = start;
        // An empty or reversed range gives a value without an exception and still uses up one
        // step, as the comparison with three ordinary draws shows.
        Assert.Equal((1, 1, 0), (dice.Int(1, 1), dice.Int(1, 1), dice.Int(1, 0)));
        RandomState after = dice.State;
        dice.State = start;
        for (int i = 0; i < 3; i++) dice.Int(0, 1000);
        Assert.Equal(after, dice.State);
    }

    [Fact]
    public void Draws_reach_both_ends_and_are_even()
    {
        var dice = new RandomGenerator(1);
        int[] counts = new int[6];
        // The upper bound is exclusive: -3 to 2 become the indexes 0 to 5. Each should come up
        // about 60000 / 6 = 10000 times, and 400 either way is allowed.
        for (int i = 0; i < 60000; i++) counts[dice.Int(-3, 3) + 3]++;
        Assert.All(counts, count => Assert.InRange(count, 9600, 10400));
    }
}
