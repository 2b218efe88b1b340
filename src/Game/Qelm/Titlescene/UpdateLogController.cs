namespace Orvik.Qelm.Titlescene;

/// <summary>Tells what is new in this version.</summary>
public sealed class UpdateLogController : TitlesceneScreenTemplate
{
    public float CloseTweenTime = 0.5f;
}
