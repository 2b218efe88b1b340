/*
 * Builds small interfaces under a root of 400 x 300 units, takes a picture of them and compares
 * single pixels with colours worked out by hand. The constructor registers the painter and sets up
 * the canvas, the helpers add a centred panel or image, and Take draws the whole. A picture is 400
 * x 300 pixels times the scale, so the scale is also the number of pixels to a unit. Two tests
 * look past the pixels: one reads whether the world is hidden, the other fills a draw list
 * directly.
 */
using SkiaSharp;

namespace Rendmark.Engine.Tests.Interface;

/// <summary>What can be seen, checked at single points of real pictures. Places count from the upper left, y down.</summary>
public sealed class DrawingTests : IDisposable
{
    /// <summary>
    /// The colour expected where no part of the interface covers the picture.
    /// </summary>
    private static readonly SKColor Ground = new(0x0A, 0x12, 0x16);

    /// <summary>
    /// Field initialisers run from top to bottom, so the engine stands before the root is created.
    /// Keep this order.
    /// </summary>
    private readonly Headless _engine = new();
    private readonly LayoutRect _root = LayoutRect.Create("Root");

    public DrawingTests()
    {
        // Panels find their painter by this name, so it must match the style set in AddPanel.
        Painters.Register("Frame", new FramePainter());
        _root.Object.Add<CanvasScaler>().ReferenceSize = new(400, 300);
        _root.Object.Add<Canvas>();
    }

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_panel_is_painted_in_real_pixels_with_its_shadow(int scale)
    {
        // The panel lies centred, so it begins at (400 - 100) / 2 = 150 and (300 - 40) / 2 = 130
        // units from the upper left.
        AddPanel(new(100, 40));
        SKBitmap picture = Take(scale);

        // Green within, one unit of red along the edge, blue where the painter bleeds out of the rectangle.
        int left = 150 * scale, top = 130 * scale;
        Assert.Equal(SKColors.Lime, picture.GetPixel(left + scale, top + scale));
        Assert.Equal(SKColors.Red, picture.GetPixel(left, top));
        Assert.Equal(SKColors.Blue, picture.GetPixel(left - 1, top));
        Assert.Equal(SKColors.Blue, picture.GetPixel(left - 5 * scale, top - 5 * scale));
        // The bleed must end after 5 units. At scale 2 the panel begins at pixel 300, blue reaches
        // down to 290, and 289 has to be free of it.
        Assert.NotEqual(SKColors.Blue, picture.GetPixel(left - 5 * scale - 1, top));
        Assert.Equal(SKColors.Red, picture.GetPixel(left + 100 * scale - 1, top + 40 * scale - 1));
    }

    [Fact]
    public void A_part_between_two_pixels_stays_sharp()
    {
        // The left edge would fall at 200 + 0.3 - 50.5 = 149.8, between two pixels.
        AddPanel(new(101, 41)).AnchoredPosition = new(0.3f, -0.2f);
        SKBitmap picture = Take(1);

        // Distinct keeps the order of first appearance, so a row from outside to inside gives four
        // pure colours. An edge smeared over two pixels would add a mixed fifth.
        SKColor[] edge = [.. Enumerable.Range(140, 20).Select(x => picture.GetPixel(x, 150)).Distinct()];
        Assert.Equal([Ground, SKColors.Blue, SKColors.Red, SKColors.Lime], edge);
    }

