using Rendmark.Benchmarks.Play;

namespace Rendmark.Benchmarks.World;

/// <summary>A frame of the fullest board of all quests, with the interface over it.</summary>
public abstract class BoardBenchmark : FrameBenchmark
{
    private const string FullestQuest = "STORY_QUEST_7";

    protected BoardBenchmark(int quality)
    {
        LiveGame.EnterQuest(LiveGame.Quests.First(quest => quest.Id == FullestQuest));
        LiveGame.ShowWholeBoard();
        Display.Quality = quality;
    }

    protected override string Name => $"a frame of the fullest board, {Display.QualityNames[Display.Quality]} quality";
}
