namespace Orvik.Qelm;

/// <summary>
/// Keeps the place where a quest's story ended behind the rewards and the summary, so that nobody falls back into the
/// night of a board that is over.
/// </summary>
public sealed class UIEndingPicture : Component, IHubPart
{
    [Saved] private RawImage _place = null!;

    public void ResetForScene(UIScene scene) => Show(null);

    protected override void OnLateUpdate()
    {
        if (!GameController.IsInitialized || !GameDefaultDialogueTrees.IsInitialized) return;
        UIStoryMessageDialog story = UIGame.Instance.StoryMessageDialog;
        bool isEnding = GameDefaultDialogueTrees.Instance.EndOfQuestTree is { IsUnderWay: true };
        if (isEnding && story.IsVisible && story.ImageBackground.Texture is { } place) Show(place);
        // Players can go back to before the end.
        else if (!isEnding && GameController.Instance.CurrentEncounter != null) Show(null);
    }

    private void Show(Texture? place)
    {
        if (_place.Texture == place) return;
        _place.Texture = place;
        _place.Object.IsSwitchedOn = place != null;
    }
}
