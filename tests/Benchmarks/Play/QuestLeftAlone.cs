/*
 * Enters the first quest and shows its whole board, for LeftAlone to measure.
 */
namespace Rendmark.Benchmarks.Play;

public sealed class QuestLeftAlone() : LeftAlone("a quest")
{
    protected override void Enter()
    {
        LiveGame.EnterQuest(LiveGame.Quests.First());
        LiveGame.ShowWholeBoard();
    }
}
