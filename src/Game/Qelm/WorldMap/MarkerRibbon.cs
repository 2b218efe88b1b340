namespace Orvik.Qelm.WorldMap;

/// <summary>
/// Keeps a marker's name inside the window while its pin is there, and takes it out when a pointer at the edge stands for the
/// pin. Beyond the window nothing shields a name, so the keys must pass over it, or they would reach it from under a dialog.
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
        Area name = ScreenSpace.Cover(ribbon);
        if (name.Width <= 0) return;
        Get<Button>()!.IsForPointerOnly = !IsInView(Pin);
        float pixelsInUnit = name.Width / ribbon.Size.X;
        float shift = FindShift(name with { X = name.X - ribbon.AnchoredPosition.X * pixelsInUnit }) / pixelsInUnit;
        if (MathF.Abs(shift - ribbon.AnchoredPosition.X) > 0.5f) ribbon.AnchoredPosition = ribbon.AnchoredPosition with { X = shift };
    }

    /// <param name="name">Where the name stands below its pin.</param>
    private float FindShift(Area name)
    {
        float intoLeft = Margin - name.X, intoRight = Window.Right - Margin - name.Right, pin = ScreenSpace.Cover(Pin).Center.X;
        if (IsInView(Pin)) return intoLeft > 0 ? intoLeft : MathF.Min(0, intoRight);
        return pin < 0 ? MathF.Min(0, -name.Right) : pin >= Window.Right ? MathF.Max(0, Window.Right - name.X) : 0;
    }
}
