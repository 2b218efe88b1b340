/*
 * Checks how rectangles written in words are placed, and how values with endings such as .tall and
 * .small follow the size of the window. Objects are read from XML, some are put on the stage, and
 * Screen.Resize then changes the shape of the window. Changed values can be read right after the
 * resize, but text fitting and columns need a step first. The screen size is static and outlives a
 * test, so Dispose sets it back.
 */
using System.Text;
using Rendmark.Engine.Interface;
using Rendmark.Engine.Notation;
using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Values;

namespace Rendmark.Engine.Tests.Notation;

public sealed class PlaceTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose()
    {
        Screen.Resize(1920, 1080);
        _engine.Dispose();
    }

    private static SceneObject Read(string text)
    {
        // No problem is expected in these tests, so the first one ends the test with its message.
        var reader = new ContentReader((_, _) => null, problem => Assert.Fail(problem.ToString()));
        Markup root = reader.Parse("part.xml", new MemoryStream(Encoding.UTF8.GetBytes(text)))!;
        return reader.ReadObjects("part.xml", root)[0];
    }

    /// <summary>The part's rectangle in a parent of 1000 x 500, measured from the lower left.</summary>
    private static Area AreaOf(LayoutRect part)
    {
        // LocalPosition is that of the pivot, measured from the middle of the parent. Taking off
        // pivot * size gives the lower left corner, and adding half of 1000 x 500 moves the origin
        // to the parent's corner: (-490, -230) becomes (10, 20).
        Vector2 corner = new Vector2(part.LocalPosition.X, part.LocalPosition.Y) - part.Pivot * part.Size;
        return new(corner.X + 500, corner.Y + 250, part.Size.X, part.Size.Y);
    }

    /// <summary>
    /// Distances count inwards from the named edges: "right top 24 40 220 64" gives x = 1000 - 24 -
    /// 220 = 756 and y = 500 - 40 - 64 = 396. Without a word for an axis the part is centred and a
    /// positive second number moves it down: (500 - 48) / 2 - 10 = 216. After "fill" come left,
    /// top, right and bottom, where percentages are of the parent: 500 - 125 - 6 = 369.
    /// </summary>
    [Theory]
    [InlineData("right top 24 40 220 64", 756, 396, 220, 64)]
    [InlineData("left bottom 10 20 30 40", 10, 20, 30, 40)]
    [InlineData("left 72 10 140 48", 72, 216, 140, 48)]
    [InlineData("0 0 100 50", 450, 225, 100, 50)]
    [InlineData("top 16 8 fill 60", 16, 432, 968, 60)]
    [InlineData("fill 40 24 10 6", 40, 6, 950, 470)]
    [InlineData("fill 50% 25% 25% 6", 500, 6, 250, 369)]
    [InlineData("fill", 0, 0, 1000, 500)]
    public void A_rectangle_hangs_where_its_words_say(string rect, float x, float y, float width, float height)
    {
        SceneObject parent = Read($"<Object rect='0 0 1000 500'><Object rect='{rect}'/></Object>");
        Assert.Equal(new Area(x, y, width, height), AreaOf((LayoutRect)parent.Children[0].Transform));
    }

    [Fact]
    public void Second_values_follow_the_shape_of_the_window_in_copies_too()
    {
        // The variant stands before the plain value for the rectangle and after it for the others,
        // so the order of attributes must not matter.
        SceneObject template = Read("""
            <Object rect="0 0 1000 500">
              <Object rect.tall="0 0 40 80" rect="0 0 60 60"/>
              <Object active="true" active.small="false"/>
              <Stall untouched="1" untouched.tall="2"/>
            </Object>
            """);
        // The checks use the copy, which has to carry the second values along and react to the
        // window by itself.
        SceneObject copy = template.Copy();
        var part = (LayoutRect)copy.Children[0].Transform;
        Stall stall = copy.Get<Stall>()!;
        Assert.Equal((new Vector2(60), 1), (part.Size, stall.Untouched));

        Screen.Resize(1080, 1920);
        Assert.Equal((new Vector2(40, 80), 2), (part.Size, stall.Untouched));
        Screen.Resize(1280, 720);
        // This window is small but not tall, so the plain size and number return while the .small
        // value switches the child off.
        Assert.Equal((new Vector2(60), 1, false), (part.Size, stall.Untouched, copy.Children[1].IsActive));
        Screen.Resize(1920, 1080);
        Assert.True(copy.Children[1].IsActive);
    }

    [Fact]
    public void A_text_that_had_no_room_has_its_own_size_again_after_the_window_was_small()
    {
        SceneObject root = Read("""
            <Object rect="0 0 1000 500">
              <Label text="Far too long for its room" size="40" size.small="44" fitsRoom="true" wraps="false" rect="0 0 100 80"/>
            </Object>
            """);
        Stage.Replace("text", [root]);
        Label text = root.Children[0].Get<Label>()!;
        foreach ((int width, int height) in ((int, int)[])[(1920, 1080), (1280, 720), (1920, 1080)])
        {
            Screen.Resize(width, height);
            _engine.Step();
            // The text is too long for its room at any of these sizes, so fitting brings it below
            // 40.
            Assert.True(text.Size < 40);
        }
        text.Text = "Fits";
        _engine.Step();
        // The size from the content must have survived the fitting and the 44 of the small window.
        Assert.Equal(40, text.Size);
    }

    [Fact]
    public void A_column_keeps_its_children_apart_when_the_window_takes_another_shape()
    {
        // Both parts ask for the top edge, so it is the Column that puts the second below the
        // first.
        SceneObject root = Read("""
            <Object rect="0 0 1000 500">
              <Column/>
              <Object rect="top 0 0 1000 200"/>
              <Object rect="top 0 0 1000 100" rect.tall="top 0 0 1000 300"/>
            </Object>
            """);
        Stage.Replace("column", [root]);
        // The lower edge of the second part is 500 - 200 - 300 = 0 in the tall window and 500 -
        // 200 - 100 = 200 in the others.
        foreach ((int width, int height, int top) in ((int, int, int)[])[(1080, 1920, 0), (1920, 1080, 200), (1280, 720, 200)])
        {
            Screen.Resize(width, height);
            _engine.Step();
            Assert.Equal(top, AreaOf((LayoutRect)root.Children[1].Transform).Y);
        }
    }

    [Fact]
    public void A_scene_switches_on_what_only_its_window_shows()
    {
        // The window is tall before the text is read. No resize follows, so loading itself must
        // pick the .tall value.
        Screen.Resize(1080, 1920);
        SceneObject root = Read("<Object><Object active='false' active.tall='true'/></Object>");
        Stage.Replace("tall", [root]);
        Assert.True(root.Children[0].IsActive);
    }
}
