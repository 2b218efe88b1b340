namespace Orvik.Qelm;

/// <summary>Shows the next of several pictures each time its image appears.</summary>
public sealed class UIChangingPicture : Component
{
    public Texture[] Pictures = [];

    private int _next;

    protected override void OnEnabled()
    {
        Get<RawImage>()!.Texture = Pictures[_next];
        _next = (_next + 1) % Pictures.Length;
    }
}
