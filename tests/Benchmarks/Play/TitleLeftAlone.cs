namespace Rendmark.Benchmarks.Play;

public sealed class TitleLeftAlone() : LeftAlone("the title")
{
    protected override void Enter() => LiveGame.Run(5);
}
