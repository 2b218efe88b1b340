/*
 * Checks the number helpers: rounding, fractions, screen shapes, ring indices, texts for times and
 * numbers, comparison without order, and damped movement. They need no engine, since each works on
 * its arguments alone.
 */
namespace Rendmark.Game.Tests.Tools;

public sealed class MathTests
{
    /// <summary>
    /// 2.5 goes to 2 and 3.5 to 4. 0.125 is exact in binary, so it is a true tie at two decimals.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 0, 2)]
    [InlineData(3.5f, 0, 4)]
    [InlineData(-2.5f, 0, -2)]
    [InlineData(0.125f, 2, 0.12f)]
    public void Halves_go_to_the_even_neighbour(float value, int decimals, float rounded) =>
        Assert.Equal(rounded, OrvikMath.FloatRounding(value, decimals));

    /// <summary>
    /// The smallest denominator within the accuracy wins: 2.999 is close enough to 3/1 at 0.01. The
    /// sign stays in the numerator, and zero is 0/1.
    /// </summary>
    [Theory]
    [InlineData(0.333, 0.01, 1, 3)]
    [InlineData(2.5, 0.01, 5, 2)]
    [InlineData(-0.75, 0.001, -3, 4)]
    [InlineData(0, 0.5, 0, 1)]
    [InlineData(2.999, 0.01, 3, 1)]
    public void A_number_becomes_its_simplest_fraction(double value, double accuracy, int numerator, int denominator) =>
        Assert.Equal(new OrvikMath.Fraction(numerator, denominator), OrvikMath.FloatToFraction(value, accuracy));

    [Fact]
    public void A_fraction_needs_some_room_for_error() =>
        Assert.Equal("accuracy", Assert.Throws<ArgumentOutOfRangeException>(() => OrvikMath.FloatToFraction(1, 1)).ParamName);

    [Theory]
    [InlineData(1920, 1080, 16, 9)]
    [InlineData(1024, 768, 4, 3)]
    [InlineData(800, 800, 1, 1)]
    public void Screens_have_a_shape_in_small_numbers(int x, int y, float width, int height) =>
        Assert.Equal((width, height), AspectRatio.GetAspectRatio(x, y));

    /// <summary>
    /// With four places, 3 + 1 wraps to 0 and 0 - 1 to 3.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 0)]
    [InlineData(0, -1, 3)]
    [InlineData(0, -6, -2)]
    public void Indices_go_round(int index, int delta, int expected) =>
        Assert.Equal(expected, OrvikTools.GetNextCircularBufferIndex(new int[4], index, delta));

    /// <summary>
    /// Fractions of a second are cut, but only after rounding to milliseconds: 59.999 stays at 59,
    /// while 59.9996 becomes 60.000 and so a minute. Hours run on past a day, as 360000 seconds
    /// show.
    /// </summary>
    [Theory]
    [InlineData(3725.5f, "01:02:05")]
    [InlineData(360000, "100:00:00")]
    [InlineData(59.999f, "00:00:59")]
    [InlineData(59.9996f, "00:01:00")]
    public void Play_time_is_hours_minutes_and_seconds(float seconds, string text) =>
        Assert.Equal(text, OrvikTools.FormattedTimeInSeconds(seconds));

    [Theory]
    [InlineData(-7, "-7")]
    [InlineData(-99, "-99")]
    [InlineData(-100, "-100")]
    [InlineData(0, "0")]
    [InlineData(99, "99")]
    [InlineData(100, "100")]
    public void Numerals_are_the_same_from_the_table_and_beyond_it(int number, string text) =>
        Assert.Equal(text, OrvikTools.GetNumeralString(number));

    /// <summary>
    /// Lists of equal length match when they hold the same values, however often each occurs: 1, 1,
    /// 2 equals 1, 2, 2.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 2 }, new[] { 2, 1 }, true)]
    [InlineData(new[] { 1, 1, 2 }, new[] { 1, 2, 2 }, true)]
    [InlineData(new[] { 1, 2 }, new[] { 1, 2, 2 }, false)]
    [InlineData(new[] { 1, 3 }, new[] { 1, 2 }, false)]
    public void Lists_of_board_objects_compare_without_order(int[] a, int[] b, bool areEqual) =>
        Assert.Equal(areEqual, new ListContentsEqualityComparer<int>().Equals(a, b));

    [Fact]
    public void Inertia_carries_as_far_in_one_step_as_in_many()
    {
        Vector3 once = new(2, 0, -1), often = once;
        // SpringDampen returns the distance covered and slows the velocity passed by reference, so
        // both are compared with ten smaller steps.
        Vector3 far = OrvikTools.SpringDampen(ref once, 5, 0.1f), sum = Vector3.Zero;
        for (int i = 0; i < 10; i++) sum += OrvikTools.SpringDampen(ref often, 5, 0.01f);

        Assert.Equal(sum.X, far.X, 0.001f);
        Assert.Equal(often.X, once.X, 0.001f);
        // 0.6058 is 0.995 to the power of 100: a tenth of a second in milliseconds, each taking 5
        // * 0.001 of the speed.
        Assert.Equal(2 * 0.6058f, once.X, 0.001f);
        // The distance from above now serves as a velocity. Without damping it stays unchanged, so
        // dividing by it leaves 100 * 0.06 for each unit of speed.
        Assert.Equal(2 * 100 * 0.06f, OrvikTools.SpringDampen(ref far, 0, 0.1f).X / far.X * 2, 0.001f);
    }
}