    [Fact]
    public void Later_siblings_lie_on_top_and_fade_with_the_groups_above_them()
    {
        LayoutRect group = LayoutRect.Create("Group", _root.Object);
        AddImage(group, Color.Black, 100);
        LayoutRect faded = LayoutRect.Create("Faded", group.Object);
        faded.Object.Add<OpacityGroup>().Alpha = 0.5f;
        // The image's own 0.5 times the group's 0.5 lets a quarter of the white through over
        // black: 255 x 0.25 is about 64.
        AddImage(faded, Color.White, 50).Alpha = 0.5f;
        Assert.InRange(Take(1).GetPixel(200, 150).Red, 63, 65);

        // As first child the faded group is drawn before the black image, which then covers it.
        faded.Object.MoveToFirst();
        Assert.Equal(SKColors.Black, Take(1).GetPixel(200, 150));

        // A canvas further down that is disabled takes its whole branch out of the picture, so the
        // ground shows again.
        group.Object.Add<Canvas>().Enabled = false;
        Assert.Equal(Ground, Take(1).GetPixel(200, 150));
    }

    /// <summary>The backdrop of a story spares the board behind it. While one fades in, both are seen.</summary>
    [Theory]
    [InlineData(SKAlphaType.Opaque, 1, true)]
    [InlineData(SKAlphaType.Opaque, 0.9f, false)]
    [InlineData(SKAlphaType.Premul, 1, false)]
    public void Only_an_opaque_picture_hides_all_that_lies_behind_it(SKAlphaType alphaType, float alpha, bool hides)
    {
        // The pixels are solid lime in all three cases. The last case therefore differs from the
        // first by the alpha type alone, and that is enough to keep the world from being hidden.
        using var pixels = new SKBitmap(new SKImageInfo(4, 3, SKColorType.Rgba8888, alphaType));
        pixels.Erase(SKColors.Lime);
        using SKData file = pixels.Encode(SKEncodedImageFormat.Png, 100);
        LayoutRect place = LayoutRect.Create("Backdrop", _root.Object);
        place.Size = new(400, 300);
        RawImage backdrop = place.Object.Add<RawImage>();
        (backdrop.Texture, backdrop.Alpha) = (Picture.Read(file.ToArray()), alpha);

        // HidesWorld tells of what was drawn, so a picture has to be taken before it is read.
        Take(1);

        Assert.Equal(hides, Drawing.HidesWorld);
    }

    [Fact]
    public void A_mask_hides_what_reaches_out_of_it()
    {
        LayoutRect mask = LayoutRect.Create("Mask", _root.Object);
        // The mask covers x from 170 to 229 and y from 120 to 179. The image reaches beyond it to
        // the right and above, so the two outer points would be white without clipping.
        mask.Size = new(60, 60);
        mask.Object.Add<ClippingMask>();
        AddImage(mask, Color.White, 200).Rect.AnchoredPosition = new(50, 0);

        SKBitmap picture = Take(1);

        Assert.Equal(SKColors.White, picture.GetPixel(229, 150));
        Assert.NotEqual(SKColors.White, picture.GetPixel(230, 150));
        Assert.NotEqual(SKColors.White, picture.GetPixel(229, 119));
    }

    /// <summary>
    /// The image covers 150 to 249 across and 100 to 199 down. A quarter from the left ends at 174,
    /// a quarter from below begins at 175. Clockwise, 0.3 is 108 degrees from the top: the point
    /// inside lies at about 98 degrees, the one outside at 135.
    /// </summary>
    [Theory]
    [InlineData(FillWay.Rightwards, 0.25f, 174, 150, 175, 150)]
    [InlineData(FillWay.Upwards, 0.25f, 200, 175, 200, 174)]
    [InlineData(FillWay.Clockwise, 0.3f, 240, 155, 240, 190)]
    public void An_image_can_be_filled_in_part(FillWay way, float amount, int inX, int inY, int outX, int outY)
    {
        Image image = AddImage(_root, Color.White, 100);
        image.FillWay = way;
        image.FillAmount = amount;

        SKBitmap picture = Take(1);

        Assert.Equal(SKColors.White, picture.GetPixel(inX, inY));
        Assert.NotEqual(SKColors.White, picture.GetPixel(outX, outY));
    }

