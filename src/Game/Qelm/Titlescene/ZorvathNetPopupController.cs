namespace Orvik.Qelm.Titlescene;

/// <summary>Reminds of the account that keeps campaigns in the cloud.</summary>
public sealed class ZorvathNetPopupController : TitlesceneScreenTemplate
{
    public float CloseTweenTime = 0.5f;
}
