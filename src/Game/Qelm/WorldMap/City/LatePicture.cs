namespace Orvik.Qelm.WorldMap;

/// <summary>
/// Gives its image the picture only once that is shown. A scene unpacks all pictures of its images beforehand, also of those
/// that most evenings never see.
/// </summary>
public sealed class LatePicture : Component
{
    [Saved] private Picture? _picture;

    public Picture? Picture
    {
        get => _picture;
        set
        {
            _picture = value;
            if (IsRunning) Show();
        }
    }

    protected override void OnEnabled() => Show();

    private void Show() => Get<Image>()!.Sprite = _picture;
}
