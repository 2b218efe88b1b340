namespace ZorvathNet.UserInterface;

/// <summary>Keeps its object inside the part of the screen that nothing covers.</summary>
public sealed class SafeAreaRectTransform : DisplayFollower
{
    protected override void Follow()
    {
        Area safe = Screen.SafeArea;
        (Rect.AnchorMin, Rect.AnchorMax) = (new Vector2(safe.X, safe.Y) / Screen.Size, new Vector2(safe.Right, safe.Top) / Screen.Size);
    }
}
