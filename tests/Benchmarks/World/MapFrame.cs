using Rendmark.Benchmarks.Play;

namespace Rendmark.Benchmarks.World;

/// <summary>The map is flat, so every quality is the lowest one to it.</summary>
public sealed class MapFrame : FrameBenchmark
{
    public MapFrame()
    {
        LiveGame.EnterQuest(LiveGame.Quests.First());
        LiveGame.EnterMap();
        LiveGame.Run(2);
    }

    protected override string Name => "a frame of the map";

    protected override double Goal => 16;
}
