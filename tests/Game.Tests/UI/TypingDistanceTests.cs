/*
 * Pins down the distance by which typed text finds glossary titles: "atack" needs two edits to
 * become "attac", the title cut to its length, and one is added.
 */
using Orvik.Qelm.Glossary;

namespace Rendmark.Game.Tests.UI;

public sealed class TypingDistanceTests
{
    /// <summary>
    /// Empty input is an exception to the added one: nothing typed gives 0, and an empty title
    /// gives the number of typed letters.
    /// </summary>
    [Theory]
    [InlineData("attack", "attack", 1)]
    [InlineData("att", "attack", 1)]    // only the beginning counts
    [InlineData("atack", "attack", 3)]
    [InlineData("xyz", "attack", 4)]
    [InlineData("hits", "hit", 2)]
    [InlineData("", "attack", 0)]
    [InlineData("hit", "", 3)]
    public void Counts_the_edits_from_one_on(string typed, string title, int expected) =>
        Assert.Equal(expected, GlossaryController.SentenceDistance(typed, title));
}
