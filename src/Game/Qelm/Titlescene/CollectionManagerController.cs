namespace Orvik.Qelm.Titlescene;

/// <summary>Where the players say which products they own.</summary>
public sealed class CollectionManagerController : TitlesceneScreenTemplate
{
    public void ResetProductDisplaysAndDetails() { }
}
