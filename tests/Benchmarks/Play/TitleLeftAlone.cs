using Orvik.Qelm.Titlescene;

namespace Rendmark.Benchmarks.Play;

public sealed class TitleLeftAlone() : LeftAlone("the title")
{
    protected override void Enter()
    {
        UITitleAnimationController.Instance.SkipAnimation();
        LiveGame.Run(3);
        // A first start tells its news before the menu, one after the other, and nothing moves behind them.
        while (Stage.Find<OnceOnlyPopup>() is { } news)
        {
            news.OnCloseBanner();
            LiveGame.Run(3);
        }
    }
}
