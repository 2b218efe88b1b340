/*
 * Creates a headless engine, steps and disposes it, and expects no logged entries.
 */
namespace Rendmark.Game.Tests;

public sealed class StartTests
{
    [Fact]
    public void The_engine_starts_and_ends_without_a_word()
    {
        var engine = new Headless();
        engine.Step();
        engine.Dispose();
        Assert.Empty(engine.Entries);
    }
}
