namespace Orvik.Qelm;

/// <summary>An image that shows several pictures in turn.</summary>
public sealed class UIChangingPicture : Component
{
    public Texture[] Pictures = [];

    private int _next;

    public void ShowNext()
    {
        Get<RawImage>()!.Texture = Pictures[_next];
        _next = (_next + 1) % Pictures.Length;
    }
}
