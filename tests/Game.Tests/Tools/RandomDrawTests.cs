/*
 * Pins how many numbers each helper takes from RandomGenerator.Rules, and in which order the
 * shuffles use them. The generator is shared state, so a test notes its State, runs the helper,
 * sets the State back and repeats the draws by hand. Equal end states, or equal lists, then show
 * that both drew alike.
 */
namespace Rendmark.Game.Tests.Tools;

/// <summary>Undo repeats the rules' draws, so each helper's number of draws is a promise.</summary>
public sealed class RandomDrawTests
{
    /// <summary>
    /// The cases share these lists, so Randomize, which reorders in place, is given copies.
    /// </summary>
    private static readonly List<int> One = [7], Two = [7, 8], Five = [1, 2, 3, 4, 5];

    /// <summary>
    /// Picking from one element draws nothing, yet asking for an index always costs a draw. A
    /// shuffle of n takes n - 1 draws, and one with a seed leaves the rules' generator alone.
    /// </summary>
    public static readonly TheoryData<string, Action, int> Helpers = new()
    {
        { "an element of none", () => OrvikTools.GetRandomElement(new List<int>()), 0 },
        { "the only element", () => OrvikTools.GetRandomElement(One), 0 },
        { "the only element of an array", () => OrvikTools.GetRandomElement(new[] { 7 }), 0 },
        { "an element of two", () => OrvikTools.GetRandomElement(Two), 1 },
        { "an index of one", () => OrvikTools.GetRandomIndex(One), 1 },
        { "a truth value", () => OrvikTools.GetRandomBool(), 1 },
        { "a shuffle of one", () => OrvikTools.Randomize(new List<int>(One)), 0 },
        { "a shuffle of five", () => OrvikTools.Randomize(new List<int>(Five)), 4 },
        { "a shuffle of five with a seed", () => OrvikTools.Randomize(new List<int>(Five), 12), 0 },
        { "a shuffle of a deck of five", () => new Deck<int>(Five).Shuffle(), 4 },
    };

    [Theory, MemberData(nameof(Helpers))]
    public void Helpers_draw_exactly_as_often_as_they_say(string _, Action helper, int draws)
    {
        RandomState start = RandomGenerator.Rules.State;
        helper();
        RandomState after = RandomGenerator.Rules.State;

        RandomGenerator.Rules.State = start;
        // The range is free to differ from the helper's, since only the number of draws moves the
        // state.
        for (int i = 0; i < draws; i++) RandomGenerator.Rules.Int(0, 100);
        Assert.Equal(RandomGenerator.Rules.State, after);
    }

    [Fact]
    public void A_shuffle_swaps_from_the_end_and_the_deck_from_the_top()
    {
        int[] list = [1, 2, 3, 4], deck = [1, 2, 3, 4];
        RandomState start = RandomGenerator.Rules.State;
        // The upper bound is exclusive, so i + 1 lets an element stay where it is.
        for (int i = 3; i > 0; i--) Swap(list, i, RandomGenerator.Rules.Int(0, i + 1));
        RandomGenerator.Rules.State = start;
        // The deck fills its places from index 0 and picks from those not yet filled, so the same
        // draws give another order than Randomize.
        for (int i = 0; i < 3; i++) Swap(deck, i, RandomGenerator.Rules.Int(i, 4));

        int[] shuffled = [1, 2, 3, 4];
        RandomGenerator.Rules.State = start;
        OrvikTools.Randomize(shuffled);
        Assert.Equal(list, shuffled);

        var cards = new Deck<int>([1, 2, 3, 4]);
        RandomGenerator.Rules.State = start;
        cards.Shuffle();
        Assert.Equal(deck, cards.GetDrawPile());
    }

    [Fact]
    public void A_deck_takes_its_discards_back_when_it_may()
    {
        var cards = new Deck<string>(["axe", "bow"]);
        Assert.True(cards.Draw(out string? first) && cards.Draw(out _));
        // A new deck is unshuffled with index 0 on top, and a drawn card lies on the discard pile
        // at once.
        Assert.Equal(("axe", 0, 2), (first, cards.DrawPileCount, cards.DiscardPileCount));

        cards.ShuffleWhenEmpty = false;
        Assert.False(cards.Draw(out _));
        cards.ShuffleWhenEmpty = true;
        Assert.True(cards.Draw(out string? again));
        // Both discards went back into the draw pile, so only the card just drawn is left here.
        // Which one it is depends on the shuffle.
        Assert.Equal(again, Assert.Single(cards.GetDiscardPile()));
    }

    private static void Swap(int[] list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);
}