    [Fact]
    public void A_blurred_screen_keeps_nothing_of_what_stood_in_front_of_it()
    {
        Image behind = AddImage(_root, Color.White, 400);
        LayoutRect veil = LayoutRect.Create("Veil", _root.Object);
        veil.Size = new(400, 300);
        veil.Object.IsSwitchedOn = false;
        veil.Object.Add<BlurredScreen>();
        Image front = AddImage(_root, Color.Black, 200);
        Take(1);

        // The white image is off by the second picture, so white in the middle can only come from
        // what the veil took over from behind it. Any share of the black image in front would
        // darken it.
        veil.Object.IsSwitchedOn = true;
        behind.Object.IsSwitchedOn = front.Object.IsSwitchedOn = false;

        Assert.Equal(SKColors.White, Take(1).GetPixel(200, 150));
    }

    [Fact]
    public void A_shape_editor_changes_pieces_before_they_are_drawn()
    {
        // Without the editor the image would end at x = 224. Doubled about its centre it reaches
        // 249.
        AddImage(_root, Color.White, 50).Object.Add<Grower>();

        Assert.Equal(SKColors.White, Take(1).GetPixel(249, 150));
    }

    /// <summary>
    /// Black over the whole screen makes the run before it needless, which leaves one. At an alpha
    /// of 0.9 the earlier run shines through, and a width of 1919 leaves one column uncovered, so
    /// both runs stay.
    /// </summary>
    [Theory]
    [InlineData(1920, 1, 1)]
    [InlineData(1920, 0.9f, 2)]
    [InlineData(1919, 1, 2)]
    public void What_a_plain_colour_hides_is_not_drawn(float width, float alpha, int runs)
    {
        var list = new DrawList();
        Vector2[] corners = [new(0, 0), new(0, 1080), new(width, 1080), new(width, 0)];
        list.Add(new(new(5), default, Color.White));
        list.EndRun(null, false, new(0, 0, 10, 10));
        foreach (Vector2 corner in corners) list.Add(new(corner, default, new(0, 0, 0, alpha)));
        list.EndRun(null, false, PixelBoxes.WholeScreen);
        Assert.Equal(runs, list.Runs.Length);
    }

    private LayoutRect AddPanel(Vector2 size)
    {
        LayoutRect rect = LayoutRect.Create("Panel", _root.Object);
        rect.Size = size;
        rect.Object.Add<Panel>().Style = "Frame";
        return rect;
    }

    private static Image AddImage(LayoutRect parent, Color color, float size)
    {
        LayoutRect rect = LayoutRect.Create("Image", parent.Object);
        rect.Size = new(size);
        var image = rect.Object.Add<Image>();
        image.Color = color;
        return image;
    }

    private static SKBitmap Take(int scale)
    {
        using SKImage image = Screenshot.Take(400 * scale, 300 * scale);
        return SKBitmap.FromImage(image);
    }

    /// <summary>
    /// Paints in units with the origin at the rectangle's corner, not at the corner of the bleed.
    /// Clear fills the bleed as well, so blue is left wherever the red rectangle doesn't reach, and
    /// the smaller green one leaves a red edge of one unit.
    /// </summary>
    private sealed class FramePainter : IPainter
    {
        public float Bleed => 5;

        public void Paint(SKCanvas canvas, PaintJob job)
        {
            canvas.Clear(SKColors.Blue);
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(0, 0, job.Size.X, job.Size.Y, paint);
            paint.Color = SKColors.Lime;
            canvas.DrawRect(1, 1, job.Size.X - 2, job.Size.Y - 2, paint);
        }
    }

    /// <summary>
    /// Places count from the pivot, here the middle, so doubling them grows the shape to all sides.
    /// </summary>
    private sealed class Grower : Component, IShapeEditor
    {
        public void Edit(Shape shape)
        {
            for (int i = 0; i < shape.Corners.Count; i++) shape.Corners[i] = shape.Corners[i] with { Place = shape.Corners[i].Place * 2 };
        }
    }
}
