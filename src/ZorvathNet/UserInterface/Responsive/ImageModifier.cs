namespace ZorvathNet.UserInterface;

/// <summary>Gives the image on its object the picture for the display mode.</summary>
public sealed class ImageModifier : DisplayFollower
{
    public List<DisplayModeToSprite> displayModeToSprite = [];

    protected override void Follow() => Get<Image>()!.Sprite = Choose(displayModeToSprite).sprite;

    public sealed class DisplayModeToSprite : DisplayValues
    {
        public Picture? sprite;
    }
}
