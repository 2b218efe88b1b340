namespace Orvik.Qelm.WorldMap;

/// <summary>
/// Keeps a marker's name inside the window while part of its pin is there, and takes it out with the pin. Beyond the window
/// nothing shields a name, so the keys must pass over it, or they would reach it from under a dialog.
/// </summary>
public sealed class MarkerRibbon : Component
{
    private const float Margin = 8;

    public LayoutRect Pin = null!;

    private static Area Window => new(0, 0, Screen.Size.X, Screen.Size.Y);

    public static bool IsInView(LayoutRect pin) => Window.Contains(ScreenSpace.Cover(pin).Center);

    protected override void OnLateUpdate()
    {
        var ribbon = (LayoutRect)Transform;
        Area pin = ScreenSpace.Cover(Pin), name = ScreenSpace.Cover(ribbon);
        if (name.Width <= 0) return;
        bool isSeen = Window.Intersect(pin) is { Width: > 0, Height: > 0 };
        Get<Button>()!.IsForPointerOnly = !isSeen;
        float pixelsInUnit = name.Width / ribbon.Size.X;
        float shift = FindShift(name with { X = name.X - ribbon.AnchoredPosition.X * pixelsInUnit }, pin, isSeen) / pixelsInUnit;
        if (MathF.Abs(shift - ribbon.AnchoredPosition.X) > 0.5f) ribbon.AnchoredPosition = ribbon.AnchoredPosition with { X = shift };
    }

    /// <param name="name">Where the name stands below its pin.</param>
    /// <param name="pin">Where the pin stands.</param>
    /// <param name="isSeen">Whether any of the pin is in the window.</param>
    private static float FindShift(Area name, Area pin, bool isSeen)
    {
        float intoLeft = Margin - name.X, intoRight = Window.Right - Margin - name.Right;
        if (isSeen) return intoLeft > 0 ? intoLeft : MathF.Min(0, intoRight);
        return pin.Right <= 0 ? MathF.Min(0, -name.Right) : pin.X >= Window.Right ? MathF.Max(0, Window.Right - name.X) : 0;
    }
}
