/*
 * Counts how often a painter is called while panels are shown, resized, switched off or prepared
 * ahead. A panel's GetShape gives the corners and the texture it has at that moment, and
 * PaintShop.Finish waits for the painting still under way, so tests call them in turn to see the
 * state before and after. The same setup serves to check that still frames allocate nothing and
 * that Compose reports a change only when there was one.
 */
using SkiaSharp;

namespace Rendmark.Engine.Tests.Interface;

/// <summary>When parts are painted: once, ahead if possible, and never while nothing changes.</summary>
public sealed class PaintingTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly LayoutRect _root = LayoutRect.Create("Root");
    private readonly CountingPainter _painter = new();

    public PaintingTests()
    {
        Painters.Register("Counted", _painter);
        _root.Object.Add<Canvas>();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Equal_parts_are_painted_once()
    {
        // Whole division makes i / 4 zero for the first four panels and one for the last. Two
        // sizes mean two paintings, for five panels and two pictures.
        for (int i = 0; i < 5; i++) AddPanel(new(50 + i / 4, 40));
        Screenshot.Take(200, 100);
        Screenshot.Take(200, 100);

        Assert.Equal(2, _painter.Count);
    }

    [Fact]
    public void A_dialog_that_is_off_can_be_painted_ahead()
    {
        Panel panel = AddPanel(new(50, 40));
        panel.Rect.Fill();
        panel.Object.IsSwitchedOn = false;
        _engine.Step();

        Operation ahead = PaintShop.PaintAhead(_root.Object);
        // Painting ahead is spread over frames, so the engine has to go on stepping until it is
        // done.
        _engine.StepUntil(() => ahead.IsDone);
        Assert.True(ahead.Succeeded);
        panel.Object.IsSwitchedOn = true;
        _engine.Step();

        // Four corners make one piece, which shows that the picture is there in the first frame.
        // The count of 1 shows that it came from the painting done ahead.
        Assert.Single(panel.GetShape(1).Corners.Chunk(4));
        Assert.Equal(1, _painter.Count);
    }

    [Fact]
    public void What_a_scene_shows_at_first_is_made_before_it_is_in_play_and_the_rest_later()
    {
        var scene = new SceneObject("Scene", new LayoutRect());
        Picture hidden = AddPicture(4000), shown = AddPicture(10);
        // The large picture was added first, so it is child 0 and the one that may wait.
        scene.Children[0].IsSwitchedOn = false;

        PaintShop.Unpack([scene]);
        Assert.True(shown.IsReady);
        _engine.StepUntil(() => hidden.IsReady);

        Picture AddPicture(int size)
        {
            using var pixels = new SKBitmap(size, size);
            using SKData file = pixels.Encode(SKEncodedImageFormat.Png, 100);
            Picture picture = Picture.Read(file.ToArray())!;
            var place = new SceneObject("Picture", new LayoutRect());
            place.SetParent(scene);
            place.Add<RawImage>().Texture = picture;
            return picture;
        }
    }

    /// <summary>Such pictures grew to gigabytes, the nearer their place was to nothing.</summary>
    [Fact]
    public void A_part_without_room_is_not_painted()
    {
        // Both sides are negative. The operation must still come to its end, with nothing painted.
        AddPanel(new(-84, -546));
        Operation ahead = PaintShop.PaintAhead(_root.Object);
        _engine.StepUntil(() => ahead.IsDone);
        Assert.Equal(0, _painter.Count);
    }

    [Fact]
    public void The_old_picture_is_stretched_until_the_new_one_is_there()
    {
        Panel panel = AddPanel(new(50, 40));
        // No corners means that no picture is ready yet, so nothing is drawn in its place.
        Assert.Empty(panel.GetShape(1).Corners);
        PaintShop.Finish();
        Texture old = panel.GetShape(1).Texture!;

        panel.Rect.Size = new(100, 40);
        Assert.Same(old, panel.GetShape(1).Texture);
        // Corner 2 is the upper right, counted from the middle: half of the new width of 100,
        // though the texture is still the one for 50.
        Assert.Equal(50, panel.GetShape(1).Corners[2].Place.X);

        PaintShop.Finish();
        Assert.Equal(100, panel.GetShape(1).Texture!.Width);
    }

    [Fact]
    public void Still_and_moving_parts_cost_no_memory()
    {
        for (int i = 0; i < 50; i++) AddPanel(new(50, 40)).Rect.AnchoredPosition = new(i, i);
        Screenshot.Take(200, 100);
        LayoutRect moving = AddPanel(new(50, 40)).Rect;
        RunFrame(moving, 0);
        PaintShop.Finish();
        // These frames run before the measuring, so that what is allocated once, such as lists
        // growing to their size, isn't counted.
        for (int i = 0; i < 5; i++) RunFrame(moving, i);

        long before = GC.GetAllocatedBytesForCurrentThread();
        // The place runs 0, 1, 0, 3, 0, 5 and so on, so the panel moves in each frame. The counter
        // covers this thread alone.
        for (int i = 0; i < 100; i++) RunFrame(moving, i % 2 * i);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Only_a_change_that_can_be_seen_is_drawn()
    {
        LayoutRect group = LayoutRect.Create("Group", _root.Object);
        Panel panel = AddPanel(new(50, 40)), other = AddPanel(new(50, 40));
        other.Object.SetParent(group.Object);
        var opacity = group.Object.Add<OpacityGroup>();
        var mask = group.Object.Add<ClippingMask>();
        LayoutRect.Create("Board").Object.Add(new Canvas { Kind = CanvasKind.World });
        Transform camera = Stage.Create("Camera").Add<Camera>().Transform;
        camera.Object.Tag = "MainCamera";
        // The changes build on each other, so their order matters: the panel's own come before it
        // is disabled, or they could no longer be seen.
        Action[] changes =
        [
            () => panel.Rect.AnchoredPosition = new(5, 0),
            () => panel.Color = Color.Black,
            () => panel.Alpha = 0.5f,
            () => panel.State = "hover",
            () => panel.Object.MoveToFirst(),
            () => panel.Enabled = false,
            () => opacity.Alpha = 0.5f,
            () => mask.Enabled = false,
            () => _root.Get<Canvas>()!.Enabled = false,
            () => camera.Position = new(1, 2, 3),
            () => other.Object.Destroy(),
        ];
        Screenshot.Take(200, 100);
        _engine.Step();
        Drawing.Compose();

        for (int i = 0; i < changes.Length; i++)
        {
            _engine.Step();
            // Compose returns whether the picture differs from the last one. It must be false
            // before the change, or the true that follows would prove nothing.
            Assert.False(Drawing.Compose(), $"Something changed by itself before change {i}.");
            changes[i]();
            _engine.Step();
            Assert.True(Drawing.Compose(), $"Change {i} can't be seen.");
            // A change such as a new state can bring a new painting that arrives later. It is
            // finished and composed here so that it isn't taken for the next change.
            PaintShop.Finish();
            Drawing.Compose();
        }
    }

    [Theory]
    [InlineData(3000, 10)]      // few large ones fill the memory
    [InlineData(1, 3100)]       // many small ones fill the graphics card's lists
    public void When_room_runs_short_the_picture_unused_for_longest_goes_first(int height, int count)
    {
        Panel panel = AddPanel(Vector2.One);
        // Each width differs by one, so no picture can serve twice and the painter runs once for
        // each.
        for (int i = 0; i < count; i++) Show(panel, 3000 + i, height);
        Assert.Equal(count, _painter.Count);

        // The last but one is still kept and costs no painting. The very first has gone longest
        // without use, was given up and must be painted again.
        Show(panel, 3000 + count - 2, height);
        Assert.Equal(count, _painter.Count);
        Show(panel, 3000, height);
        Assert.Equal(count + 1, _painter.Count);
    }

    [Fact]
    public void A_picture_never_grows_beyond_what_graphics_cards_hold()
    {
        Panel panel = AddPanel(new(600, 20_000));
        panel.GetShape(2);
        PaintShop.Finish();

        Shape shape = panel.GetShape(2);

        // At scale 2 the full height would be 40,000 pixels. The texture stops at 8192 at most and
        // is stretched, about 2.4 units to a pixel, so that the corners still span all 20,000
        // units.
        Assert.InRange(shape.Texture!.Height, 8000, 8192);
        Assert.Equal(10_000, shape.Corners[1].Place.Y, 1f);
        Assert.Equal(-10_000, shape.Corners[0].Place.Y, 5f);
    }

    /// <summary>
    /// Asks for the shape before the painting is finished and again after it, so that the panel
    /// takes up the new picture and counts as its latest user.
    /// </summary>
    private static void Show(Panel panel, float width, float height)
    {
        panel.Rect.Size = new(width, height);
        panel.GetShape(1);
        PaintShop.Finish();
        panel.GetShape(1);
    }

    /// <summary>
    /// A whole frame without taking a screenshot, whose image would itself cost memory and spoil
    /// the measurement.
    /// </summary>
    private void RunFrame(LayoutRect moving, float x)
    {
        moving.AnchoredPosition = new(x, 0);
        Application.Step(Headless.Frame);
        Drawing.Compose();
    }

    private Panel AddPanel(Vector2 size)
    {
        LayoutRect rect = LayoutRect.Create("Panel", _root.Object);
        rect.Size = size;
        var panel = rect.Object.Add<Panel>();
        panel.Style = "Counted";
        return panel;
    }

    private sealed class CountingPainter : IPainter
    {
        public int Count;

        /// <summary>
        /// Without a bleed the texture is as wide as the panel, which the test of the stretched
        /// picture relies on.
        /// </summary>
        public float Bleed => 0;

        public void Paint(SKCanvas canvas, PaintJob job)
        {
            // Keeps the count right even when pictures are painted on several threads at once.
            Interlocked.Increment(ref Count);
            canvas.Clear(SKColors.Red);
        }
    }
}
