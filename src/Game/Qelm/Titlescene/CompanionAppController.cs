namespace Orvik.Qelm.Titlescene;

/// <summary>Tells newcomers that the program goes with the board game.</summary>
public sealed class CompanionAppController : TitlesceneScreenTemplate
{
    public float CloseTweenTime = 0.5f;
}
