namespace Orvik.Qelm.Titlescene;

/// <summary>The main menu.</summary>
public sealed class TitlescreenController : TitlesceneScreenTemplate
{
    public override void Show(bool tween) => FadeIn(tween);
}
