/*
 * Enters the first quest and from there the map, for LeftAlone to measure.
 */
namespace Rendmark.Benchmarks.Play;

public sealed class MapLeftAlone() : LeftAlone("the map")
{
    protected override void Enter()
    {
        LiveGame.EnterQuest(LiveGame.Quests.First());
        LiveGame.EnterMap();
    }
}
