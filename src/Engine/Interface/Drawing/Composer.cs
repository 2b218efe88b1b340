/*
 * Fills the DrawList by walking each canvas's tree depth first, an object's own graphics before
 * its children, so that later entries lie in front. Compose sets the matrix and factor of a canvas
 * before it descends; the walk passes alpha and clip down from parent to child. Each graphic that
 * may be visible is asked for its shape, which can build it anew, and its corners are projected to
 * the screen and closed as one run.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>Walks over the canvases and lists what is to be seen, from the rearmost to the foremost.</summary>
internal sealed class Composer(DrawList list)
{
    // Shadows, glows and letters may reach this far out of their rectangle.
    private const float Overhang = 100;

    private float _factor;
    private Matrix4x4 _toScreen;
    private Graphic? _front;
    /// <summary>
    /// Once set it stays so for all remaining objects and canvases, which is how the list ends at
    /// the front graphic.
    /// </summary>
    private bool _hasReachedFront;

    /// <param name="front">This and whatever lies in front of it are left out.</param>
    public void Compose(Graphic? front = null)
    {
        list.Clear();
        (_front, _hasReachedFront) = (front, false);
        IReadOnlyList<Canvas> canvases = Canvas.InDrawingOrder;
        for (int i = 0; i < canvases.Count; i++)
        {
            if (canvases[i].ToScreen is not { } toScreen) continue;
            _toScreen = toScreen;
            _factor = canvases[i].Factor;
            Add(canvases[i].Object, 1, PixelBoxes.WholeScreen);
        }
    }

    private void Add(SceneObject thing, float alpha, SKRectI clip)
    {
        // Checked before IsActive, so that an inactive front object ends the list too.
        _hasReachedFront |= _front?.Object == thing;
        if (_hasReachedFront || !thing.IsActive) return;
        IReadOnlyList<Component> components = thing.Components;
        // A mask narrows only what its children get; graphics on the mask's own object keep the
        // outer clip.
        SKRectI clipBelow = clip;
        // This pass ends before any graphic is added, so a group's alpha counts wherever it stands
        // among the components. Nested groups multiply: 0.5 within 0.5 leaves 0.25.
        for (int i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Canvas { Enabled: false }: return;
                case OpacityGroup { IsRunning: true } group: alpha *= group.Alpha; break;
                case ClippingMask { IsRunning: true, Transform: LayoutRect } mask:
                    clipBelow = PixelBoxes.Meet(clip, BoundsOf(mask.Rect, 0));
                    break;
            }
        }
        // What can't be seen yet may hold the graphic at which the list ends.
        if (_front == null && (alpha <= 0 || clip.IsEmpty)) return;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Graphic { IsRunning: true, Transform: LayoutRect } graphic) Add(graphic, alpha, clip);
        if (clipBelow.IsEmpty && _front == null) return;
        IReadOnlyList<SceneObject> children = thing.Children;
        for (int i = 0; i < children.Count; i++) Add(children[i], alpha, clipBelow);
    }

    private void Add(Graphic graphic, float alpha, SKRectI clip)
    {
        alpha *= graphic.Alpha * graphic.Opacity;
        // Tested before GetShape, so a graphic that is out of sight isn't built.
        if (alpha <= 0 || PixelBoxes.Meet(clip, BoundsOf(graphic.Rect, Overhang)).IsEmpty) return;

        Matrix4x4 toScreen = graphic.Rect.ToWorld * _toScreen;
        // M44 is the w of the rectangle's pivot. At zero or below, the division by it would fail
        // or mirror the place.
        if (toScreen.M44 <= 0) return;
        // The length on the screen of one unit along x, at the pivot: M11 = 3, M12 = 4 and M44 = 2
        // give 2.5 pixels.
        float scale = MathF.Sqrt(toScreen.M11 * toScreen.M11 + toScreen.M12 * toScreen.M12) / toScreen.M44;
        Shape shape = graphic.GetShape(PaintScale.For(_factor, scale));
        // The alpha replaces that of the colour, which is already multiplied into it.
        Color color = (graphic.ColorsItself ? Color.White : graphic.Color) with { A = alpha };
        Vector2 shift = ShiftToPixels(shape, toScreen, scale);
        Vector2 textureShift = graphic.Material?.TextureOffset ?? Vector2.Zero;

        ReadOnlySpan<Corner> corners = CollectionsMarshal.AsSpan(shape.Corners);
        for (int i = 0; i + 4 <= corners.Length; i += 4)
        {
            ReadOnlySpan<Corner> piece = corners.Slice(i, 4);
            // The list keeps no depth, so a piece seen at a slant is cut into smaller ones to keep
            // its texture from bending visibly.
            int cuts = Slant.CountCuts(piece, toScreen);
            if (cuts > 1) AddCut(piece, cuts, toScreen, textureShift, color);
            else Add(piece, toScreen, shift, textureShift, color);
        }
        list.EndRun(shape.Texture, graphic.Material != null, clip);
    }

    private void Add(ReadOnlySpan<Corner> piece, Matrix4x4 toScreen, Vector2 shift, Vector2 textureShift, Color color)
    {
        foreach (ref readonly Corner corner in piece)
            list.Add(new(Project(corner.Place, toScreen) + shift, corner.Texture + textureShift, corner.Color * color));
    }

    private void AddCut(ReadOnlySpan<Corner> piece, int cuts, Matrix4x4 toScreen, Vector2 textureShift, Color color)
    {
        float step = 1f / cuts;
        Span<Corner> part = stackalloc Corner[4];
        for (int i = 0; i < cuts * cuts; i++)
        {
            // The division i / cuts must stay a whole one, as it counts the rows: with 3 cuts, i =
            // 5 is column 2 of row 1, at 2/3 across and 1/3 up.
            float across = i % cuts * step, up = i / cuts * step;
            part[0] = Slant.At(piece, across, up);
            part[1] = Slant.At(piece, across, up + step);
            part[2] = Slant.At(piece, across + step, up + step);
            part[3] = Slant.At(piece, across + step, up);
            Add(part, toScreen, Vector2.Zero, textureShift, color);
        }
    }

    /// <summary>
    /// What is missing to whole pixels: a picture painted for this size is only sharp when its pixels meet the screen's.
    /// </summary>
    private static Vector2 ShiftToPixels(Shape shape, Matrix4x4 toScreen, float scale)
    {
        if (shape.Texture is not PaintedPicture picture || shape.Corners.Count == 0) return Vector2.Zero;
        bool isUpright = MathF.Abs(toScreen.M12) < 1e-4f && MathF.Abs(toScreen.M21) < 1e-4f;
        // Turned pictures, and those whose scale is off by more than a thousandth, can't meet the
        // pixels by a mere shift.
        if (!isUpright || MathF.Abs(scale / picture.Scale - 1) > 1e-3f) return Vector2.Zero;
        Corner any = shape.Corners[0];
        // Finds where the texture's upper left corner falls: a corner at x = 110.3 with texture
        // fraction 0.5 of 20 pixels gives 100.3, so the shift is -0.3.
        Vector2 start = Project(any.Place, toScreen) - any.Texture * picture.Size;
        return new Vector2(MathF.Round(start.X), MathF.Round(start.Y)) - start;
    }

    /// <summary>The upright box around a rectangle on the screen.</summary>
    private SKRectI BoundsOf(LayoutRect rect, float overhang)
    {
        Matrix4x4 toScreen = rect.ToWorld * _toScreen;
        Area area = rect.Area;
        // All four corners are needed, since in a turned rectangle any of them may lie outermost.
        Vector2 a = Project(new(area.X, area.Y), toScreen), b = Project(new(area.X, area.Top), toScreen);
        Vector2 c = Project(new(area.Right, area.Top), toScreen), d = Project(new(area.Right, area.Y), toScreen);
        Vector2 least = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)) - new Vector2(overhang * _factor);
        Vector2 most = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) + new Vector2(overhang * _factor);
        return PixelBoxes.Nearest(least, most);
    }

    private static Vector2 Project(Vector2 place, Matrix4x4 toScreen)
    {
        Vector4 at = Vector4.Transform(new Vector4(place, 0, 1), toScreen);
        // Dividing by w brings in the perspective; where w is 1 it changes nothing.
        return new Vector2(at.X, at.Y) / at.W;
    }
}
