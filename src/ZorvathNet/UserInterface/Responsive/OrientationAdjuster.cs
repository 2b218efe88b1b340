namespace ZorvathNet.UserInterface;

/// <summary>Gives its object other anchors in a tall window than in a wide one; its distances from them stay.</summary>
public sealed class OrientationAdjuster : DisplayFollower
{
    [Saved] private Vector2 _portraitMinAnchor;
    [Saved] private Vector2 _portraitMaxAnchor = Vector2.One;
    [Saved] private Vector2 _landscapeMinAnchor;
    [Saved] private Vector2 _landscapeMaxAnchor = Vector2.One;

    protected override void Follow() => (Rect.AnchorMin, Rect.AnchorMax) =
        UITools.IsPortrait ? (_portraitMinAnchor, _portraitMaxAnchor) : (_landscapeMinAnchor, _landscapeMaxAnchor);
}
