/*
 * Pins the sequence of the congruential generator, the restart by seed, and the list helpers that
 * work on both kinds of generator.
 */
namespace ZorvathNet.Tests;

public sealed class RandomGeneratorTests
{
    [Fact]
    public void The_congruential_sequence_is_fixed()
    {
        // From seed 0 the multiplication yields 0, so the first number is the bare increment; the
        // second depends on the multiplier as well.
        var random = new LCGRandomGenerator(0);
        Assert.Equal([1013904223u, 1196435762u], [random.Rand(), random.Rand()]);
    }

    [Fact]
    public void A_seed_restarts_the_systems_sequence()
    {
        var random = new SystemRandomGenerator(7);
        List<uint> first = [random.Rand(), random.Range(10, 20)];
        random.Seed = 7;
        Assert.Equal(first, [random.Rand(), random.Range(10, 20)]);
        Assert.InRange(first[1], 10u, 19u);
    }

    [Fact]
    public void Shuffling_keeps_all_elements_and_draws_one_number_less()
    {
        var random = new LCGRandomGenerator(5);
        var expected = new LCGRandomGenerator(5);
        List<int> list = [1, 2, 3];
        // Three elements need two draws. The second generator makes just those, and equal seeds
        // then prove equal progress.
        random.Shuffle(list);
        expected.Rand();
        expected.Rand();

        Assert.Equal([1, 2, 3], list.Order());
        Assert.Equal(expected.Seed, random.Seed);
    }

    [Fact]
    public void An_empty_list_has_no_index_but_a_default()
    {
        var random = new LCGRandomGenerator();
        Assert.Throws<ArgumentOutOfRangeException>(() => random.RandomIndex(Array.Empty<string>()));
        Assert.Null(random.ObjectAtRandomIndex(Array.Empty<string>()));
    }
}
