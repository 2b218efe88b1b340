namespace Rendmark.Engine.Tweens;

/// <summary>How a movement gains and loses speed on its way.</summary>
public enum Curve
{
    Linear,
    InQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    OutQuint,
    InSine,
    OutSine,
    InOutSine,
    InBack,
    OutBack,
}
